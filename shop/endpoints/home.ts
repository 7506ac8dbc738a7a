import type { CountsAnswer } from '../../src/app/api/global-api-service';
import type { Endpoints } from '../http/api';

export const home: Endpoints = {
  'GET /dashboard/getCount.json': (): CountsAnswer => ({
    jewellery_sales_count: 0,
    jewellery_pending_count: 0,
    jewellery_quotation_count: 0,
    jewellery_sales_return_count: 0,
    gems_sales_count: 0,
    gems_pending_count: 0,
    gems_quotation_count: 0,
    old_notification_count: [],
  }),
};
