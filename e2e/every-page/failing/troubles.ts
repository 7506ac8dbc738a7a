import type { ServerResponse } from 'node:http';

/** A request of the app that waits for its answer. */
export interface Exchange {
  response: ServerResponse;
  /** Hands the request to the shop, and returns its answer. */
  real(): Promise<string>;
  /** Lets the time pass for which the app waits. */
  outwait(): Promise<void>;
}

/** What the app can make of an answer. The first five are failures; the last four are "success". */
export type Kind =
  | 'offline'
  | 'failed'
  | 'blank'
  | 'refused'
  | 'wrongKey'
  | 'loggedOut'
  | 'empty'
  | 'garbled'
  | 'reshaped'
  | 'bare';

export interface Trouble {
  name: string;
  kind: Kind;
  answer(exchange: Exchange): unknown;
}

/** The trouble for a page that takes an unknown response for an empty answer. */
export const withUnknownEmpty = (trouble: Trouble): Trouble =>
  trouble === UNKNOWN ? { ...trouble, kind: 'empty' } : trouble;

export const isSuccess = ({ kind }: Trouble): boolean =>
  ['empty', 'garbled', 'reshaped', 'bare'].includes(kind);

const says =
  (body: object | string, status = 200) =>
  ({ response }: Exchange) =>
    response.writeHead(status).end(typeof body === 'string' ? body : JSON.stringify(body));

/** Markup that sets `hasRun` if it runs, and may first have to get out of an attribute. */
const MARKUP = '"><img src="data:," onerror="hasRun=1"><script>hasRun=1</script>';

/** Fields without which an answer is no longer taken for one, and nothing of it would be shown. */
const KEPT = /^(response|id|\w+_id)$/;

const changed = (change: (value: unknown) => unknown) => async (exchange: Exchange) => {
  const answer: unknown = JSON.parse(await exchange.real(), (key, value: unknown) =>
    KEPT.test(key) ? value : change(value),
  );
  says(answer as object)(exchange);
};

const PICTURES = ['gallery', 'gallery_data', 'image_thumbs'];
/** The models that a record is about. Its other models only describe it. */
const SUBJECT = /^((Jewellery|Silver|Gems).+|Notification|CertificateDetail)$/;

/** A record with its subject alone: a piece with its price, a document with its lines. */
function bare(value: unknown): unknown {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) {
    return value;
  }
  // The subject of silver can be a design: a quotation has nothing else.
  const isSubject = (name: string) =>
    SUBJECT.test(name) || (name === 'Design' && !('SilverStock' in value));
  const isLeft = ([name]: [string, unknown]) =>
    /^[A-Z]/.test(name) ? isSubject(name) : !PICTURES.includes(name);
  return Object.keys(value).some(isSubject)
    ? Object.fromEntries(Object.entries(value).filter(isLeft))
    : value;
}

const breakOff = ({ response }: Exchange) =>
  response.writeHead(200, { 'content-length': 99 }).write('{"resp', () => response.destroy());

export const REFUSAL: Trouble = {
  name: '"error" without errors',
  kind: 'refused',
  answer: says({ response: 'error' }),
};

const UNKNOWN: Trouble = {
  name: 'an unknown response',
  kind: 'failed',
  answer: says({ response: 'maybe' }),
};

/** The shop has done what it was asked, and nobody hears of that. Only a save can meet it. */
export const LOST: Trouble = {
  name: 'an answer that is lost',
  kind: 'failed',
  answer: async exchange => {
    await exchange.real();
    breakOff(exchange);
  },
};

/** All troubles, in the order in which a page meets them: the last one logs out. */
export const troubles: Trouble[] = [
  { name: 'a broken connection', kind: 'failed', answer: breakOff },
  { name: 'no network', kind: 'offline', answer: breakOff },
  { name: 'status 500', kind: 'failed', answer: says({ response: 'success' }, 500) },
  { name: 'a body that is no JSON', kind: 'failed', answer: says('<h1>Maintenance</h1>') },
  { name: 'no answer in time', kind: 'failed', answer: exchange => exchange.outwait() },
  { name: 'no response', kind: 'blank', answer: says({}) },
  UNKNOWN,
  {
    name: '"error" with errors',
    kind: 'refused',
    answer: says({ response: 'error', message: MARKUP, errors: [MARKUP, 'Not now.'] }),
  },
  REFUSAL,
  {
    name: '"invalid_api_auth"',
    kind: 'wrongKey',
    answer: says({ response: 'invalid_api_auth', message: MARKUP }),
  },
  { name: '"success" without data', kind: 'empty', answer: says({ response: 'success' }) },
  {
    name: 'every text, figure and date null',
    kind: 'garbled',
    answer: changed(value => (['string', 'number'].includes(typeof value) ? null : value)),
  },
  {
    name: 'markup for every text',
    kind: 'garbled',
    answer: changed(value => (typeof value === 'string' ? MARKUP : value)),
  },
  {
    name: 'figures as texts',
    kind: 'reshaped',
    answer: changed(value => (typeof value === 'number' ? String(value) : value)),
  },
  {
    name: 'lists as records',
    kind: 'reshaped',
    answer: changed(value =>
      Array.isArray(value) ? Object.fromEntries(value.map((row, at) => [2 * at, row])) : value,
    ),
  },
  { name: 'rows without the parts that they can lack', kind: 'bare', answer: changed(bare) },
  {
    name: '"invalid_user_auth"',
    kind: 'loggedOut',
    answer: says({ response: 'invalid_user_auth' }),
  },
];
