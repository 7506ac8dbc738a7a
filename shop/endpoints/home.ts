/*
 * Gathers the figures of the dashboard: documents that aren't cancelled and reminders, for the
 * user's own house and for gems. The `jewellery_` fields follow the house, so somebody who sells
 * silver finds the silver counts in them. Nothing is stored; each request counts afresh.
 */
import type { CountsAnswer } from '../../src/app/api/company/global-api-service';
import type { Endpoints } from '../http/ask';
import type { Kind } from '../model/documents';
import type { Business } from '../model/items';
import { reminders } from '../model/reminders';

export const home: Endpoints = {
  'GET /dashboard/getCount.json': ({ shop, user }): CountsAnswer => {
    const count = (business: Business, kind: Kind) =>
      shop.documents.list(business, kind).filter(({ isCancelled }) => !isCancelled).length;
    // The id tells the entries of the list apart, as the count itself says neither the business
    // nor the kind.
    const remind = (id: number, business: Business, kind: 'sale' | 'approval') => ({
      Notification: { cnt: reminders(shop, user, business, kind).length },
      ParticularTemplate: { id },
    });
    const house = user.jewelleryType;
    return {
      jewellery_sales_count: count(house, 'sale'),
      jewellery_pending_count: count(house, 'approval'),
      jewellery_quotation_count: count(house, 'quotation'),
      jewellery_sales_return_count: count(house, 'return'),
      gems_sales_count: count('gems', 'sale'),
      gems_pending_count: count('gems', 'approval'),
      gems_quotation_count: count('gems', 'quotation'),
      old_notification_count: [
        remind(16, house, 'sale'),
        remind(15, house, 'approval'),
        remind(36, 'gems', 'sale'),
        remind(41, 'gems', 'approval'),
      ],
    };
  },
};
