import { inject, Injectable } from '@angular/core';
import type { CameraSource } from '@capacitor/camera';
import { isPhone } from '../device';
import { removeFromPhone } from '../files/phone-files';
import { Navigation } from '../pages/navigation';
import { lightCopy } from './light-copy';
import { Permissions } from './permissions';

const camera = () => import('@capacitor/camera');
const cropPage = () => import('./crop-page').then(m => m.CropPage);

/** Photographs from the camera or the library, cropped by the user. */
@Injectable({ providedIn: 'root' })
export class ImagePickerService {
  private readonly navigation = inject(Navigation);
  private readonly permissions = inject(Permissions);

  constructor() {
    // A browser's tap opens a file chooser, in WebKit only while nothing was fetched since.
    if (!isPhone()) {
      void camera().catch(() => undefined); // It is fetched again for the photograph.
    }
  }

  /** The picture as a data address, or "false" when there is none, for whatever reason. */
  async openCamera(): Promise<string> {
    return (await this.permissions.cameraPermission()) ? this.pick('Camera') : 'false';
  }

  /** As `openCamera`. */
  async opneGallery(): Promise<string> {
    return (await this.permissions.storagePermission()) ? this.pick('Photos') : 'false';
  }

  /** Asks early, when the app starts, and lets it go on whatever the user says. */
  async checkPermission_android(): Promise<true> {
    await this.permissions.storagePermission();
    return true;
  }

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
      const photo = await lightCopy(webPath);
      if (path) {
        void removeFromPhone(path); // The plugin made this file for the app alone.
      }
      return (
        (await this.navigation.modal(cropPage, { photo, isSquare: from === 'Camera' })) ?? 'false'
      );
    } catch (error) {
      console.debug('There is no photograph.', error);
      return 'false';
    }
  }
}
