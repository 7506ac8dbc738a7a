/** Tells the user, in sentences, what the shop can't do. Nothing has changed when it is thrown. */
export class Refusal extends Error {
  readonly errors: string[];

  constructor(...errors: string[]) {
    super(errors.join('\n'));
    this.errors = errors;
  }
}

/** Refuses when there is a fault. */
export function refuse(...faults: (string | false)[]): void {
  const errors = faults.filter(fault => fault !== false);
  if (errors.length > 0) {
    throw new Refusal(...errors);
  }
}
