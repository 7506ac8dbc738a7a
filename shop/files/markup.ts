const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** A text as it stands in markup. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, mark => ENTITIES[mark] ?? '');
