import activeBell from '../../assets/imgs/active_bell.png';
import activeStock from '../../assets/imgs/home_jewels/active_stock.png';
import addStock from '../../assets/imgs/home_jewels/add-stock.png';
import allStock from '../../assets/imgs/home_jewels/all_stock.png';
import approvelReturn from '../../assets/imgs/home_jewels/approvel-return.png';
import createApproval from '../../assets/imgs/home_jewels/create-Approval.png';
import createQuotation from '../../assets/imgs/home_jewels/create-Quotation.png';
import listingReport from '../../assets/imgs/home_jewels/listing-report.png';
import remindersApprovel from '../../assets/imgs/home_jewels/reminders-approvel.png';
import report from '../../assets/imgs/home_jewels/report.png';
import salesReminders from '../../assets/imgs/home_jewels/sales-reminders.png';
import sales from '../../assets/imgs/home_jewels/sales.png';
import stockCheck from '../../assets/imgs/home_jewels/stock_check.png';
import menu from '../../assets/imgs/menu.png';
import search from '../../assets/imgs/search.png';

/** The pictures of the first home come with the first load: fetched singly, they hold its first frame up. */
export const iconsAtHand: Partial<Record<string, string>> = {
  'assets/imgs/active_bell.png': activeBell,
  'assets/imgs/menu.png': menu,
  'assets/imgs/search.png': search,
  'assets/imgs/home_jewels/active_stock.png': activeStock,
  'assets/imgs/home_jewels/add-stock.png': addStock,
  'assets/imgs/home_jewels/all_stock.png': allStock,
  'assets/imgs/home_jewels/approvel-return.png': approvelReturn,
  'assets/imgs/home_jewels/create-Approval.png': createApproval,
  'assets/imgs/home_jewels/create-Quotation.png': createQuotation,
  'assets/imgs/home_jewels/listing-report.png': listingReport,
  'assets/imgs/home_jewels/reminders-approvel.png': remindersApprovel,
  'assets/imgs/home_jewels/report.png': report,
  'assets/imgs/home_jewels/sales.png': sales,
  'assets/imgs/home_jewels/sales-reminders.png': salesReminders,
  'assets/imgs/home_jewels/stock_check.png': stockCheck,
};
