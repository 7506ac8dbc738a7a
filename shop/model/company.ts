/** Who the shop belongs to. */
export const COMPANY = {
  company_title: 'Amara & Sons',
  email: 'hello@amara.example',
  address: '14 Johari Bazaar, Jaipur',
  zip: '302003',
  phone: '+91 141 555 0142',
  fax: '+91 141 555 0143',
  tin: '08AABCA1234F1Z5',
  cst: '08-1234567',
};
