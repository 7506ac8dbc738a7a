import type { VersionAnswer } from '../api/company/global-api-service';
import type { DevicePlatform } from '../core/device';
import { convertNullToStrin, isOn } from '../core/values/records';

/** The version to offer in place of the running one: any other, where the server says so. */
export function offeredVersion(
  { current_app_version: current }: VersionAnswer,
  platform: DevicePlatform,
  running: string,
): string | undefined {
  if (!current) {
    return undefined;
  }
  const [version, visibility] =
    platform === 'android'
      ? [current.android, current.android_visibility]
      : [current.ios, current.ios_visibility];
  const offered = convertNullToStrin(version);
  return offered !== running && isOn(visibility) ? offered : undefined;
}
