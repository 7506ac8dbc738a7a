import { Component, inject, type OnInit } from '@angular/core';
import { IonApp, IonMenu, IonNav } from '@ionic/angular';
import { Navigation } from './core/navigation';
import { pages } from './pages';
import { parts } from './ui/parts';

@Component({
  selector: 'app-root',
  template: `
    <ion-app>
      <ion-menu contentId="stack"><ion-content /></ion-menu>
      <ion-nav id="stack" [swipeGesture]="false" />
    </ion-app>
  `,
  imports: [IonApp, IonMenu, IonNav, parts],
})
export class MyApp implements OnInit {
  private readonly navigation = inject(Navigation);

  ngOnInit(): void {
    void this.navigation.setRoot(pages.LoginPage);
  }
}
