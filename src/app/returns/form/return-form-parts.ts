import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { CustomerField } from '../../documents/form/customer-field';
import { DateButton } from '../../ui/fields/date-button';
import { ListFrame } from '../../ui/list/list-frame';
import { Row } from '../../ui/list/row';
import { SearchBar } from '../../ui/list/search-bar';
import { parts } from '../../ui/parts';
import { MoneyPipe } from '../../ui/pipes';
import { ScanButton } from '../../ui/scan-button';
import { StepHeaders } from '../../ui/step-headers';
import { StepsArrow } from '../../ui/steps-arrow';

/** What the editor's template is made of, beside the `return-card` of a business. */
export const returnFormParts = [
  CustomerField,
  DateButton,
  FormsModule,
  IonFooter,
  IonTextarea,
  ListFrame,
  MoneyPipe,
  parts,
  Row,
  ScanButton,
  SearchBar,
  StepHeaders,
  StepsArrow,
];
