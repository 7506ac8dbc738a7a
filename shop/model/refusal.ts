/** What the shop can't do, in sentences for the user. Nothing has changed when it is thrown. */
export class Refusal extends Error {
  readonly errors: string[];

  constructor(...errors: string[]) {
    super(errors.join('\n'));
    this.errors = errors;
  }
}
