import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  ContentChild,
  EventEmitter,
  inject,
  Input,
  Output,
  TemplateRef,
  ViewChild,
} from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { takeUntil, type Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import { Panel } from '../../api/panel';
import type { SuggestionAnswer, SuggestionEntry } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { CloseButton } from '../close-button';
import { Icon } from '../icon';
import { ListFrame } from '../list/list-frame';
import { PagedList, pageOf, readPage } from '../list/paged-list';
import { Row } from '../list/row';
import { SearchBar } from '../list/search-bar';
import { parts } from '../parts';

/**
 * A field whose value is chosen from a long list on the server, page by page, with a search.
 * An `<ng-template let-entry>` inside it takes the place of the usual row.
 */
@Component({
  selector: 'select-field',
  templateUrl: './select-field.html',
  imports: [CloseButton, Icon, IonModal, ListFrame, NgTemplateOutlet, parts, Row, SearchBar],
})
export class SelectField {
  private readonly answers = inject(Answers);

  /** Asks for a page of the entries that match the text; pages count from 1. */
  @Input({ required: true }) source!: (page: number, text: string) => Observable<SuggestionAnswer>;
  /** Without a caption the field looks like a search bar. */
  @Input() caption?: TextKey;
  @Input() required = false;
  /** Shown while nothing is chosen. */
  @Input({ required: true }) hint!: TextKey;
  /** The title above the open list. */
  @Input({ required: true }) heading!: TextKey;
  @Input({ required: true }) searchHint!: TextKey;
  @Input({ required: true }) none!: TextKey;
  @Input() disabled = false;
  /** The search has the focus as soon as the list is open. */
  @Input() focusesSearch = false;
  /** Blanks around the text are sent with it. */
  @Input() sendsAsTyped = false;
  @Input() value?: SuggestionEntry;
  @Output() readonly valueChange = new EventEmitter<SuggestionEntry>();
  @Output() readonly opened = new EventEmitter<void>();
  /** The list has closed, whether something was chosen or not; `value` is up to date. */
  @Output() readonly closed = new EventEmitter<void>();

  @ContentChild(TemplateRef) protected row?: TemplateRef<{ $implicit: SuggestionEntry }>;
  @ViewChild(IonModal) private readonly modal!: IonModal;
  protected text = '';
  private readonly panel = new Panel();
  protected readonly list = new PagedList<SuggestionEntry>(async page => {
    const request = this.source(page, this.sendsAsTyped ? this.text : this.text.trim());
    const outcome = await this.answers.ask(request.pipe(takeUntil(this.panel.outdated)), 'alert');
    return readPage(outcome, ({ results = [], more = false }) =>
      pageOf(results, { nextPage: more }),
    );
  }, this.panel);

  open(): void {
    this.text = '';
    void this.list.reload();
    void this.modal.present();
    this.opened.emit();
  }

  close(): void {
    void this.modal.dismiss();
  }

  protected presented({ target }: Event): void {
    if (this.focusesSearch) {
      (target as HTMLElement).querySelector('input')?.focus();
    }
  }

  protected choose(entry: SuggestionEntry): void {
    this.value = entry;
    this.valueChange.emit(entry);
    this.close();
  }
}
