/** The time of the page: nothing waits for a frame, and it is known when all is done. */
export interface Pace {
  /** Resolves when no request, import or short timer is left. */
  rest(): Promise<void>;
  /** Rests after frames that were really drawn: only those tell a list that its end is seen. */
  restDrawn(): Promise<void>;
  /** Ends every time limit now. */
  outwait(): void;
  /** Gives up the requests that are under way, as the phone does in the end. */
  giveUp(): void;
  /** Lets the user wait for no request from now on, until `caughtUp`; nor does `rest`. */
  overlook(): void;
  /** Resolves when what was overlooked has come, too. */
  caughtUp(): Promise<void>;
  /** Paints the page from now on, as a screenshot needs it. */
  paint(): void;
  import(file: string): Promise<unknown>;
}

declare global {
  var pace: Pace;
}

/** Runs in the page, before the app. */
export function setPace(): void {
  const SHORT = 50;
  const LONG = 10_000;
  const native = {
    setTimeout: window.setTimeout.bind(window),
    setInterval: window.setInterval.bind(window),
    clear: window.clearTimeout.bind(window),
    frame: window.requestAnimationFrame.bind(window),
    fetch: window.fetch.bind(window),
  };
  const soon = new Map<number, () => void>();
  const limits = new Map<number, () => void>();
  const underWay = new Set<object>();
  const overlooked = new Set<object>();
  let isOverlooking = false;
  const begin = (work: object) => (isOverlooking ? overlooked : underWay).add(work);
  const end = (work: object) => {
    underWay.delete(work);
    overlooked.delete(work);
  };
  const requests = new Set<AbortController>();

  const { port1, port2 } = new MessageChannel();
  let lastId = 0;
  port1.onmessage = ({ data: id }: MessageEvent<number>) => {
    const task = soon.get(id);
    soon.delete(id);
    task?.();
  };
  const next = (task: () => void): number => {
    soon.set(--lastId, task);
    port2.postMessage(lastId);
    return lastId;
  };
  const clear = (id: number) => {
    soon.delete(id);
    limits.delete(id);
    native.clear(id);
  };
  const watch = <T>(promise: Promise<T>): Promise<T> => {
    underWay.add(promise); // An import needs no answer of the shop.
    return promise.finally(() => {
      end(promise);
    });
  };
  const watchUntilLoaded = (prototype: object, method: string) => {
    const start = Reflect.get(prototype, method) as (...given: unknown[]) => void;
    Reflect.set(prototype, method, function (this: EventTarget, ...given: unknown[]) {
      begin(this);
      this.addEventListener('loadend', () => {
        end(this);
      });
      start.apply(this, given);
    });
  };
  watchUntilLoaded(FileReader.prototype, 'readAsDataURL');

  /** An answer is there with all its content, which is read without any further wait. */
  const request = async (address: string, options: RequestInit, signal?: AbortSignal | null) => {
    const own = new AbortController();
    signal?.addEventListener('abort', () => {
      own.abort();
    });
    requests.add(own);
    try {
      const answer = await native.fetch(address, { ...options, signal: own.signal });
      const content = await answer.blob();
      const parts = [new Uint8Array(await content.arrayBuffer())];
      const read = () => Promise.resolve({ done: parts.length === 0, value: parts.pop() });
      Object.defineProperty(answer, 'body', { value: { getReader: () => ({ read }) } });
      return Object.assign(answer, { blob: () => Promise.resolve(content) });
    } finally {
      requests.delete(own);
    }
  };

  Object.assign(window, {
    Ionic: { config: { animated: false } },
    requestAnimationFrame: (task: FrameRequestCallback) =>
      next(() => {
        task(performance.now());
      }),
    setTimeout: (task: () => void, time = 0) =>
      time > SHORT ? native.setTimeout(task, time) : next(task),
    // Streams keep their time by intervals, each of which is ended when it first fires.
    setInterval: (task: () => void, time = 0) => {
      const id = time > SHORT ? native.setInterval(task, time) : next(task);
      if (time >= LONG) {
        limits.set(id, task);
      }
      return id;
    },
    cancelAnimationFrame: clear,
    clearTimeout: clear,
    clearInterval: clear,
    fetch: (address: string, { signal, ...options }: RequestInit = {}) =>
      watch(request(address, options, signal)),
  });

  // The framework plays its animations even when they take no time, and hears of their end in a frame.
  Object.defineProperty(Animation.prototype, 'onfinish', { value: null, writable: true });
  Animation.prototype.play = function () {
    this.finish();
    next(() => void this.onfinish?.(new AnimationPlaybackEvent('finish')));
  };
  const still = new CSSStyleSheet();
  // `#all` gives it more weight than any rule of the app.
  still.replaceSync(`:is(*, #all), :is(*, #all)::after {
    animation-duration: 0s !important;
    animation-delay: 0s !important;
    transition: none !important;
  }
  html:not(.painted) { opacity: 0; }`); // Laid out as ever, but nothing is painted.
  document.adoptedStyleSheets.push(still);

  const rest = async () => {
    const limit = Date.now() + 20_000;
    do {
      await new Promise<void>(resolve =>
        underWay.size > 0 ? native.setTimeout(resolve, 2) : next(resolve),
      );
      if (Date.now() > limit) {
        throw new Error('The app does not come to rest.');
      }
    } while (soon.size + underWay.size > 0);
  };
  window.pace = {
    rest,
    restDrawn: async () => {
      let before;
      do {
        await rest();
        before = document.body.textContent;
        for (let frames = 0; frames < 3; frames++) {
          await new Promise(native.frame);
        }
        await rest();
      } while (before !== document.body.textContent);
    },
    outwait: () => {
      [...limits.values()].forEach(next);
    },
    giveUp: () => {
      for (const request of requests) {
        request.abort();
      }
    },
    overlook: () => {
      isOverlooking = true;
      underWay.forEach(work => overlooked.add(work));
      underWay.clear();
    },
    caughtUp: async () => {
      isOverlooking = false;
      while (overlooked.size > 0) {
        await new Promise(resolve => native.setTimeout(resolve, 2));
      }
      await rest();
    },
    paint: () => {
      document.documentElement.classList.add('painted');
    },
    import: file => watch(import(file)),
  };
}
