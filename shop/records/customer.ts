import type { Customer as CustomerRecord } from '../../src/app/api/records';
import type { Customer } from '../model/customers';

/** A customer as the app reads one in lists and documents. */
export const customerRecord = ({
  id,
  customer_name,
  phone_no,
  email,
}: Customer): CustomerRecord => ({ id, customer_name, phone_no, email });
