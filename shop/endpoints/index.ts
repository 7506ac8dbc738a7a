import type { Endpoints } from '../http/ask';
import { accounts } from './accounts';
import { gemsApprovals } from './approvals/gems';
import { jewelleryApprovals } from './approvals/jewellery';
import { silverApprovals } from './approvals/silver';
import { customers } from './customers';
import { gemsEntry } from './entry/gems';
import { jewelleryEntry } from './entry/jewellery';
import { silverEntry } from './entry/silver';
import { gallery } from './gallery';
import { home } from './home';
import { lookUps } from './look-ups';
import { masters } from './masters';
import { gemsQuotations } from './quotations/gems';
import { jewelleryQuotations } from './quotations/jewellery';
import { silverQuotations } from './quotations/silver';
import { reminders } from './reminders';
import { balances } from './reports/balances';
import { gemsEvaluation } from './reports/evaluation';
import { gemsReports } from './reports/gems';
import { jewelleryReports } from './reports/jewellery';
import { silverReports } from './reports/silver';
import { jewelleryReturns } from './returns/jewellery';
import { silverReturns } from './returns/silver';
import { gemsSales } from './sales/gems';
import { jewellerySales } from './sales/jewellery';
import { silverSales } from './sales/silver';
import { stockCheck } from './stock-check';
import { gemsStock } from './stock/gems';
import { jewelleryStock } from './stock/jewellery';
import { silverStock } from './stock/silver';
import { jewelleryStatus } from './stock/status';

/** Every family of endpoints; a new one goes in here. */
export const endpoints: Endpoints = {
  ...accounts,
  ...customers,
  ...gallery,
  ...home,
  ...masters,
  ...reminders,
  ...balances,
  ...jewelleryReports,
  ...silverReports,
  ...gemsReports,
  ...gemsEvaluation,
  ...lookUps,
  ...jewelleryStock,
  ...jewelleryStatus,
  ...silverStock,
  ...gemsStock,
  ...jewelleryEntry,
  ...silverEntry,
  ...gemsEntry,
  ...stockCheck,
  ...jewelleryApprovals,
  ...silverApprovals,
  ...gemsApprovals,
  ...jewelleryQuotations,
  ...silverQuotations,
  ...gemsQuotations,
  ...jewelleryReturns,
  ...silverReturns,
  ...jewellerySales,
  ...silverSales,
  ...gemsSales,
};
