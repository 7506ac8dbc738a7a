import { inject } from '@angular/core';
import { shareReplay, type Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { Outcome } from '../../api/outcome';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { isBlank } from '../../core/values/records';
import type { StockImages } from '../images/stock-images';
import type { SilverDraft } from './silver-draft';

type Answer = SilverAnswers['getStockDataByDesing_no'];

interface Question {
  request: Observable<Answer>;
  /** The form as it was when the design was asked for: what is typed since stays. */
  before: SilverDraft['state'];
}

/**
 * Fills a silver item from its design. A tapped number is looked up under the busy indicator; a
 * typed one beside the typing, and may be new. Made as a field of the page.
 */
export class DesignFill {
  private readonly answers = inject(Answers);
  /** The question that was asked last, the only one that counts. */
  private open?: Question;

  constructor(
    private readonly api: Pick<SilverApiServiceProvider, 'getStockDataByDesing_no'>,
    private readonly draft: SilverDraft,
    private readonly images: StockImages,
  ) {}

  async tapped(design_no: string): Promise<void> {
    const question = this.ask(design_no);
    this.take(question, await this.answers.load(question.request, 'alert'));
  }

  /** Looks up a number typed in the field that was left. The form's own one would undo changes. */
  async typed(design_no: string): Promise<void> {
    this.open = undefined;
    if (!isBlank(design_no) && !this.draft.isFilledFrom(design_no)) {
      const question = this.ask(design_no);
      this.take(question, await this.answers.ask(question.request, 'nowhere'));
    }
  }

  /**
   * Whether what the number brings is in the form. After a failure it is asked for again, and aloud:
   * then the answer is false.
   */
  async settled(): Promise<boolean> {
    const question = this.open;
    if (!question) {
      return true;
    }
    const shows = { refused: 'nowhere', others: 'alert' } as const;
    const outcome = await this.answers.load(question.request, shows);
    this.take(question, outcome);
    return !outcome.dealtWith;
  }

  private ask(design_no: string): Question {
    // Shared, and yet asked again for whoever listens after a failure.
    const request = this.api.getStockDataByDesing_no(design_no).pipe(shareReplay(1));
    return (this.open = { request, before: this.draft.state });
  }

  /** Fills the form. An answer for a former number is dropped, and one without the design. */
  private take(question: Question, { answer, failed }: Outcome<Answer>): void {
    const { before } = question;
    if (question !== this.open || failed) {
      return;
    }
    this.open = undefined;
    const isWanted = before.values.design_no === this.draft.addStockForm.design_no;
    if (answer && isWanted && this.draft.fillFrom(answer, before)) {
      this.images.fillFrom(answer.gallery_data);
    }
  }
}
