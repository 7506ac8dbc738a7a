import {
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { fromEvent } from 'rxjs';
import { isInField } from '../../core/messages/typing';
import { isCovered } from '../../core/pages/open-windows';
import { beginsText } from '../../core/scanner/code-in-field';
import { ReadAhead } from '../../core/scanner/read-ahead';
import { TextPipe, type TextKey } from '../../core/texts';
import { SearchKeys } from '../fields/search-keys';
import { Icon } from '../icon';

/** `[(text)]` holds what is typed; `typed` then tells of every change, clearing included. */
@Component({
  selector: 'search-bar',
  template: `
    <img class="icon" alt="" src="assets/imgs/search.png" />
    <input
      #input
      [attr.aria-label]="hint | text"
      [placeholder]="hint | text"
      [value]="text"
      (input)="change(input.value)"
      (keydown)="hear($event)"
      autocapitalize="off"
      autocomplete="off"
      autocorrect="off"
      enterkeyhint="search"
      spellcheck="false"
      type="search"
    />
    @if (busy) {
      <ion-spinner name="lines-small" />
    } @else if (text) {
      <button [attr.aria-label]="'Clear' | text" (click)="change(''); input.focus()" type="button">
        <img class="icon" alt="" src="assets/imgs/close_white.png" />
      </button>
    }
  `,
  imports: [Icon, IonSpinner, TextPipe],
})
export class SearchBar {
  @Input({ required: true }) hint!: TextKey;
  @Input() text = '';
  /** The answer to the search is on its way. */
  @Input() busy = false;
  @Output() readonly textChange = new EventEmitter<string>();
  @Output() readonly typed = new EventEmitter<string>();

  @ViewChild('input', { static: true }) private readonly input!: ElementRef<HTMLInputElement>;
  private readonly ahead = inject(ReadAhead);
  private readonly keys = new SearchKeys();

  constructor() {
    // Before anybody else hears the key, which then goes into the search.
    fromEvent<KeyboardEvent>(window, 'keydown', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe(event => {
        this.begin(event);
      });
  }

  /** Who reads a piece without a tap into the search wants to find it, unless the page takes it. */
  private begin(event: KeyboardEvent): void {
    const field = this.input.nativeElement;
    const isInSight = field.offsetParent !== null && !isCovered(field);
    const isForNobody = !isInField(document.activeElement) && !this.ahead.isListening;
    if (beginsText(event) && isInSight && isForNobody) {
      field.focus();
      field.select();
      this.keys.hear(event, field);
    }
  }

  protected hear(event: KeyboardEvent): void {
    const code = this.keys.hear(event);
    if (code) {
      this.change(code);
    }
  }

  protected change(text: string): void {
    this.text = text;
    this.textChange.emit(text);
    this.typed.emit(text);
  }
}
