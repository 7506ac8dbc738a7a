import { IonFooter } from '@ionic/angular/ion-footer';
import { ListFrame } from '../../ui/list/list-frame';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { StepHeaders } from '../../ui/step-headers';
import { PeriodFilter } from '../period/period-filter';
import { ReportBar } from './report-bar';
import { SummaryTable } from './summary-table';

/** What a report of a period is made of, but for its cards. */
export const periodReportParts = [
  IonFooter,
  ListFrame,
  parts,
  PeriodFilter,
  ReportBar,
  Row,
  StepHeaders,
  SummaryTable,
];
