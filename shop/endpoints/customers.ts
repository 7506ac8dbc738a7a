import type { CustomerInfo } from '../../src/app/api/global-api-service';
import type { Endpoints } from '../http/api';

export const customers: Endpoints = {
  'GET /customer/customerInfo.json': (): { customer_detail: CustomerInfo } => ({
    customer_detail: {
      Customer: {
        customer_name: 'Priya Nair',
        phone_no: '+91 98470 55012',
        email: 'priya.nair@mail.example',
      },
      Location: { location_name: 'Kochi' },
    },
  }),
};
