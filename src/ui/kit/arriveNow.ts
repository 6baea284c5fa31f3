import { Tween, type Visual } from '../../engine';

/** Brings a part in as windows arrive: it rises a little and becomes clear. The layout knows nothing of it. */
export function arriveNow(part: Visual, wait = 0): void {
  Tween.stop(part);
  part.alpha = 0;
  part.offsetY = 36;
  Tween.of(part).wait(wait).to({ alpha: 1, offsetY: 0 }, 240, 'sineOut');
}

/** Lets parts land one by one, as rewards do. */
export function landInTurn(parts: readonly Visual[], apart = 70): void {
  parts.forEach((part, i) => {
    Tween.stop(part);
    part.alpha = 0;
    part.offsetY = -40;
    Tween.of(part).wait(i * apart).to({ alpha: 1, offsetY: 0 }, 260, 'backOut');
  });
}
