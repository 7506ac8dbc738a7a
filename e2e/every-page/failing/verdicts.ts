// What must hold after an answer. Each function returns the faults that it finds, in words.
import type { Ask } from './ask';
import type { Met } from './go-between';
import type { Sight } from './screen';
import { isSuccess, type Trouble } from './troubles';

const unless = (holds: unknown, fault: string): string[] => (holds ? [] : [fault]);

/** A trouble that no request has met proves nothing, nor does a changed refusal. */
export function asked(met: readonly Met[]): string[] {
  return [
    ...unless(met.length > 0, 'The shop was not asked.'),
    ...met.flatMap(({ answer }) =>
      unless(answer?.startsWith('{"response":"success"') ?? true, `The shop says ${answer}`),
    ),
  ];
}

export function content({ told, offersRetry }: Sight): string[] {
  return unless(!offersRetry && !/ALERT!|FAILE?D!|INTERNET!/i.test(told), `It still says: ${told}`);
}

/** The user has been told, truly, or has heard nothing where that is meant. */
export function informed(ask: Ask, trouble: Trouble, sight: Sight): string[] {
  const { told, saysNothingFound, isLogin } = sight;
  const { kind } = trouble;
  if (ask.silentOn?.includes(kind)) {
    return unless(!told, `It should be silent, and says: ${told}`);
  }
  if (kind === 'loggedOut') {
    return unless(isLogin && told.includes('Login session expired.'), 'The session has not ended.');
  }
  if (kind === 'empty') {
    const isEnough = ask.isSave === true && !ask.bringsData;
    return unless(isEnough || told || saysNothingFound, 'The user is not told.');
  }
  return isSuccess(trouble)
    ? []
    : [
        ...unless(told, 'The user is not told.'),
        ...unless(!/SUCCESS!|successfully/.test(told), 'A failure is told as a success.'),
        ...unless(!saysNothingFound, 'A failure is taken for an empty answer.'),
      ];
}

/** A user who has left a page hears no more of it, unless something was saved. */
export function leftAlone(ask: Ask, now: Sight, before: Sight): string[] {
  const { told } = now;
  const page = ({ shown }: Sight) => shown.replaceAll(/[\d\n]/g, ''); // Counts may have come since.
  return ask.isSave
    ? unless(!/ALERT!|FAILE?D!/.test(told), `A save is told as a failure: ${told}`)
    : [
        ...unless(!told, `The user has left, and is told: ${told}`),
        ...same('The home shows', page(now), page(before)),
      ];
}

/** A save whose answer was lost is not done again, or only after a warning that it may have been done. */
export function doneOnce({ told, answered }: Sight, state: string, once: string): string[] {
  return answered.includes('may have been')
    ? []
    : [
        ...unless(told, 'The user is not told what became of it.'),
        ...same('It is done twice: the shop has', state, once),
      ];
}

/** Prices and totals, and what can be tapped, are still there. Names may have gone. */
export function stillThere(now: Sight, well: Sight): string[] {
  const amounts = ({ shown }: Sight) => shown.match(/\d[\d,]*\.\d\d(?!\d)/g) ?? [];
  const left: string[] = [...amounts(now)];
  const gone = amounts(well).filter(amount => {
    const place = left.indexOf(amount);
    return place < 0 || !left.splice(place, 1);
  });
  return [
    ...unless(gone.length === 0, `Amounts are gone: ${gone.join(' ')}.`),
    ...unless(now.controls >= well.controls, `${well.controls - now.controls} buttons are gone.`),
  ];
}

/** Compares two texts. `what` begins the sentence: "It shows". */
export function same(what: string, text: string, expected: string): string[] {
  let at = 0;
  while (at < text.length && text[at] === expected[at]) {
    at++;
  }
  const around = (of: string) => JSON.stringify(of.slice(Math.max(0, at - 30), at + 50));
  return unless(text === expected, `${what} ${around(text)} in place of ${around(expected)}.`);
}
