import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, it } from 'vitest';
import { providers } from '../../providers';
import { GemsDetailCard } from '../gems/gems-detail-card';
import { JewelleryDetailCard } from '../jewellery/jewellery-detail-card';
import { SilverDetailCard } from '../silver/silver-detail-card';

/**
 * Empty records in place of a line's nested ones, so that a card can read through them without a
 * real line.
 */
const PARTS = { JewelleryStock: {}, GemsStock: {}, Design: {}, Category: {}, Stone: {} };
const STAND_IN = 'assets/imgs/no-image.png';

// The last entry is the key under which the card looks for its photographs; gems use another one.
describe.each<[string, Type<unknown>, string]>([
  ['jewellery', JewelleryDetailCard, 'gallery'],
  ['silver', SilverDetailCard, 'gallery'],
  ['gems', GemsDetailCard, 'gallery_data'],
])('the card of %s', (_name, card, key) => {
  // Creates the card anew for each case and fails at once if it has no thumbnail.
  function pictureOf(photographs: unknown) {
    TestBed.configureTestingModule({ providers });
    const fixture = TestBed.createComponent(card);
    fixture.componentRef.setInput('line', { ...PARTS, [key]: photographs });
    fixture.componentRef.setInput('unicode', '$');
    fixture.autoDetectChanges();
    return (fixture.nativeElement as HTMLElement).querySelector('.thumb') ?? expect.fail();
  }

  it.each([[[]], [null], [[{ small_url: '' }]]])('has a stand-in for the photographs %j', none => {
    expect(pictureOf(none).getAttribute('src')).toBe(STAND_IN);
  });

  it('has it for a photograph that does not come', async () => {
    const picture = pictureOf([{ small_url: 'gone.jpg' }]);
    expect(picture.getAttribute('src')).toBe('gone.jpg');
    picture.dispatchEvent(new Event('error'));
    expect(picture.getAttribute('src')).toBe('gone.jpg'); // It is asked for once more.
    picture.dispatchEvent(new Event('error'));
    await expect.poll(() => picture.getAttribute('src')).toBe(STAND_IN);
  });
});
