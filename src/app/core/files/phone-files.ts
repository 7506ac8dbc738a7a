import type { Directory } from '@capacitor/filesystem';
import { singly } from '../pages/singly';

/** Writes a file, in place of one of the same name, and resolves with its address. */
export async function writeToPhone(
  file: Blob,
  folder: keyof typeof Directory,
  path: string,
): Promise<string> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  const data = await base64(file);
  const target = { directory: Directory[folder], path, recursive: true };
  return (await Filesystem.writeFile({ ...target, data })).uri;
}

/**
 * Keeps a file where the user finds it. Resolves with its address and its path, whose name may have got
 * the time: since Android 11, what an earlier installation of the app has written can't be replaced.
 */
export async function keepOnPhone(
  file: Blob,
  path: string,
): Promise<{ uri: string; path: string }> {
  try {
    return { uri: await writeToPhone(file, 'Documents', path), path };
  } catch {
    const time = new Date().toTimeString().slice(0, 8).replaceAll(':', '.');
    const own = path.replace(/(\.\w+)?$/, ` ${time}$1`);
    return { uri: await writeToPhone(file, 'Documents', own), path: own };
  }
}

/** Shows the file in the app that the phone has for its kind, if any. */
export async function openOnPhone(path: string): Promise<void> {
  try {
    const { FileViewer } = await import('@capacitor/file-viewer');
    await FileViewer.openDocumentFromLocalPath({ path });
  } catch (error) {
    console.debug('The file is saved, but no app opens it.', error);
  }
}

/**
 * Opens the share sheet and removes the file when it closes, shared or not. A phone has one sheet at a
 * time, and the file of a second call may be the one that is being shared.
 */
export const shareFromPhone = singly(async (path: string, dialogTitle: string) => {
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share({ files: [path], dialogTitle });
  } catch (error) {
    console.debug('The file was not shared.', error);
  }
  await removeFromPhone(path);
});

/** Removes a file. One that can't be removed does no harm. */
export async function removeFromPhone(path: string): Promise<void> {
  try {
    const { Filesystem } = await import('@capacitor/filesystem');
    await Filesystem.deleteFile({ path });
  } catch (error) {
    console.debug('The file stays.', error);
  }
}

function base64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => {
      const address = reader.result as string;
      resolve(address.slice(address.indexOf(',') + 1));
    };
    reader.onerror = () => {
      reject(reader.error ?? new Error());
    };
    reader.readAsDataURL(file);
  });
}
