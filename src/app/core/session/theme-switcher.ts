import { Injectable } from '@angular/core';

/** The colours of the businesses. The stylesheets take them from these variables. */
const themes = {
  gems: {
    '--themeColor': '#36bfbf',
    '--themeFontColor': '#ffffff',
    '--cancelBtnColor': '#9d9696',
    '--editBtnColor': '#5f5959',
    '--hedingTextColor': '#36bfbf',
    '--gradientTheme_1': 'linear-gradient(to bottom right, #36bfbf, #bdf7f7)',
    '--gradientTheme_2': 'linear-gradient(to bottom right, #2e2b2d, #a6a0a3)',
    '--homeHeaderGradient': '-webkit-linear-gradient(left, #36bfbf, #f7f7f7, #36bfbf)',
    '--sideMenuAtiveGradient': '#bdf7f7',
    '--block-backgroundColor': '#f9f6f6',
    '--showShadowBtn': 'linear-gradient(#36bfbf, #bdf7f7)',
    '--invoice-detail-subheader': '#16d8d8',
    '--themeColorOpacity4': 'rgba(54, 191, 191, 0.4)',
  },
  jewels: {
    '--themeColor': '#088bcf',
    '--themeFontColor': '#ffffff',
    '--cancelBtnColor': '#ef857c',
    '--editBtnColor': '#83efa3',
    '--hedingTextColor': '#088bcf',
    '--gradientTheme_1': 'linear-gradient(to bottom right, #0b7dcf, #5ecfcb)',
    '--gradientTheme_2': 'linear-gradient(to bottom right, #f1d4e9, #da177d)',
    '--homeHeaderGradient': '-webkit-linear-gradient(left, #5da9e8, #f7f7f7, #5da9e8)',
    '--sideMenuAtiveGradient': '#5ecfcb',
    '--block-backgroundColor': '#f9f6f6',
    '--showShadowBtn': 'linear-gradient(#26a5e6, #96d2f1)',
    '--invoice-detail-subheader': '#31c2f1',
    '--themeColorOpacity4': 'rgba(8, 139, 207, 0.4)',
  },
  silverJewels: {
    '--themeColor': '#1b262c',
    '--themeFontColor': '#ffffff',
    '--cancelBtnColor': '#ef857c',
    '--editBtnColor': '#83efa3',
    '--hedingTextColor': '#7b7b7b',
    '--gradientTheme_1': 'linear-gradient(to bottom right, #0f4c75, #3282b8)',
    '--gradientTheme_2': 'linear-gradient(to bottom right, #f1d4e9, #da177d)',
    '--homeHeaderGradient': '-webkit-linear-gradient(left, #3282b8, #bbe1fa, #3282b8)',
    '--sideMenuAtiveGradient': '#3282b8',
    '--block-backgroundColor': '#bbe1fa',
    '--showShadowBtn': 'linear-gradient(#1b262c, #0f4c75)',
    '--invoice-detail-subheader': '#0f4c75',
    '--themeColorOpacity4': 'rgba(8, 139, 207, 0.4)',
  },
};

export type ThemeName = keyof typeof themes;

/** Shows by the app's colour which business is active. */
@Injectable({ providedIn: 'root' })
export class ThemeSwitcher {
  setTheme(name: ThemeName): void {
    for (const [variable, value] of Object.entries(themes[name])) {
      document.documentElement.style.setProperty(variable, value);
    }
  }
}
