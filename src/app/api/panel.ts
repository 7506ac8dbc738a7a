import { Subject } from 'rxjs';

/**
 * What a page shows in place of its data after a load: no network, a message instead of an
 * answer, or an error. `errorsGo` says whether the user is told of an error beside the panel, and
 * `mark` ends the short texts about the network.
 */
export class Panel {
  reason?: 'internet' | 'message' | 'error';
  message = '';
  /** Tells that the data is asked for anew: what was asked with this panel before is cancelled. */
  readonly outdated = new Subject<void>();

  constructor(
    readonly errorsGo: 'alert' | 'list' | 'nowhere' = 'nowhere',
    readonly mark: '' | '!' = '',
  ) {}

  show(reason: Panel['reason'], message = ''): void {
    this.reason = reason;
    this.message = message;
  }

  clear(): void {
    this.show(undefined);
  }
}
