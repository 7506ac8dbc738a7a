import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import type { AnswerEnvelope } from '../api/records';
import { Dialogs } from '../core/messages/dialogs';
import { Navigation } from '../core/pages/navigation';
import { providers } from '../providers';
import { saveQuestion, Saving } from './saving';

let saving: Saving;

@Component({ selector: 'a-form', template: '' })
class Form {
  constructor() {
    saving = new Saving();
  }
}
@Component({ selector: 'a-home', template: '' })
class Home {}
@Component({ selector: 'a-list', template: '' })
class List {}
@Component({ selector: 'an-other', template: '' })
class Other {}
@Component({
  template: `<ion-app><ion-nav [animated]="false" /></ion-app>`,
  imports: [IonApp, IonNav],
})
class Root {}

const page =
  <P>(type: P) =>
  () =>
    Promise.resolve(type);

/** Goes back to the start, and says what was seen on the way. */
async function pagesFromTop(navigation: Navigation): Promise<unknown[]> {
  const seen = [(await navigation.current())?.localName];
  return (await navigation.pop()) ? [...seen, ...(await pagesFromTop(navigation))] : seen;
}

const meanwhile = {
  stays: () => Promise.resolve(),
  'opens another page': (navigation: Navigation) => navigation.push(page(Other)),
  'leaves for another page': async (navigation: Navigation) => {
    await navigation.pop();
    await navigation.push(page(Other));
  },
};

it.each([
  ['stays', undefined, ['a-home']],
  ['stays', page(List), ['a-list', 'a-home']],
  ['opens another page', undefined, ['an-other', 'a-home']],
  ['opens another page', page(List), ['an-other', 'a-list', 'a-home']],
  ['leaves for another page', undefined, ['an-other', 'a-home']],
  ['leaves for another page', page(List), ['an-other', 'a-home']],
] as const)(
  'posts once and closes only the form when the user %s',
  async (way, successor, left) => {
    TestBed.configureTestingModule({ providers });
    TestBed.createComponent(Root).autoDetectChanges();
    const navigation = TestBed.inject(Navigation);
    vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
    const success = vi.spyOn(TestBed.inject(Dialogs), 'success').mockResolvedValue();
    await navigation.setRoot(page(Home));
    await navigation.push(page(Form));

    const server = new Subject<AnswerEnvelope>();
    const save = {
      question: saveQuestion(false),
      post: vi.fn(() => server),
      saved: vi.fn(),
      successor,
    };
    const running = saving.run(save);
    await expect.poll(() => server.observed).toBe(true);
    await saving.run(save);
    await meanwhile[way](navigation);
    server.next({ response: 'success', message: 'Saved.' });
    await running;

    expect(save.post).toHaveBeenCalledOnce();
    expect(save.saved).toHaveBeenCalledOnce();
    expect(success).toHaveBeenCalledWith({ words: 'Saved.' });
    expect(await pagesFromTop(navigation)).toEqual(left);
  },
);
