import {
  afterNextRender,
  Component,
  EventEmitter,
  inject,
  Injector,
  Input,
  Output,
  ViewChild,
  type ElementRef,
  type OnDestroy,
} from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { SuggestionAnswer, SuggestionEntry } from '../../api/records';
import { TextPipe, type TextKey } from '../../core/texts';
import { Seen } from '../list/seen';

/** Asks for all entries that match the text, as it is typed. */
export type SuggestionSource = (text: string) => Observable<SuggestionAnswer>;

/** So many entries are drawn at a time, however many the server finds. */
const PORTION = 30;

/**
 * A field of free text that offers names from the server while the user types. Only the answer to
 * what was typed last counts, and none that comes after the field was left.
 */
@Component({
  selector: 'suggest-field',
  templateUrl: './suggest-field.html',
  imports: [IonInput, IonSpinner, Seen, TextPipe],
})
export class SuggestField implements OnDestroy {
  private readonly answers = inject(Answers);
  private readonly injector = inject(Injector);

  @Input({ required: true }) source!: SuggestionSource;
  @Input({ required: true }) caption!: TextKey;
  /** Shown while the field is empty. */
  @Input({ required: true }) hint!: TextKey;
  @Input() required = false;
  /** Offers its entries as soon as the user comes to the field, and for a blank text too. */
  @Input() offersAtOnce = false;
  @Input() showsSpinner = false;
  /** What the page writes here asks nothing. */
  @Input() text = '';
  @Output() readonly textChange = new EventEmitter<string>();
  /** An entry was tapped; `text` is up to date. */
  @Output() readonly picked = new EventEmitter<SuggestionEntry>();
  /** What was typed is the one entry there is, but for its case. The text stays as typed. */
  @Output() readonly matched = new EventEmitter<SuggestionEntry>();

  @ViewChild('list') private readonly list?: ElementRef<HTMLElement>;
  protected entries: SuggestionEntry[] = [];
  protected drawn = PORTION;
  protected isAsking = false;
  private question = 0;

  ngOnDestroy(): void {
    this.close();
  }

  protected async type(text: string): Promise<void> {
    this.write(text);
    if (text.trim() || this.offersAtOnce) {
      const match = await this.ask();
      if (match) {
        this.matched.emit(match);
      }
    } else {
      this.close();
    }
  }

  /** From a tap, or from the field before. The focus that a closing alert gives back is neither. */
  protected enter(): void {
    if (this.offersAtOnce && !this.isAsking && this.entries.length === 0) {
      void this.ask();
    }
  }

  protected pick(entry: SuggestionEntry): void {
    this.close();
    this.write(entry.data_element);
    this.picked.emit(entry);
  }

  protected close(): void {
    this.question++;
    this.isAsking = false;
    this.entries = [];
  }

  protected drawMore(): void {
    this.drawn += PORTION;
  }

  /** Out from under the footer or the keyboard. */
  protected reveal(): void {
    this.list?.nativeElement.scrollIntoView({ block: 'nearest' });
  }

  private write(text: string): void {
    this.text = text;
    this.textChange.emit(text);
  }

  /** Resolves with the entry that the text names, where there is no other to offer. */
  private async ask(): Promise<SuggestionEntry | undefined> {
    const { text } = this;
    const question = ++this.question;
    this.isAsking = true;
    const { answer } = await this.answers.ask(this.source(text), 'alert');
    if (question !== this.question) {
      return undefined;
    }
    this.isAsking = false;
    if (!answer) {
      return undefined;
    }
    const found = (answer.results ?? []).filter(entry => entry.data_element);
    const isMatch =
      found.length === 1 && found[0]?.data_element.toLowerCase() === text.toLowerCase();
    this.show(isMatch ? [] : found);
    return isMatch ? found[0] : undefined;
  }

  private show(entries: SuggestionEntry[]): void {
    this.entries = entries;
    this.drawn = PORTION;
    this.list?.nativeElement.scrollTo(0, 0);
    afterNextRender(this.reveal.bind(this), { injector: this.injector });
  }
}
