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
import { Subject, takeUntil, type Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { SuggestionAnswer, SuggestionEntry } from '../../api/records';
import { TextPipe, type TextKey } from '../../core/texts';
import { Seen } from '../list/seen';
import { PlainText } from './plain-text';

/** Asks for all entries that match the text, as it is typed. */
export type SuggestionSource = (text: string) => Observable<SuggestionAnswer>;

/** How many entries are drawn at a time, however many the server finds. */
const PORTION = 30;

/** A name can be typed without being suggested: an alert would take the focus and the next keys. */
const SHOWS = { failed: 'nowhere', others: 'alert' } as const;

/**
 * A field of free text that offers names from the server while the user types. Only the answer to
 * what was typed last counts.
 */
@Component({
  selector: 'suggest-field',
  templateUrl: './suggest-field.html',
  imports: [IonInput, IonSpinner, PlainText, Seen, TextPipe],
})
export class SuggestField implements OnDestroy {
  private readonly answers = inject(Answers);
  private readonly injector = inject(Injector);

  @Input({ required: true }) source!: SuggestionSource;
  @Input({ required: true }) caption!: TextKey;
  /** Shown while the field is empty. */
  @Input({ required: true }) hint!: TextKey;
  @Input() required = false;
  /** The names are numbers or codes, which a Japanese input method may write in wide letters. */
  @Input() isCode = false;
  /** Offers its entries as soon as the user comes to the field, and for a blank text too. */
  @Input() offersAtOnce = false;
  @Input() showsSpinner = false;
  /** The text of the field. What the page writes here asks nothing. */
  @Input() text = '';
  @Output() readonly textChange = new EventEmitter<string>();
  /** An entry was tapped; `text` is up to date. */
  @Output() readonly picked = new EventEmitter<SuggestionEntry>();
  /** The text is the name of the only entry, but for its case. The user may have left the field. */
  @Output() readonly matched = new EventEmitter<void>();

  @ViewChild('list') private readonly list?: ElementRef<HTMLElement>;
  private entries: SuggestionEntry[] = [];
  protected drawn = PORTION;
  /** The question that has no answer yet. Completes when a newer one overtakes it. */
  protected asking?: Subject<void>;
  private isInUse = false;
  private isTyped = false;

  ngOnDestroy(): void {
    this.close();
  }

  protected get offered(): SuggestionEntry[] {
    return this.isInUse && !this.isMatch ? this.entries : [];
  }

  protected async type(text: string): Promise<void> {
    this.write(text);
    this.isTyped = true;
    if (text.trim() || this.offersAtOnce) {
      await this.ask();
    } else {
      this.close();
    }
  }

  /** The user came by a tap or from another field, not through a closing alert. */
  protected enter(): void {
    if (this.offersAtOnce && !this.isInUse) {
      void this.ask();
    }
  }

  protected pick(entry: SuggestionEntry): void {
    this.close();
    this.write(entry.data_element);
    this.isTyped = false;
    this.picked.emit(entry);
  }

  protected leave(): void {
    this.isInUse = false;
    this.entries = [];
    if (this.isTyped) {
      this.isTyped = false;
      this.write(this.text.trim()); // A phone's keyboard adds a blank, which makes no other name.
    }
  }

  private close(): void {
    this.asking?.next();
    this.asking = undefined;
    this.entries = [];
  }

  protected drawMore(): void {
    this.drawn += PORTION;
  }

  /** Scrolls the list out from under the footer or the keyboard. */
  protected reveal(): void {
    this.list?.nativeElement.scrollIntoView({ block: 'nearest' });
  }

  private write(text: string): void {
    this.text = text;
    this.textChange.emit(text);
  }

  private async ask(): Promise<void> {
    this.isInUse = true;
    this.asking?.next();
    const asking = (this.asking = new Subject<void>());
    const request = this.source(this.text).pipe(takeUntil(asking));
    const { answer } = await this.answers.ask(request, SHOWS);
    if (asking !== this.asking) {
      return;
    }
    this.asking = undefined;
    if (answer) {
      this.show((answer.results ?? []).filter(entry => entry.data_element));
      if (this.isMatch) {
        this.matched.emit();
      }
    }
  }

  /** The text is the name of the only entry, but for its case. */
  private get isMatch(): boolean {
    const [entry, ...others] = this.entries;
    return others.length === 0 && entry?.data_element.toLowerCase() === this.text.toLowerCase();
  }

  private show(entries: SuggestionEntry[]): void {
    this.entries = entries;
    this.drawn = PORTION;
    this.list?.nativeElement.scrollTo(0, 0);
    afterNextRender(this.reveal.bind(this), { injector: this.injector });
  }
}
