import { inject, Injectable } from '@angular/core';
import { Answers } from '../api/answers';
import { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import type { Id } from '../api/records';
import { Dialogs } from '../core/messages/dialogs';
import type { TextKey } from '../core/texts';

/** The end of a run, from the list of names or from the run itself. */
@Injectable({ providedIn: 'root' })
export class Finishing {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);

  /** Asks, and finishes the run: true as soon as that is done, with the alert still open. */
  async finish(id: Id, title: TextKey): Promise<boolean> {
    const message = 'Are you sure you want to finish that selected stock check?';
    if (!(await this.dialogs.ask({ title, message }))) {
      return false;
    }
    const { answer } = await this.answers.load(this.api.setFinishStockCheck(id), 'alert');
    if (answer) {
      void this.dialogs.success({ words: answer.message ?? '' });
    }
    return answer !== undefined;
  }
}
