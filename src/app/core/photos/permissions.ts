/*
 * Turns the state of a permission into a plain yes or no. Both public methods read the state from
 * a plugin, let `permissionStep` choose what to do and hand that to `follow`, along with a
 * function that asks the phone. Platforms that need no question here get true before a plugin is
 * loaded, and a failure on the way counts as no.
 */
import { inject, Injectable } from '@angular/core';
import type { CameraPermissionState } from '@capacitor/camera';
import { AlertController } from '@ionic/angular/alert-controller';
import { devicePlatform } from '../device';
import { permissionStep, type PermissionStep } from './permission-step';

/** Asks for what photographs need. A browser asks by itself. */
@Injectable({ providedIn: 'root' })
export class Permissions {
  private readonly alerts = inject(AlertController);

  /** The permission for the library's pictures. An iPhone asks by itself as it opens them. */
  async storagePermission(): Promise<boolean> {
    if (devicePlatform() !== 'android') {
      return true;
    }
    try {
      const { Filesystem } = await import('@capacitor/filesystem');
      const { publicStorage } = await Filesystem.checkPermissions();
      // The `await` matters: without it a rejection inside `follow` would pass by the `catch` and
      // reach the caller.
      return await this.follow(
        permissionStep('storage', publicStorage),
        async () => (await Filesystem.requestPermissions()).publicStorage,
      );
    } catch {
      return false;
    }
  }

  async cameraPermission(): Promise<boolean> {
    const platform = devicePlatform();
    if (platform === 'web') {
      return true;
    }
    try {
      const { Camera } = await import('@capacitor/camera');
      const wanted = platform === 'android' ? 'camera' : 'photos';
      const state = (await Camera.checkPermissions())[wanted];
      const { Device } = await import('@capacitor/device');
      // Takes the leading whole number, so "17.2" gives 17. A text without one gives NaN, for
      // which `version > 9` is false.
      const version = parseInt((await Device.getInfo()).osVersion);
      return await this.follow(
        permissionStep(wanted, state, version),
        async () => (await Camera.requestPermissions({ permissions: [wanted] }))[wanted],
      );
    } catch {
      return false;
    }
  }

  private async follow(
    step: PermissionStep,
    request: () => Promise<CameraPermissionState>,
  ): Promise<boolean> {
    if (step === 'granted') {
      return true;
    }
    if ('ask' in step) {
      const isGranted = ['granted', 'limited'].includes(await request());
      // `permissionAlert` resolves to false, so a refusal stays one after the text was shown.
      // Without `ifRefused` no alert opens.
      return isGranted || (step.ifRefused !== undefined && this.permissionAlert(step.ifRefused));
    }
    // Resolves once the alert is closed, so the settings don't open before the user has read why.
    await this.permissionAlert(step.tell);
    if (step.thenSettings) {
      const { AndroidSettings, NativeSettings } = await import('capacitor-native-settings');
      await NativeSettings.openAndroid({ option: AndroidSettings.ApplicationDetails });
    }
    // Also after the settings were opened: the state isn't read again until the next call.
    return false;
  }

  /** Shows the text in English, whatever language is chosen. */
  private async permissionAlert(message: string): Promise<false> {
    const alert = await this.alerts.create({
      header: 'Permission!',
      message,
      cssClass: 'alert-custom',
      buttons: [{ text: 'Ok', cssClass: 'alert-yes-btn-custom' }],
    });
    await alert.present();
    await alert.onDidDismiss();
    return false;
  }
}
