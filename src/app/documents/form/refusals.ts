import { inject, Injectable } from '@angular/core';
import { Dialogs, TOAST, type Wording } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Texts, type TextKey } from '../../core/texts';
import { convertNullToStrin } from '../../core/values/records';
import type { DocumentLine, LineFault } from './document-lines';
import type { LineCard } from './line-card';
import type { StoredLines } from './stored-lines';

/** Tells the user why a form doesn't go on. */
@Injectable({ providedIn: 'root' })
export class Refusals {
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  /** Tells the user of a refusal; true when there is none. */
  passes(refusal: TextKey | undefined): boolean {
    if (refusal) {
      this.pro.tell(refusal);
    }
    return !refusal;
  }

  /** Refuses a document with a line whose item has gone: a save would drop what the line costs. */
  isWhole({ broken }: Pick<StoredLines<never>, 'broken'>): boolean {
    if (broken) {
      this.pro.showAlert('ALERT!', this.texts.message('Gone item Message', broken));
    }
    return !broken;
  }

  linesPass<L extends DocumentLine>(
    fault: LineFault<L> | undefined,
    cards: LineCard<L>[],
  ): boolean {
    if (!fault) {
      return true;
    }
    if ('alert' in fault) {
      this.pro.showAlert(
        'ALERT!',
        `${this.texts._translateLang(fault.alert)}${convertNullToStrin(fault.number)})`,
      );
    } else {
      cards.find(card => card.line === fault.line)?.showFocus?.(fault.field);
      this.toast({ words: this.texts.message(fault.toast, fault.number) });
    }
    return false;
  }

  /** Tells it in a toast, which leaves the field that is meant in reach. */
  toast(message: Wording): void {
    const look = { duration: 3000, position: 'middle', cssClass: TOAST.failed } as const;
    void this.dialogs.toast(message, look);
  }
}
