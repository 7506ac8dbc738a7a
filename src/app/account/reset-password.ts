import { Component } from '@angular/core';
import { parts } from '../ui/parts';

@Component({
  selector: 'page-reset-password',
  template: `<ion-content />`,
  imports: [parts],
})
export class ResetPasswordPage {}
