import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { Platform } from '@ionic/angular/platform';
import { beforeEach, expect, it, vi } from 'vitest';
import { providers } from '../../providers';
import { Dialogs } from '../messages/dialogs';
import { LoaderProvider } from '../messages/loader';
import { BackButton, takeBackButton } from './back-button';
import { closesWith, Navigation } from './navigation';

const action = vi.fn();

@Component({ template: `<ion-app><ion-nav /></ion-app>`, imports: [IonApp, IonNav] })
class Root {}

@Component({ selector: 'page-report', template: '' })
class Report {
  constructor() {
    takeBackButton(action, { atOnce: true });
  }
}

@Component({ selector: 'page-detail', template: `<button (click)="close('edit')">.</button>` })
class Detail {
  readonly close = closesWith<string>();
}

@Component({ selector: 'page-pushed', template: '' })
class Pushed {}

const detail = () => Promise.resolve(Detail);
const OVERLAYS = ':is(ion-modal, ion-alert, ion-loading, ion-toast):not(.overlay-hidden)';
const open = () => [...document.querySelectorAll(OVERLAYS)].map(({ localName }) => localName);

let navigation: Navigation;
let dialogs: Dialogs;
let press: () => unknown;

beforeEach(async () => {
  action.mockClear();
  TestBed.configureTestingModule({ providers });
  TestBed.createComponent(Root).autoDetectChanges();
  navigation = TestBed.inject(Navigation);
  dialogs = TestBed.inject(Dialogs);
  const listen = vi.spyOn(TestBed.inject(Platform).backButton, 'subscribeWithPriority');
  TestBed.inject(BackButton).listen();
  press = () => listen.mock.calls[0]?.[1](() => undefined);
  await navigation.setRoot(() => Promise.resolve(Report));
});

it('closes an alert before the modal beneath it', async () => {
  void navigation.modal(detail);
  await expect.poll(open).toEqual(['ion-modal']);
  await vi.waitUntil(() => document.querySelector('page-detail'));
  void dialogs.failure('Ok');
  await expect.poll(open).toEqual(['ion-modal', 'ion-alert']);
  await press();
  expect(open()).toEqual(['ion-modal']);
  await press();
  expect(open()).toEqual([]);
  expect(action).not.toHaveBeenCalled();
});

it('goes back page by page in a modal, which closes with its last page', async () => {
  const answer = navigation.modal(detail);
  await vi.waitUntil(() => document.querySelector('page-detail'));
  await navigation.push(() => Promise.resolve(Pushed));
  void dialogs.failure('Ok');
  await expect.poll(open).toEqual(['ion-modal', 'ion-alert']);
  await press();
  expect(open()).toEqual(['ion-modal']);
  expect(document.querySelector('page-pushed')).not.toBeNull();
  await press();
  expect(document.querySelector('page-pushed')).toBeNull();
  expect(open()).toEqual(['ion-modal']);
  await press();
  expect(open()).toEqual([]);
  expect(await answer).toBeUndefined();
  expect(action).not.toHaveBeenCalled();
});

it('does nothing to the page below for a window that closes', async () => {
  await navigation.push(() => Promise.resolve(Pushed));
  const closed = navigation.modal(detail);
  const button = await vi.waitUntil(() =>
    document.querySelector<HTMLElement>('page-detail button'),
  );
  await expect.poll(open).toEqual(['ion-modal']);
  button.click();
  await press();
  expect(document.querySelector('page-pushed')).not.toBeNull();
  await closed;
  await press();
  expect(document.querySelector('page-pushed')).toBeNull();
});

it('a page that acts at once passes the busy indicator and toasts, but no alert', async () => {
  TestBed.inject(LoaderProvider).startLoader();
  await dialogs.toast('Ok', { duration: 0 });
  void dialogs.failure('Ok');
  await expect.poll(open).toHaveLength(3);
  await press();
  expect(action).not.toHaveBeenCalled();
  await press();
  expect(action).toHaveBeenCalledOnce();
  expect(open().sort()).toEqual(['ion-loading', 'ion-toast']);
});

it('closes a notice before the page below it', async () => {
  await navigation.push(() => Promise.resolve(Pushed));
  await dialogs.toast('Ok', { duration: 0 });
  await press();
  expect([open(), document.querySelector('page-pushed')]).toEqual([[], expect.anything()]);
  await press();
  expect(document.querySelector('page-pushed')).toBeNull();
});

it('the opener of a modal goes on once after a double tap, when it has closed', async () => {
  const answers: unknown[] = [];
  const tap = () => navigation.modal(detail).then(answer => answers.push(answer));
  const [first] = [tap(), tap()];
  const button = await vi.waitUntil(() =>
    document.querySelector<HTMLElement>('page-detail button'),
  );
  await expect.poll(open).toEqual(['ion-modal']);
  expect(answers).toEqual([]);
  button.click();
  await first;
  expect(answers).toEqual(['edit']);
});
