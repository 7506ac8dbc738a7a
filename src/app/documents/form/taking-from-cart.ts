import type { DestroyRef } from '@angular/core';
import { finalize, tap, type Observable } from 'rxjs';
import type { AnswerEnvelope } from '../../api/records';
import type { SetAside } from '../../goods/cart/carts';

/**
 * What is saved leaves the cart: at once when the user leaves the form during the save, since the
 * cart is the next customer's from then on. What wasn't saved comes back.
 */
export function takingFromCart(
  saving: Observable<AnswerEnvelope>,
  form: DestroyRef,
  setItemsAside: () => SetAside,
): Observable<AnswerEnvelope> {
  let areGone = false;
  let end: SetAside | undefined;
  const setAside = () => (end ??= setItemsAside());
  const stays = form.onDestroy(setAside);
  return saving.pipe(
    tap(({ response }) => (areGone = response === 'success')),
    finalize(() => {
      stays();
      (areGone ? setAside() : end)?.({ areGone });
    }),
  );
}
