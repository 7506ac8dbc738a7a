import type { ReminderParams } from '../core/push-data';

/** The kinds of reminders to ask the server for. */
export function reminderListType(
  { module_type, category_type }: ReminderParams,
  jewelleryType: string | undefined,
): string {
  const house = jewelleryType === 'silver' ? 'silver_jewellery' : 'jewellery';
  const types = {
    jewels: { approval: `${house}_memo`, sales: `${house}_sales` },
    gems: { approval: 'gems_memo', sales: 'gems_sales' },
    // For both businesses the server finds out by itself what the house sells.
    all: { approval: 'gems_memo,jewellery_memo', sales: 'jewellery_sales,gems_sales' },
  }[module_type];
  if (category_type !== 'all') {
    return types[category_type];
  }
  return module_type === 'all' ? 'all' : `${types.approval},${types.sales}`;
}
