import type { Page } from '@playwright/test';
import type { Shop } from '../../../shop/model/shop';
import { expect } from '../../fixtures';
import type { PageName } from '../pages/page-classes';
import { ways } from '../pages/ways';
import type { Ask } from './ask';
import type { GoBetween } from './go-between';
import { HastyVisitor } from './hasty-visitor';
import type { Sight } from './screen';
import { stateOf } from './shop-state';
import {
  isSuccess,
  LOST,
  REFUSAL,
  troubles,
  withUnknownEmpty,
  type Exchange,
  type Kind,
  type Trouble,
} from './troubles';
import { asked, content, doneOnce, informed, leftAlone, same, stillThere } from './verdicts';

/** How long a fault may show before it counts: a list waits for a real frame to read on. */
const PATIENCE = 5000;
/** How many requests are held. A browser has six to a server, and the user needs the others. */
const HELD_CONNECTIONS = 4;
const WELL = 'a shop that is well';
/** All requests but the home's counts, and further pages, which a short list asks for at will. */
const ANY_OWN = /^(?!.*(getCount|page=[2-9]))/;

/** Whether a form has done its work after the trouble, or is gone. */
const ends = (trouble: Trouble): boolean => isSuccess(trouble) || trouble.kind === 'loggedOut';

/** Takes what one page asks of the shop through all troubles, in one page of the browser. */
export class Trial {
  private readonly user: HastyVisitor;
  private readonly errors: string[] = [];

