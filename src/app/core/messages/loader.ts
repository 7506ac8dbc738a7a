import { inject, Injectable } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';

/**
 * The one busy indicator. The first to stop it stops it for all, and the back button takes it away:
 * it tells the user that something runs but protects nothing.
 */
@Injectable({ providedIn: 'root' })
export class LoaderProvider {
  private readonly loadings = inject(LoadingController);
  private loaderObj?: Promise<HTMLIonLoadingElement>;

  /** `message` is a text as shown, already in the user's language. */
  startLoader(message = ''): void {
    this.loaderObj ??= this.open(message);
  }

  stopLoader(): void {
    void this.loaderObj?.then(loader => loader.dismiss());
    this.loaderObj = undefined;
  }

  private open(message: string): Promise<HTMLIonLoadingElement> {
    const opening = this.loadings.create({
      message,
      cssClass: 'startLoader-css',
      spinner: 'lines',
      animated: false,
    });
    void opening.then(async loader => {
      void loader.present(); // Not awaited: a stop in the same moment waits behind it.
      await loader.onWillDismiss();
      if (this.loaderObj === opening) {
        this.loaderObj = undefined; // The back button has closed it, and the next wait shows one again.
      }
    });
    return opening;
  }
}
