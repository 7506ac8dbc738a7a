import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { providers } from '../../providers';
import { DateButton } from './date-button';

it('hands over a picked day as the server takes it, and leaves the shown one to the page', async () => {
  TestBed.configureTestingModule({ providers });
  document.body.append(document.createElement('ion-app'));
  const fixture = TestBed.createComponent(DateButton);
  fixture.componentRef.setInput('caption', 'Ok');
  fixture.componentRef.setInput('value', '2024-03-05');
  fixture.autoDetectChanges();
  const picked: string[] = [];
  fixture.componentInstance.valueChange.subscribe(day => picked.push(day));
  const button = (fixture.nativeElement as HTMLElement).querySelector('button');
  button?.click();
  await expect.poll(() => document.querySelector('ion-datetime'), { timeout: 9000 }).toBeTruthy();
  const calendar = document.querySelector('ion-datetime');
  expect(calendar?.value).toBe('2024-03-05');
  Object.assign(calendar ?? {}, { value: '2024-10-09' });
  calendar?.dispatchEvent(new CustomEvent('ionChange'));
  expect(picked).toEqual(['2024-10-09']);
  expect(button?.textContent).toContain('05/Mar/2024');
}, 20_000); // The calendar is slow where nothing draws it.
