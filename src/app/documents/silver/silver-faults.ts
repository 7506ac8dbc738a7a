import type { Figure } from '../../api/records';
import type { PriceUnit } from '../../api/silver/records';
import type { TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import type { LineFault } from '../form/document-lines';
import type { PricedSilver } from './priced-silver';

interface Checked {
  priced: PricedSilver;
  gross: Figure;
  /** The number by which the user knows the item. */
  number: string;
}

interface Check {
  alert: TextKey;
  fails: (line: Checked) => boolean;
}

/** Checks the pieces, then the weight that the price is for, with the document's words for each. */
export function quantityChecks(alerts: Record<PriceUnit, TextKey>): Check[] {
  return [
    { alert: alerts.pcs, fails: ({ priced }) => amountOf(priced.issued_pcs) <= 0 },
    {
      alert: alerts.gwt,
      fails: ({ priced, gross }) => priced.price_unit === 'gwt' && amountOf(gross) <= 0,
    },
  ];
}

export const QUANTITY_CHECKS = quantityChecks({
  pcs: 'Please enter valid pcs for item (',
  gwt: 'Please enter valid gwt for item (',
});

export const PRICE_CHECK: Check = {
  alert: 'Please enter valid unit price for item (',
  fails: ({ priced }) => amountOf(priced.selling_per_unit) <= 0,
};

/** The first check that a line fails, and the last line that fails it. */
export function firstFault<L>(
  lines: readonly L[],
  checks: readonly Check[],
  checked: (line: L) => Checked,
): LineFault<L> | undefined {
  for (const { alert, fails } of checks) {
    const line = lines.findLast(other => fails(checked(other)));
    if (line) {
      return { line, alert, number: checked(line).number };
    }
  }
  return undefined;
}
