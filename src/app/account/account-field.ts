import {
  booleanAttribute,
  Component,
  EventEmitter,
  Input,
  Output,
  ViewChild,
  type ElementRef,
} from '@angular/core';
import { TextPipe } from '../core/texts';
import { Icon } from '../ui/icon';

/**
 * A user name, or a password with the eye that shows it. Made as a plain input: the app starts with
 * the login, and the framework's field and forms would be a seventh of the first load.
 */
@Component({
  selector: 'account-field',
  template: `
    <label>
      <small aria-hidden="true">{{ label }}</small>
      <input
        #input
        [attr.aria-label]="label"
        [autocomplete]="autocomplete"
        [name]="name"
        [placeholder]="placeholder"
        [type]="secret && !isShown ? 'password' : 'text'"
        (blur)="left.emit()"
        (focus)="entered.emit()"
        (input)="valueChange.emit(input.value)"
        autocapitalize="off"
        autocorrect="off"
        spellcheck="false"
      />
    </label>
    @if (secret) {
      <!-- The keyboard stays up. -->
      <button
        [attr.aria-label]="(isShown ? 'Hide password' : 'Show password') | text"
        (click)="isShown = !isShown"
        (mousedown)="$event.preventDefault()"
        type="button"
      >
        <img
          class="icon"
          [src]="isShown ? 'assets/imgs/eye-off.png' : 'assets/imgs/eye.png'"
          alt=""
        />
      </button>
    }
  `,
  imports: [Icon, TextPipe],
  host: { class: 'field' },
})
export class AccountField {
  @ViewChild('input', { static: true }) private readonly input!: ElementRef<HTMLInputElement>;

  @Input({ required: true }) autocomplete!: 'username' | 'current-password' | 'new-password';
  @Input({ required: true }) label!: string;
  @Input({ required: true }) name!: string;
  @Input({ required: true }) placeholder!: string;
  @Input({ transform: booleanAttribute }) secret = false;
  @Output() readonly entered = new EventEmitter<void>();
  @Output() readonly left = new EventEmitter<void>();
  @Output() readonly valueChange = new EventEmitter<string>();

  protected isShown = false;

  /** What was typed is not written back: that would end a word that the keyboard still composes. */
  @Input({ required: true }) set value(value: string) {
    if (this.input.nativeElement.value !== value) {
      this.input.nativeElement.value = value;
    }
  }
}
