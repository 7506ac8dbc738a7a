import { randomUUID } from 'node:crypto';

export interface User {
  username: string;
  firstName: string;
  password: string;
  /** What the shop calls jewellery: a house sells either jewellery or silver, and always gems. */
  jewelleryType: 'jewellery' | 'silver';
}

/**
 * The staff and who of them is logged in. A token names its user, so that an open page of the app
 * goes on working when the shop is started again.
 */
export class Users {
  readonly all: [User, ...User[]] = [
    { username: 'jewellery', firstName: 'Asha', password: 'demo', jewelleryType: 'jewellery' },
    { username: 'silver', firstName: 'Kabir', password: 'demo', jewelleryType: 'silver' },
  ];
  private readonly ended = new Set<string>();

  logIn(username: string, password: string): { user: User; token: string } | undefined {
    const user = this.named(username);
    return user?.password === password ? { user, token: `${username}:${randomUUID()}` } : undefined;
  }

  withToken(token: string): User | undefined {
    return this.ended.has(token) ? undefined : this.named(token.split(':')[0]);
  }

  /** Ends a login: no request with this token is answered any more. */
  end(token: string): void {
    this.ended.add(token);
  }

  private named(name: string | undefined): User | undefined {
    return this.all.find(({ username }) => username === name);
  }
}
