import { createAnimation, type Animation, type TransitionOptions } from '@ionic/core/components';

/**
 * A page slides in over the one before, and out again, as a whole. The framework's own way moves
 * only the parts that it knows, and would leave a shared bar such as `list-bar` standing.
 */
export function pageSlide(_stack: HTMLElement, options: TransitionOptions): Animation {
  const { enteringEl, leavingEl = [], direction } = options;
  const isBack = direction === 'back';
  const upper = createAnimation()
    .addElement(isBack ? leavingEl : enteringEl)
    .beforeAddClass('sliding')
    .afterRemoveClass('sliding');
  const lower = createAnimation().addElement(isBack ? enteringEl : leavingEl);
  const move = (page: Animation, from: string, to: string) =>
    page.fromTo('transform', `translateX(${from})`, `translateX(${to})`);
  return createAnimation()
    .addElement(enteringEl)
    .beforeRemoveClass('ion-page-invisible')
    .duration(400)
    .easing('cubic-bezier(0.3, 0.7, 0, 1)')
    .fill('both')
    .addAnimation(
      isBack
        ? [move(upper, '0', '100%'), move(lower, '-30%', '0')]
        : [move(upper, '100%', '0'), move(lower, '0', '-30%')],
    );
}
