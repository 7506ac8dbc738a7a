/*
 * Checks what the build and its scripts produce: the size of the first load, the server address
 * taken from the environment, and the Android and iPhone projects. The scripts run in Node.js
 * processes of their own, so that each run has its own environment and can be judged by its exit
 * status and output. The projects are made in a temporary folder and compared as records from file
 * path to content. Paths such as 'dist' are relative, so the tests need a finished build and must
 * start from the root of the repository.
 */
import { spawnSync } from 'node:child_process';
import {
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { getSupportedBrowsers } from '@angular/build/private';
import { expect, test } from '@playwright/test';
import { firstLoad } from '../../scripts/first-load';

/** The oldest version of a browser that the build is made for. */
function oldest(browser: string): number {
  // Each entry is a name and a version, and parseFloat takes the lower end of a range: "ios_saf
  // 16.0-16.3" counts as 16. A browser that is not in the list would give Infinity.
  const versions = getSupportedBrowsers('.', console).map(name => name.split(' '));
  return Math.min(
    ...versions.filter(([name]) => name === browser).map(([, from]) => parseFloat(from ?? '')),
  );
}

// The first to make a phone project fetches the Node.js that does so: two at once would get in each
// other's way.
test.describe.configure({ mode: 'default' });

test('the app starts with at most 200 kB', () => {
  expect(firstLoad('dist')).toBeLessThan(200_000);
});

test("the shop's server is taken as paths are joined to it, or not at all", () => {
  const chosen = (SHOP_SERVER: string) => {
    // The settings are imported in a new process for each address, because a module is evaluated
    // once per process and would keep its first value.
    const code = `import('./scripts/environment.ts').then(({ chosenSettings }) =>
      console.log(chosenSettings.shopServer))`;
    const env = { ...process.env, SHOP_SERVER };
    const command = ['--import', 'tsx', '--eval', code];
    const { status, stdout, stderr } = spawnSync(process.execPath, command, {
      encoding: 'utf8',
      env,
    });
    // Output and errors are joined, so one comparison covers both the address of a good run and
    // the message of a refused one, and allows no other output.
    return [status, (stdout + stderr).trim()];
  };
  // The slash at the end is dropped, so that a path starting with one can be added.
  expect(chosen('https://shop.example/api/')).toEqual([0, 'https://shop.example/api']);
  expect(chosen('shop.example/api')).toEqual([
    1,
    'SHOP_SERVER must be an address such as https://shop.example/api, not "shop.example/api".',
  ]);
});

/** A checkout whose native projects are its own. */
class Checkout {
  readonly folder = mkdtempSync(join(tmpdir(), 'phone-'));

  constructor() {
    // The links need absolute targets, since a relative one would be looked up from the temporary
    // folder. The android and ios folders are not linked, so the script makes them here and leaves
    // those of the repository alone.
    for (const part of ['capacitor.config.ts', 'dist', 'node_modules', 'package.json', 'scripts']) {
      symlinkSync(resolve(part), join(this.folder, part));
    }
  }

  write(name: string, content: string): string {
    const path = join(this.folder, name);
    writeFileSync(path, content);
    return path;
  }

  /**
   * Returns the result even when the script fails, which the test of a refused id needs; make()
   * insists on status 0. Values in env win over those of the surrounding process.
   */
  run(platform: string, env = {}) {
    const options = {
      cwd: this.folder,
      encoding: 'utf8',
      env: { ...process.env, ...env },
    } as const;
    const command = ['--import', 'tsx', 'scripts/phone.ts', platform];
    return spawnSync(process.execPath, command, options);
  }

  /** Makes the project, and returns its files with what they hold. */
  make(platform: string, env = {}): Record<string, string> {
    // The error output is passed as the message, so a failed run tells its cause.
    const { status, stderr } = this.run(platform, env);
    expect(status, stderr).toBe(0);
    const project = join(this.folder, platform);
    // The keys are paths within the project, such as 'app/google-services.json'. Reading as latin1
    // turns each byte into one character, so pictures are compared exactly and can be searched as
    // well; as UTF-8, differing bytes could become the same replacement character.
    return Object.fromEntries(
      readdirSync(project, { recursive: true, withFileTypes: true })
        .filter(entry => entry.isFile())
        .map(({ name, parentPath }) => join(parentPath, name))
        .map(path => [path.slice(project.length + 1), readFileSync(path, 'latin1')]),
    );
  }

  remove(): void {
    // This deletes the links themselves, not what they point to.
    rmSync(this.folder, { recursive: true });
  }
}

const SAFE_SHOP = { SHOP_SERVER: 'https://shop.example/api' };
const OPEN_SHOP = { SHOP_SERVER: 'http://shop.example/api' };

test('the Android project is made with its permissions', () => {
  const checkout = new Checkout();
  const PLUGINS = 'app/src/main/assets/capacitor.plugins.json';
  const CONFIG = 'app/src/main/assets/capacitor.config.json';
  const MANIFEST = 'app/src/main/AndroidManifest.xml';

  // The refusal comes first, and the same folder must still be usable for a proper project
  // afterwards.
  const refused = checkout.run('android', { ANDROID_STORE_ID: 'no-id' });
  expect([refused.status, refused.stdout + refused.stderr]).toEqual([
    1,
    expect.stringContaining('Invalid App ID "no-id"'),
  ]);

  const project = checkout.make('android', SAFE_SHOP);
  const permissions = project[MANIFEST]?.matchAll(/permission\.(\w+)"/g);
  // The whole list is compared, so a permission that a plugin adds fails here.
  expect([...(permissions ?? [])].map(([, name]) => name)).toEqual([
    'INTERNET',
    'CAMERA',
    'READ_EXTERNAL_STORAGE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  expect(project[PLUGINS]).toContain('CameraPlugin');
  expect(project[PLUGINS]).not.toMatch(/PushNotifications|StatusBar/);
  // The store takes no app for an older Android, and in this one the page lies under the phone's bars.
  expect(project['variables.gradle']).toContain('targetSdkVersion = 36');
  expect(project['app/src/main/res/values/styles.xml']).not.toContain('OptOutEdgeToEdge');
  expect(project[MANIFEST]).toContain('"lustrelink.MainActivity"');
  expect(project['app/src/main/java/lustrelink/MainActivity.java']).toContain('EdgeToEdge.enable');
  // Plain http is closed for an https server and opened for an http one below. The web view's
  // lowest version has to agree with the browsers that the build is made for.
  expect(JSON.parse(project[CONFIG] ?? '')).toMatchObject({
    server: { cleartext: false, errorPath: 'assets/old-web-view.html' },
    android: { allowMixedContent: false, minWebViewVersion: oldest('chrome') },
  });
  expect(existsSync('dist/assets/old-web-view.html')).toBe(true);

  // Runs over the project that is already there: a step that adds its change twice would show as a
  // difference.
  expect(checkout.make('android', SAFE_SHOP), 'made again').toEqual(project);

  // Naming this file is what brings in push notifications, which were absent above, and the file
  // is copied into the project.
  const GOOGLE_SERVICES = checkout.write('services.json', '{}');
  const other = checkout.make('android', { ...OPEN_SHOP, GOOGLE_SERVICES });
  expect(other[PLUGINS]).toContain('PushNotifications');
  expect(other['app/google-services.json']).toBe('{}');
  expect(JSON.parse(other[CONFIG] ?? '')).toMatchObject({
    server: { cleartext: true },
    android: { allowMixedContent: true },
  });
  checkout.remove();
});

test('the iPhone project is made on a Mac that has only Xcode', () => {
  const checkout = new Checkout();
  // NODE_OPTIONS loads this into each Node.js process that the script starts, but just the one
  // whose program path ends in "cap" is told that it is on a Mac. The others keep the real
  // platform.
  const mac = checkout.write(
    'mac.mjs',
    `if (process.argv[1]?.endsWith('cap')) {
      Object.defineProperty(process, 'platform', { value: 'darwin' });
    }`,
  );
  const NODE_OPTIONS = `--import ${mac}`;
  const INFO = 'App/App/Info.plist';

  const project = checkout.make('ios', { ...SAFE_SHOP, NODE_OPTIONS });
  const plugins = project['App/CapApp-SPM/Package.swift'];
  expect(plugins).toContain('CapacitorPushNotifications');
  expect(plugins).not.toContain('NativeSettings');
  expect(project['App/App/App.entitlements']).toContain('aps-environment');
  const targets =
    project['App/App.xcodeproj/project.pbxproj']?.matchAll(/DEPLOYMENT_TARGET = (.*);/g);
  // The version stands in the project several times; the set folds equal ones into one, so a
  // single differing target fails.
  expect(new Set([...(targets ?? [])].map(([, version]) => Number(version)))).toEqual(
    new Set([oldest('ios_saf')]),
  );
  expect(project[INFO]).not.toContain('NSAppTransportSecurity');
  // A newer iPhone ends an app without scenes; a storyboard would start a second app.
  expect(project[INFO]?.match(/UISceneDelegateClassName<.key>\s*<string>(.*?)</)?.[1]).toBe(
    '$(PRODUCT_MODULE_NAME).SceneDelegate',
  );
  expect(project[INFO]).not.toMatch(/UIMainStoryboardFile|UISceneStoryboardFile/);
  expect(project['App/App/SceneDelegate.swift']).toContain('class SceneDelegate');
  expect(project['App/App/AppDelegate.swift']).toContain('@main');
  // The store refuses an icon that could be transparent.
  expect(project['App/App/Assets.xcassets/AppIcon.appiconset/icon.png']).not.toContain('tRNS');
  expect(project['App/App/capacitor.config.json']).not.toContain('errorPath');

  const open = checkout.make('ios', { ...OPEN_SHOP, NODE_OPTIONS });
  // For an http server the exception names its host alone, without scheme or path. The s flag lets
  // the pattern run across lines.
  expect(open[INFO]?.match(/<key>NSExceptionDomains.*?<key>(.*?)</s)?.[1]).toBe('shop.example');
  // Going back to https has to remove that exception again, leaving the project as it was first
  // made.
  expect(checkout.make('ios', { ...SAFE_SHOP, NODE_OPTIONS }), 'made again').toEqual(project);
  checkout.remove();
});
