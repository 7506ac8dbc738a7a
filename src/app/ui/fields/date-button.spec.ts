/*
 * Opens the picker of a DateButton, sets a day on its ion-datetime and checks what valueChange
 * hands over. The first test shows that a pick leaves the button's own value alone: the text stays
 * until the page writes a new one. The table runs the same steps for other inputs, each row giving
 * the inputs, the properties the calendar must then have, and the text shown beside the value
 * emitted.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { providers } from '../../providers';
import { DateButton } from './date-button';

it('hands over a picked day as the server takes it, and leaves the shown one to the page', async () => {
  TestBed.configureTestingModule({ providers });
  // Ionic puts an open modal into ion-app, so the calendar is looked for in the whole document,
  // not in the fixture.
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
  // An ion-datetime stays silent when code sets its value, so the event of a user's pick is sent
  // by hand.
  calendar?.dispatchEvent(new CustomEvent('ionChange'));
  expect(picked).toEqual(['2024-10-09']);
  expect(button?.textContent).toContain('05/Mar/2024');
}, 20_000); // The calendar is slow where nothing draws it.

/**
 * Both ends are included: years(2000, 2002) is "2000,2001,2002".
 */
const years = (first: number, last: number): string =>
  Array.from({ length: last - first + 1 }, (_, past) => first + past).join();

// In the last row the zero date counts as no day: the button shows the hint, and the calendar
// falls back to opensOn.
it.each([
  [
    { picks: 'month', value: '2024-03' },
    {
      value: '2024-03-01',
      min: '2000-01-01',
      max: `${new Date().getFullYear()}-12-31`,
      doneText: 'Filter',
    },
    ['Mar 2024', '2023-10'],
  ],
  [
    { opensOn: '2024-3-05', heading: 'Close' },
    { value: '2024-03-05', textContent: 'Close' },
    ['DD/MMM/YYYY', '2023-10-01'],
  ],
  [
    { value: '0000-00-00', opensOn: '2024-3-05 10:30:00', yearsAhead: 1 },
    { value: '2024-03-05', yearValues: years(2000, new Date().getFullYear() + 1) },
    ['DD/MMM/YYYY', '2023-10-01'],
  ],
])(
  'with %o',
  async (inputs, offered, [shown, handed]) => {
    TestBed.configureTestingModule({ providers });
    document.body.append(document.createElement('ion-app'));
    const fixture = TestBed.createComponent(DateButton);
    Object.assign(fixture.componentInstance, { caption: 'Ok', ...inputs });
    fixture.autoDetectChanges();
    const picked: string[] = [];
    fixture.componentInstance.valueChange.subscribe(day => picked.push(day));
    const button = (fixture.nativeElement as HTMLElement).querySelector('button');
    expect(button?.textContent).toContain(shown);
    button?.click();
    await expect.poll(() => document.querySelector('ion-datetime'), { timeout: 9000 }).toBeTruthy();
    const calendar = document.querySelector('ion-datetime') ?? expect.fail();
    for (const [name, value] of Object.entries(offered)) {
      expect(calendar).toHaveProperty(name, value);
    }
    // The same day serves each row: a month picker cuts it to "2023-10", a day picker hands over
    // "2023-10-01".
    calendar.value = '2023-10-01';
    calendar.dispatchEvent(new CustomEvent('ionChange'));
    expect(picked).toEqual([handed]);
  },
  20_000,
);
