/*
 * Steers a WebKit browser on a virtual screen, by sending WebDriver commands as JSON to a driver
 * on this computer. `open` starts the screen first, then the driver that needs its number, then a
 * session whose id is part of the address of later commands. `close` ends that session and both
 * processes, so it has to be called when the work is done.
 */
import { execFileSync, spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

const PORT = 4444;
const WINDOW = fileURLToPath(new URL('window.py', import.meta.url));

/** A WebKit window on a screen of its own, which a finger taps at coordinates. */
export class WebKitWindow {
  private session = '';

  private constructor(
    private readonly display: string,
    private readonly processes: ChildProcess[],
  ) {}

  static async open(): Promise<WebKitWindow> {
    const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '390x844x24']);
    // With `-displayfd 1` the server picks a free display and writes its number to its output once
    // it is ready: "7" and a line break become ":7".
    const [number] = (await once(screen.stdout, 'data')) as [Buffer];
    const display = `:${String(number).trim()}`;
    const env = { ...process.env, DISPLAY: display };
    const driver = spawn('WebKitWebDriver', [`--port=${PORT}`], { env, stdio: 'ignore' });
    const window = new WebKitWindow(display, [driver, screen]);
    await window.begin();
    return window;
  }

  async goto(url: string): Promise<void> {
    await this.command('POST', '/url', { url });
  }

  /** Runs an action in the page, where it knows nothing but what it is given. */
  async evaluate<G, A>(action: (given: G) => A | Promise<A>, given: G): Promise<A> {
    // The action travels as its source text, so variables around it don't exist in the page; what
    // it needs must come in `given`, as JSON.
    const script = `const [given, done] = arguments;
      const __name = named => named; // The compiler of this script calls this function.
      (async () => (${String(action)})(given))().then(
        answer => done({ answer }),
        trouble => done({ trouble: String(trouble) }),
      );`;
    const outcome = await this.command('POST', '/execute/async', { script, args: [given] });
    const { answer, trouble } = outcome as { answer: A; trouble?: string };
    if (trouble) {
      throw new Error(trouble);
    }
    return answer;
  }

  /**
   * Counted from the corner of the viewport, like the coordinates of `getBoundingClientRect`.
   */
  async tap(x: number, y: number): Promise<void> {
    const actions = [
      { type: 'pointerMove', x, y },
      { type: 'pointerDown', button: 0 },
      { type: 'pointerUp', button: 0 },
    ];
    await this.command('POST', '/actions', {
      actions: [{ type: 'pointer', id: 'finger', actions }],
    });
  }

  async type(text: string): Promise<void> {
    // `Array.from` splits by code points, so an emoji of two UTF-16 units stays one key.
    const actions = Array.from(text).flatMap(value => [
      { type: 'keyDown', value },
      { type: 'keyUp', value },
    ]);
    await this.command('POST', '/actions', { actions: [{ type: 'key', id: 'keys', actions }] });
  }

  /** Takes a picture of the screen, which shows a page a little late. The driver's own can hang. */
  async picture(file: string): Promise<void> {
    await pause(500);
    execFileSync('import', ['-display', this.display, '-window', 'root', file]);
  }

  async close(): Promise<void> {
    await this.command('DELETE', '').catch(() => undefined); // The window may have gone by itself.
    for (const running of this.processes) {
      running.kill();
    }
  }

  private async begin(): Promise<void> {
    const alwaysMatch = { 'webkitgtk:browserOptions': { binary: WINDOW, args: [] } };
    // Tries 51 times with 50 pauses between, so at least 5 seconds pass before the last error is
    // thrown.
    for (let attempt = 0; !this.session; attempt++) {
      try {
        const begun = await this.command('POST', '', { capabilities: { alwaysMatch } });
        // The slash is kept with the id: while this is empty, the address ends in `/session`,
        // which is where a session is begun.
        this.session = `/${(begun as { sessionId: string }).sessionId}`;
      } catch (error) {
        if (attempt === 50) {
          throw error;
        }
        await pause(100); // The driver is still starting.
      }
    }
  }

  private async command(method: string, path: string, parameters?: object): Promise<unknown> {
    const address = `http://127.0.0.1:${PORT}/session${this.session}${path}`;
    const answer = await fetch(address, { method, body: JSON.stringify(parameters) });
    const { value } = (await answer.json()) as {
      value: { error?: string; message?: string } | null;
    };
    // An answer of `evaluate` is wrapped in `{ answer }`, so a field `error` of its own isn't
    // taken for a failure of the driver.
    if (value?.error) {
      throw new Error(`${value.error} ${value.message ?? ''}`);
    }
    return value;
  }
}
