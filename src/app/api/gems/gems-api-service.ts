import { Injectable } from '@angular/core';
import type {
  GemsListType,
  GemsStockFilter,
  LookupKind,
  Paging,
  RangeReportFilter,
  ReportPage,
  ReportType,
} from '../queries';
import type { Id, SuggestionAnswer } from '../records';
import { given, pick, type Values } from '../request-fields';
import { LIST, SILENT } from '../request-service';
import type { GemsAnswers } from './answers';
import { GemsDocumentRequests } from './document-requests';
import { stockForm, type CertificateRow } from './forms';

/** The requests of the gems line. */
@Injectable({ providedIn: 'root' })
export class GemsApiServiceProvider extends GemsDocumentRequests {
  getGemsStockList = (page: number, filter: GemsStockFilter, type: GemsListType) =>
    this.get<GemsAnswers['getGemsStockList']>(
      '/gems_stock/getStockListFiltered.json',
      {
        type,
        page,
        ...pick(
          filter,
          'stone_id',
          'shape_id',
          'size_id',
          'cut_id',
          'color_id',
          'origin_id',
          'quality_id',
          'certification_type',
          'selling_price_to',
          'selling_price_from',
          'in_type',
          'customer_id',
          'not_in_ids',
          'general_search',
        ),
      },
      LIST,
    );

  getStockItemDetail = (value: Id, kind?: LookupKind) =>
    this.get<GemsAnswers['getStockItemDetail']>('/gems_stock/stockDetail.json', {
      [kind === 'barcode' ? 'barcode' : 'id']: value,
    });

  getItemHistory = (id: Id, page: number) =>
    this.get<GemsAnswers['getItemHistory']>('/gems_stock/history.json', { id, page }, SILENT);

  /** Saves a new packet, or a stored one when `packet` has its id. */
  uploadProduct = (packet: Values, certificates: readonly CertificateRow[]) =>
    this.post('/gems_stock/add/Stock.json', stockForm(packet, certificates));

  getStockDataByIdForUpdate = (id: Id) =>
    this.get<GemsAnswers['getStockDataByIdForUpdate']>('/gems_stock/add/Stock.json', { id });

  getSupplierList = this.choices('supplier');
  getShapeList = this.choices('shape');
  getSizeList = this.choices('size');
  getStoneList = this.choices('stone');
  getCutList = this.choices('cut');
  getColorList = this.choices('color');
  getQualityList = this.choices('quality');
  getOriginList = this.choices('origin');
  getFluorescenceList = this.choices('fluorescence');
  getTreatmentList = this.choices('treatment');
  getLabList = this.choices('lab');

  getStoneWiseSalesReport = (filter: RangeReportFilter & { stone_id: Id }, page: ReportPage) =>
    this.getPage<GemsAnswers['getStoneWiseSalesReport']>(
      '/gems_sales/stoneWiseSales.json',
      page,
      pick(filter, 'start_date', 'end_date', 'type', 'stone_id'),
      SILENT,
    );

  getStockEvaluationReport = (
    stone_id: Id,
    universal_search: string,
    type: ReportType,
    page: number,
  ) =>
    this.getPage<GemsAnswers['getStockEvaluationReport']>(
      '/gems_stock/stockEvaluation.json',
      page,
      { stone_id, universal_search, type },
      SILENT,
    );

  private choices(master: string) {
    return (page: number, q?: string | null, need_paging?: Paging) =>
      this.get<SuggestionAnswer>(`/${master}/select2List.json`, {
        page,
        need_paging,
        ...given({ q }),
      });
  }
}
