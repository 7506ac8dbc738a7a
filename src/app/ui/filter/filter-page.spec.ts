/*
 * Opens a minimal filter as a modal and presses its buttons by their labels, as a user would. The
 * promise from `open` settles when the modal closes, so a test keeps it, goes through the dialogs
 * and awaits it last.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { expect, it, vi } from 'vitest';
import { Dialogs } from '../../core/messages/dialogs';
import { Navigation } from '../../core/pages/navigation';
import { providers } from '../../providers';
import { parts } from '../parts';
import { FilterPage } from './filter-page';

@Component({
  selector: 'filter-page',
  template: `
    <ion-content>
      <button (click)="clearFilter()" type="button">{{ 'Clear' | text }}</button>
      <button (click)="back()" type="button">{{ 'Close' | text }}</button>
    </ion-content>
  `,
  imports: [parts],
})
class MetalFilter extends FilterPage<{ metal_id: string }> {
  metal_id = '3,7';

  protected clear(): void {
    this.metal_id = '';
  }

  protected selection(): { metal_id: string } {
    return { metal_id: this.metal_id };
  }
}

@Component({ template: `<ion-app><ion-nav /></ion-app>`, imports: [IonApp, IonNav] })
class Root {}

/** Waits for the button and presses it. The page's own buttons lie below an open alert. */
async function press(name: string): Promise<void> {
  // While an alert is in the document, just its buttons are searched. A page button is thus found
  // once the alert has gone, which the polling below waits for.
  const find = (): HTMLElement | undefined => {
    const top = document.querySelector('ion-alert') ?? document;
    return [...top.querySelectorAll('button')].find(button => button.textContent.trim() === name);
  };
  await expect.poll(find, { timeout: 5000 }).toBeTruthy();
  find()?.click();
}

const open = (): Promise<unknown> => {
  TestBed.configureTestingModule({ providers });
  // Replaces the message after "Clear", so that no real toast opens over the page.
  vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue({} as HTMLIonToastElement);
  TestBed.createComponent(Root).autoDetectChanges();
  return TestBed.inject(Navigation).modal(() => Promise.resolve(MetalFilter));
};

it('hands back nothing when it is left', async () => {
  const answer = open();
  // Nothing was cleared, so `back` closes without a question and without a selection.
  await press('Close');
  await expect(answer).resolves.toBeUndefined();
});

it('reminds of a cleared filter that is not applied', async () => {
  const answer = open();
  await press('Clear');
  await press('Yes');
  await press('Close');
  // Declining keeps the page open and the reminder due, so the next "Close" asks again; "Apply"
  // there hands back the emptied id.
  await press('Not Now');
  await press('Close');
  await press('Apply');
  await expect(answer).resolves.toEqual({ filter: { metal_id: '' } });
});
