import { inject, Injectable } from '@angular/core';
import { atHand, Navigation, type PageRef } from './core/pages/navigation';
import { LoginUserSessionProvider } from './core/session/session';
import { ThemeSwitcher, type ThemeName } from './core/session/theme-switcher';
import { GemsHomePage } from './home/gems/gems-home';
import { HomePage } from './home/jewellery/home';
import { SilverHomePage } from './home/silver/silver-home';

/** The jewels business is silver in a shop whose jewellery type is "silver". */
export type JewelsOrGems = 'jewels' | 'gems';

export function lookOf(
  business: JewelsOrGems,
  jewelleryType?: string,
): { theme: ThemeName; home: PageRef } {
  if (business === 'gems') {
    return { theme: 'gems', home: atHand(GemsHomePage) };
  }
  return jewelleryType === 'silver'
    ? { theme: 'silverJewels', home: atHand(SilverHomePage) }
    : { theme: 'jewels', home: atHand(HomePage) };
}

/** The business that the user works in. It is not stored: every start and login begins with jewels. */
@Injectable({ providedIn: 'root' })
export class BusinessSwitch {
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly themes = inject(ThemeSwitcher);

  activTheme: JewelsOrGems = 'jewels';

  /** Shows the home page of a business in its colours, and nothing behind it. */
  async open(business: JewelsOrGems): Promise<void> {
    const { theme, home } = lookOf(business, this.session.getJewelleryType());
    this.activTheme = business;
    this.themes.setTheme(theme);
    await this.navigation.setRoot(home);
  }
}
