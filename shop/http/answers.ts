/** Thrown by an endpoint: the app shows these sentences to the user. Nothing has changed then. */
export class Refusal extends Error {
  readonly errors: string[];

  constructor(...errors: string[]) {
    super(errors.join('\n'));
    this.errors = errors;
  }
}
