/** What a browser does with files, which it hands to the user: a page may write to no folder. */

/** Files that wait in memory to be shared, by their addresses. */
const held = new Map<string, File>();

export function holdForSharing(file: Blob, name: string): string {
  const address = URL.createObjectURL(file);
  held.set(address, new File([file], name, { type: file.type }));
  return address;
}

/** Opens the share sheet. A browser without one for files saves the file instead. */
export async function shareFromBrowser(address: string): Promise<void> {
  const file = held.get(address);
  held.delete(address);
  if (file && !(await hasAnswered(file))) {
    saveFromBrowser(address, file.name);
  } else {
    URL.revokeObjectURL(address);
  }
}

/** Whether the user has shared the file, or closed the share sheet; false when there was none. */
async function hasAnswered(file: File): Promise<boolean> {
  const files = [file];
  try {
    if (!navigator.canShare({ files })) {
      return false;
    }
    await navigator.share({ files });
    return true;
  } catch (error) {
    return error instanceof DOMException && error.name === 'AbortError';
  }
}

/** Saves a file. The address stays valid: some browsers ask the user first and read it later. */
export function saveFromBrowser(address: string, name: string): void {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
}
