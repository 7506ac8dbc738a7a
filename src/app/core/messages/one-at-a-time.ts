import { isClosing } from './closing';

type Overlay = HTMLIonAlertElement | HTMLIonToastElement;

/**
 * Holds the one alert or toast of a kind: while it is open, or on its way, no second one opens. An
 * overlay that fades no longer counts.
 */
export class OneAtATime {
  private current?: Promise<Overlay>;

  open(show: () => Promise<Overlay>): void {
    this.current = this.current?.then(shown => (isClosing(shown) ? show() : shown), show) ?? show();
  }

  /** Resolves once none is open. One that fades no longer counts. */
  async closed(): Promise<void> {
    const shown = await this.current;
    if (shown?.isConnected && !isClosing(shown)) {
      await shown.onWillDismiss();
    }
  }

  /** Closes the one that is open; another may open at once. */
  close(): void {
    void this.current?.then(overlay => overlay.dismiss());
    this.current = undefined;
  }
}
