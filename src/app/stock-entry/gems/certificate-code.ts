import type { CertificateRow } from '../../api/gems/forms';

/** What the QR code on a certificate says of itself and of the packet. */
export interface CertificateCode {
  certificate: Partial<CertificateRow>;
  packet: Partial<Record<'wt' | 'size_name' | 'shape_name', string>>;
}

/** The value in a word such as "P=EX". */
const valueOf = (word: string): string => word.split('=')[1] ?? '';

/**
 * Reads a list with commas; what is missing at its end is blank. A text without any comma is a bare
 * number or an address, and says nothing of the rest.
 */
export function readCertificateCode(text: string): CertificateCode {
  if (!text.includes(',')) {
    return { certificate: { cert_no: text }, packet: {} };
  }
  const pieces = text.split(',');
  const [cert_no = '', wt = '', color_name = '', quality_name = '', cut = ''] = pieces;
  const [cps, hearts, fluorescence_name = ''] = pieces.slice(5);
  const measures = pieces.slice(8, 11).reverse();
  const [finish, origin_name = '', lab_name = ''] = pieces.slice(11);
  const [polish, symmetry, shape_name = ''] = finish?.split(' ') ?? [];
  const description = [
    cps ? `CPS=${cps}` : '',
    hearts === undefined ? '' : `, H&C=${String(hearts !== '')}`,
    polish === undefined ? '' : `, POLISH=${valueOf(polish)}`,
    symmetry === undefined ? '' : `, SYMMETRY=${valueOf(symmetry)}`,
  ].join('');
  const cut_name = cut.replaceAll('*', 'X');
  return {
    certificate: {
      cert_no,
      color_name,
      quality_name,
      cut_name,
      fluorescence_name,
      origin_name,
      lab_name,
      description,
    },
    packet: { wt, size_name: measures.length === 3 ? measures.join() : '', shape_name },
  };
}
