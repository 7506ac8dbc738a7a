/*
 * Checks what is built for the phone: the size of the first load, and the Android project that the
 * script generates. The project is made three times in one temporary folder, and each time its
 * files are read into a record of path and content, which the checks then compare.
 */
import { spawnSync } from 'node:child_process';
import {
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, test } from '@playwright/test';
import { firstLoad } from '../scripts/first-load';

test('the app starts with at most 200 kB', () => {
  expect(firstLoad('dist')).toBeLessThan(200_000);
});

test('the Android project is made with its permissions', () => {
  // A checkout whose native project is its own.
  const checkout = mkdtempSync(join(tmpdir(), 'phone-'));
  // Links let the script find its inputs here, while the android folder it writes lands in the
  // temporary folder.
  for (const part of ['capacitor.config.ts', 'dist', 'node_modules', 'package.json', 'scripts']) {
    symlinkSync(resolve(part), join(checkout, part));
  }
  /** The project's files with what they hold. */
  const make = (env = {}): Record<string, string> => {
    const options = { cwd: checkout, encoding: 'utf8', env: { ...process.env, ...env } } as const;
    const command = ['--import', 'tsx', 'scripts/phone.ts', 'android'];
    const { status, stderr } = spawnSync(process.execPath, command, options);
    // The script's error output becomes the message when it fails.
    expect(status, stderr).toBe(0);
    const project = join(checkout, 'android');
    // Paths are cut to start inside the project. Latin-1 maps each byte to one character, so
    // binary files compare exactly too.
    return Object.fromEntries(
      readdirSync(project, { recursive: true, withFileTypes: true })
        .filter(entry => entry.isFile())
        .map(({ name, parentPath }) => join(parentPath, name))
        .map(path => [path.slice(project.length + 1), readFileSync(path, 'latin1')]),
    );
  };
  const PLUGINS = 'app/src/main/assets/capacitor.plugins.json';

  const project = make();
  const permissions = project['app/src/main/AndroidManifest.xml']?.matchAll(/permission\.(\w+)"/g);
  expect([...(permissions ?? [])].map(([, name]) => name)).toEqual([
    'INTERNET',
    'CAMERA',
    'READ_EXTERNAL_STORAGE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  expect(project[PLUGINS]).toContain('CameraPlugin');
  expect(project[PLUGINS]).not.toContain('PushNotifications');

  // A run over an existing project must neither add, drop nor alter a file.
  expect(make(), 'made again').toEqual(project);

  const GOOGLE_SERVICES = join(checkout, 'services.json');
  writeFileSync(GOOGLE_SERVICES, '{}');
  // The plugin for messages comes in with the services file, which is copied unchanged.
  const withMessages = make({ GOOGLE_SERVICES });
  expect(withMessages[PLUGINS]).toContain('PushNotifications');
  expect(withMessages['app/google-services.json']).toBe('{}');

  rmSync(checkout, { recursive: true });
});
