import { Tween, type Visual } from '../../engine';

/** Between two things that land, and for all of them together. */
const APART = 60;
const LONGEST = 900;

/** The time between two of so many things that land one by one: the last one doesn't keep the player waiting. */
export const apartOf = (count: number): number => Math.min(APART, LONGEST / count);

/** Brings a part in as windows arrive: it rises a little and becomes clear. The layout knows nothing of it. */
export function arriveNow(part: Visual, wait = 0): void {
  Tween.stop(part);
  part.alpha = 0;
  part.offsetY = 36;
  Tween.of(part).wait(wait).to({ alpha: 1, offsetY: 0 }, 240, 'sineOut');
}

/** Lets parts land one by one, as rewards do. */
export function landInTurn(parts: readonly Visual[]): void {
  const apart = apartOf(parts.length);
  parts.forEach((part, i) => {
    Tween.stop(part);
    part.alpha = 0;
    part.offsetY = -40;
    Tween.of(part).wait(i * apart).to({ alpha: 1, offsetY: 0 }, 260, 'backOut');
  });
}
