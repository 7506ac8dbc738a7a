import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { beforeEach, expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { Dialogs } from '../messages/dialogs';
import { ProSpecificLib } from '../messages/pro-specific-lib';
import { Navigation, type PageRef } from './navigation';

@Component({
  template: `<ion-app><ion-nav [animated]="false" /></ion-app>`,
  imports: [IonApp, IonNav],
})
class Root {}
@Component({ selector: 'a-login', template: '' })
class Login {}
@Component({ selector: 'a-home', template: '' })
class Home {}

const atOnce =
  <P>(page: P) =>
  () =>
    Promise.resolve(page);

let navigation: Navigation;
const pages = () => [...document.querySelectorAll('a-login, a-home')].map(page => page.localName);

beforeEach(async () => {
  TestBed.configureTestingModule({ providers });
  TestBed.createComponent(Root).autoDetectChanges();
  navigation = TestBed.inject(Navigation);
  await navigation.setRoot(atOnce(Home));
});

it('says that there is no connection when a page cannot be fetched, and opens it once it comes', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const page = vi.fn<PageRef<Login>>().mockRejectedValueOnce(new Error()).mockResolvedValue(Login);
  await expect(navigation.modal(page)).resolves.toBeUndefined();
  expect(alert).toHaveBeenCalledWith('INTERNET!', 'Please check your internet Connection.');
  await navigation.push(page);
  expect(pages()).toContain('a-login');
});

it('opens a page that comes at the second try, above what the user has typed', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  const page = vi.fn<PageRef<Login>>().mockRejectedValueOnce(new Error()).mockResolvedValue(Login);
  await navigation.push(page);
  expect(pages()).toEqual(['a-home', 'a-login']);
});
