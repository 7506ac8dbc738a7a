import { NgComponentOutlet } from '@angular/common';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { DateButton } from '../../ui/fields/date-button';
import { PlainText } from '../../ui/fields/plain-text';
import { parts } from '../../ui/parts';
import { MoneyPipe } from '../../ui/pipes';
import { StepHeaders } from '../../ui/step-headers';
import { StepsArrow } from '../../ui/steps-arrow';
import { StockField } from '../picking/stock-field';
import { CurrencyFields } from './currency-fields';
import { CustomerField } from './customer-field';

/** What document-form.html is made of, but for the page's own `line-card`. */
export const documentFormParts = [
  CurrencyFields,
  CustomerField,
  DateButton,
  FormsModule,
  IonFooter,
  IonInput,
  IonTextarea,
  MoneyPipe,
  NgComponentOutlet,
  parts,
  PlainText,
  StepHeaders,
  StepsArrow,
  StockField,
];
