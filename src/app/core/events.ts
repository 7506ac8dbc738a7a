import { Injectable } from '@angular/core';
import { filter, map, Subject, type Observable } from 'rxjs';
import type { PushNotificationData } from './push-data';

/** The application's events by their topics. */
interface Payloads {
  /** A silver invoice is saved that its detail had opened for editing. */
  editFromDetail: true;
  /** The user leaves a run of the stock check to choose another. */
  'edit-stock-check-name': undefined;
  forceFullyLogout: true;
  /** One of several pieces on approval was returned by itself, before the return of them all. */
  PendingReturn: { status: 'returned'; id: number };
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
