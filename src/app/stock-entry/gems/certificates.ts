import { CERTIFICATE_TEXTS, type CertificateRow } from '../../api/gems/forms';
import type { CertificateDetail } from '../../api/gems/records';
import type { TextKey } from '../../core/texts';
import { isAllKeyHaveBlank, isBlank } from '../../core/values/records';
import { failing, textsOf } from '../fields/entered';
import { asStored, isKept } from '../rows/rows';

export interface Certificate extends CertificateRow {
  /** The certificate's card shows the grades too. */
  moreField: boolean;
  stored?: object;
}

/** A stored certificate; without one, a blank row. */
export function certificateRow(stored?: CertificateDetail): Certificate {
  const row = { ...textsOf(CERTIFICATE_TEXTS, stored), id: stored?.id ?? '', moreField: true };
  return stored ? asStored(row) : row;
}

/**
 * The faults of the certificates, each told once. Blank rows are passed over, and what a stored one
 * lacks that nobody changed.
 */
export function certificateFaults(rows: readonly Certificate[]): TextKey[] {
  const filled = rows.filter(row => !isBlank(row.id) || !isAllKeyHaveBlank(row));
  const changed = filled.filter(row => !isKept(row, ...CERTIFICATE_TEXTS));
  return failing<TextKey>(
    filled.length === 0 &&
      'If certificate selected then need to add at-least one certificate details.',
    changed.some(row => isBlank(row.lab_name)) && 'Certification lab name require.',
    changed.some(row => isBlank(row.cert_no)) && 'Certificate number require.',
  );
}
