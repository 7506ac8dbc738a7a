import { inject, Injectable } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';

/**
 * The one busy indicator. It is a flag, not a count: who stops it first stops it for all, so it
 * tells the user that something runs but protects nothing.
 */
@Injectable({ providedIn: 'root' })
export class LoaderProvider {
  private readonly loadings = inject(LoadingController);

  private isLoaderShowing = false;
  private loaderObj?: Promise<HTMLIonLoadingElement>;

  /** `message` is a text as shown, already in the user's language. */
  startLoader(message = ''): void {
    if (!this.isLoaderShowing) {
      this.isLoaderShowing = true;
      this.loaderObj = this.open(message);
    }
  }

  stopLoader(): void {
    if (this.isLoaderShowing) {
      this.isLoaderShowing = false;
      void this.loaderObj?.then(loader => loader.dismiss());
    }
  }

  private async open(message: string): Promise<HTMLIonLoadingElement> {
    const cssClass = 'startLoader-css';
    const loader = await this.loadings.create({
      message,
      cssClass,
      spinner: 'lines',
      animated: false,
    });
    void loader.present(); // Not awaited: a stop in the same moment waits its turn behind it.
    return loader;
  }
}
