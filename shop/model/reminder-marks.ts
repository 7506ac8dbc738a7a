/** What the staff has decided about reminders: read ones never come back, put off ones later. */
export class ReminderMarks {
  readonly read = new Set<number>();
  readonly putOffTo = new Map<number, string>();
}
