import { isClosing } from './open-windows';
import { painted } from './pauses';

const MOMENT = 400;
/** Half the width of a fingertip, in pixels. */
const FINGER = 24;

/**
 * Keeps the second one of a double tap from what has come under the finger because the tapped button
 * has gone: it would delete the next row, too. A button that says something else by then, such as
 * "Remove From Cart", is another one, and an alert or a window that goes is soon in the way of no tap. What opens sees
 * to it by its style: pages, windows and steps.
 */
export function dropSecondTaps(): void {
  const hear = ({ target, clientX, clientY, detail }: MouseEvent): void => {
    const button = target instanceof Element && target.closest('button, ion-button');
    if (button && detail > 0) {
      const text = button.textContent;
      // What a tap changes is drawn with the next frame, and isn't there as that begins.
      void painted().then(() => {
        const isOther = !button.isConnected || button.textContent !== text;
        if (isOther || button.matches('.alert-button') || isClosing(button)) {
          cover(clientX, clientY);
        }
      });
    }
  };
  document.addEventListener('click', hear, true);
}

function cover(x: number, y: number): void {
  const shade = document.createElement('div');
  const size = `${2 * FINGER}px`;
  const place = { left: `${x - FINGER}px`, top: `${y - FINGER}px`, width: size, height: size };
  Object.assign(shade.style, { position: 'fixed', zIndex: '100000', ...place });
  document.body.append(shade);
  setTimeout(() => {
    shade.remove();
  }, MOMENT);
}
