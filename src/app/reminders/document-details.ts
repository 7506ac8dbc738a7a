import type { Id } from '../api/records';
import type { PageRef } from '../core/pages/navigation';
import { pages } from '../pages';

interface DocumentDetail {
  invoiceNo: string;
  customerId: Id;
  isEdit: boolean;
}

/** The page that shows the document of a reminder, by its `model_name`. */
export const documentDetails: Partial<Record<string, PageRef<DocumentDetail>>> = {
  JewelleryMemoIssue: pages.PendingDetailPage,
  JewellerySaleDue: pages.SalesDetailPage,
  GemsMemoIssue: pages.MemoOutDetailPage,
  GemsSaleDue: pages.GemsSalesDetailPage,
  SilverMemoIssue: pages.SilverPendingDetailPage,
  SilverJewellerySaleDue: pages.SilverSalesDetailPage,
};
