import type { CameraPermissionState } from '@capacitor/camera';

/** What the app wants to use. On an iPhone the library's permission stands for the camera's. */
type Wanted = 'storage' | 'camera' | 'photos';

/** The next step: go on, let the phone ask the user, or tell them what to do. */
export type PermissionStep =
  'granted' | { ask: true; ifRefused?: string } | { tell: string; thenSettings?: boolean };

/** `version` is that of the phone's system. */
export function permissionStep(
  wanted: Wanted,
  state: CameraPermissionState,
  version = 0,
): PermissionStep {
  if (state === 'granted' || state === 'limited') {
    return 'granted'; // "limited": the user of an iPhone has opened a part of the library.
  }
  const [access, event, place] =
    wanted === 'storage'
      ? ['read permission for external storage', 'download', 'storage']
      : ['write permission for camera', 'camera', 'camera'];
  const allow = `Allow LustreLink's to access ${access}.`;
  const inSettings = `Please allow ${place} manually from setting.`;
  if (wanted === 'camera' && version > 9) {
    return { tell: `${allow} ${inSettings}`, thenSettings: true };
  }
  if (state === 'prompt') {
    const ifRefused = `${allow}You have denied earlier, ${inSettings}`;
    return { ask: true, ...(wanted === 'camera' ? { ifRefused } : {}) };
  }
  return state === 'denied'
    ? { tell: `${allow}You have denied earlier with always check, ${inSettings}` }
    : {
        tell: `${allow}You have denied earlier, Please allow it by again click to ${event} event.`,
      };
}
