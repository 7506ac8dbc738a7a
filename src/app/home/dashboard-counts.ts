import type { CountsAnswer } from '../api/company/global-api-service';
import type { Figure } from '../api/records';
import { sameKey } from '../core/values/same-key';

/** How many documents of each kind there are, as the menu of lists is told. */
interface ListCounts {
  sales_count?: Figure;
  pending_count?: Figure;
  quotation_count?: Figure;
  salesreturn_count?: Figure;
}

export interface DashboardCounts {
  /** Open reminders of sales and of approvals. Unset or null until the server has told. */
  salescount?: Figure | null;
  memocount?: Figure | null;
  lists: ListCounts;
}

/** Where a business finds its counts in the answer, which holds those of every business. */
export interface CountSource {
  /** The kinds of reminders. */
  reminders: { salescount: number; memocount: number };
  lists: Partial<
    Record<keyof ListCounts, `${'jewellery' | 'gems'}_${string}` & keyof CountsAnswer>
  >;
}

/** A kind of reminder that the answer does not name keeps its count. */
export function readCounts(
  answer: CountsAnswer,
  { reminders, lists }: CountSource,
  current: DashboardCounts,
): DashboardCounts {
  if (!answer.old_notification_count) {
    return current;
  }
  const counts: DashboardCounts = {
    ...current,
    lists: Object.fromEntries(Object.entries(lists).map(([name, key]) => [name, answer[key]])),
  };
  for (const { ParticularTemplate, Notification } of answer.old_notification_count) {
    if (sameKey(ParticularTemplate?.id, reminders.salescount)) {
      counts.salescount = Notification.cnt;
    } else if (sameKey(ParticularTemplate?.id, reminders.memocount)) {
      counts.memocount = Notification.cnt;
    }
  }
  return counts;
}
