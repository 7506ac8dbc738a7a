import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MyApp } from '../../app';
import { providers } from '../../providers';
import { BarcodeService } from './barcode-service';
import { dropStrayKeys } from './code-in-field';
import { ReadAhead } from './read-ahead';

const { scanBarcode } = vi.hoisted(() => ({ scanBarcode: vi.fn() }));
vi.mock('@capacitor/barcode-scanner', () => ({
  CapacitorBarcodeScanner: { scanBarcode },
  CapacitorBarcodeScannerTypeHint: { ALL: 17 },
}));

let scanner: BarcodeService;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [...providers, provideHttpClientTesting()] });
  TestBed.createComponent(MyApp).autoDetectChanges();
  scanner = TestBed.inject(BarcodeService);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  Reflect.deleteProperty(navigator, 'mediaDevices');
});

it('reads codes with a phone, and goes on after a cancelled scan', async () => {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios');
  scanBarcode.mockResolvedValueOnce({ ScanResult: '007A', format: 5 });
  scanBarcode.mockRejectedValueOnce(new Error('The process was cancelled.'));
  expect(await scanner.openBarcodeScanner()).toEqual({ text: '007A' });
  expect(await scanner.openBarcodeScanner()).toBeUndefined();
});

/** The part of the open dialog, once it is there. */
async function find<T extends Element>(part: string): Promise<T> {
  return vi.waitUntil(() => document.querySelector<T>(`scan-page ${part}`), 4000);
}

it('takes what a hand scanner types, but not nothing', async () => {
  const result = scanner.openBarcodeScanner();
  const form = await find<HTMLFormElement>('form');
  const field = await find<HTMLIonInputElement>('ion-input');
  form.dispatchEvent(new Event('submit'));
  field.value = '0042 ';
  form.dispatchEvent(new Event('submit'));
  expect(await result).toEqual({ text: '0042' });
});

/** Answers of each key whether others may hear it, too. */
const press = (...keys: string[]) =>
  keys.map(key => {
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
    return document.body.dispatchEvent(event);
  });

it('takes a code that is read as soon as the dialog was asked for', async () => {
  const result = scanner.openBarcodeScanner();
  press('J', '7', 'Enter');
  expect(await result).toEqual({ text: 'J7' });
});

it('takes the codes that a hand scanner has read before the dialog is there, one by one', async () => {
  const stop = TestBed.inject(ReadAhead).listen();
  expect(press('Enter', 'Tab', 'J', '7', 'Enter')).toEqual([true, true, false, false, false]);
  press('S', 'Shift', ' ', '8', 'Enter');
  expect(await scanner.openBarcodeScanner()).toEqual({ text: 'J7' });
  expect(await scanner.openBarcodeScanner()).toEqual({ text: 'S 8' });
  stop();
  expect(press('J')).toEqual([true]);
});

/** Types with a pause of so many milliseconds before each key. Answers whether the last one may act. */
function type(place: HTMLElement, keys: string[], pause: number): boolean {
  let acts = true;
  for (const key of keys) {
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
    Object.defineProperties(event, {
      keyCode: { value: key === 'Enter' ? 13 : 0 },
      timeStamp: { value: (now += pause) },
    });
    acts = place.dispatchEvent(event);
    if (place instanceof HTMLInputElement && key.length === 1) {
      place.value += key;
    }
  }
  return acts;
}
let now = 1000;

it('tells a short code from a price that a person types', () => {
  const ahead = TestBed.inject(ReadAhead);
  const stop = ahead.listen(() => undefined);
  const field = document.body.appendChild(document.createElement('input'));
  field.value = '500';
  field.focus();
  now += 1000;
  type(field, ['J', '9', '9', 'Enter'], 10);
  expect([field.value, ahead.take()]).toEqual(['500', 'J99\n']);
  field.focus();
  now += 1000;
  type(field, ['1', '2', '5', '0', 'Enter'], 80);
  expect([field.value, ahead.take()]).toEqual(['5001250', '']);
  field.remove();
  stop();
});

it('a hand scanner presses no button with its Enter or a blank, and a person does', () => {
  dropStrayKeys();
  const button = document.body.appendChild(document.createElement('button'));
  button.focus();
  const acts = [10, 200].map(pause =>
    [' ', 'Enter'].map(last => type(button, ['J', '9', '9', last], pause)),
  );
  expect(acts).toEqual([
    [false, false],
    [true, true],
  ]);
  button.remove();
});

it('keeps a code that is read into a price behind those that wait', () => {
  const ahead = TestBed.inject(ReadAhead);
  const stop = ahead.listen();
  const field = document.body.appendChild(document.createElement('input'));
  type(document.body, ['J', '9', '8', 'Enter'], 10);
  field.focus();
  now += 1000;
  type(field, ['J', '9', '9', 'Enter'], 10);
  expect([field.value, ahead.take(), ahead.take()]).toEqual(['', 'J98\n', 'J99\n']);
  field.remove();
  stop();
});

it('keeps the beginning of a code for who listens next, and no other keys', () => {
  const ahead = TestBed.inject(ReadAhead);
  const heard = vi.fn();
  now = performance.now();
  const stopFirst = ahead.listen();
  type(document.body, ['J', '9', '8', 'Enter', 'J', '9'], 10);
  stopFirst();
  const stop = ahead.listen(heard);
  type(document.body, ['9', 'Enter', 'J'], 10);
  expect([heard.mock.calls.length, ahead.take()]).toEqual([1, 'J99\n']);
  now -= 1000;
  type(document.body, ['J'], 0);
  stop();
  expect(ahead.take()).toBe('');
});

it('takes no word for a code that a person types beside the search', () => {
  const heard = vi.fn();
  const ahead = TestBed.inject(ReadAhead);
  const stop = ahead.listen(heard);
  type(document.body, ['r', 'i', 'n', 'g', 'Enter', 'x'], 150);
  expect(heard).not.toHaveBeenCalled();
  now += 1000;
  type(document.body, ['J', '9', '9', 'Enter'], 10);
  expect(ahead.take()).toBe('J99\n');
  stop();
});

it('goes on without a result when the dialog is cancelled', async () => {
  const result = scanner.openBarcodeScanner();
  (await find<HTMLElement>('ion-footer ion-button')).click();
  expect(await result).toBeUndefined();
});

it('reads the first code before the camera and switches it off', async () => {
  const track = { stop: vi.fn(), getCapabilities: () => ({}) };
  const stream = { active: true, getTracks: () => [track], getVideoTracks: () => [track] };
  const getUserMedia = () => Promise.resolve(stream);
  Object.defineProperty(navigator, 'mediaDevices', { configurable: true, value: { getUserMedia } });
  const heard = vi.fn();
  const tone = { frequency: {}, connect: vi.fn(), start: heard, stop: vi.fn() };
  vi.stubGlobal(
    'AudioContext',
    class {
      createOscillator = () => tone;
    },
  );
  const seen = [[], [{ rawValue: '' }], [{ rawValue: 'J1001' }]];
  vi.stubGlobal(
    'BarcodeDetector',
    class {
      detect = () => Promise.resolve(seen.shift());
    },
  );
  const result = scanner.openBarcodeScanner();
  (await find('video')).dispatchEvent(new Event('loadeddata'));
  expect(await result).toEqual({ text: 'J1001' });
  expect(heard).toHaveBeenCalled();
  await expect.poll(() => track.stop.mock.calls.length).toBeGreaterThan(0);
});
