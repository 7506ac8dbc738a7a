/*
 * Adds and changes jewellery, gems and silver through the stock form, then compares what the shop
 * holds with what was typed. Entering works the form, and the shop's objects are read directly,
 * before and after, to see weights, stones and prices. Other tests replace, hold back or lose
 * single answers of the server, to see that the form neither loses input nor posts it twice.
 * Routes are set just before the step that sends the request, because a route only catches
 * requests made after it.
 */
import type { Page } from '@playwright/test';
import type { Item } from '../../shop/model/items';
import type { Shop } from '../../shop/model/shop';
import { expect, logIn, test } from '../fixtures';
import { delay, hold, loseAnswer } from '../held';
import { Selling } from '../sales/selling';
import { answer, present } from '../taps';
import { Entering } from './entering';

/**
 * Takes the first of `all`, so it relies on the newest item standing first. An empty list gives
 * undefined in spite of the type.
 */
const newest = <T>({ all: [item] }: { all: T[] }): T => item as T;
const carats = (shop: Shop, item: Item) => shop.goods.at(item, 'stock').wt;

/** The next request to this address gets this answer in place of the shop's. */
const answerOnce = (page: Page, address: RegExp, json: object) =>
  page.route(address, route => route.fulfill({ json }), { times: 1 });

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('a piece is added with stones, a lot and photographs, changed and sold', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const { form, images } = entering;
    // Half a carat is taken from the lot later on, so one with more than 1 is looked for.
    const lot = shop.gems.all.find(item => carats(shop, item) > 1) ?? newest(shop.gems);
    const before = carats(shop, lot);

    await entering.home('jewellery');
    await entering.button('ADD STOCK').click();
    await expect(entering.field('Design no.')).toBeVisible();
    await expect(entering.field('Barcode')).toHaveCount(0);
    await entering.button('Next').click();
    // One alert names all three missing fields, in this order.
    await entering.told(/Category name require.\s.*Gross weight require.\s.*Metal name require./);
    await entering.pick('Ex. Gold, Silver', 'Gold');
    await entering.fill({
      'Ex. Ring, Bangle': 'Brooch',
      'Gross weight': '9',
      'Net weight': '8.50',
    });
    await entering.next();
    await entering.fill({ 'Selling price': '125000' });
    await entering.next();

    const [stone, fromLot] = [entering.cards('Used Stones'), entering.cards('Used Gems Stock')];
    await entering.pick('Ex. Diamond, Ruby', 'Pearl', stone);
    await expect(entering.field('Weight', fromLot)).not.toBeEditable();
    await entering.button(/^Sku No/).click();
    // The keyboard types into whatever has the focus, so the search must have it first.
    await expect(page.getByPlaceholder('Search SKU no.')).toBeFocused();
    await page.keyboard.type(lot.number);
    await entering.button(new RegExp(lot.number)).click();
    await expect(page.getByPlaceholder('Search SKU no.')).toBeHidden();
    // The lot doesn't hold 999, and the field falls back to the whole of it. The alert comes
    // because the pearl above has a name but no weight yet.
    await entering.fill({ Weight: '999' }, fromLot);
    await entering.button('Save').click();
    await entering.told('Any one Stone Name or Wt is blank.');
    await expect(entering.field('Weight', fromLot)).toHaveValue(String(before));
    await entering.fill({ Weight: '0.5', 'Number of psc': '1' }, fromLot);
    await entering.fill({ Weight: '3.2', 'Number of psc': '4' }, stone);

    await entering.photograph('Camera');
    await expect(images.getByRole('img')).toHaveCount(1);
    await entering.button('Cloud').click();
    const gallery = page.locator('page-cloud-gallery');
    // The photograph just taken is already ticked in the gallery; the fourth picture is ticked as
    // well, which makes two images on the form.
    await expect(gallery.getByRole('checkbox').first()).toBeChecked();
    await gallery.getByRole('checkbox').nth(3).check();
    await entering.button('Add').click();
    await expect(images).toHaveCount(2);
    await entering.save('Save');

    const piece = newest(shop.jewellery);
    // The stone typed by hand comes before the one from the lot, and the list must have exactly
    // these two.
    expect(piece).toMatchObject({
      stock: { gross_wt: 9, net_wt: 8.5, selling_price: 125000 },
      stones: [
        { pcs: 4, wt: 3.2 },
        { pcs: 1, wt: 0.5, packet: lot.id },
      ],
    });
    expect(shop.gallery.find(piece.gallery[0] ?? 0)?.title).toBe('Photograph');
    // Subtracting fractions can leave a tiny rest, so the weights are compared as close, not
    // equal.
    expect(carats(shop, lot)).toBeCloseTo(before - 0.5);

    await entering.edit(piece.number);
    // The form counts the piece's own half carat as available again: a lot of 2 has 1.5 left in
    // the shop, but 2 is shown here.
    await expect(fromLot).toContainText(`${before} Cts`);
    await entering.button('Delete', fromLot).click();
    await entering.button('delete', images.first()).click();
    await entering.button(/BASIC INFO/).click();
    await expect(entering.field('Ex. Ring, Bangle')).toHaveValue('Brooch');
    await entering.fill({ 'Ex. Ring, Bangle': 'Tiara' });
    await entering.next();
    await entering.next();
    await expect(form.getByText('Add Gems Stone')).toBeVisible();
    await entering.save('Update');
    await expect(page.locator('stock-card')).toContainText(['Tiara']);
    // `piece` is the shop's own object, changed by the update. The lot has its half carat back,
    // and one stone and one image are left.
    expect([carats(shop, lot), piece.stones.length, piece.gallery.length]).toEqual([before, 1, 1]);

    const selling = new Selling(page);
    await entering.home('jewellery');
    await selling.button('CREATE SALES').click();
    await selling.chooseCustomer('Priya Nair');
    await selling.button('Items').click();
    await selling.pick(piece.number);
    await selling.button('Payment Info').click();
    await selling.save('Generate Invoice');
    expect(shop.goods.at(piece, 'sold').pcs).toBe(1);
  });

  test('an edit that did not load posts nothing; a failed upload or save loses nothing', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const piece = shop.jewellery.withNumber('J1122');
    // The piece is copied because an update could change the shop's object itself, and a
    // comparison with it would then prove nothing.
    const [before, count] = [structuredClone(piece), shop.jewellery.all.length];

    await entering.home('jewellery');
    // The answer claims success but brings no item. It is given once, so the next request reaches
    // the shop.
    await answerOnce(page, /add.json\?stock_no/, { response: 'success' });
    await entering.edit(piece.number);
    await entering.told('Server could not response.');
    await entering.button('Previous').click();
    await entering.button('Next').click(); // Asks again.
    await expect(entering.field('Selling price')).not.toBeEmpty();
    await entering.next();
    await expect(entering.images).toHaveCount(2);

    // Each search ticks what the form has, and closing the gallery changes nothing.
    const gallery = page.locator('page-cloud-gallery');
    const boxes = gallery.getByRole('checkbox');
    await answerOnce(page, /gallerySelection/, { response: 'invalid_api_auth', message: 'Later.' });
    await entering.button('Cloud').click();
    await entering.button('Retry').click();
    await boxes.first().uncheck();
    await gallery.getByRole('searchbox').fill('nothing like it');
    // Nothing matches the search, so the two boxes left are those of the form's own images. The
    // first is ticked again although it was just unticked.
    await expect(boxes).toHaveCount(2);
    await expect(boxes.first()).toBeChecked();
    await entering.button('Close', gallery).click();
    await expect(gallery).toBeHidden();

    // Success without a picture in the answer counts as a failed upload.
    await answerOnce(page, /uploadGallary/, { response: 'success' });
    await entering.photograph('Gallery');
    await expect(entering.images.last()).toContainText('FAILED!');
    // An image that has failed still holds up the update, until it is sent again or deleted.
    await entering.button('Update').click();
    await entering.told('Images are uploading.');
    await entering.button('Retry', entering.images.last()).click();
    await expect(entering.images.last().getByAltText('Photo 3')).toBeVisible();
    // Without the third photo the form is back at what was loaded, as the comparison at the end
    // requires.
    await entering.button('delete', entering.images.last()).click();

    // The `$` leaves out the address with `?stock_no`, which loads an item. The tags in the
    // message have to be shown as text.
    await answerOnce(page, /add.json$/, { response: 'error', errors: ['<b>Closed</b>'] });
    await entering.confirm('Update');
    await entering.told('<b>Closed</b>');
    await entering.save('Update');
    // The refused update and the second one have left the piece as it was, and no new piece was
    // made.
    expect([piece, shop.jewellery.all.length]).toEqual([before, count]);
  });

  test('a stored stone without a weight or a lot goes back as it came', async ({ page }) => {
    const entering = new Entering(page);
    // The shop's real answer is fetched and only its stones are replaced, so the rest of the form
    // loads as usual.
    await page.route(/add.json\?stock_no/, async route => {
      const answer = (await (await route.fetch()).json()) as { jewellery_stones: object[] };
      answer.jewellery_stones = [
        { JewelleryStone: { id: 11, wt: null, gems_stock_id: 0 }, Stone: { stone: 'Opal' } },
        { JewelleryStone: { id: 12, wt: 2, gems_stock_id: 9 }, Stone: { stone: 'Ruby' } },
      ];
      await route.fulfill({ json: answer });
    });
    await entering.home('jewellery');
    await entering.edit('J1122');
    await expect(entering.field('Ex. Diamond, Ruby')).toHaveValue('Opal');
    await expect(entering.cards('Used Gems Stock')).toContainText('Select SKU No.');
    // A new stone without a weight is refused, as in the first test. A stored one must get as far
    // as this question.
    await entering.button('Update').click();
    await expect(page.getByText('Do you want to update?')).toBeVisible();
  });

  test('a packet is added from the menu with a scanned and a typed certificate, and changed', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const cards = entering.form.getByRole('article');

    await entering.home('gems');
    await entering.menu('Add Stock');
    await entering.pick('Ex. Diamond, Ruby', 'Diamond');
    // Three values of the code are looked for later: A1 as the certificate's number, 0.51 as the
    // weight and LABX as the lab.
    await entering.scan('A1,0.51,D,VS1,3*EX,7,Y,NONE,3.1,5.2,5.3,P=EX S=VG PEAR,ORIG,LABX');
    await expect(entering.field('Lot Weight')).toHaveValue('0.51');
    await entering.fill({ 'Lot Pcs': '2', 'Lot Weight': '3' });
    await entering.next();
    // The lot weighs 3, so a total of 100 gives 33.33 a carat, and a cost of 12 a carat gives 36
    // in all.
    await entering.fill({ 'Selling price total': '100', 'Cost price': '12' });
    await expect(entering.field('Selling price')).toHaveValue('33.33');
    await entering.next();

    await expect(entering.field('Ex. GIA, IGI')).toHaveValue('LABX');
    await entering.button('More Certificate').click();
    // Each certificate has a card with the same hints, so the second card is named as the place.
    await entering.pick('Fluorescence', 'Faint', cards.nth(1));
    await entering.button('Next').click();
    await entering.told(/Certification lab name require.\s.*Certificate number require./);
    await entering.fill({ 'Cetificate No.': 'B2', 'Ex. GIA, IGI': 'GIA' }, cards.nth(1));
    await entering.next();
    await entering.save('Save');

    const packet = newest(shop.gems);
    // The total stays at the 100 that was typed; reckoned back from the rounded price it would be
    // 99.99.
    expect(packet).toMatchObject({
      stock: {
        wt: 3,
        cost_price_total: 36,
        selling_price_total: 100,
        certification_type: 'certified',
      },
      certificates: [{ cert_no: 'A1' }, { cert_no: 'B2' }],
    });

    await entering.edit(packet.number);
    await entering.button('Previous').click();
    await expect(cards).toHaveCount(2);
    // Choosing this removes both cards, and after the update the packet has no certificates
    // either.
    await entering.form.getByRole('radio', { name: 'Non Certified' }).click();
    await expect(cards).toHaveCount(0);
    await entering.fill({ 'Ex. Light, Dark': 'Champagne' });
    await entering.next();
    await entering.save('Update');
    expect([packet.certificates, shop.masters.name(packet.attributes.color)]).toEqual([
      [],
      'Champagne',
    ]);
  });
});

