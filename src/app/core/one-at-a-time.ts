type Overlay = HTMLIonAlertElement | HTMLIonToastElement;

/** Holds the one alert or toast of a kind: while it is open, or on its way, no second one opens. */
export class OneAtATime {
  private current?: Promise<Overlay>;

  open(show: () => Promise<Overlay>): void {
    if (this.current) {
      return;
    }
    const opening = show();
    this.current = opening;
    void opening
      .then(overlay => overlay.onDidDismiss())
      .finally(() => {
        if (this.current === opening) {
          this.current = undefined;
        }
      });
  }

  /** Resolves once none is open. */
  async closed(): Promise<void> {
    await (await this.current)?.onDidDismiss();
  }

  /** Another one may open at once, even while this one fades. */
  close(): void {
    void this.current?.then(overlay => overlay.dismiss());
    this.current = undefined;
  }
}
