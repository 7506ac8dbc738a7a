import { Component } from '@angular/core';
import { parts } from '../ui/parts';

@Component({
  selector: 'page-profile',
  template: `<ion-content />`,
  imports: [parts],
})
export class ProfilePage {}
