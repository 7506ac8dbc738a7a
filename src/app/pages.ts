/** Every page by its class name. Families reach one another's pages through this list only. */
export const pages = {
  // Each entry is a function, so a page's module is loaded when the entry is called and not when
  // this list is. That also lets pages import the list although the list refers to them: no static
  // import leads back from here, so no circle arises while modules load. Callers must write
  // `Histroy`, as key, class and file do.
  ActiveGemsItemHistroyPage: () =>
    import('./stock/gems/active-gems-item-histroy').then(m => m.ActiveGemsItemHistroyPage),
  ActiveGemsStockCartPage: () =>
    import('./stock/gems/active-gems-stock-cart').then(m => m.ActiveGemsStockCartPage),
  ActiveGemsStockDetailPage: () =>
    import('./stock/gems/active-gems-stock-detail').then(m => m.ActiveGemsStockDetailPage),
  // The filter is a page of its own beside the stock page it belongs to, as in the silver and
  // jewellery folders.
  ActiveGemsStockFilterPage: () =>
    import('./stock/gems/active-gems-stock-filter').then(m => m.ActiveGemsStockFilterPage),
  // Besides standing alone, this page is pushed by the gems quotation form with
  // `selected_StockIds`, `invoiceFilter` and `parent`, so a change to its parameters has to keep
  // that caller working.
  ActiveGemsStockPage: () =>
    import('./stock/gems/active-gems-stock').then(m => m.ActiveGemsStockPage),
  // Without a family in its key, this is the jewellery page; its gems and silver counterparts
  // carry theirs in the name.
  ActiveItemHistroyPage: () =>
    import('./stock/jewellery/active-item-histroy').then(m => m.ActiveItemHistroyPage),
  ActiveSilverItemHistroyPage: () =>
    import('./stock/silver/active-silver-item-histroy').then(m => m.ActiveSilverItemHistroyPage),
  ActiveSilverStockCartPage: () =>
    import('./stock/silver/active-silver-stock-cart').then(m => m.ActiveSilverStockCartPage),
  ActiveSilverStockFilterPage: () =>
    import('./stock/silver/active-silver-stock-filter').then(m => m.ActiveSilverStockFilterPage),
  // Silver and jewellery say `StockItemDetail` where gems says `StockDetail`, so one family's key
  // cannot be made from another's by changing the prefix.
  ActiveSilverStockItemDetailPage: () =>
    import('./stock/silver/active-silver-stock-item-detail').then(
      m => m.ActiveSilverStockItemDetailPage,
    ),
  ActiveSilverStockPage: () =>
    import('./stock/silver/active-silver-stock').then(m => m.ActiveSilverStockPage),
  ActiveStockCartPage: () =>
    import('./stock/jewellery/active-stock-cart').then(m => m.ActiveStockCartPage),
  ActiveStockFilterPage: () =>
    import('./stock/jewellery/active-stock-filter').then(m => m.ActiveStockFilterPage),
  ActiveStockItemDetailPage: () =>
    import('./stock/jewellery/active-stock-item-detail').then(m => m.ActiveStockItemDetailPage),
  ActiveStockPage: () => import('./stock/jewellery/active-stock').then(m => m.ActiveStockPage),
  AddNewCustomerPage: () => import('./customers/add-new-customer').then(m => m.AddNewCustomerPage),
  // The gems member of the stock entry pages, though its key says `Packet` and not `Gems`; the
  // silver and jewellery ones are `AddSilverStockPage` and `AddStockPage`.
  AddPacketStockPage: () =>
    import('./stock-entry/gems/add-packet-stock').then(m => m.AddPacketStockPage),
  // Lives with the balance reports, apart from `InvoicePaymentPage`, which belongs to sales.
  AddPaymentPage: () => import('./reports/balances/add-payment').then(m => m.AddPaymentPage),
  AddSilverStockPage: () =>
    import('./stock-entry/silver/add-silver-stock').then(m => m.AddSilverStockPage),
  AddStockCheckNamePage: () =>
    import('./stock-check/names/add-stock-check-name').then(m => m.AddStockCheckNamePage),
  AddStockPage: () => import('./stock-entry/jewellery/add-stock').then(m => m.AddStockPage),
  CategoryWiseSalesPage: () =>
    import('./reports/jewellery/category-wise-sales').then(m => m.CategoryWiseSalesPage),
  // Belongs to the run of a stock check, while the pages for the names of checks have a folder of
  // their own.
  CheckedStockItemsPage: () =>
    import('./stock-check/run/checked-stock-items').then(m => m.CheckedStockItemsPage),
  CloudGalleryPage: () =>
    import('./stock-entry/images/cloud-gallery').then(m => m.CloudGalleryPage),
  // The balance pages are kept under reports and not with the other customer pages.
  CustomerBalanceDetailPage: () =>
    import('./reports/balances/customer-balance-detail').then(m => m.CustomerBalanceDetailPage),
  CustomerBalanceSheetPage: () =>
    import('./reports/balances/customer-balance-sheet').then(m => m.CustomerBalanceSheetPage),
  // A popover, not a page of the stack. The spec leaves it out by this very key, so renaming it
  // here means renaming it there too.
  CustomerContactInfoPage: () =>
    import('./customers/customer-contact-info').then(m => m.CustomerContactInfoPage),
  DailySalesPage: () => import('./reports/jewellery/daily-sales').then(m => m.DailySalesPage),
  GemsDailySalesPage: () =>
    import('./reports/gems/gems-daily-sales').then(m => m.GemsDailySalesPage),
  GemsHomePage: () => import('./home/gems/gems-home').then(m => m.GemsHomePage),
  // Gems sales call their filter `InvoiceFilter`; the jewellery and silver ones are
  // `SalesFilterPage` and `SilverSalesFilterPage`.
  GemsInvoiceFilterPage: () =>
    import('./sales/gems/gems-invoice-filter').then(m => m.GemsInvoiceFilterPage),
  // Shares its module with `GemsReportCategoryPage`: whichever is opened first loads both, and
  // `then` picks the class. The jewellery and silver menus are paired in the same way.
  GemsListingPage: () => import('./reports/menus/gems-menus').then(m => m.GemsListingPage),
  GemsMonthlySalesPage: () =>
    import('./reports/gems/gems-monthly-sales').then(m => m.GemsMonthlySalesPage),
  GemsPendingReturnPage: () =>
    import('./approvals/return/gems/gems-pending-return').then(m => m.GemsPendingReturnPage),
  // Key, class and file are all spelled `Pnding`, unlike the `Pending` of the page beside it, and
  // silver follows the same pattern. The three have to change together.
  GemsPndingReturnFilterPage: () =>
    import('./approvals/return/gems/gems-pnding-return-filter').then(
      m => m.GemsPndingReturnFilterPage,
    ),
  // One page serves both new and stored quotations; the gems quotation list names it as its form.
  GemsQuotationAddPage: () =>
    import('./quotations/gems/gems-quotation-add').then(m => m.GemsQuotationAddPage),
  GemsQuotationDetailPage: () =>
    import('./quotations/gems/gems-quotation-detail').then(m => m.GemsQuotationDetailPage),
  GemsQuotationFilterPage: () =>
    import('./quotations/gems/gems-quotation-filter').then(m => m.GemsQuotationFilterPage),
  // The form reads this entry while its own module is being evaluated, to name its list page. That
  // works because this object is complete before any page's module runs.
  GemsQuotationListPage: () =>
    import('./quotations/gems/gems-quotation-list').then(m => m.GemsQuotationListPage),
  GemsReportCategoryPage: () =>
    import('./reports/menus/gems-menus').then(m => m.GemsReportCategoryPage),
  GemsSalesAddPage: () => import('./sales/gems/gems-sales-add').then(m => m.GemsSalesAddPage),
  GemsSalesDetailPage: () =>
    import('./sales/gems/gems-sales-detail').then(m => m.GemsSalesDetailPage),
  GemsSalesListPage: () => import('./sales/gems/gems-sales-list').then(m => m.GemsSalesListPage),
  GemsStockEvaluationPage: () =>
    import('./reports/gems/gems-stock-evaluation').then(m => m.GemsStockEvaluationPage),
  // Written `Memoout` with a small o, unlike the `MemoOut` of the pages it goes with.
  GemsStockForMemooutPage: () =>
    import('./approvals/gems/gems-stock-for-memoout').then(m => m.GemsStockForMemooutPage),
  GemsStockForSalesPage: () =>
    import('./sales/gems/gems-stock-for-sales').then(m => m.GemsStockForSalesPage),
  GemsStockReportPage: () =>
    import('./reports/gems/gems-stock-report').then(m => m.GemsStockReportPage),
  // Gems have sales by stone where jewellery and silver have sales by category.
  GemsStoneWiseSalesPage: () =>
    import('./reports/gems/gems-stone-wise-sales').then(m => m.GemsStoneWiseSalesPage),
  // The home of the jewellery family; gems and silver have theirs under prefixed keys. The spec
  // uses this one as the page to come back to.
  HomePage: () => import('./home/jewellery/home').then(m => m.HomePage),
  InvoicePaymentPage: () =>
    import('./sales/payments/invoice-payment').then(m => m.InvoicePaymentPage),
  ListingPage: () => import('./reports/menus/jewellery-menus').then(m => m.ListingPage),
  // The spec makes this the root while a modal is open and expects the modal to end without an
  // answer.
  LoginPage: () => import('./account/login').then(m => m.LoginPage),
  // The four `MemoOut` pages are the gems approvals, without the family in their keys. What they
  // are to gems, the `Pending` pages are to jewellery and the `SilverPending` pages to silver.
  MemoOutAddPage: () => import('./approvals/gems/memo-out-add').then(m => m.MemoOutAddPage),
  MemoOutDetailPage: () =>
    import('./approvals/gems/memo-out-detail').then(m => m.MemoOutDetailPage),
  MemoOutFilterPage: () =>
    import('./approvals/gems/memo-out-filter').then(m => m.MemoOutFilterPage),
  MemoOutListPage: () => import('./approvals/gems/memo-out-list').then(m => m.MemoOutListPage),
  MonthlySalesPage: () => import('./reports/jewellery/monthly-sales').then(m => m.MonthlySalesPage),
  PendingAddPage: () => import('./approvals/jewellery/pending-add').then(m => m.PendingAddPage),
  PendingDetailPage: () =>
    import('./approvals/jewellery/pending-detail').then(m => m.PendingDetailPage),
  PendingFilterPage: () =>
    import('./approvals/jewellery/pending-filter').then(m => m.PendingFilterPage),
  PendingListPage: () => import('./approvals/jewellery/pending-list').then(m => m.PendingListPage),
  // Not to be confused with `PendingFilterPage`: this one belongs to the return of approved goods,
  // that one to the approvals themselves.
  PendingStockFilterPage: () =>
    import('./approvals/return/jewellery/pending-stock-filter').then(m => m.PendingStockFilterPage),
  // The jewellery counterpart of `GemsPendingReturnPage` and `SilverPendingReturnPage`, under a
  // name of another pattern.
  PendingStockPage: () =>
    import('./approvals/return/jewellery/pending-stock').then(m => m.PendingStockPage),
  // Also works as the content of a modal, which is how the spec opens it before pushing another
  // page above it.
  ProfilePage: () => import('./account/profile').then(m => m.ProfilePage),
  QuotationAddPage: () =>
    import('./quotations/jewellery/quotation-add').then(m => m.QuotationAddPage),
  QuotationDetailPage: () =>
    import('./quotations/jewellery/quotation-detail').then(m => m.QuotationDetailPage),
  QuotationFilterPage: () =>
    import('./quotations/jewellery/quotation-filter').then(m => m.QuotationFilterPage),
  QuotationListPage: () =>
    import('./quotations/jewellery/quotation-list').then(m => m.QuotationListPage),
  ReminderPage: () => import('./reminders/reminder').then(m => m.ReminderPage),
  ReportCategoryPage: () =>
    import('./reports/menus/jewellery-menus').then(m => m.ReportCategoryPage),
  ResetPasswordPage: () => import('./account/reset-password').then(m => m.ResetPasswordPage),
  SalesAddPage: () => import('./sales/jewellery/sales-add').then(m => m.SalesAddPage),
  SalesDetailPage: () => import('./sales/jewellery/sales-detail').then(m => m.SalesDetailPage),
  SalesFilterPage: () => import('./sales/jewellery/sales-filter').then(m => m.SalesFilterPage),
  SalesListPage: () => import('./sales/jewellery/sales-list').then(m => m.SalesListPage),
  // Returns of sold goods have a folder apart from `approvals/return`. Jewellery and silver have
  // such pages; the list has none for gems.
  SalesReturnDetailPage: () =>
    import('./returns/jewellery/sales-return-detail').then(m => m.SalesReturnDetailPage),
  SalesReturnListPage: () =>
    import('./returns/jewellery/sales-return-list').then(m => m.SalesReturnListPage),
  SalesReturnPage: () => import('./returns/jewellery/sales-return').then(m => m.SalesReturnPage),
  SilverCategoryWiseSalesPage: () =>
    import('./reports/silver/silver-category-wise-sales').then(m => m.SilverCategoryWiseSalesPage),
  SilverDailySalesPage: () =>
    import('./reports/silver/silver-daily-sales').then(m => m.SilverDailySalesPage),
  // Belongs to the silver quotations, not to silver stock, as its path shows.
  SilverDesignStockPage: () =>
    import('./quotations/silver/designs/silver-design-stock').then(m => m.SilverDesignStockPage),
  SilverHomePage: () => import('./home/silver/silver-home').then(m => m.SilverHomePage),
  SilverListingPage: () => import('./reports/menus/silver-menus').then(m => m.SilverListingPage),
  SilverMonthlySalesPage: () =>
    import('./reports/silver/silver-monthly-sales').then(m => m.SilverMonthlySalesPage),
  SilverPendingAddPage: () =>
    import('./approvals/silver/silver-pending-add').then(m => m.SilverPendingAddPage),
  SilverPendingDetailPage: () =>
    import('./approvals/silver/silver-pending-detail').then(m => m.SilverPendingDetailPage),
  SilverPendingFilterPage: () =>
    import('./approvals/silver/silver-pending-filter').then(m => m.SilverPendingFilterPage),
  SilverPendingListPage: () =>
    import('./approvals/silver/silver-pending-list').then(m => m.SilverPendingListPage),
  SilverPendingReturnPage: () =>
    import('./approvals/return/silver/silver-pending-return').then(m => m.SilverPendingReturnPage),
  SilverPndingReturnFilterPage: () =>
    import('./approvals/return/silver/silver-pnding-return-filter').then(
      m => m.SilverPndingReturnFilterPage,
    ),
  SilverQuotationAddPage: () =>
    import('./quotations/silver/silver-quotation-add').then(m => m.SilverQuotationAddPage),
  SilverQuotationDetailPage: () =>
    import('./quotations/silver/silver-quotation-detail').then(m => m.SilverQuotationDetailPage),
  SilverQuotationFilterPage: () =>
    import('./quotations/silver/silver-quotation-filter').then(m => m.SilverQuotationFilterPage),
  // Has to be opened with an `itemDetail` parameter, since it shows what its opener has already
  // looked up. The spec passes one with an empty `Design` and `Category`, and a further parameter
  // the page comes to need must be added there.
  SilverQuotationItemDetailPage: () =>
    import('./quotations/silver/designs/silver-quotation-item-detail').then(
      m => m.SilverQuotationItemDetailPage,
    ),
  SilverQuotationListPage: () =>
    import('./quotations/silver/silver-quotation-list').then(m => m.SilverQuotationListPage),
  SilverReportCategoryPage: () =>
    import('./reports/menus/silver-menus').then(m => m.SilverReportCategoryPage),
  SilverSalesAddPage: () =>
    import('./sales/silver/silver-sales-add').then(m => m.SilverSalesAddPage),
  SilverSalesDetailPage: () =>
    import('./sales/silver/silver-sales-detail').then(m => m.SilverSalesDetailPage),
  SilverSalesFilterPage: () =>
    import('./sales/silver/silver-sales-filter').then(m => m.SilverSalesFilterPage),
  SilverSalesListPage: () =>
    import('./sales/silver/silver-sales-list').then(m => m.SilverSalesListPage),
  SilverSalesReturnDetailPage: () =>
    import('./returns/silver/silver-sales-return-detail').then(m => m.SilverSalesReturnDetailPage),
  SilverSalesReturnListPage: () =>
    import('./returns/silver/silver-sales-return-list').then(m => m.SilverSalesReturnListPage),
  SilverSalesReturnPage: () =>
    import('./returns/silver/silver-sales-return').then(m => m.SilverSalesReturnPage),
  SilverStockReportPage: () =>
    import('./reports/silver/silver-stock-report').then(m => m.SilverStockReportPage),
  StockCheckFilterPage: () =>
    import('./stock-check/run/stock-check-filter').then(m => m.StockCheckFilterPage),
  StockCheckNamePage: () =>
    import('./stock-check/names/stock-check-name').then(m => m.StockCheckNamePage),
  StockCheckPage: () => import('./stock-check/run/stock-check').then(m => m.StockCheckPage),
  // The jewellery page for picking stock within the return of approvals; it is not part of the
  // sales returns.
  StockForReturnPage: () =>
    import('./approvals/return/jewellery/stock-for-return').then(m => m.StockForReturnPage),
  StockReportPage: () => import('./reports/jewellery/stock-report').then(m => m.StockReportPage),
  // Gems and jewellery each have a page for the status of stock; there is no entry for silver.
  UpdateGemsStockStatusPage: () =>
    import('./stock/gems/update-gems-stock-status').then(m => m.UpdateGemsStockStatusPage),
  // The second popover that the spec leaves out by its key.
  UpdatePopoverPage: () => import('./account/update-popover').then(m => m.UpdatePopoverPage),
  UpdateStockStatusPage: () =>
    import('./stock/jewellery/update-stock-status').then(m => m.UpdateStockStatusPage),
};
