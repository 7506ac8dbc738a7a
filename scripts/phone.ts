// Makes or refreshes the native project in android/ or ios/: Capacitor's own, with the files of
// scripts/phone/ laid over it and the settings filled in. Running it again changes nothing.
import { spawnSync } from 'node:child_process';
import { copyFileSync, cpSync, existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { versions } from '../src/app/core/versions';
import { chosenSettings, clearTextHosts, googleServices } from './environment';

const id = chosenSettings.androidStoreId;

/** Capacitor's command line, which wants a newer Node.js than the rest: one is fetched for it alone. */
const cap = parseInt(process.versions.node) < 22 ? 'npx --yes --package=node@24 cap' : 'cap';

const finish = {
  android(): void {
    const [major = 0, minor = 0, patch = 0] = versions.android.split('.').map(Number);
    edit('android/app/build.gradle', text =>
      text
        .replace(/applicationId .*/, `applicationId "${id}"`)
        .replace(/versionCode .*/, `versionCode ${major * 10_000 + minor * 100 + patch}`)
        .replace(/versionName .*/, `versionName "${versions.android}"`),
    );
    // The scanner needs Android 8.
    edit('android/variables.gradle', text => text.replace(/(minSdkVersion) = .*/, '$1 = 26'));
    rmSync('android/app/google-services.json', { force: true });
    if (googleServices) {
      copyFileSync(googleServices, 'android/app/google-services.json');
    }
  },

  ios(): void {
    edit('ios/App/App.xcodeproj/project.pbxproj', text =>
      withOwnFiles(text)
        .replace(/(PRODUCT_BUNDLE_IDENTIFIER) = .*/g, `$1 = ${id};`)
        .replace(/(MARKETING_VERSION) = .*/g, `$1 = ${versions.ios};`)
        // The oldest system with the browsers that the build is made for.
        .replace(/(IPHONEOS_DEPLOYMENT_TARGET) = .*/g, '$1 = 16.4;'),
    );
    edit('ios/App/App/Info.plist', text => text.replace(/(?=<\/dict>\s*<\/plist>)/, exceptions()));
  },
};

/** Capacitor's pictures and styles, which ours take the place of. */
const replaced = { android: 'android/app/src/main/res', ios: 'ios/App/App/Assets.xcassets' };

/** Tells Xcode of the files that say what the app may do. */
function withOwnFiles(project: string): string {
  if (project.includes('PrivacyInfo.xcprivacy')) {
    return project;
  }
  // The privacy file is listed wherever config.xml is, under numbers of its own.
  const listed = (line: string) =>
    line.replaceAll('config.xml', 'PrivacyInfo.xcprivacy').replaceAll('2FAD976', '2FAD977');
  return project
    .replace(/^.*config\.xml.*\n/gm, line => line + listed(line))
    .replace(/^\t*INFOPLIST_FILE/gm, '\t\t\t\tCODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n$&');
}

/** Allows servers without encryption: those with a name, and unnamed ones in the same building. */
function exceptions(): string {
  const domains = [...clearTextHosts].map(
    host => `
			<key>${host}</key>
			<dict>
				<key>NSExceptionAllowsInsecureHTTPLoads</key>
				<true/>
			</dict>`,
  );
  return domains.length === 0
    ? ''
    : `	<key>NSAppTransportSecurity</key>
	<dict>
		<key>NSAllowsLocalNetworking</key>
		<true/>
		<key>NSExceptionDomains</key>
		<dict>${domains.join('')}
		</dict>
	</dict>
`;
}

function edit(file: string, change: (text: string) => string): void {
  writeFileSync(file, change(readFileSync(file, 'utf8')));
}

function layOver(files: string, project: string): void {
  cpSync(join(import.meta.dirname, 'phone', files), project, { recursive: true });
}

/** The command tells itself what went wrong. */
function succeeds(command: string): boolean {
  return spawnSync(command, { shell: true, stdio: 'inherit' }).status === 0;
}

const platform = process.argv[2];
if (platform !== 'android' && platform !== 'ios') {
  console.log('Which phone? npm run phone android, or npm run phone ios');
  process.exit(1);
}
if (!existsSync(platform)) {
  if (!succeeds(`${cap} add ${platform}`)) {
    rmSync(platform, { recursive: true, force: true }); // Half a project would pass for a whole one.
    process.exit(1);
  }
  rmSync(replaced[platform], { recursive: true });
}
layOver(platform, platform);
finish[platform]();
if (!succeeds(`${cap} sync ${platform}`)) {
  process.exit(1);
}
