/*
 * Checks the packet's draft, its prices and the reading of certificate codes without opening a
 * page. Cases about posting and scanning start from a draft that has taken in a stored packet;
 * those about prices and faults start from a blank one. Drafts change in place, so each case makes
 * its own.
 */
import { expect, it } from 'vitest';
import { readCertificateCode } from './certificate-code';
import { certificateRow } from './certificates';
import { PacketDraft, type StoredPacket } from './packet-draft';
import { calulateTotalPrice, COST, weighed } from './packet-prices';

/**
 * Holds just what the cases need, hence the cast. Numbers come out as texts, so a weight of 2 is
 * posted as "2", and a type of null becomes blank, which is neither choice.
 */
function stored(certification_type: string | null): PacketDraft {
  const draft = new PacketDraft();
  draft.takeIn({
    gems_stock_data: {
      GemsStock: { id: 3, wt: 2, size_name: '6 mm', selling_price_total: 50, certification_type },
      Cut: { cut: 'Step' },
    },
    cert_data: [
      { CertificateDetail: { id: 8, cert_no: 'C8', color_name: 'F', treatment_name: 'Oiled' } },
    ],
  } as unknown as StoredPacket);
  return draft;
}

// The price that was left decides the other: 3 × 10.333 = 30.999 shows as 31.00, and 0.25 / 2 =
// 0.125 as 0.13. After a change of weight the price per carat leads, unless it is blank or 0; then
// 5000 / 2 gives 2500. A weight of ".", 0 or blank leaves both prices alone.
it.each([
  ['each', '2', '12.5', '', ['12.5', '25']],
  ['each', '3', '10.333', '', ['10.333', '31.00']],
  ['each', '.', '12', '7', ['12', '7']],
  ['total', '3', '', '100', ['33.33', '100']],
  ['total', '2', '', '0.25', ['0.13', '0.25']],
  ['total', '0', '12', '100', ['12', '100']],
  ['wt', '2', '12.5', '7', ['12.5', '25']],
  ['wt', '2', '', '', ['', '0']],
  ['wt', '2', '', '5000', ['2500', '5000']],
  ['wt', '2', '0', '5000', ['2500', '5000']],
  ['wt', '', '', '5000', ['', '5000']],
] as const)(
  'leaving %s with %s carats makes "%s" and "%s" into %j',
  (left, wt, cost_price_per_cts, cost_price_total, shown) => {
    const { addStockForm: values } = new PacketDraft();
    Object.assign(values, { wt, cost_price_per_cts, cost_price_total });
    if (left === 'wt') {
      weighed(values);
    } else {
      calulateTotalPrice(values, COST, left);
    }
    expect([values.cost_price_per_cts, values.cost_price_total]).toEqual(shown);
  },
);

const [LAB, NUMBER] = ['Certification lab name require.', 'Certificate number require.'];

// A lab name of one space still counts as a blank row, whereas an id alone makes a row count. Two
// rows with the same gaps give each message once.
it.each([
  ['non_certified', [{ description: 'Fine' }], []],
  [
    'certified',
    [{ lab_name: ' ' }],
    ['If certificate selected then need to add at-least one certificate details.'],
  ],
  ['certified', [{ description: 'Fine' }, { cut_name: 'Step' }], [LAB, NUMBER]],
  ['certified', [{ id: 8 }], [LAB, NUMBER]],
  ['certified', [{ lab_name: 'GIA', cert_no: '1' }, {}], []],
])('%s with the certificates %j has the faults %j', (certification_type, rows, faults) => {
  const draft = new PacketDraft();
  draft.addStockForm.certification_type = certification_type;
  // Swaps out the blank row that a new draft begins with; left in, it would stand beside the rows
  // of the case.
  draft.item_CertificateArray.splice(0, 1, ...rows.map(row => ({ ...certificateRow(), ...row })));
  expect(draft.faults(3)).toEqual(faults);
});

it.each([
  ['certified', '', 1],
  ['non_certified', 'Step', 0],
  [null, 'Step', 1],
])('%s posts the cut "%s" and %i certificates, and keeps both', (type, cut_name, certificates) => {
  const draft = stored(type);
  expect(draft.posted()).toMatchObject({ id: 3, cut_name, certification_type: type ?? '' });
  expect(draft.postedCertificates).toHaveLength(certificates);
  // A second draft, never posted, is the yardstick: blanking the cut or leaving certificates out
  // of the post must not touch the draft itself.
  const { addStockForm, item_CertificateArray } = stored(type);
  expect(draft).toMatchObject({ addStockForm, item_CertificateArray });
});

it("a certificate's code fills the first certificate and the packet, and leaves its prices", () => {
  const draft = stored('non_certified');
  // The three measures differ, so their reversal shows: 3.1, 5.2, 5.3 becomes 5.3,5.2,3.1. The
  // last piece, "more", is ignored. Id and treatment aren't in the code and must survive from the
  // stored certificate.
  draft.takeCode('A1,0.51,D,VS1,3*EX,7,Y,NONE,3.1,5.2,5.3,P=EX S=VG PEAR,ORIG,LABX,more');
  expect(draft.postedCertificates).toMatchObject([
    {
      id: 8,
      cert_no: 'A1',
      color_name: 'D',
      quality_name: 'VS1',
      cut_name: '3XEX',
      fluorescence_name: 'NONE',
      origin_name: 'ORIG',
      lab_name: 'LABX',
      treatment_name: 'Oiled',
      description: 'CPS=7, H&C=true, POLISH=EX, SYMMETRY=VG',
      moreField: true,
    },
  ]);
  // The weight falls from 2 to 0.51, yet the stored selling total of 50 stays.
  expect(draft.posted()).toMatchObject({
    wt: '0.51',
    size_name: '5.3,5.2,3.1',
    shape_name: 'PEAR',
    selling_price_total: '50',
  });
});

// Without a comma the whole text is the number, and weight, size and colour stay. With one comma
// the missing pieces count as blank and overwrite: the size "6 mm" and the colour "F" are gone.
it.each([
  [
    'https://lab.example/2185',
    { wt: '2', size_name: '6 mm' },
    { cert_no: 'https://lab.example/2185', color_name: 'F' },
  ],
  ['A1,0.5', { wt: '0.5', size_name: '' }, { cert_no: 'A1', color_name: '', description: '' }],
])('the short code %s leaves %j and %j', (code, packet, certificate) => {
  const draft = stored('non_certified');
  draft.takeCode(code);
  expect([draft.posted(), draft.postedCertificates]).toMatchObject([packet, [certificate]]);
});

// A piece that is there but empty differs from one that is absent: a trailing comma after 7 gives
// H&C=false, while "EX" without "=" gives an empty POLISH and no SYMMETRY.
it.each([
  ['1,2,3,4,5,,Y', ', H&C=true'],
  ['1,2,3,4,5,7,', 'CPS=7, H&C=false'],
  ['1,2,3,4,5,7,,8,9,10,11,EX', 'CPS=7, H&C=false, POLISH='],
])('%s is described as "%s"', (code, description) => {
  expect(readCertificateCode(code).certificate.description).toBe(description);
});
