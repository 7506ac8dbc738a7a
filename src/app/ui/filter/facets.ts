import type { Panel } from '../../api/panel';
import type { SuggestionEntry } from '../../api/records';

/** An option to tick. Every list holds the same record, so the tick shows wherever it is listed. */
export interface Option extends SuggestionEntry {
  isChecked: boolean;
}

/** What a list can be narrowed by: its options, and the ticked ones in the order of ticking. */
export interface Facet {
  /** All options, as the server orders them; empty until they have come. */
  all: Option[];
  /** The listed options: all, or what a search has left. */
  options: Option[];
  selected: Option[];
  allSelected: boolean;
  /** The text that the options are searched for. */
  text: string;
  /** The ids of an earlier filter, joined by commas. Their options are ticked when they come. */
  storedIds: string;
  /** The options are on their way. */
  isWaiting: boolean;
  /** Why the options have not come, and how to ask again. */
  trouble?: { panel: Panel; retry: () => void };
}

export function newFacet(storedIds = ''): Facet {
  return {
    all: [],
    options: [],
    selected: [],
    allSelected: false,
    text: '',
    storedIds,
    isWaiting: true,
  };
}

function isAllSelected({ options, selected }: Facet): boolean {
  return selected.length === options.length;
}

/** Lists the ticked options, whatever the text, then the others that hold it. */
export function searchOptions(facet: Facet, text: string): void {
  const wanted = text.trim().toLowerCase(); // A phone's keyboard adds a blank to a word.
  const found = facet.all.filter(
    ({ isChecked, data_element }) => !isChecked && data_element.toLowerCase().includes(wanted),
  );
  facet.text = text;
  facet.options = [...facet.selected, ...found];
  facet.allSelected = isAllSelected(facet);
}

/** Takes in the options. Those of the earlier filter are ticked, and so listed first. */
export function takeOptions(facet: Facet, results: readonly SuggestionEntry[]): void {
  const ids = facet.storedIds.split(',');
  facet.all = results.map(entry => ({ ...entry, isChecked: ids.includes(String(entry.id)) }));
  facet.selected = facet.all.filter(option => option.isChecked);
  facet.isWaiting = false;
  searchOptions(facet, facet.text);
}

export function toggle(facet: Facet, option: Option): void {
  option.isChecked = !option.isChecked;
  facet.selected = option.isChecked
    ? [...facet.selected, option]
    : facet.selected.filter(other => other !== option);
  facet.allSelected = isAllSelected(facet);
}

/** Ticks or unticks all listed options. */
export function toggleAll(facet: Facet): void {
  facet.allSelected = !facet.allSelected;
  for (const option of facet.options) {
    option.isChecked = facet.allSelected;
  }
  facet.selected = facet.allSelected ? [...facet.options] : [];
}

export function clearFacet(facet: Facet): void {
  for (const option of facet.selected) {
    option.isChecked = false;
  }
  facet.selected = [];
  facet.allSelected = false;
  facet.storedIds = '';
}

/** The ids of the ticked options; before the options have come, those of the earlier filter. */
export function joinedIds({ all, selected, storedIds }: Facet): string {
  return all.length > 0 ? selected.map(({ id }) => id).join() : storedIds;
}

/**
 * The number of ticked options, or of stored ids before the options have come. The facet that the
 * filter opens with counts none then: there the user sees that they are still to come.
 */
export function countOf({ all, selected, storedIds }: Facet, isFirst: boolean): number {
  const isStored = all.length === 0 && storedIds && !isFirst;
  return isStored ? storedIds.split(',').length : selected.length;
}
