/*
 * Checks which version the app offers in place of the running one, which the table fixes at 1.4.3.
 * The entry of the device's platform comes back unless it equals the running version, is held
 * back, or the server sent no versions.
 */
import { expect, it } from 'vitest';
import type { VersionAnswer } from '../api/company/global-api-service';
import type { DevicePlatform } from '../core/device';
import { offeredVersion } from './offered-version';

type Current = VersionAnswer['current_app_version'];

/**
 * One flag is a number and the other a string, so both forms have to count as on.
 */
const current = { android: '1.5', android_visibility: 1, ios: '4.3', ios_visibility: '1' } as const;

it.each<[string, Current, DevicePlatform, string | undefined]>([
  ['a newer one', current, 'android', '1.5'],
  ['the one of its platform', current, 'ios', '4.3'],
  ['an older one too', { ...current, android: '1.0' }, 'android', '1.0'],
  ['nothing when it runs already', { ...current, android: '1.4.3' }, 'android', undefined],
  ['nothing that is held back', { ...current, android_visibility: 0 }, 'android', undefined],
  ['nothing that the server leaves out', undefined, 'android', undefined],
])('offers %s', (_name, current_app_version, platform, offered) => {
  expect(offeredVersion({ current_app_version }, platform, '1.4.3')).toBe(offered);
});

// The number 4.2 has to become '4.2' before it is compared; a strict comparison across the two
// types would offer the running version again.
it('a version that comes as a number is the one that runs', () => {
  const current_app_version = { ...current, ios: 4.2 };
  expect(offeredVersion({ current_app_version }, 'ios', '4.2')).toBeUndefined();
});
