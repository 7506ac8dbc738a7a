/*
 * Renders the headers with the second of three steps open, then checks the texts, the marked step
 * and the number that a tap sends out.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { StepHeaders } from './step-headers';

it('shows the steps as far as the user has come, and leads back', () => {
  const fixture = TestBed.createComponent(StepHeaders);
  const { componentRef, componentInstance } = fixture;
  componentRef.setInput('titles', ['Yes', 'No', 'Ok']);
  componentRef.setInput('summaries', ['Priya Nair', '3 Items']);
  componentRef.setInput('open', 2);
  fixture.detectChanges();
  const steps = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  // With `open` at 2, `slice(0, 2)` drops 'Ok', and '3 Items' stays out because 2 < 2 is false.
  expect(steps.map(step => step.textContent.replace(/\s+/g, ' ').trim())).toEqual([
    '1 Yes Priya Nair',
    '2 No',
  ]);
  expect(steps[1]?.getAttribute('aria-current')).toBe('step');
  const opened: number[] = [];
  componentInstance.openChange.subscribe(step => opened.push(step));
  steps[0]?.click();
  expect(opened).toEqual([1]);
});
