import { inject, Injectable } from '@angular/core';
import type { CameraSource } from '@capacitor/camera';
import { isPhone } from '../device';
import { removeFromPhone } from '../files/phone-files';
import { LoaderProvider } from '../messages/loader';
import { Navigation } from '../pages/navigation';
import { lightCopy } from './light-copy';
import { Permissions } from './permissions';

const camera = () => import('@capacitor/camera');
const cropPage = () => import('./crop-page').then(m => m.CropPage);

/** Photographs from the camera or the library, cropped by the user. */
@Injectable({ providedIn: 'root' })
export class ImagePickerService {
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly permissions = inject(Permissions);

  constructor() {
    // A tap in a browser opens a file chooser, in WebKit only while nothing was fetched since.
    if (!isPhone()) {
      void camera().catch(() => undefined); // Not every browser asks for it again.
    }
  }

  /** Takes a photograph: a data address, or "false" when there is none, for whatever reason. */
  async openCamera(): Promise<string> {
    return (await this.permissions.cameraPermission()) ? this.pick('Camera') : 'false';
  }

  /** Lets the user pick a photograph from the library, with the answer of `openCamera`. */
  async opneGallery(): Promise<string> {
    return (await this.permissions.storagePermission()) ? this.pick('Photos') : 'false';
  }

  /** Asks for the permission early, when the app starts, which goes on whatever the user says. */
  async checkPermission_android(): Promise<true> {
    await this.permissions.storagePermission();
    return true;
  }

  /* eslint-disable @typescript-eslint/no-deprecated -- getPhoto makes a JPEG for the app alone. What
     came after it can hand over the user's original, or a HEIC that Android's pages can't show. */
  private async pick(from: keyof typeof CameraSource): Promise<string> {
    try {
      const { Camera, CameraDirection, CameraResultType, CameraSource } = await camera();
      const { path, webPath = '' } = await Camera.getPhoto({
        source: CameraSource[from],
        direction: CameraDirection.Rear,
        quality: from === 'Camera' ? 40 : 100,
        resultType: CameraResultType.Uri,
        webUseInput: true,
      });
      this.loader.startLoader(); // A large photograph takes some seconds.
      const photo = await lightCopy(webPath).finally(() => {
        this.loader.stopLoader();
      });
      if (path) {
        void removeFromPhone(path); // The plugin made this file for the app alone.
      }
      const isSquare = from === 'Camera';
      return (await this.navigation.modal(cropPage, { photo, isSquare })) ?? 'false';
    } catch (error) {
      console.debug('There is no photograph.', error);
      return 'false';
    }
  }
}
