/**
 * Whether the web server has another build by now than the one that runs in this tab. The code of
 * pages that were not opened yet went with the old one.
 */
export async function isReplaced(): Promise<boolean> {
  const main = document.querySelector('script[src^=main]')?.getAttribute('src');
  if (!main) {
    return false;
  }
  try {
    const answer = await fetch('index.html', { cache: 'no-store' });
    return answer.ok && !(await answer.text()).includes(main);
  } catch {
    return false; // There is no connection.
  }
}
