import type { Type } from '@angular/core';
import type { Params } from '../core/pages/navigation';

/** A piece of its own that a page sets into a template which it shares with others. */
export interface Inset {
  piece: Type<unknown>;
  inputs: Record<string, unknown>;
}

/** Makes an inset whose inputs the compiler checks, which `*ngComponentOutlet` alone doesn't. */
export function inset<P>(piece: Type<P>, inputs: Params<P>): Inset {
  return { piece, inputs };
}
