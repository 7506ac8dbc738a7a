import { inject, Injectable } from '@angular/core';
import { isPhone } from '../device';
import { Texts } from '../texts';
import { shareFromBrowser } from './browser-files';
import { shareFromPhone } from './phone-files';

@Injectable({ providedIn: 'root' })
export class ShareService {
  private readonly texts = inject(Texts);

  /**
   * Lets the user send a file to somebody. `path` is what `downloadInAppTempDir` gave; the file is
   * gone afterwards, whatever the user did.
   */
  async shareMedia(path: string): Promise<void> {
    await (isPhone()
      ? shareFromPhone(path, this.texts._translateLang('Select an app for share'))
      : shareFromBrowser(path));
  }
}
