import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { beforeEach, expect, it, vi } from 'vitest';
import { providers } from '../../providers';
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
let bring: () => void;
/** A page whose code is long in coming. */
let slow: PageRef<Home>;
const pages = () => [...document.querySelectorAll('a-login, a-home')].map(page => page.localName);

beforeEach(async () => {
  TestBed.configureTestingModule({ providers });
  TestBed.createComponent(Root).autoDetectChanges();
  navigation = TestBed.inject(Navigation);
  slow = () =>
    new Promise(
      resolve =>
        (bring = () => {
          resolve(Home);
        }),
    );
  await navigation.setRoot(atOnce(Home));
});

it.each([
  ['a page', () => navigation.push(slow)],
  ['a window', () => navigation.modal(slow)],
  ['another first page', () => navigation.setRoot(slow)],
])(
  '%s that is still being opened is dropped when there is a new first page',
  async (_name, open) => {
    const opened = open();
    await navigation.setRoot(atOnce(Login));
    bring();
    await opened;
    expect(pages()).toEqual(['a-login']);
  },
);

it('of pages whose code is slow in coming the one that was tapped last opens', async () => {
  const codes: (() => void)[] = [];
  const late: PageRef<Login> = () =>
    new Promise(resolve =>
      codes.push(() => {
        resolve(Login);
      }),
    );
  const tapped = [{ name: 'first' }, { name: 'second' }, { name: 'second' }].map(params =>
    navigation.push(late, params as object),
  );
  expect(codes).toHaveLength(2);
  codes.forEach(come => {
    come();
  });
  await Promise.all(tapped);
  expect(pages()).toEqual(['a-home', 'a-login']);

  const opened = navigation.push(slow);
  await navigation.push(atOnce(Login));
  bring();
  await opened;
  expect(pages()).toEqual(['a-home', 'a-login', 'a-login']);
});

it('says that there is no connection when a page cannot be fetched, and opens it the next time', async () => {
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const page = vi.fn<PageRef<Login>>().mockRejectedValueOnce(new Error()).mockResolvedValue(Login);
  await navigation.push(page);
  expect(alert).toHaveBeenCalledWith('INTERNET!', 'Please check your internet Connection.');
  await navigation.push(page);
  expect(pages()).toContain('a-login');
});
