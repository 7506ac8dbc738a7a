import { EmptyError, of, retry, throwError, throwIfEmpty, type Observable } from 'rxjs';

/** How often at most a request is sent that newer ones end. */
const TRIES = 5;

/**
 * Asks again when a newer search or list ends the request, as `abortAllHttpRequest` does: a save that
 * looks at the shop first must not go missing for it.
 */
export function needed<T>(request: Observable<T>): Observable<T> {
  const onlyIfEnded = (failure: unknown): Observable<unknown> =>
    failure instanceof EmptyError ? of(true) : throwError(() => failure);
  return request.pipe(throwIfEmpty(), retry({ count: TRIES - 1, delay: onlyIfEnded }));
}
