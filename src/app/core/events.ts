import { Injectable } from '@angular/core';
import { filter, map, Subject, type Observable } from 'rxjs';
import type { PushNotificationData } from './push-data';

/** The application's events by their topics. */
interface Payloads {
  /** Pieces that were on approval are in stock again: by their ids, whoever took them back. */
  backInStock: number[];
  /** A silver invoice is saved that its detail had opened for editing. */
  editFromDetail: true;
  /** So many pieces of a run of the stock check are found by now. */
  stockChecked: { id: number | string; count: number };
  /** The user leaves a run of the stock check to choose another. */
  'edit-stock-check-name': undefined;
  forceFullyLogout: true;
  /** A payment on an invoice is saved. */
  invoicePaid: undefined;
  /** One of the pieces that wait for the return of them all was returned by itself. */
  PendingReturn: { status: 'returned'; id: number };
  /** Something is saved, or may be, and the user has left its page: the one he has by now shows it. */
  savedLate: undefined;
  notification_event: { status: boolean; additionalData: PushNotificationData };
}

interface AppEvent {
  topic: keyof Payloads;
  payload: unknown;
}

/** Tells pages and services that something has happened. Listeners run before `publish` returns. */
@Injectable({ providedIn: 'root' })
export class AppEvents {
  private readonly published = new Subject<AppEvent>();

  publish<T extends keyof Payloads>(topic: T, payload: Payloads[T]): void {
    this.published.next({ topic, payload });
  }

  on<T extends keyof Payloads>(topic: T): Observable<Payloads[T]> {
    return this.published.pipe(
      filter(event => event.topic === topic),
      map(event => event.payload as Payloads[T]),
    );
  }
}
