import type { Paper } from '../../files/paper';
import { print } from '../../files/print';
import type { Ask, Endpoints } from '../../http/ask';
import { isAmong, isFound, isWithin, pageOf } from '../../http/lists';
import type { DocumentLine, Kind, ShopDocument } from '../../model/documents';
import { documentPaper, KIND_NAMES } from '../../records/documents';
import type { DocumentAnswers, DocumentKind } from './kind';

/** What a family of documents makes of the requests that all of them get. */
interface Family {
  kind: Kind;
  /** The names under which a list is asked for its first and last day, and the day that they bound. */
  range?: { from: string; to: string; day: (document: ShopDocument) => string };
  /** The answer with which the form of a new document begins. */
  blank: (ask: Ask, nextNumber: string) => object;
  save: (ask: Ask) => ShopDocument;
  paper?: (ask: Ask, document: ShopDocument, table: Pick<Paper, 'columns' | 'rows'>) => Paper;
  /** The name under which a spreadsheet can be had. */
  spreadsheet?: string;
}

const BY_DATE = { from: 'start_date', to: 'end_date', day: ({ date }: ShopDocument) => date };

/** Lists, shows, saves, cancels and prints the documents of one family in one business. */
export function documentEndpoints<L extends DocumentLine, A extends DocumentAnswers>(
  own: DocumentKind<L, A>,
  family: Family,
): Endpoints {
  const { at, business, isOwn, columns } = own;
  const { kind, range = BY_DATE, spreadsheet } = family;
  const asked = ({ shop, query }: Ask) =>
    shop.documents.withNumber(business, kind, query.text('invoice_no'));
  const told = ({ number }: ShopDocument, what: string) => ({
    message: `${KIND_NAMES[kind]} ${number} is ${what}.`,
  });
  const printed = (type: 'pdf' | 'xlsx') => (ask: Ask) => {
    const document = asked(ask);
    const table = { columns, rows: document.lines.filter(isOwn).map(row => own.row(ask, row)) };
    const paper = family.paper?.(ask, document, table) ?? documentPaper(document, table);
    return print(ask, type, document.number, paper);
  };

  return {
    [`GET ${at}/index.json`]: ({ shop, query }) => {
      const customers = query.ids('customer_id');
      const [from, to] = [query.day(range.from), query.day(range.to)];
      const found = shop.documents
        .list(business, kind)
        .filter(({ customer }) => isAmong(customers, customer.id))
        .filter(document => isWithin(range.day(document), from, to))
        .filter(({ number, customer }) =>
          isFound(query.text('general_search'), number, customer.customer_name),
        );
      const { rows, paging } = pageOf(found, query);
      return { ...own.list(rows), paging_option: paging };
    },

    [`GET ${at}/view.json`]: ask => {
      const document = asked(ask);
      const stones = ask.shop.masters.list('stone');
      return {
        ...own.view(ask, document, document.lines.filter(isOwn)),
        stone_list: Object.fromEntries(stones.map(({ id, name }) => [id, name])),
      };
    },

    [`GET ${at}/add.json`]: ask => {
      if (!ask.query.has('invoice_no')) {
        return family.blank(ask, ask.shop.documents.nextNumber(business, kind));
      }
      const document = asked(ask);
      return own.form(ask, document, document.lines.filter(isOwn));
    },

    [`POST ${at}/add.json`]: ask => told(family.save(ask), 'saved'),

    [`GET ${at}/pdfView.json`]: printed('pdf'),

    ...(spreadsheet && { [`GET ${at}/${spreadsheet}`]: printed('xlsx') }),

    // A return can be changed, but not cancelled.
    ...(kind !== 'return' && {
      [`GET ${at}/deactivate.json`]: (ask: Ask) => {
        const document = asked(ask);
        ask.shop.trade.cancel(ask.user, document);
        return told(document, 'cancelled');
      },
    }),
  };
}
