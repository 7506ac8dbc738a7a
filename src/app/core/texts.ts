import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import en from '../../assets/i18n/en.json';
import type ja from '../../assets/i18n/ja.json';

/** Texts that are shown as written in both languages. */
type EnglishOnly =
  | 'Add to approval'
  | 'Add to invoice'
  | 'Cencel'
  | 'ecords not found of the selected date.'
  | 'G.Wt'
  | 'GMS'
  | 'Gwt. (In GMS)'
  | 'Invoice no.'
  | 'N.Wt.'
  | 'No any Jewellery item solde to selected user'
  | 'Please enter valid due days.'
  | 'Price per unit'
  | 'Sale G.Wt.'
  | 'Search Design No.'
  | 'Searching item not found.'
  | 'Stone origin'
  | 'Stone:'
  | 'Terms'
  | 'tock Wt.'
  | 'Wt. (In cts)';

/**
 * The English text is the key. One without Japanese does not compile. A word that is counted ends
 * with a blank, since Japanese counts with other words: "12 Pcs " is 12 個, and "Pcs" a heading.
 */
export type TextKey = keyof typeof ja | EnglishOnly;

/** Texts with one value in them. Their keys are names, and English has a table for them. */
export type MessageKey = keyof typeof en;

export type Language = 'en' | 'ja';

@Injectable({ providedIn: 'root' })
export class Texts {
  language: Language = 'en';
  private table: Partial<Record<string, string>> = en;

  /** Changes the language. Japanese is read when it is first chosen. */
  async use(language: Language): Promise<void> {
    this.table = language === 'ja' ? (await import('../../assets/i18n/ja.json')).default : en;
    this.language = language;
    document.documentElement.lang = language; // Chinese and Japanese share characters, not shapes.
  }

  _translateLang(key: TextKey): string {
    return this.table[key] ?? key;
  }

  /** The text of a message key with the value in the place of its mark, such as "_SKUKey_". */
  message(key: MessageKey, value: string | number | null): string {
    return this._translateLang(key).replace(/_\w*key_/i, () => String(value ?? ''));
  }
}

@Pipe({ name: 'text', pure: false })
export class TextPipe implements PipeTransform {
  private readonly texts = inject(Texts);

  transform(key: TextKey): string {
    return this.texts._translateLang(key);
  }
}