test('a shop with barcodes of its own scans one into the form; leaving asks first', async ({
  page,
  running: { shop },
}) => {
  // The setting is changed before the login. With it the form has a Barcode field, which is
  // missing in the first test.
  shop.basics.jewellery_barcode = 'by_customer';
  const entering = new Entering(page);
  await logIn(page, 'jewellery');
  await entering.menu('Add Stock');
  await entering.scan('4006381333931');
  await expect(entering.field('Barcode')).toHaveValue('4006381333931');
  await entering.button('Back').click();
  await expect(page.getByText('Are your sure you want to cancel form.')).toBeVisible();
  await entering.button('Yes').click();
  await expect(entering.form).toBeHidden();
});

test.describe('silver', () => {
  test.use({ storedSession: 'silver' });

  test('an item is filled from a design, totalled, and changed to another design', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const { form, images } = entering;
    const stones = entering.cards('Used Stones');

    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    // The alert gives the focus back, and the field must not ask again for that.
    const asked: string[] = [];
    // The listener is added before the first tap on the field, so that no request for the designs
    // goes uncounted.
    page.on('request', request => asked.push(request.url()));
    await answerOnce(page, /design\/select2List/, { response: 'error', message: 'Not now.' });
    await entering.field('Design No.').click();
    await entering.told('Not now.');
    await expect(entering.field('Design No.')).toBeFocused();
    await entering.field('Design No.').press('s');
    await expect(form.getByRole('option').first()).toBeVisible();
    // One request came from the click and one from the typed letter. A third would mean that the
    // returning focus had asked as well.
    expect(asked.filter(url => url.includes('select2List'))).toHaveLength(2);
    await form.getByRole('option', { name: 'SD-103' }).click();
    await expect(entering.field('Ex. Ring, Bangle')).toHaveValue('Earrings');
    await expect(page.locator('ion-loading')).toBeHidden();
    await entering.next();
    await entering.button('Next').click();
    await entering.told('Total pieces required.');
    await entering.fill({ 'Ex. 2 for earring set': '3', 'Setting charges': 'Polish' });
    // The design brings the weight of one piece: 42.6 for three is 14.2 each.
    await expect(entering.field('Total Gwt.')).toHaveValue('42.6');
    await entering.fill({ 'Selling Price': '2500' });
    await entering.next();
    await expect(entering.field('Ex. Diamond, Ruby', stones)).toHaveValue('Pearl');
    await expect(images).toHaveCount(2);
    await entering.save('Save');

    const item = newest(shop.silver);
    // Three pieces at 2500 make 7500.
    expect(item.stock).toMatchObject({ pcs: 3, total_gw: 42.6, selling_total: 7500 });
    const { barcode } = item;

    // Coming to the number, or typing it again, leaves the item as it is.
    await entering.edit(item.number);
    await expect(images).toHaveCount(2);
    await entering.button(/BASIC INFO/).click();
    // Both touches make the form ask for designs again. The second types the same number in small
    // letters, which must count as the same design.
    for (const touch of [
      () => entering.field('Design No.').click(),
      () => entering.fill({ 'Design No.': 'sd-103' }),
    ]) {
      // The wait starts before the touch, so a quick answer isn't missed. The spinner must be gone
      // too before the next touch.
      const answered = page.waitForResponse(/design\/select2List/);
      await touch();
      await answered;
      await expect(form.locator('suggest-field ion-spinner')).toBeHidden();
    }
    await entering.next();
    // The price typed for this item still stands, so the known design wasn't filled in over it.
    await expect(entering.field('Selling Price')).toHaveValue('2500');

    await entering.button('Back').click();
    await entering.fill({ 'Design No.': 'sd-105' });
    await expect(entering.field('Design No.')).toHaveValue('SD-105');
    await entering.next();
    await entering.next();
    await expect(images).toHaveCount(4);
    await entering.save('Update');
    // The other design has replaced the stones, while the barcode and the remark typed earlier are
    // kept.
    expect(item.stones.map(({ stone }) => shop.masters.name(stone))).toEqual(['Amethyst']);
    expect(item).toMatchObject({
      barcode,
      design: { number: 'SD-105' },
      stock: { labor_remarks: 'Polish' },
    });
  });

  test('a new number that begins like a known one is typed whole', async ({ page }) => {
    const entering = new Entering(page);
    await delay(page, /select2List|getDesignData/, 60);
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    await entering.field('Design No.').click();
    // With 180 ms between the keys, answers can arrive during the typing. On the way the field
    // reads SD-103, a known design, and must still take the rest.
    await page.keyboard.type('SD-103-2026', { delay: 180 });
    await expect(entering.field('Design No.')).toHaveValue('SD-103-2026');
  });

  test('a late design leaves what was typed meanwhile', async ({ page }) => {
    const entering = new Entering(page);
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    // The answer with the numbers is held until the size has been typed. The design then fills the
    // empty name, but not the size.
    const numbers = await hold(page, /design\/select2List/);
    await entering.fill({ 'Design No.': 'SD-103' });
    await entering.fill({ 'Ex. US8, 15Inch': '17' });
    numbers.release();
    await expect(entering.field('Ex. Ring, Bangle')).toHaveValue('Earrings');
    await expect(entering.field('Ex. US8, 15Inch')).toHaveValue('17');
  });

  test('a corrected number brings its own prices, once the shop says them', async ({ page }) => {
    const entering = new Entering(page);
    const { form } = entering;
    const price = entering.field('Selling Price');
    const details = /getDesignData/;
    await entering.home('silver');
    await entering.button('ADD STOCK').click();
    await entering.pick('Design No.', 'SD-106');
    // The first design has to be filled in before the number is corrected, or its late answer
    // could mix with the next one.
    await expect(entering.field('Ex. Ring, Bangle')).toHaveValue('Chain');

    // The names that the next field asks for overtake those of the designs.
    const names = { response: 'success', results: [] };
    // From here on the list of names is empty, so SD-105 can't be recognised from it and its
    // details have to be asked for by Next.
    await page.route(/design\/select2List/, route => route.fulfill({ json: names }));
    await entering.fill({ 'Design No.': 'SD-105' });
    // Empty details are a failure: the form shows the alert and stays on its step, and the next
    // tap asks again.
    await answerOnce(page, details, {});
    await entering.button('Next').click();
    await entering.told('Server could not response.');
    const design = await hold(page, details, 1);
    await entering.button('Next').click();
    // Waiting until the request is out makes the next check meaningful: while the details are
    // held, the form must still be on its first step.
    await design.asked;
    await expect(form.locator('.step')).toHaveCount(1);
    design.release();
    await expect(price).toHaveValue('1890');

    await entering.button('Previous').click();
    await entering.fill({ 'Design No.': 'SD-105-B' });
    await entering.next(); // The shop doesn't know it: it is a new design's.
    // An unknown number brings no prices of its own, so those already in the form stay.
    await expect(price).toHaveValue('1890');
  });
});

