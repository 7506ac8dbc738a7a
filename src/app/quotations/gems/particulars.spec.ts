/*
 * Checks which facts are told of a quoted stone, and where commas stand between them. Each case
 * names the kind of certification, the stone's own values, those of its certificates and the
 * expected blocks, with number, labels and texts run together.
 */
import { expect, it } from 'vitest';
import { particularsOf } from './particulars';

type Values = Partial<Record<string, string>>;

/** Every part of a packet or a certificate, with null where nothing is given. */
function record(values: Values) {
  const names = 'Size Shape Color Cut Origin Quality Lab Fluorescence Treatment'.split(' ');
  // The name serves twice: `Size` with 4 mm becomes `{ size: { size: '4 mm' } }` in its lower-case
  // form, which `names.map` then files under `Size`.
  const part = (name: string) => ({ [name.toLowerCase()]: values[name] ?? null });
  const CertificateDetail = { cert_no: values['No'] ?? null };
  return { ...Object.fromEntries(names.map(name => [name, part(name)])), CertificateDetail };
}

// In the first case `Oval` has no comma, because the colour that would come next is missing. The
// lone `West` has one all the same, as a lab's value always does.
it.each<[string, Values, Values[] | undefined, string[]]>([
  [
    'non_certified',
    { Size: '4 mm', Shape: 'Oval', Quality: 'AA' },
    [{ Lab: 'West' }],
    ['Size:4 mm, Shape:OvalQuality:AA'],
  ],
  [
    'certified',
    { Size: '4 mm' },
    [{ Lab: 'West' }, { No: '77', Color: 'Blue', Origin: 'Ceylon', Treatment: 'None' }],
    ['1Lab:West, ', '2Certificate No.:77, Color:BlueOrigin:CeylonTreatment:None'],
  ],
  ['certified', { Size: '4 mm' }, undefined, []],
  ['unknown', { Size: '4 mm' }, [{ Lab: 'West' }], []],
])('tells of a stone that is %s: %j, %j', (certification_type, own, certificates, told) => {
  const line = {
    ...record(own),
    GemsStock: { certification_type },
    certificate_details: certificates?.map(record),
  };
  const blocks = particularsOf(line as unknown as Parameters<typeof particularsOf>[0]).map(
    ({ certificate = '', facts }) =>
      `${certificate}${facts.map(({ label, text }) => label + text).join('')}`,
  );
  // The code puts a no-break space after its commas; it is changed to a plain one so that the
  // expected texts can be typed normally.
  expect(blocks.map(text => text.replaceAll('\u00a0', ' '))).toEqual(told);
});
