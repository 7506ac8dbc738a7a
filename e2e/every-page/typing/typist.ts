import type { Locator, Page } from '@playwright/test';
import type { Shop } from '../../../shop/model/shop';
import { expect } from '../../fixtures';
import type { GoBetween } from '../failing/go-between';
import { HastyVisitor } from '../failing/hasty-visitor';
import { REFUSAL, type Trouble } from '../failing/troubles';
import { ways } from '../pages/ways';
import type { Form } from './forms';

/** What a form shows, and what it sends when it is saved. */
interface State {
  shows: string[];
  sends: string[];
}

const NUMBERS = 'ion-content input:is([inputmode=decimal], [inputmode=numeric]):not([readonly])';

/** How many characters fit into every field. */
const SHORTEST = 6;

const STEPS = 'step-headers button';

/** What was posted, each field as "name: value". */
const fieldsIn = (sent: string): string[] =>
  [...sent.matchAll(/name="(.*?)"\r\n\r\n(.*?)\r\n/gs)].map(
    ([, name = '', value = '']) => `${name}: ${value}`,
  );

/** A value less than the field has, which is taken just as well. */
function lessThan(value: string): string {
  const now = Number(value);
  if (!(now > 0)) {
    return '3';
  }
  const isCount = Number.isInteger(now) && now < 100;
  return String(isCount ? Math.max(now - 1, 1) : Number((now * 0.55).toPrecision(4)));
}

/** Finds every number field of a form, and types as fingers do. */
export class Typist {
  private readonly user: HastyVisitor;

  constructor(
    private readonly form: Form,
    private readonly page: Page,
    shop: Shop,
    private readonly between: GoBetween,
  ) {
    this.user = new HastyVisitor(page, shop);
  }

  /** The app, at the home of the form's business. */
  start(): Promise<void> {
    return this.user.start(ways[this.form.on].business);
  }

  async open(): Promise<void> {
    const { on, open } = this.form;
    this.between.follow(undefined);
    await this.user.goHome(ways[on].business);
    await this.user.reach(on);
    await open?.(this.user);
    await this.page.evaluate(() => pace.restDrawn());
  }

  /** Saves the form as it is. The shop takes it, and the form closes. */
  async save(): Promise<void> {
    await this.send();
    await this.user.rest();
  }

  /** Enters each field by a tap and leaves it by the keyboard's next key. */
  async passThrough(): Promise<void> {
    const { sends } = await this.state();
    await this.eachField(async (field, name) => {
      const shown = await this.shows();
      await field.tap();
      await this.leave();
      expect.soft(await this.shows(), `after ${name}`).toEqual(shown);
    });
    expect.soft((await this.state()).sends, 'after all fields').toEqual(sends);
  }

  /** Puts a value in at once, and then types it key by key, after a wrong one. */
  async type(): Promise<void> {
    await this.state();
    await this.eachField(async (field, name, step) => {
      const value = lessThan(await field.inputValue());
      await field.fill(value);
      await this.leave();
      const atOnce = await this.state();

      await this.goTo(step);
      await this.nameOf(field);
      await field.tap();
      await this.typeOver(`${value}5`);
      await this.typeOver(value);
      await this.leave();
      expect.soft(await this.state(), `${value} typed as ${name}`).toEqual(atOnce);
    });
  }

  /** Goes through each step by the keyboard's next key. What is asked is answered between two keys. */
  async goOn(): Promise<void> {
    await this.state();
    await this.eachStep(async () => {
      const fields = this.user.top.locator(NUMBERS);
      for (let place = 0; place < (await fields.count()); place++) {
        const field = fields.nth(place);
        const name = await this.nameOf(field);
        const value = lessThan(await field.inputValue())
          .padStart(2, '0')
          .slice(0, SHORTEST);
        await (place === 0 ? field.selectText() : this.tabTo(field));
        await this.page.keyboard.type(value.slice(0, 1));
        await this.user.rest();
        await this.page.keyboard.type(value.slice(1));
        expect.soft(await field.inputValue(), `typed as ${name}`).toBe(value);
      }
      await this.leave();
      await this.page.evaluate(() => probe.closeNotices());
    });
  }

  /** Goes from the last step, where the form is, to the first. */
  private async eachStep(task: (step: number) => Promise<void>): Promise<void> {
    const steps = await this.user.top.locator(STEPS).count();
    for (let step = Math.max(steps, 1); step > 0; step--) {
      await this.goTo(step);
      await task(step);
    }
  }

  /** Fields may come and go with a value. */
  private async eachField(
    task: (field: Locator, name: string, step: number) => Promise<void>,
  ): Promise<void> {
    await this.eachStep(async step => {
      const fields = this.user.top.locator(NUMBERS);
      for (let place = 0; place < (await fields.count()); place++) {
        const field = fields.nth(place);
        await task(field, await this.nameOf(field), step);
        await this.goTo(step);
      }
    });
  }

  /** A short form has no steps. */
  private async goTo(step: number): Promise<void> {
    const header = this.user.top.locator(STEPS).nth(step - 1);
    if (await header.count()) {
      await this.user.tap(header);
    }
  }

  /** The name of a field, whose card is unfolded for that. */
  private nameOf(field: Locator): Promise<string> {
    return field.evaluate(async input => {
      const summary = input.closest('details:not([open])')?.querySelector('summary');
      if (summary) {
        await probe.tap(summary);
      }
      return `"${input.closest('ion-input')?.label ?? ''}"`;
    });
  }

  private async typeOver(text: string): Promise<void> {
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.press('Backspace');
    await this.page.keyboard.type(text);
  }

  private async leave(): Promise<void> {
    await this.page.keyboard.press('Tab');
    await this.user.rest();
  }

  /** Tabs on to the field, past what isn't typed in. */
  private async tabTo(field: Locator): Promise<void> {
    do {
      await this.page.keyboard.press('Tab');
    } while (!(await field.evaluate(input => input.matches(':focus'))));
  }

  private shows(): Promise<string[]> {
    return this.page.evaluate(() => pace.rest().then(() => probe.look().shown.split('\n')));
  }

  /** The form's state. The shop refuses what is sent, so the form stays open, at its last step. */
  private async state(): Promise<State> {
    const shows = await this.shows();
    const sends = await this.send(REFUSAL);
    await this.page.evaluate(() => probe.closeNotices());
    return { shows: [...shows, ...(await this.shows())], sends };
  }

  /** Sends the form by the last button of every step, and "Yes" to what that asks. */
  private async send(trouble?: Trouble): Promise<string[]> {
    if (this.form.isCart) {
      return this.page.evaluate(() => Object.entries(localStorage).flat().join().split(','));
    }
    this.between.follow({ request: /^POST/, trouble, outwait: () => Promise.resolve() });
    const next = this.user.top.locator('ion-footer .actions ion-button').last();
    const yes = this.page.locator('ion-alert button').last();
    for (let taps = 0; taps < 8 && this.between.met.length === 0; taps++) {
      await this.user.tap((await yes.count()) ? yes : next);
    }
    const sends = this.between.met.flatMap(({ sent }) => fieldsIn(sent));
    expect.soft(sends, 'what the form sends').not.toEqual([]);
    return sends;
  }
}
