import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MyApp } from '../../app';
import { providers } from '../../providers';
import { BarcodeService } from './barcode-service';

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

it('takes what is typed, in plain letters and without blanks, but not nothing', async () => {
  const result = scanner.openBarcodeScanner();
  const form = await find<HTMLFormElement>('form');
  const field = await find<HTMLIonInputElement>('ion-input');
  form.dispatchEvent(new Event('submit'));
  field.value = '００42 ';
  form.dispatchEvent(new Event('submit'));
  expect(await result).toEqual({ text: '0042' });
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