test.describe('over a weak line', () => {
  // The lost answer below shows up in the browser as a failed request, so that error is allowed
  // here.
  test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

  test('an update that is sent again adds its new stones once', async ({
    page,
    running: { shop },
  }) => {
    const entering = new Entering(page);
    const piece = shop.jewellery.withNumber('J1122');
    const lot = present(shop.gems.all.find(item => carats(shop, item) > 1));
    // Both are noted before the form opens, since the piece and the lot change in the shop during
    // the test.
    const [count, before] = [piece.stones.length, carats(shop, lot)];
    const [stones, lots] = [entering.cards('Used Stones'), entering.cards('Used Gems Stock')];
    await entering.home('jewellery');
    await entering.edit(piece.number);
    await expect(entering.images).toHaveCount(2);
    await entering.button('More').first().click();
    await expect(stones).toHaveCount(count + 1);
    // A piece can have several stones with the same hints, so the values go into the last card,
    // which More has just added.
    await entering.fill({ 'Ex. Diamond, Ruby': 'Pearl', Weight: '1.5' }, stones.last());
    await entering.button(/^Sku No/).click();
    await entering.button(new RegExp(lot.number)).click();
    await entering.fill({ Weight: '0.5' }, lots);

    // The shop carries out the update and only its answer is lost. The form reports a failure, yet
    // both new stones are already stored.
    await loseAnswer(page, /add.json$/);
    await entering.confirm('Update');
    await entering.told('Server could not response.');
    expect(piece.stones).toHaveLength(count + 2);
    await entering.button('Update').click();
    // After the lost answer the form can't tell whether the update was stored, so it asks before
    // it goes on.
    await answer(page, 'This may have been saved already', 'Yes');
    await answer(page, 'SUCCESS!', 'Ok');
    expect(piece.stones).toHaveLength(count + 2);
    // The second sending must not draw on the lot again: from 2 carats 1.5 are left, not 1.
    expect(carats(shop, lot)).toBeCloseTo(before - 0.5);
  });
});
