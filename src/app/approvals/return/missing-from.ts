import type { Page } from '../../ui/list/paged-list';

/**
 * Finds which ids a list no longer has, reading it page by page until all others are found.
 * Undefined where a page didn't come.
 */
export async function missingFrom(
  ids: Iterable<number>,
  read: (page: number) => Promise<Page<number> | undefined>,
): Promise<Set<number> | undefined> {
  const sought = new Set(ids);
  for (let page = 1, hasMore = true; hasMore && sought.size > 0; page++) {
    const found = await read(page);
    if (!found) {
      return undefined;
    }
    found.items.forEach(id => sought.delete(id));
    ({ hasMore } = found);
  }
  return sought;
}
