import { Component } from '@angular/core';
import { parts } from '../ui/parts';

@Component({
  selector: 'authentication-page',
  template: `<ion-content />`,
  imports: [parts],
})
export class LoginPage {}
