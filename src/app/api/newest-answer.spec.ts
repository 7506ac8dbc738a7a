import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { Subject } from 'rxjs';
import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { providers } from '../providers';
import { NewestAnswer } from './newest-answer';
import type { AnswerEnvelope } from './records';

@Component({ template: '' })
class Page {
  readonly newest = new NewestAnswer();
}

const DROPPED = { dealtWith: true };
const success = { response: 'success' };
const request = () => new Subject<AnswerEnvelope>();

let newest: NewestAnswer;
let leave: () => void;
let openOther: () => void;
let alert: MockInstance;

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Page);
  const page = fixture.nativeElement as HTMLElement;
  newest = fixture.componentInstance.newest;
  leave = () => {
    fixture.destroy();
  };
  openOther = () => page.dispatchEvent(new Event('ionViewWillLeave'));
  alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
});

it('a second tap does nothing under the busy indicator, and begins anew without it', async () => {
  const [first, second, third] = [request(), request(), request()];
  const outcomes = [newest.load(first, 'alert'), newest.load(second, 'alert')];
  expect(second.observed).toBe(false);
  TestBed.inject(LoaderProvider).stopLoader(); // The back button does so.
  outcomes.push(newest.load(third, 'alert'));
  expect(first.observed).toBe(false);
  third.next(success);
  expect(await Promise.all(outcomes)).toEqual([
    DROPPED,
    DROPPED,
    { answer: success, dealtWith: false },
  ]);
});

it.each([
  ['load', 'has left the page', () => leave, false],
  ['load', 'has opened another above it', () => openOther, true],
  ['lookUp', 'has left the page', () => leave, false],
  ['lookUp', 'has opened another above it', () => openOther, false],
] as const)('%s: who %s hears of a late refusal: %4$s', async (way, _name, go, hears) => {
  const late = request();
  const outcome = newest[way](late, 'alert');
  go()();
  late.next({ response: 'error', message: 'Not now.' });
  await outcome;
  expect(alert).toHaveBeenCalledTimes(hears ? 1 : 0);
});

it('nothing opens above a window that the user has turned to', async () => {
  const late = request();
  const outcome = newest.lookUp(late, 'alert');
  const question = await TestBed.inject(AlertController).create({ animated: false });
  await question.present();
  late.next(success);
  late.complete();
  expect(await outcome).toEqual(DROPPED);
});
