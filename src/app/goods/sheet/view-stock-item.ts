import { ONLY_SHOWS, type Navigation, type PageRef } from '../../core/pages/navigation';

interface StockDetail {
  itemIdParam?: number | string;
  parent?: string;
  isForAddEdit?: boolean;
  stockType?: string;
  viewdetailModel?: boolean;
}

/** Shows the item of a document's line above the document, only to look at. Some have no number. */
export function viewStockItem(
  navigation: Navigation,
  page: PageRef<StockDetail>,
  itemIdParam: string | undefined,
): void {
  if (itemIdParam) {
    const params = {
      itemIdParam,
      parent: 'Active',
      isForAddEdit: false,
      stockType: 'all',
      viewdetailModel: true,
    };
    void navigation.modal(page, params, ONLY_SHOWS);
  }
}
