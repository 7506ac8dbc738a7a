/*
 * Starts an app with nothing but a blank page in Ionic's navigation shell, using the real app's
 * providers, so that the cost of the framework itself can be measured.
 */
import { Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonNav } from '@ionic/angular/ion-nav';
import { providers } from '../../src/app/providers';

/** An empty page on the app's framework, to measure every other one against. */
@Component({ selector: 'page-empty', template: `<ion-content />`, imports: [IonContent] })
class EmptyPage {}

@Component({
  selector: 'app-root',
  template: `<ion-app><ion-nav [root]="page" /></ion-app>`,
  imports: [IonApp, IonNav],
})
class EmptyApp {
  protected readonly page = EmptyPage;
}

// A failed start surfaces as an uncaught error on the window.
bootstrapApplication(EmptyApp, { providers }).catch(reportError);
