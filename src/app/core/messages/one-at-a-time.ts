type Overlay = HTMLIonAlertElement | HTMLIonToastElement;

/** Holds the one alert or toast of a kind: while it is there, or on its way, no second one opens. */
export class OneAtATime {
  private current?: Promise<Overlay>;

  open(show: () => Promise<Overlay>): void {
    this.current =
      this.current?.then(shown => (shown.isConnected ? shown : show()), show) ?? show();
  }

  /** Resolves once none is there. */
  async closed(): Promise<void> {
    const shown = await this.current;
    if (shown?.isConnected) {
      await shown.onDidDismiss();
    }
  }

  /** Closes the one that is open; another may open at once. */
  close(): void {
    void this.current?.then(overlay => overlay.dismiss());
    this.current = undefined;
  }
}
