/*
 * Lists the payments and approvals that are due and lets the user delete a reminder or put it off
 * by a day. The list is gathered anew at each request from the model, sorted, paged and only then
 * put into words by `entry`. Deleting and putting off write nothing but marks on the shop, by the
 * reminder's id; the documents stay as they are.
 */
import type { ReminderEntry } from '../../src/app/api/company/records';
import type { PagedAnswer } from '../../src/app/api/records';
import { shownDate } from '../../src/app/core/values/dates';
import { thousands_separators } from '../../src/app/core/values/numbers';
import type { Endpoints } from '../http/ask';
import { pageOf } from '../http/lists';
import { daysAfter } from '../model/clock';
import type { Business } from '../model/items';
import { currencyOf } from '../model/money';
import { reminders as due, type Reminder } from '../model/reminders';

/** What the app calls the documents of a business. */
const MODELS: Record<Business, { sale: string; approval: string }> = {
  jewellery: { sale: 'JewellerySaleDue', approval: 'JewelleryMemoIssue' },
  silver: { sale: 'SilverJewellerySaleDue', approval: 'SilverMemoIssue' },
  gems: { sale: 'GemsSaleDue', approval: 'GemsMemoIssue' },
};

export const reminders: Endpoints = {
  'GET /notification/getNotifications.json': ({
    shop,
    user,
    query,
  }): PagedAnswer & { notifications: ReminderEntry[] } => {
    const types = query.texts('type');
    // Only the end of a type is compared, so `silver_jewellery_memo` passes for `jewellery_memo`.
    // The answer is one yes or no however many types match, so `all,gems_sales` does not bring the
    // gems sales twice.
    const isAsked = (name: string) => types.some(type => type === 'all' || type.endsWith(name));
    // A house that sells silver is asked for it by either name, with "silver_" or without.
    const house = user.jewelleryType;
    // The latest due date comes first. Dates are compared as text, which gives the right order
    // only while they are written year first and with leading zeros.
    const found = [
      ...(isAsked('jewellery_sales') ? due(shop, user, house, 'sale') : []),
      ...(isAsked('jewellery_memo') ? due(shop, user, house, 'approval') : []),
      ...(isAsked('gems_sales') ? due(shop, user, 'gems', 'sale') : []),
      ...(isAsked('gems_memo') ? due(shop, user, 'gems', 'approval') : []),
    ].sort((a, b) => b.due_date.localeCompare(a.due_date));
    const { rows, paging } = pageOf(found, query, 10);
    return { notifications: rows.map(entry), paging_option: paging };
  },

  'GET /notification/notificationRead.json': ({ shop, query }) => {
    shop.reminderMarks.read.add(query.number('notification_id'));
    return { message: 'The reminder is deleted.' };
  },

  'GET /notification/remindMeLater.json': ({ shop, query }) => {
    // Tomorrow is counted from the shop's clock and not the machine's, so the reminder also comes
    // back when a test moves that clock.
    const tomorrow = daysAfter(shop.clock.today, 1);
    shop.reminderMarks.putOffTo.set(query.number('notification_id'), tomorrow);
    return { message: 'The reminder comes back tomorrow.' };
  },
};

function entry(reminder: Reminder): ReminderEntry {
  const { id, document } = reminder;
  const { business, kind, number, customer } = document;
  // Whatever is not a sale is worded as an approval, so a further kind of document would need a
  // case of its own here and in `MODELS`.
  const isSale = kind === 'sale';
  return {
    Notification: {
      id,
      title_of_particular: isSale ? 'Payment due' : 'Approval due',
      particular: isSale ? ofSale(reminder) : ofApproval(reminder),
      model_name: MODELS[business][isSale ? 'sale' : 'approval'],
      customer_id: customer.id,
    },
    Customer: { customer_name: customer.customer_name },
    invoice_detail: { invoice_no: number },
  };
}

/**
 * `open` is an amount of money here, in the currency of the invoice, but a number of items in
 * `ofApproval`. The text is markup, hence the `&nbsp;` that keeps sign and amount on one line. For
 * a currency that is not known the sign is left out.
 */
function ofSale({ document: { number, currency_code }, due_date, open }: Reminder): string {
  const amount = `${currencyOf(currency_code)?.unicode ?? ''}&nbsp;${thousands_separators(open)}`;
  return `Invoice <b>${number}</b>: <b>${amount}</b> unpaid since ${shownDate(due_date)}.`;
}

function ofApproval({ document: { number }, due_date, open }: Reminder): string {
  // One open item reads `1 item`, three read `3 items`.
  const items = open === 1 ? '1 item' : `${open} items`;
  return `Approval <b>${number}</b>: <b>${items}</b> to come back by ${shownDate(due_date)}.`;
}
