import { inject, Injectable } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';
import { areKeysComing, typingEnds } from './typing';

/** None, where it was stopped before it could show. */
type Indicator = Promise<HTMLIonLoadingElement | undefined>;

/**
 * The one busy indicator. The first to stop it stops it for all, and the back button takes it away:
 * it tells the user that something runs but protects nothing. It would take the next keys, too: what the
 * app does by itself while the user types shows none before they pause.
 */
@Injectable({ providedIn: 'root' })
export class LoaderProvider {
  private readonly loadings = inject(LoadingController);

  private loaderObj?: Indicator;
  /** Everything that is waited for, with its indicator, which the user may have closed since. */
  private readonly waits = new Map<object, Indicator | undefined>();

  /** Whether the indicator is there, which keeps taps from the page below. It waits while somebody types. */
  get isLoaderShowing(): boolean {
    return this.loaderObj !== undefined && !areKeysComing();
  }

  /** `message` is a text as shown, already in the user's language. */
  startLoader(message = ''): void {
    this.loaderObj ??= this.open(message);
  }

  stopLoader(): void {
    void this.loaderObj?.then(loader => loader?.dismiss());
    this.loaderObj = undefined;
  }

  /**
   * Shows the indicator until the result is called. A late end leaves alone the indicator of what
   * has begun since; one that is `replaced` leaves it to the newer one, if that has one too.
   */
  wait(message = ''): (end?: { isReplaced: boolean }) => void {
    const wait = {};
    this.startLoader(message);
    this.waits.set(wait, this.loaderObj);
    return ({ isReplaced } = { isReplaced: false }) => {
      const indicator = this.waits.get(wait);
      this.waits.delete(wait);
      const isLeft = isReplaced && [...this.waits.values()].includes(indicator);
      if (indicator === this.loaderObj && !isLeft) {
        this.stopLoader();
      }
    };
  }

  /** Brings back the indicator that the user has closed, after one more tap on what still runs. */
  showAgain(message = ''): void {
    if (this.waits.size > 0) {
      this.startLoader(message);
      for (const wait of this.waits.keys()) {
        this.waits.set(wait, this.loaderObj);
      }
    }
  }

  private open(message: string): Indicator {
    const indicator: Indicator = typingEnds().then(() =>
      this.loaderObj === indicator ? this.show(message) : undefined,
    );
    return indicator;
  }

  private async show(message: string): Promise<HTMLIonLoadingElement> {
    const cssClass = 'startLoader-css';
    const loader = await this.loadings.create({
      message,
      cssClass,
      spinner: 'lines',
      animated: false,
    });
    void loader.onWillDismiss().then(() => this.closed(loader));
    void loader.present(); // Not awaited: a stop in the same moment waits behind it.
    return loader;
  }

  /** Forgets an indicator however it was closed, so that the next wait has one of its own. */
  private async closed(loader: HTMLIonLoadingElement): Promise<void> {
    const indicator = this.loaderObj;
    if ((await indicator) === loader && indicator === this.loaderObj) {
      this.loaderObj = undefined;
    }
  }
}
