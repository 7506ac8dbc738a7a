import { Component, inject } from '@angular/core';
import { SideMenu } from '../core/pages/side-menu';
import { TextPipe } from '../core/texts';
import { Icon } from './icon';

/** The button in a page's bar that brings out the side menu. */
@Component({
  selector: 'menu-button',
  template: `
    <button class="bar-button" [attr.aria-label]="'Menu' | text">
      <img class="icon" alt="" src="assets/imgs/menu.png" />
    </button>
  `,
  imports: [Icon, TextPipe],
  host: { '(click)': 'sideMenu.open()' },
})
export class MenuButton {
  protected readonly sideMenu = inject(SideMenu);
}
