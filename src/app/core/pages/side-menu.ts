import { inject, Injectable, NgZone } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { painted } from './pauses';

/** The side menu as the pages know it. The first page doesn't wait for it: it is made later. */
@Injectable({ providedIn: 'root' })
export class SideMenu {
  private readonly menus = inject(MenuController);
  private readonly zone = inject(NgZone);

  /** Whether a swipe or a button brings out the menu. */
  isEnabled = false;
  /** The menu is wanted: the root draws it from now on. */
  isWanted = false;
  private made?: Promise<unknown>;

  make(): Promise<unknown> {
    return (this.made ??= this.zone.run(() => {
      this.isWanted = true;
      return painted();
    }));
  }

  async open(): Promise<void> {
    await this.make();
    await this.menus.open();
  }
}
