/*
 * Adds the due date and its days to the shared document form. One Due object is the state behind
 * it all: the fields edit it, a stored approval is loaded into it, a new creation date passes
 * through it, and the header reads it when the approval is posted.
 */
import { Directive } from '@angular/core';
import type { PostedApproval } from '../../api/document-forms';
import type { NewDocumentAnswer } from '../../api/document-records';
import type { TextKey } from '../../core/texts';
import { DocumentForm } from '../../documents/form/document-form';
import type { DocumentLine, LineRules } from '../../documents/form/document-lines';
import type { FormGoods } from '../../documents/picking/form-goods';
import { inset, type Inset } from '../../ui/inset';
import type { ApprovalKind, StoredApproval } from './approval-kind';
import { Due } from './due';
import { DueFields } from './due-fields';

/** The approval of every business: a document with a day on which its goods are due. */
@Directive()
export abstract class ApprovalForm<L extends DocumentLine, R extends object> extends DocumentForm<
  L,
  R,
  NewDocumentAnswer,
  StoredApproval<L>
> {
  /**
   * This runs after the base constructor, so the info that Due reads its first date from is there.
   */
  private readonly due = new Due(this.info);
  protected override readonly furtherFields: Inset;

  constructor(kind: ApprovalKind, goods: FormGoods<L, R>, rules: LineRules<L>) {
    super(kind, goods, rules);
    // The fields get the same object that the header reads, not a copy.
    this.furtherFields = inset(DueFields, { due: this.due, negative: kind.negativeDays });
  }

  /** The beginning of the header, in the order in which it is posted. */
  protected get header(): Omit<PostedApproval, 'id'> {
    const { due, info } = this;
    return { date: info.currentDate, due_date: due.dueDate, due_days: due.dueDays, ...info.byName };
  }

  /**
   * Date and days are both taken as stored; neither is worked out from the other.
   */
  protected override open(stored: StoredApproval<L>): void {
    super.open(stored);
    this.due.load(stored.header);
    this.isCustomerFixed = stored.isCustomerFixed;
  }

  /**
   * A refused day changes neither the date nor the days; an accepted one keeps the due date and
   * counts the days again.
   */
  protected override dateChosen(day: string): void {
    this.refusals.passes(this.due.takeCreationDate(day));
  }

  /**
   * Blank days alone stop the form here. A negative number does not.
   */
  protected override furtherRefusal(): TextKey | undefined {
    return this.due.missing;
  }
}
