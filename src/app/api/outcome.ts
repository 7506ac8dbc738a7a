import { map, type Observable } from 'rxjs';
import type { AnswerEnvelope } from './records';

/**
 * How every request ends for a page: with an `answer`; with nothing usable (both unset: go on
 * without data); or `dealtWith` (shown, logged out or cancelled: do nothing more).
 */
export interface Outcome<T> {
  answer?: T;
  dealtWith: boolean;
  /** No answer came at all, whether the user was told or not. */
  failed?: boolean;
  /** Nothing has told what became of the request: the server may have done it. */
  isUnclear?: boolean;
}

const KNOWN = new Set(['success', 'error', 'invalid_api_auth', 'invalid_user_auth', 'internet']);

export const isUnknown = ({ response }: AnswerEnvelope): boolean =>
  !!response && !KNOWN.has(response);

/** Stands for an answer that holds nothing. */
export const NOTHING: AnswerEnvelope = { response: 'success' };

/** Takes a word that we don't know for "there is nothing", where the request doesn't fail by it. */
export function unknownAsEmpty<T extends AnswerEnvelope>(request: Observable<T>): Observable<T> {
  return request.pipe(map(answer => (isUnknown(answer) ? (NOTHING as T) : answer)));
}

/**
 * Asks for what is of no use without this part, or without what a function finds in it: a "success"
 * that lacks it is a blank answer.
 */
export function bringing<T extends AnswerEnvelope>(
  part: keyof T | ((answer: T) => unknown),
  request: Observable<T>,
): Observable<T> {
  const lacks = (answer: T) =>
    ((typeof part === 'function' ? part(answer) : answer[part]) ?? '') === '';
  return request.pipe(
    map(answer => (answer.response === 'success' && lacks(answer) ? ({} as T) : answer)),
  );
}
