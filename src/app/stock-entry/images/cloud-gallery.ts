/*
 * Lists the images of the server's gallery page by page and closes with the ticked ones. The
 * PagedList calls the loader below, which asks for a page with the current search text and turns
 * the answer into rows that carry their own tick. Opening the page and starting over both clear
 * the search and load from page 1.
 */
import { Component, inject, Input, type OnInit } from '@angular/core';
import { Answers } from '../../api/answers';
import type { CloudImage } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { Panel } from '../../api/panel';
import type { Id } from '../../api/records';
import { closesWith } from '../../core/pages/navigation';
import { sameKey } from '../../core/values/same-key';
import { CloseButton } from '../../ui/close-button';
import { ListFrame } from '../../ui/list/list-frame';
import { hasNextPage, PagedList, readPage } from '../../ui/list/paged-list';
import { Row } from '../../ui/list/row';
import { SearchBar } from '../../ui/list/search-bar';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { Photo } from '../../ui/photos/photo';

/** The tick lives on the record: a cell far from the screen is taken away. */
type GalleryRow = CloudImage & { check: boolean };

/** The images that the server has already, to tick. All businesses share the one gallery. */
@Component({
  selector: 'page-cloud-gallery',
  templateUrl: './cloud-gallery.html',
  imports: [CloseButton, ListFrame, parts, Photo, Row, SearchBar, SkeletonRows],
})
export class CloudGalleryPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);

  /** Images that come ticked, also after each search. */
  @Input() selectedIds: readonly Id[] = [];
  readonly close = closesWith<{ selectedImgs: CloudImage[] }>();

  protected searchQuery = '';
  private readonly panel = new Panel('list');
  protected readonly list = new PagedList<GalleryRow>(async page => {
    if (page === 1) {
      // Page 1 begins the list anew, so what is still being loaded belongs to an earlier search.
      // This has to come before the new request is made.
      this.api.abortAllHttpRequest();
    }
    const request = this.api.getCloudImages(page, this.searchQuery, this.selectedIds);
    return readPage(await this.answers.ask(request, this.panel), answer => {
      const rows = answer.data ?? [];
      const items = rows.flatMap(row => this.ticked(row));
      // Takes the rows as answered, not the items: `ticked` may have dropped some, and a shorter
      // count could pass for the last page.
      return { items, hasMore: hasNextPage(rows, answer.paging_option) };
    });
  }, this.panel);

  /**
   * The text is cleared before the reload because the loader reads it when it makes its request.
   */
  protected readonly startOver = (): Promise<void> => {
    this.searchQuery = '';
    return this.list.reload();
  };

  ngOnInit(): void {
    void this.startOver();
  }

  /**
   * With nothing ticked it closes with undefined, on which StockImages keeps the list it has.
   */
  protected setImages(): void {
    const selectedImgs = this.list.items.filter(({ check }) => check);
    void this.close(selectedImgs.length > 0 ? { selectedImgs } : undefined);
  }

  /**
   * Gives a list of one or none, so that flatMap leaves out a record without a Gallery.
   */
  private ticked({ Gallery }: Partial<CloudImage>): GalleryRow[] {
    return Gallery
      ? [{ Gallery, check: this.selectedIds.some(id => sameKey(id, Gallery.id)) }]
      : [];
  }
}
