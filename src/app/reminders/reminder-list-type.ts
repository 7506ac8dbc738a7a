export type Module = 'jewels' | 'gems' | 'all';
export type Category = 'approval' | 'sales' | 'all';

/** The kinds of reminders to ask the server for. */
export function reminderListType(
  module: Module,
  category: Category,
  jewelleryType: string | undefined,
): string {
  const house = jewelleryType === 'silver' ? 'silver_jewellery' : 'jewellery';
  const types = {
    jewels: { approval: `${house}_memo`, sales: `${house}_sales` },
    gems: { approval: 'gems_memo', sales: 'gems_sales' },
    // Here the server finds out by itself what the house sells.
    all: { approval: 'gems_memo,jewellery_memo', sales: 'jewellery_sales,gems_sales' },
  }[module];
  if (category !== 'all') {
    return types[category];
  }
  return module === 'all' ? 'all' : `${types.approval},${types.sales}`;
}
