/*
 * Builds the two fixed pages, help and contact, as complete HTML texts while the module loads, so
 * a request merely looks one up by its path. Company details are therefore read once, and the
 * pages keep what they were then. A further page needs its path in `isResource` too, which decides
 * by a pattern of its own.
 */
import { escaped } from '../files/markup';
import { COMPANY } from '../model/company';

const { company_title, address, email, phone, zip } = COMPANY;

/** Pages that the app's menu opens in a browser. */
export const webPages: Record<string, string> = {
  '/help': webPage(
    'Guideline',
    `<h2>Find an item</h2>
    <p>Tap ACTIVE STOCK, then type a category, a design or a stock number, or open the filter.</p>
    <h2>Sell, lend or quote</h2>
    <p>Put items into the cart and choose there, or begin with the tiles of the home page.</p>
    <h2>Take goods back</h2>
    <p>APPROVAL RETURN lists what customers have on approval. Sold goods come back with a sales return.</p>`,
  ),
  '/contact': webPage(
    escaped(company_title),
    `<p>${address}, ${zip}</p>
    <p><a href="tel:${phone.replaceAll(' ', '')}">${phone}</a></p>
    <p><a href="mailto:${email}">${email}</a></p>`,
  ),
};

/**
 * Both arguments go in as markup, the title twice, so a plain text has to be escaped by the
 * caller. The empty icon keeps browsers from asking for a favicon.
 */
function webPage(title: string, content: string): string {
  return `<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <link rel="icon" href="data:," />
      <title>${title}</title>
      <style>
        body { margin: 0 auto; padding: 24px; max-width: 560px; color: #16202b; background: #f4f6f8;
          font: 16px/1.5 system-ui, sans-serif }
        h1 { font-size: 26px } h2 { font-size: 17px; margin: 24px 0 0 } p { margin: 4px 0 }
        a { color: #0873ab }
      </style>
      <h1>${title}</h1>
      ${content}
    </html>`;
}
