/** The fields of the stock forms, told as data. `R` is the record whose values they hold. */

import type { Observable } from 'rxjs';
import type { Paging } from '../../api/queries';
import type { SuggestionAnswer } from '../../api/records';
import type { TextKey } from '../../core/texts';
import type { SuggestionSource } from '../../ui/fields/suggest-field';

/** Gives a text in the user's language. */
export type Say = (key: TextKey) => string;

/** A text by its key, or one that is put together. */
export type Words<R> = TextKey | ((record: R, say: Say) => string);

interface Field<R> {
  name: keyof R & string;
  caption: Words<R>;
  hint: Words<R>;
  /** Draws the star, and no more: what is required is for the checks to say. */
  star?: true | ((record: R) => boolean);
  /** What is typed are numbers or codes, in the letters of a plain keyboard. */
  isCode?: boolean;
}

interface TextField<R> extends Field<R> {
  kind?: 'long';
  /** The text may be of any length; else a long one ends at 500 characters. */
  isUnlimited?: true;
  /** A button at the end of the field reads a code into it. */
  scans?: true;
}

interface FigureField<R> extends Field<R> {
  kind: 'decimal' | 'whole';
  /** "money" stands for the name of the base currency. */
  unit?: 'GMS.' | 'Cts' | 'money';
  isLocked?: (record: R) => boolean;
  /** Runs when the field is left and something was typed in it. */
  entered?: (record: R) => void;
  /** Runs each time the field is left. */
  left?: (record: R) => void;
}

export interface NameField<R> extends Field<R> {
  kind: 'name';
  caption: TextKey;
  hint: TextKey;
  source: SuggestionSource;
  offersAtOnce?: boolean;
  showsSpinner?: boolean;
  /** The text was changed by a key or a tap. */
  written?: () => void;
  /** The user tapped one of the server's names. */
  picked?: (name: string) => void;
  /** The text is the only name that the server has for it. */
  matched?: (name: string) => void;
}

interface ChoiceField<R> extends Omit<Field<R>, 'caption'> {
  kind: 'choice';
  options: readonly { value: string; text: TextKey }[];
  /** Runs when another one was chosen. */
  entered?: (record: R) => void;
}

export type EntryField<R> = TextField<R> | FigureField<R> | NameField<R> | ChoiceField<R>;

/** Rows of fields from top to bottom; the fields of a row stand side by side. */
export type FieldRows<R> = readonly (readonly EntryField<R>[])[];

type PickList = (page: number, text: string, paging: Paging) => Observable<SuggestionAnswer>;

/** `named(api.getCutList)` makes a field one that suggests from this list of the service. */
export function namesFrom(api: { abortAllHttpRequest: () => void }) {
  return (list: PickList) => ({
    kind: 'name' as const,
    source: (text: string) => {
      api.abortAllHttpRequest();
      return list(1, text, 'no');
    },
  });
}

export const GRAMS = { kind: 'decimal', unit: 'GMS.' } as const;
export const MONEY = { kind: 'decimal', unit: 'money' } as const;
