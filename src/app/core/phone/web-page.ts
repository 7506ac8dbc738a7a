import { isPhone } from '../device';

/** Opens a page of the web: on a phone in a window above the app, else in a new tab. */
export async function openWebPage(url: string): Promise<void> {
  if (isPhone()) {
    const { Browser } = await import('@capacitor/browser');
    await Browser.open({ url });
  } else {
    open(url, '_blank', 'noopener');
  }
}
