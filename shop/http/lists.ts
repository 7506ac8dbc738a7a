import type { SuggestionAnswer, SuggestionEntry } from '../../src/app/api/records';
import type { Fields } from './sent';

/**
 * A page of the rows, and what the app needs to know of the next. The name under which an answer
 * carries `paging` depends on the endpoint.
 */
export function pageOf<T>(rows: readonly T[], query: Fields, size = 20) {
  const start = (Math.max(query.number('page'), 1) - 1) * size;
  return {
    rows: rows.slice(start, start + size),
    paging: { nextPage: rows.length > start + size },
  };
}

/** A filter that names nothing restricts nothing. */
export function isAmong<T>(chosen: readonly T[], value: T): boolean {
  return chosen.length === 0 || chosen.includes(value);
}

/** A bound that is unset restricts nothing. */
export function isWithin<T extends string | number>(value: T, from: T, to: T): boolean {
  return (!from || value >= from) && (!to || value <= to);
}

/** Finds every word of a typed text, in whatever case, in any of the texts. */
export function isFound(typed: string, ...texts: (string | null | undefined)[]): boolean {
  const words = typed.toLowerCase().split(/\s+/);
  return words.every(word => !word || texts.some(text => text?.toLowerCase().includes(word)));
}

/** The answer to a selection field: the entries that the typed text "q" finds, page by page. */
export function pickList(entries: SuggestionEntry[], query: Fields): SuggestionAnswer {
  const found = entries.filter(({ data_element, phone_no }) =>
    isFound(query.text('q'), data_element, phone_no),
  );
  if (query.text('need_paging') === 'no') {
    return { results: found, more: false };
  }
  const { rows, paging } = pageOf(found, query);
  return { results: rows, more: paging.nextPage };
}
