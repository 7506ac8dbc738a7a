import { CERTIFICATE_TEXTS, type CertificateRow } from '../../api/gems/forms';
import type { CertificateDetail } from '../../api/gems/records';
import type { TextKey } from '../../core/texts';
import { isAllKeyHaveBlank, isBlank } from '../../core/values/records';
import { failing, textsOf } from '../fields/entered';

export interface Certificate extends CertificateRow {
  /** The certificate's card shows the grades too. */
  moreField: boolean;
}

/** A stored certificate; without one, a blank row. */
export function certificateRow(stored?: CertificateDetail): Certificate {
  return { ...textsOf(CERTIFICATE_TEXTS, stored), id: stored?.id ?? '', moreField: true };
}

/** The faults of the certificates, each told once. Blank rows are passed over. */
export function certificateFaults(rows: readonly Certificate[]): TextKey[] {
  const filled = rows.filter(row => !isBlank(row.id) || !isAllKeyHaveBlank(row));
  return failing<TextKey>(
    filled.length === 0 &&
      'If certificate selected then need to add at-least one certificate details.',
    filled.some(row => isBlank(row.lab_name)) && 'Certification lab name require.',
    filled.some(row => isBlank(row.cert_no)) && 'Certificate number require.',
  );
}
