/*
 * Runs the picker together with the real permission logic and `lightCopy`, while the Capacitor
 * plugins, the dialogs and the browser's drawing functions are mocked. Each test chooses a
 * platform with `runOn`, sets what the plugins answer and checks the result: the picture from the
 * crop dialog or the text "false". The mocks are shared by the tests, so `beforeEach` has to reset
 * them before it sets the answers of a successful run.
 */
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { DevicePlatform } from '../device';
import { LoaderProvider } from '../messages/loader';
import { Navigation } from '../pages/navigation';
import { ImagePickerService } from './image-picker-service';

/**
 * Vitest moves the `vi.mock` calls above the imports, so what their factories use has to be made
 * by `vi.hoisted`.
 */
const { camera, files, openAndroid, phone } = vi.hoisted(() => ({
  camera: { checkPermissions: vi.fn(), requestPermissions: vi.fn(), getPhoto: vi.fn() },
  files: { checkPermissions: vi.fn(), requestPermissions: vi.fn(), deleteFile: vi.fn() },
  openAndroid: vi.fn(),
  phone: { osVersion: '' },
}));
// The real enums stay, since `pick` reads `CameraSource` and its like from the same module; only
// `Camera` is replaced.
vi.mock('@capacitor/camera', async original => ({ ...(await original()), Camera: camera }));
vi.mock('@capacitor/device', () => ({ Device: { getInfo: () => Promise.resolve(phone) } }));
vi.mock('@capacitor/filesystem', () => ({ Filesystem: files }));
vi.mock('capacitor-native-settings', () => ({
  AndroidSettings: { ApplicationDetails: 'application_details' },
  NativeSettings: { openAndroid },
}));

const picture = 'data:image/jpg;base64,AAAA';
const alerts: string[] = [];
const modal = vi.fn();
const loader = { startLoader: vi.fn(), stopLoader: vi.fn() };
let picker: ImagePickerService;

function runOn(platform: DevicePlatform, osVersion = ''): void {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
  phone.osVersion = osVersion;
}

beforeEach(() => {
  vi.resetAllMocks();
  vi.spyOn(console, 'debug').mockReturnValue();
  alerts.length = 0;
  camera.getPhoto.mockResolvedValue({ webPath: 'http://localhost/photo', path: 'file:///photo' });
  files.deleteFile.mockResolvedValue(undefined);
  modal.mockResolvedValue(picture);
  // What jsdom lacks to make a copy of the photograph.
  vi.stubGlobal('fetch', () => Promise.resolve(new Response('photo')));
  // At 4000 by 3000 the scale is 2560 / 4000 = 0.64, so `lightCopy` makes a canvas of 2560 by
  // 1920.
  vi.stubGlobal('createImageBitmap', () =>
    Promise.resolve({ width: 4000, height: 3000, close: () => undefined }),
  );
  vi.stubGlobal(
    'OffscreenCanvas',
    class {
      getContext = () => ({ fillRect: () => undefined, drawImage: () => undefined });
      convertToBlob = () => Promise.resolve(new Blob());
    },
  );
  // Keeps the text of each alert and counts as dismissed at once, so `permissionAlert` waits for
  // no tap.
  const create = ({ message }: { message: string }) => {
    alerts.push(message);
    return Promise.resolve({ present: () => undefined, onDidDismiss: () => undefined });
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: AlertController, useValue: { create } },
      { provide: LoaderProvider, useValue: loader },
      { provide: Navigation, useValue: { modal } },
    ],
  });
  runOn('ios'); // A browser would load the real camera meanwhile.
  picker = TestBed.inject(ImagePickerService);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('takes a photograph, lets the user crop it and removes what the camera left', async () => {
  runOn('android', '14');
  camera.checkPermissions.mockResolvedValue({ camera: 'granted' });
  expect(await picker.openCamera()).toBe(picture);
  expect(camera.getPhoto).toHaveBeenCalledWith(
    expect.objectContaining({ source: 'CAMERA', quality: 40 }),
  );
  expect(modal).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ isSquare: true }),
  );
  // `pick` doesn't wait for the removal, so the call may come after the result. The comparison
  // also proves that there was just one.
  await expect.poll(() => files.deleteFile.mock.calls).toEqual([[{ path: 'file:///photo' }]]);
});

it('gives "false" when the camera, the picture or the crop dialog gives nothing', async () => {
  runOn('web');
  // Once only: the next attempt would get the picture again, so its "false" must come from the
  // failing bitmap.
  modal.mockResolvedValueOnce(undefined);
  expect(await picker.openCamera()).toBe('false');
  vi.stubGlobal('createImageBitmap', () => Promise.reject(new Error('no picture')));
  expect(await picker.opneGallery()).toBe('false');
  // The loader is stopped after the failed copy too. The cancelled camera below never gets as far
  // as starting it.
  expect(loader.stopLoader).toHaveBeenCalledTimes(2);
  camera.getPhoto.mockRejectedValue(new Error('User cancelled photos app'));
  expect(await picker.opneGallery()).toBe('false');
  expect(camera.checkPermissions).not.toHaveBeenCalled();
});

it('sends the user of a newer Android phone to the settings', async () => {
  runOn('android', '10');
  camera.checkPermissions.mockResolvedValue({ camera: 'prompt' });
  // When the settings can't be opened, the rejection ends in the `catch` of `cameraPermission`,
  // which still gives "false".
  openAndroid.mockRejectedValue(new Error());
  expect(await picker.openCamera()).toBe('false');
  expect(alerts).toHaveLength(1);
  expect(openAndroid).toHaveBeenCalledWith({ option: 'application_details' });
  expect(camera.requestPermissions).not.toHaveBeenCalled();
  expect(camera.getPhoto).not.toHaveBeenCalled();
});

// The last two columns are the result and the number of alerts. A refusal is explained on Android
// 9, while the step for iOS has no `ifRefused`, so no alert follows.
it.each<[DevicePlatform, string, object, string, number]>([
  ['android', '9', { camera: 'granted' }, picture, 0],
  ['android', '9', { camera: 'denied' }, 'false', 1],
  ['ios', '17.2', { photos: 'limited' }, picture, 0],
  ['ios', '17.2', { photos: 'denied' }, 'false', 0],
])('asks on %s %s and hears %o', async (platform, version, answer, result, told) => {
  runOn(platform, version);
  camera.checkPermissions.mockResolvedValue({ camera: 'prompt', photos: 'prompt' });
  camera.requestPermissions.mockResolvedValue(answer);
  expect(await picker.openCamera()).toBe(result);
  // The answer's key is the one permission that may be asked for: `camera` on Android, `photos` on
  // iOS.
  expect(camera.requestPermissions).toHaveBeenCalledWith({ permissions: Object.keys(answer) });
  expect(alerts).toHaveLength(told);
});

it('needs the storage for the library on Android only, and never to start the app', async () => {
  runOn('android', '9');
  files.checkPermissions.mockResolvedValue({ publicStorage: 'denied' });
  expect(await picker.opneGallery()).toBe('false');
  files.checkPermissions.mockRejectedValue(new Error());
  expect(await picker.checkPermission_android()).toBe(true);
  // The check of the file permissions still rejects here, so getting the picture shows that iOS
  // doesn't use it.
  runOn('ios');
  expect(await picker.opneGallery()).toBe(picture);
});
