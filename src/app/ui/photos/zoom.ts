/** How a picture lies in its frame: enlarged about its middle, then moved from the frame's middle. */
export interface View {
  scale: number;
  x: number;
  y: number;
}

/** A point, from the frame's middle. */
interface Point {
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

export const WHOLE: View = { scale: 1, x: 0, y: 0 };
const LARGEST = 5;
const DOUBLE_TAP = 300;

/** Enlarges so that what lies under the point stays there. */
export function zoomed(view: View, factor: number, at: Point): View {
  const scale = Math.min(Math.max(view.scale * factor, 1), LARGEST);
  const grown = scale / view.scale;
  return { scale, x: at.x - (at.x - view.x) * grown, y: at.y - (at.y - view.y) * grown };
}

/** Keeps the picture in its frame: no gap at an edge, and what fits stays in the middle. */
export function held({ scale, x, y }: View, picture: Size, frame: Size): View {
  const within = (value: number, length: number, room: number): number => {
    const spare = Math.max((length * scale - room) / 2, 0);
    return Math.min(Math.max(value, -spare), spare) + 0; // + 0: there is no -0
  };
  return {
    scale,
    x: within(x, picture.width, frame.width),
    y: within(y, picture.height, frame.height),
  };
}

/**
 * Two fingers or the wheel enlarge the picture, one finger moves it, a double tap enlarges it or
 * shows it whole again.
 */
export function makeZoomable(frame: HTMLElement, picture: HTMLElement): void {
  const fingers = new Map<number, Point>();
  let view = WHOLE;
  let lastTap = 0;
  let moved = false;

  const pointOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top, width, height } = frame.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };
  const show = (next: View, smoothly = false): void => {
    view = held(
      next,
      { width: picture.offsetWidth, height: picture.offsetHeight },
      { width: frame.offsetWidth, height: frame.offsetHeight },
    );
    picture.style.transition = smoothly ? 'transform 200ms ease-out' : 'none';
    picture.style.transform = `translate(${view.x}px, ${view.y}px) scale(${view.scale})`;
  };
  /** The middle of the fingers, and how far each is from it. */
  const grip = (): Point & { span: number } => {
    const [a = { x: 0, y: 0 }, b = a] = fingers.values();
    return { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, span: Math.hypot(a.x - b.x, a.y - b.y) };
  };
  const lift = (event: PointerEvent): void => {
    fingers.delete(event.pointerId);
  };

  frame.addEventListener('pointerdown', event => {
    frame.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, pointOf(event));
    moved = fingers.size > 1;
  });
  frame.addEventListener('pointermove', event => {
    if (fingers.has(event.pointerId)) {
      const before = grip();
      fingers.set(event.pointerId, pointOf(event));
      const now = grip();
      moved ||= Math.hypot(now.x - before.x, now.y - before.y) > 3;
      const dragged = { ...view, x: view.x + now.x - before.x, y: view.y + now.y - before.y };
      show(zoomed(dragged, before.span > 0 ? now.span / before.span : 1, now));
    }
  });
  frame.addEventListener('pointerup', event => {
    lift(event);
    const isSecond = event.timeStamp - lastTap < DOUBLE_TAP;
    lastTap = moved || isSecond ? 0 : event.timeStamp;
    if (isSecond && !moved) {
      show(view.scale > 1 ? WHOLE : zoomed(view, 2.5, pointOf(event)), true);
    }
  });
  frame.addEventListener('pointercancel', lift);
  frame.addEventListener('wheel', event => {
    event.preventDefault();
    show(zoomed(view, Math.exp(-event.deltaY / 300), pointOf(event)));
  });
}
