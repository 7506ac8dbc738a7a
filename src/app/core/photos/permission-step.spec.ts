/*
 * Checks `permissionStep` with a table: each row holds the arguments and the whole step expected
 * for them, its texts compared to the letter, blanks included.
 */
import { expect, it } from 'vitest';
import { permissionStep } from './permission-step';

const camera = "Allow LustreLink's to access write permission for camera.";
const storage = "Allow LustreLink's to access read permission for external storage.";
/**
 * Above version 9 a camera that isn't granted gives this step for `prompt` and `denied` alike,
 * since the version is looked at first.
 */
const bySettings = {
  tell: `${camera} Please allow camera manually from setting.`,
  thenSettings: true,
};

// Versions 9 and 10 lie on either side of the limit `version > 9`. It applies to `camera` alone,
// so `photos` on 17 is still asked for, without `ifRefused`.
it.each<[Parameters<typeof permissionStep>, ReturnType<typeof permissionStep>]>([
  [['storage', 'granted'], 'granted'],
  [['storage', 'prompt'], { ask: true }],
  [
    ['storage', 'prompt-with-rationale'],
    {
      tell: `${storage}You have denied earlier, Please allow it by again click to download event.`,
    },
  ],
  [
    ['storage', 'denied'],
    {
      tell: `${storage}You have denied earlier with always check, Please allow storage manually from setting.`,
    },
  ],
  [['camera', 'granted', 14], 'granted'],
  [['camera', 'prompt', 10], bySettings],
  [['camera', 'denied', 14], bySettings],
  [
    ['camera', 'prompt', 9],
    {
      ask: true,
      ifRefused: `${camera}You have denied earlier, Please allow camera manually from setting.`,
    },
  ],
  [
    ['camera', 'prompt-with-rationale', 9],
    { tell: `${camera}You have denied earlier, Please allow it by again click to camera event.` },
  ],
  [['photos', 'limited', 17], 'granted'],
  [['photos', 'prompt', 17], { ask: true }],
  [
    ['photos', 'denied', 17],
    {
      tell: `${camera}You have denied earlier with always check, Please allow camera manually from setting.`,
    },
  ],
])('%o', (asked, step) => {
  expect(permissionStep(...asked)).toEqual(step);
});
