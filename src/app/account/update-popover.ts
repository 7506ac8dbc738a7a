import { Component, Input } from '@angular/core';

@Component({
  selector: 'update-popover',
  template: `{{ latestVersion }}`,
})
export class UpdatePopoverPage {
  @Input() latestVersion = '';
}
