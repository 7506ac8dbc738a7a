/*
 * Drives SelectField inside a small form whose source notes each question and leaves its answer
 * open, so that a test decides when and in which order answers come. Each test starts with the
 * list already open, which has asked question 0: page 1 with an empty text. Typing adds further
 * questions, and the choices are read from the modal in the document.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject, type Observable } from 'rxjs';
import { beforeEach, expect, it } from 'vitest';
import type { SuggestionAnswer, SuggestionEntry } from '../../api/records';
import { providers } from '../../providers';
import { SelectField } from './select-field';

interface Question {
  page: number;
  text: string;
  answer: Subject<SuggestionAnswer>;
}

@Component({
  template: `
    <select-field
      [(value)]="value"
      [source]="source"
      (closed)="closedWith = value"
      heading="Close"
      hint="Ok"
      none="No"
      searchHint="Retry"
    />
  `,
  imports: [SelectField],
})
class Form {
  readonly asked: Question[] = [];
  value?: SuggestionEntry;
  closedWith?: SuggestionEntry;
  readonly source = (page: number, text: string): Observable<SuggestionAnswer> => {
    const answer = new Subject<SuggestionAnswer>();
    this.asked.push({ page, text, answer });
    return answer;
  };
}

/**
 * The ids are the positions of the names, and without `more` the page counts as the last one.
 */
const answered = (...names: string[]): SuggestionAnswer => ({
  response: 'success',
  results: names.map((data_element, id) => ({ id, data_element })),
});

let form: Form;
let field: HTMLElement;
/**
 * Trimmed, because the row's template may put blanks around the name.
 */
const choices = (): (string | undefined)[] =>
  [...document.querySelectorAll('.choice')].map(choice => choice.textContent.trim());

beforeEach(async () => {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Form);
  fixture.autoDetectChanges();
  form = fixture.componentInstance;
  field = fixture.nativeElement as HTMLElement;
  document.body.append(document.createElement('ion-app'));
  field.querySelector('button')?.click();
  await expect.poll(() => document.querySelector('ion-modal input')).toBeTruthy();
});

it('shows the answer to what was typed last, and hands over what is chosen', async () => {
  const input = document.querySelector<HTMLInputElement>('ion-modal input');
  for (const text of ['pr', ' pri ']) {
    Object.assign(input ?? {}, { value: text });
    input?.dispatchEvent(new Event('input'));
  }
  // The blanks around "pri" are gone, since sendsAsTyped is off.
  expect(form.asked.map(({ page, text }) => [page, text])).toEqual([
    [1, ''],
    [1, 'pr'],
    [1, 'pri'],
  ]);
  // The newer question is answered first. The late answer to "pr" must then change nothing,
  // because its request ended when the next one was asked.
  form.asked[2]?.answer.next(answered('Priya', 'Prisha'));
  form.asked[1]?.answer.next(answered('Prakash'));
  await expect.poll(choices).toEqual(['Priya', 'Prisha']);
  document.querySelectorAll<HTMLElement>('.choice')[1]?.click();
  // closedWith copies the form's value when the list closes, so this also proves that the choice
  // reached the form before that.
  await expect.poll(() => form.closedWith?.data_element).toBe('Prisha');
  expect(field.querySelector('button')?.textContent).toBe('Prisha');
});

it('says when there is nothing to choose', async () => {
  form.asked[0]?.answer.next(answered());
  await expect.poll(() => document.querySelector('.nothing-found')?.textContent).toBe('No');
});

it('has read all when the server says so in its way, or has sent an empty page', async () => {
  // The server promises more, but an empty page ends the list all the same; otherwise it would go
  // on asking.
  form.asked[0]?.answer.next({ ...answered(), more: '1' });
  await expect.poll(() => document.querySelector('.nothing-found')?.textContent).toBe('No');
  const input = document.querySelector<HTMLInputElement>('ion-modal input');
  input?.dispatchEvent(new Event('input'));
  // The text "0" is truthy in JavaScript, yet it has to count as no further page.
  form.asked[1]?.answer.next({ ...answered('Priya'), more: '0' });
  await expect.poll(choices).toEqual(['Priya']);
  // Both questions are for page 1: one from opening, one from the input event, and no page 2 after
  // either.
  expect(form.asked.map(({ page }) => page)).toEqual([1, 1]);
});
