import type { BasicInfo } from '../../documents/form/basic-info';
import type { FormKind } from '../../documents/form/form-kind';

/** What the quotation forms of all businesses say. No line on them is ever locked. */
export const QUOTATION_FORM = {
  title: { new: 'NEW QUOTATION', edit: 'UPDATE QUOTATION' },
  saveButton: { new: 'Generate Quotation', edit: 'Update Quotation' },
  numberCaption: 'Quotation No.',
  notice: 'Care: Please confirm currency and rate before add items in quotation.',
  phone: { missing: 'Please enter customer phone number.' },
} satisfies Partial<FormKind>;

/** The beginning of the header, in the order in which it is posted. */
export function postedHeader(info: BasicInfo) {
  return { date: info.currentDate, ...info.byName };
}
