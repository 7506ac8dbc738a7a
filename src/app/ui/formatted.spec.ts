/*
 * Renders each text through the directive in a small host component and compares the paragraph's
 * inner markup with what should be left of it.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { Formatted } from './formatted';

@Component({
  template: `<p [formatted]="text"></p>`,
  imports: [Formatted],
})
class Remark {
  text?: string | null;
}

it.each([
  ['Paid <b>₹ 500</b><br><font color="red">late</font>', undefined],
  [null, ''],
  ['<div class="ion-page card" id="a" style="inset: 0">No dues</div>', '<div>No dues</div>'],
  ['<a href="/" target="_top" tabindex="1" role="alert">Here</a>', '<a>Here</a>'],
  ['<img src="x" onerror="alert(1)"><script>alert(2)</script>', '<img>'],
])('%s keeps its formatting, and nothing else', (text, shown) => {
  const fixture = TestBed.createComponent(Remark);
  fixture.componentInstance.text = text;
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;
  // An undefined `shown` means that the text must come through unchanged. The empty string isn't
  // nullish, so the null row really expects an empty paragraph.
  expect(element.querySelector('p')?.innerHTML).toBe(shown ?? text);
});
