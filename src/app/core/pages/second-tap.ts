const MOMENT = 400;
/** Half the width of a fingertip, in pixels. */
const FINGER = 24;

/**
 * Keeps the second one of a double tap from what has come under the finger because the tapped button
 * has gone: it would delete the next row, too. Pages, windows and steps see to it by their style.
 */
export function dropSecondTaps(): void {
  const hear = ({ target, clientX, clientY, detail }: MouseEvent): void => {
    const button = target instanceof Element && target.closest('button, ion-button');
    if (button && detail > 0) {
      requestAnimationFrame(() => {
        if (!button.isConnected) {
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