  constructor(
    private readonly name: PageName,
    private readonly page: Page,
    private readonly shop: Shop,
    private readonly between: GoBetween,
  ) {
    this.user = new HastyVisitor(page, shop);
    page.on('pageerror', error => this.errors.push(String(error)));
    page.on('console', message => {
      if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) {
        this.errors.push(message.text());
      }
    });
  }

  /** Opens the page and leaves it. True when it asks the shop for something as it opens. */
  async asksOnOpening(): Promise<boolean> {
    const { business, open } = ways[this.name];
    await this.user.start(business);
    await this.user.approach(this.name);
    this.expectRequests({ name: 'opening', send: open, request: /./ });
    await open(this.user);
    await this.user.arrive(this.name);
    const asks = this.between.met.length > 0;
    await this.check('opening', () => []);
    await this.user.goHome(business);
    return asks;
  }

  /** Tries a load: after each trouble the page must show in the end what it shows without one. */
  async load(ask: Ask): Promise<void> {
    await this.begin(ask);
    await this.send(ask);
    await this.page.evaluate(() => pace.restDrawn());
    const well = await this.check(`${ask.name}: ${WELL}`, sight => this.well(sight));
    const differs = ({ shown }: Sight) => same('It shows', shown, well.shown);
    const judges: Partial<Record<Kind, (sight: Sight) => string[]>> = {
      reshaped: differs,
      bare: sight => (ask.needsParts ? [] : stillThere(sight, well)),
    };

    for (const trouble of ask.isUnknownEmpty ? troubles.map(withUnknownEmpty) : troubles) {
      await this.return(ask);
      await this.meet(ask, trouble, judges[trouble.kind]);
      if (['garbled', 'empty', 'bare'].includes(trouble.kind)) {
        await this.lookAround(ask, trouble);
      }
      const label = `${ask.name}: ${WELL} after ${trouble.name}`;
      // A button of the page may have asked again as it was tapped.
      const { offersRetry } = await this.page.evaluate(() => probe.look());
      if (offersRetry && (await this.retry(label, ask)).shown === well.shown) {
        continue;
      }
      await this.return(ask);
      await this.send(ask);
      await this.check(label, now => [...this.well(now), ...differs(now)]);
    }
    await this.goOn(ask);
  }

  /**
   * Tries a save. The failures follow one another on one form: its button must send the same each
   * time, and in the end the shop must take that. Each success then needs a new form.
   */
  async save(ask: Ask): Promise<void> {
    let first: string | undefined;
    const sendsOther = () => {
      const sent = this.between.met[0]?.sent;
      first ??= sent;
      return sent && first ? same('It sends', sent, first) : [];
    };

    await this.begin(ask);
    for (const trouble of troubles.filter(trouble => !ends(trouble))) {
      const sight = await this.meet(ask, trouble, sendsOther);
      if (sight.offersRetry) {
        await this.retry(`${ask.name}: "Retry" after ${trouble.name}`, ask);
      }
      await this.page.evaluate(() => probe.closeNotices());
      await ask.clearUp?.(this.user);
    }
    await this.send(ask);
    await this.check(`${ask.name}: ${WELL}`, sight => [...this.well(sight), ...sendsOther()]);

    for (const trouble of troubles.filter(trouble => ends(trouble) && trouble.kind !== 'bare')) {
      await this.begin(ask);
      await this.meet(ask, trouble);
      await this.lookAround(ask, trouble);
    }
    await this.goOn(ask);
    await (ask.isHarmless ? this.begin(ask) : this.lose(ask));
  }

  /** The shop has done it, and only the answer is lost: the same tap does nothing twice unknowingly. */
  private async lose(ask: Ask): Promise<void> {
    const tried = { ...ask, changesRows: true as const }; // What is done may leave its list.
    await this.begin(ask);
    const before = stateOf(this.shop);
    await this.meet(tried, LOST);
    expect.soft(stateOf(this.shop) === before, `${ask.name} changes nothing`).toBe(false);
    await this.page.evaluate(async () => {
      await probe.closeNotices();
      probe.mark();
    });
    const once = stateOf(this.shop);
    if (await this.user.repeat(() => this.send(ask))) {
      await this.check(`${ask.name}: again after ${LOST.name}`, sight =>
        doneOnce(sight, stateOf(this.shop), once),
      );
    }
  }

  /** Takes the busy indicator away and goes on: of what comes then, only a save may be told. */
  private async goOn(ask: Ask): Promise<void> {
    const label = `${ask.name}: an answer that comes when the user has gone on`;
    let release = (): void => undefined;
    const released = new Promise<void>(resolve => (release = resolve));
    let held = 0;
    const answer = async (exchange: Exchange) => {
      if (++held > HELD_CONNECTIONS) {
        exchange.response.end(await exchange.real());
        return;
      }
      await this.page.evaluate(() => {
        pace.overlook();
      });
      await released;
      await (ask.isSave ? exchange.response.end(await exchange.real()) : REFUSAL.answer(exchange));
    };
    await this.begin(ask);
    await this.send(ask, { name: 'a late answer', kind: 'refused', answer });
    this.between.follow(undefined);
    const hasLeft = await this.page.evaluate(() => probe.goOn());
    // A user who can't leave sees that the page still runs.
    const before = hasLeft ? await this.check(label, () => []) : undefined;
    release();
    await this.page.evaluate(() => pace.caughtUp());
    await this.check(label, now => (before ? leftAlone(ask, now, before) : []));
  }

  private async begin({ on = this.name, ready }: Ask): Promise<void> {
    this.between.follow(undefined);
    await this.user.goHome(ways[this.name].business);
    if (on !== 'home') {
      await this.user.reach(on);
    }
    await ready?.(this.user);
    await this.page.evaluate(async () => {
      await pace.restDrawn(); // A short list reads on by itself, which is not to meet the trouble.
      probe.mark();
    });
  }

  /** Goes back to where the request began, by the page's own way out. */
  private async return(ask: Ask): Promise<void> {
    this.between.follow(undefined);
    if (!(await this.page.evaluate(anyhow => probe.backToMark(anyhow), ask.types !== undefined))) {
      await this.begin(ask);
    }
  }

  private expectRequests({ request = ANY_OWN, hasNoTimeLimit }: Ask, trouble?: Trouble): void {
    const outwait = () =>
      this.page.evaluate(
        end => {
          pace[end]();
        },
        hasNoTimeLimit ? ('giveUp' as const) : ('outwait' as const),
      );
    this.between.follow({ request, trouble, outwait });
  }

  private async send(ask: Ask, trouble?: Trouble): Promise<void> {
    if (ask.lead) {
      await ask.lead(this.user);
      await this.page.evaluate(() => pace.restDrawn()); // What it opens reads on by itself, too.
    }
    if (trouble?.kind === 'offline') {
      await this.user.connect(false);
    }
    this.expectRequests(ask, trouble);
    await ask.send(this.user);
    // The user is asked before a save is sent again that got no answer.
    const again = this.page.locator('ion-alert', { hasText: 'may have been saved already' });
    if (await again.isVisible()) {
      await this.user.tap(again.getByRole('button').last());
    }
  }

  private async meet(ask: Ask, trouble: Trouble, more?: (sight: Sight) => string[]) {
    const { kind } = trouble;
    const isOffline = kind === 'offline';
    await this.send(ask, trouble);
    if (ask.panelBehind && ['offline', 'blank', 'wrongKey', 'empty'].includes(kind)) {
      await this.user.tap(ask.panelBehind);
    }
    const lost = ends(trouble) ? [] : await this.lost(ask);
    const sight = await this.check(`${ask.name}: ${trouble.name}`, now => [
      ...(isOffline ? [] : asked(this.between.met)),
      ...informed(ask, trouble, now),
      ...lost.map(text => `"${text}" is gone from its field.`),
      ...(more?.(now) ?? []),
    ]);
    if (isOffline) {
      await this.user.connect(true);
    }
    return sight;
  }

  private lost({ types, changesRows }: Ask): Promise<string[]> {
    return this.page.evaluate(given => pace.rest().then(() => probe.lost(...given)), [
      types,
      changesRows,
    ] as const);
  }

  /** Looks at all tabs and steps, since a wrong answer may show only there. */
  private async lookAround(ask: Ask, trouble: Trouble): Promise<void> {
    this.between.follow(undefined);
    const faults = await this.page.evaluate(() => probe.lookAround());
    for (const name of ask.steps ?? []) {
      const button = this.user.button(name);
      if (await button.count()) {
        await this.user.tap(button);
        faults.push(...(await this.page.evaluate(() => probe.lookAround())));
      }
    }
    const found = [...new Set(faults), ...this.errors.splice(0)];
    expect.soft(found, `${ask.name}: further on after ${trouble.name}`).toEqual([]);
  }

  private async retry(label: string, ask: Ask): Promise<Sight> {
    await this.page.evaluate(() => probe.closeNotices());
    this.expectRequests({ ...ask, request: /./ });
    const asks = await this.page.evaluate(() => probe.retry());
    return this.check(label, sight => (asks ? this.well(sight) : []));
  }

  private well(sight: Sight): string[] {
    return [...asked(this.between.met), ...content(sight)];
  }

  /** Goes on after a fault, so that one run tells all that is wrong with a page. */
  private async check(label: string, judge: (sight: Sight) => string[]): Promise<Sight> {
    const end = Date.now() + PATIENCE;
    for (;;) {
      const sight = await this.page.evaluate(() => pace.rest().then(() => probe.look()));
      const faults = [...sight.faults, ...judge(sight), ...this.errors];
      if (faults.length === 0) {
        return sight;
      }
      if (this.errors.splice(0).length > 0 || Date.now() > end) {
        expect.soft(faults, label).toEqual([]);
        return sight;
      }
      await this.page.evaluate(() => pace.restDrawn());
    }
  }
}
