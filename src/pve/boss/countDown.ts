import type { Label } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import type { TimeDownController } from '../../framework/util/TimeDownController';

const show = (label: Label, ms: number) => void (label.text = DateUtils.getFormatBySecond5(ms / 1000));

/** Shows on its label how much of so many seconds is left. */
export function countDown(counter: TimeDownController, label: Label, seconds: number): void {
  if (seconds > 0) return counter.start(1000 * seconds, show);
  counter.stop();
  show(label, 0);
}
