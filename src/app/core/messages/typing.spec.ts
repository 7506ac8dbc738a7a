import { beforeEach, expect, it, vi } from 'vitest';
import { typingEnded, typingEnds } from './typing';

const at = (selector: string) => document.querySelector<HTMLElement>(selector) ?? expect.fail();
const tap = (selector: string) => () => {
  at(selector).click();
};

const press = (keyCode: number) => () =>
  at('#first').dispatchEvent(Object.assign(new Event('keydown', { bubbles: true }), { keyCode }));

const isOver = (): boolean => {
  const told = vi.fn();
  typingEnded.subscribe(told);
  return told.mock.calls.length > 0;
};

beforeEach(() => {
  document.body.innerHTML = `
    <ion-input><label>Name <input id="first" /></label></ion-input>
    <input id="second" /><input id="box" type="checkbox" /><button></button>`;
  at('button').click();
  at('#first').focus();
});

it.each<[string, boolean, () => unknown]>([
  [
    "the keyboard's next key",
    false,
    () => {
      at('#second').focus();
    },
  ],
  ['the Enter that takes a composed word', false, press(229)],
  ["a tap on the field's caption", false, tap('label')],
  ['Enter', true, press(13)],
  ['a tap on a button that leaves the focus where it is', true, tap('button')],
  ['a tick', true, tap('#box')],
  [
    'a keyboard that is put away',
    true,
    () => {
      at('#first').blur();
    },
  ],
  ["the phone's back button", true, () => document.dispatchEvent(new Event('backbutton'))],
])('%s ends the typing: %s', (_, expected, act) => {
  expect(isOver()).toBe(true);
  at('#first').dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect(isOver()).toBe(false);
  act();
  expect(isOver()).toBe(expected);
});

it('who waits for what comes of the last key has ended the typing', async () => {
  vi.useFakeTimers();
  const told = vi.fn();
  const type = () => at('#first').dispatchEvent(new InputEvent('input', { bubbles: true }));
  type();
  void typingEnds().then(told);
  await vi.advanceTimersByTimeAsync(1900);
  type();
  await vi.advanceTimersByTimeAsync(1900);
  expect(told).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  expect(told).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

it('who presses the next key after a pause types on', async () => {
  vi.useFakeTimers();
  const told = vi.fn();
  at('#first').addEventListener('blur', () => void typingEnds().then(told), { once: true });
  at('#first').dispatchEvent(new InputEvent('input', { bubbles: true }));
  await vi.advanceTimersByTimeAsync(5000);
  at('#second').focus();
  await vi.advanceTimersByTimeAsync(1900);
  expect(told).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  expect(told).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

/** What the browser tells of a field as another window comes to the front, and as that goes. */
const lookAway = () => at('#first').dispatchEvent(new FocusEvent('blur'));
const lookBack = (): void => {
  window.dispatchEvent(new FocusEvent('focus'));
  document.activeElement?.dispatchEvent(new FocusEvent('focus'));
};

it('who looks into another window is still in the field', () => {
  const heard: string[] = [];
  for (const type of ['blur', 'focus']) {
    at('#first').addEventListener(type, () => heard.push(type));
  }
  lookAway();
  lookBack();
  expect(heard).toEqual([]);
  at('#first').blur();
  at('#first').focus();
  expect(heard).toEqual(['blur', 'focus']);
});

it('a field that has lost the focus behind another window hears of it afterwards', () => {
  const told = vi.fn();
  at('#first').addEventListener('blur', told);
  lookAway();
  // A window that is not in front tells nothing.
  const swallow = (event: Event) => {
    event.stopImmediatePropagation();
  };
  window.addEventListener('blur', swallow, { capture: true, once: true });
  at('#first').blur();
  expect(told).not.toHaveBeenCalled();
  lookBack();
  expect(told).toHaveBeenCalledOnce();
});
