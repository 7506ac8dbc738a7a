/*
 * Turns a quoted stone into blocks of labelled facts for the detail card. `particularsOf` chooses
 * by the kind of certification between one block for each certificate and a single block of the
 * stone's own attributes. Both are first laid out as ordered fields, some perhaps without a value,
 * and `listed` then drops the empty ones and sets the commas.
 */
import type { GemsQuotationLine } from '../../api/gems/documents';
import type { CertificateRecord, GemsAttributes } from '../../api/gems/records';
import type { TextKey } from '../../core/texts';
import type { Particulars } from '../../documents/gems/gems-detail-card';

type Field = [label: TextKey, value: string | null | undefined];
type Quoted = Pick<GemsQuotationLine, 'GemsStock' | 'Size' | 'Shape' | 'certificate_details'>;

/**
 * The no-break space keeps a line from wrapping straight after the comma.
 */
const COMMA = ',\u00a0';
/**
 * An empty string counts as given, so its label is still shown.
 */
const isGiven = (value: Field[1]): value is string => value !== null && value !== undefined;

/** A comma follows a value when the very next field has one, and always that of the lab. */
function listed(fields: Field[]): Particulars['facts'] {
  return fields.flatMap(([label, value], place) => {
    // Looks at the neighbour before empty fields are dropped: with size 4 mm, shape Oval and no
    // colour, the size gets a comma and the shape none, even if a quality follows later. Past the
    // last field there is nothing, hence no comma.
    const goesOn = label === 'Lab:' || isGiven(fields[place + 1]?.[1]);
    return isGiven(value) ? { label, text: goesOn ? value + COMMA : value } : [];
  });
}

/**
 * The order is also the order on the card, and it decides which fields are neighbours for the
 * commas.
 */
const grades = ({ Color, Cut, Origin, Quality }: GemsAttributes): Field[] => [
  ['Color:', Color?.color],
  ['Cut:', Cut?.cut],
  ['Origin:', Origin?.origin],
  ['Quality:', Quality?.quality],
];

const certified = (certificate: CertificateRecord): Field[] => [
  ['Lab:', certificate.Lab?.lab],
  ['Certificate No.:', certificate.CertificateDetail?.cert_no],
  ...grades(certificate),
  ['Fluorescence:', certificate.Fluorescence?.fluorescence],
  ['Treatment:', certificate.Treatment?.treatment],
];

/** What a quoted stone's certificates say, or without any its own attributes. */
export function particularsOf(line: Quoted & GemsAttributes): Particulars[] {
  switch (line.GemsStock?.certification_type) {
    case 'certified':
      // Certificates are numbered from 1 in the order in which they came; a certified stone
      // without any gives no block.
      return (line.certificate_details ?? []).map((certificate, place) => ({
        certificate: place + 1,
        facts: listed(certified(certificate)),
      }));
    case 'non_certified':
      return [
        {
          facts: listed([
            ['Size:', line.Size?.size],
            ['Shape:', line.Shape?.shape],
            ...grades(line),
          ]),
        },
      ];
    // An unknown kind, or a line without `GemsStock`, tells nothing.
    default:
      return [];
  }
}
