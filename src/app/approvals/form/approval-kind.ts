import type { ApprovalHeader } from '../../api/document-records';
import type { TextKey } from '../../core/texts';
import type { FormKind, StoredDocument } from '../../documents/form/form-kind';

/** What is true of one business's approval form, as far as it is data. */
export interface ApprovalKind extends FormKind {
  /** Said when "Due Days" is left with a number below 0. */
  negativeDays?: TextKey;
}

/** What jewellery has; the others say where they differ. */
export const APPROVALS = {
  title: { new: 'NEW APPROVAL', edit: 'UPDATE APPROVAL' },
  saveButton: { new: 'Generate Approval', edit: 'Update Approval' },
  numberCaption: 'Approval No.',
  notice: 'Care: Please confirm currency and rate before add items in memo.',
  phone: { missing: 'Please enter customer phone number.' },
} satisfies Partial<ApprovalKind>;

export interface StoredApproval<L> extends StoredDocument<L> {
  header: ApprovalHeader;
  /** Whether the approval can't be given to another customer any more. */
  isCustomerFixed: boolean;
}
