import { inject, Injectable } from '@angular/core';
import { atHand, Navigation, type PageRef } from './core/navigation';
import { LoginUserSessionProvider } from './core/session';
import { ThemeSwitcher, type ThemeName } from './core/theme-switcher';
import { HomePage } from './home/jewellery/home';
import { SilverHomePage } from './home/silver/silver-home';
import { pages } from './pages';

/** The jewels line is silver in a shop whose jewellery type is "silver". */
export type BusinessLine = 'jewels' | 'gems';

export function lineLook(
  line: BusinessLine,
  jewelleryType?: string,
): { theme: ThemeName; home: PageRef } {
  if (line === 'gems') {
    return { theme: 'gems', home: pages.GemsHomePage };
  }
  return jewelleryType === 'silver'
    ? { theme: 'silverJewels', home: atHand(SilverHomePage) }
    : { theme: 'jewels', home: atHand(HomePage) };
}

/** The line that the user works in. It is not stored: every start and login begins with jewels. */
@Injectable({ providedIn: 'root' })
export class BusinessLines {
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly themes = inject(ThemeSwitcher);

  activTheme: BusinessLine = 'jewels';

  /** Shows the line's home page in its colours, and nothing behind it. */
  async open(line: BusinessLine): Promise<void> {
    this.activTheme = line;
    const { theme, home } = lineLook(line, this.session.getJewelleryType());
    this.themes.setTheme(theme);
    await this.navigation.setRoot(home);
  }
}
