/*
 * Fills the shop with a fixed list of customers, each with the instalments in which they pay. The
 * list is plain data; addCustomers derives the mailbox, copies the location into the address and
 * turns the terms into records with ids of their own. Deals later reads the phone number for the
 * currency and the terms for the instalments of a sale.
 */
import type { Shop } from '../model/shop';

/** Days and shares of the instalments in which a customer pays. */
type Terms = [days: number, percent: number][];

const CASH: Terms = [[0, 100]];
const MONTH: Terms = [[30, 100]];
const HALVES: Terms = [
  [0, 50],
  [30, 50],
];
/**
 * The shares of a customer's terms add up to 100, here 40 + 30 + 30. Deals gives the last
 * instalment whatever is left, so a wrong sum would go unnoticed there.
 */
const THIRDS: Terms = [
  [15, 40],
  [45, 30],
  [75, 30],
];

/**
 * A phone number needs its country code first and then a space, because Deals cuts there to find
 * the currency: "+971 505550173" gives "+971", and so AED. Some names are written out again in
 * other seeds, so they have to change together.
 */
const CUSTOMERS: [name: string, location: string, phone: string, terms: Terms, taxId?: string][] = [
  ['Aanya Kapoor', 'New Delhi', '+91 9810055021', CASH],
  ['Adil Merchant', 'Mumbai', '+91 9820055034', HALVES],
  ['Aiko Tanaka', 'Tokyo', '+81 9055501287', MONTH],
  ['Amelia Clarke', 'London', '+44 7700900142', MONTH],
  ['Arjun Mehta', 'Ahmedabad', '+91 9898055012', HALVES],
  ['Ayesha Siddiqui', 'Hyderabad', '+91 9849055067', CASH],
  ['Bluebell Boutique', 'Goa', '+91 9823055090', THIRDS, '30AABCB7781K1ZP'],
  ['Chitra Iyer', 'Chennai', '+91 9840055018', CASH],
  ['Claire Dubois', 'Paris', '+33 6555501938', MONTH],
  ['Deepika Menon', 'Kochi', '+91 9847055023', HALVES],
  ['Dev Malhotra', 'Chandigarh', '+91 9814055076', CASH],
  ['Emily Carter', 'New York', '+1 2125550146', MONTH],
  ['Farah Contractor', 'Pune', '+91 9822055041', CASH],
  ['Golden Lotus Exports', 'Jaipur', '+91 9829055008', THIRDS, '08AAGFG4410Q1Z3'],
  ['Harpreet Gill', 'Amritsar', '+91 9815055039', HALVES],
  ['Hiroshi Sato', 'Osaka', '+81 8055501164', MONTH],
  ['Ishaan Bose', 'Kolkata', '+91 9830055052', CASH],
  ['Jasmine Al Farsi', 'Dubai', '+971 505550173', HALVES],
  ['Kavya Rao', 'Bengaluru', '+91 9845055061', CASH],
  ['Lakshmi Venkatesh', 'Mysuru', '+91 9844055015', CASH],
  ['Maison Perle', 'Geneva', '+41 795550128', THIRDS, 'CHE-114.555.018'],
  ['Meera Shah', 'Surat', '+91 9825055083', HALVES],
  ['Mohammed Al Harthy', 'Muscat', '+968 95550137', MONTH],
  ['Nandini Reddy', 'Vijayawada', '+91 9848055026', CASH],
  ['Neel Jewels', 'Rajkot', '+91 9824055059', THIRDS, '24AAKFN9032L1ZX'],
  ['Nisha Agarwal', 'Lucknow', '+91 9839055047', CASH],
  ['Olivia Bennett', 'Sydney', '+61 491555072', MONTH],
  ['Pooja Desai', 'Vadodara', '+91 9879055033', HALVES],
  ['Priya Nair', 'Kochi', '+91 9847055012', HALVES],
  ['Rajputana Jewels', 'Indore', '+91 9826055094', THIRDS, '23AAJFR5518H1ZT'],
  ['Rohan Das', 'Bhubaneswar', '+91 9937055028', CASH],
  ['Sakura Jewelry Studio', 'Kyoto', '+81 7555501249', THIRDS, 'T8130001055501'],
  ['Sanjay Pillai', 'Thiruvananthapuram', '+91 9846055071', CASH],
  ['Shreya Banerjee', 'Kolkata', '+91 9831055064', CASH],
  ['Sofia Rossi', 'Milan', '+39 3475550119', MONTH],
  ['Sunita Choudhary', 'Jodhpur', '+91 9828055035', CASH],
  ['Tara Wadia', 'Mumbai', '+91 9821055088', HALVES],
  ['Vikram Singh Rathore', 'Udaipur', '+91 9829055053', HALVES],
  ['Yash Patel', 'Ahmedabad', '+91 9825055016', CASH],
  ['Zoya Khan', 'Bhopal', '+91 9827055079', CASH],
];

export function addCustomers({ customers, newId }: Shop): void {
  for (const [customer_name, location, phone_no, terms, tax_id = ''] of CUSTOMERS) {
    // Every space becomes a dot, so a name of three words has two dots in its mailbox.
    const mailbox = customer_name.toLowerCase().replaceAll(' ', '.');
    // Customers share the arrays of terms above, but each gets new ids for them, which a sale then
    // refers to as customer_terms_id.
    customers.add({
      customer_name,
      phone_no,
      email: `${mailbox}@mail.example`,
      address: location,
      location,
      tax_id,
      contacts: [],
      terms: terms.map(([term_days, amt_percent]) => ({ id: newId(), term_days, amt_percent })),
    });
  }
}
