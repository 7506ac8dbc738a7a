/** What a push message carries beside its text. */
export interface PushNotificationData {
  /** True when the message came while the app was open, false when it was tapped in the tray. */
  foreground: boolean;
  activity: { title?: string; type?: string };
}

/** Takes the data of a message as the phone hands it over: Android knows texts only. */
export function additionalData(
  data: { activity?: unknown } | undefined,
  foreground: boolean,
): PushNotificationData | undefined {
  return data && { foreground, activity: record(data.activity) };
}

function record(activity: unknown): PushNotificationData['activity'] {
  if (typeof activity !== 'string') {
    return activity ?? {};
  }
  try {
    return record(JSON.parse(activity));
  } catch {
    return {};
  }
}

/** The filter with which the list of reminders opens. */
export interface ReminderParams {
  module_type: 'jewels' | 'gems' | 'all';
  category_type: 'sales' | 'approval' | 'all';
}

const REMINDERS = new Map<string | undefined, ReminderParams>([
  ['jewellery_sales', { module_type: 'jewels', category_type: 'sales' }],
  ['jewellery_memo', { module_type: 'jewels', category_type: 'approval' }],
  ['gems_sales', { module_type: 'gems', category_type: 'sales' }],
  ['gems_memo', { module_type: 'gems', category_type: 'approval' }],
]);

/** The reminder list that belongs to a message. */
export function reminderParams({ activity }: PushNotificationData): ReminderParams {
  return REMINDERS.get(activity.type) ?? { module_type: 'all', category_type: 'all' };
}
