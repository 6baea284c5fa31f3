import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { colours } from '../../ui/kit/look';
import { AbattoirModel } from './AbattoirModel';

/** Counts down to the next part of the season. `done` is called when the league has closed by then. */
export function showSeason(label: Label, done?: () => void): void {
  const model = AbattoirModel.ins(), { is_open = 0, end_time = 0 } = model.mainInfo ?? {}, { good } = colours.ink;
  const words = Lang.ABATTOIR_TIP14[is_open - 1], closed = () => {
    label.text = Lang.ACT_NOT_OPEN;
    label.colour = good;
  };
  if (!words) return closed();
  label.colour = colours.ink.word;
  showTimeLeft(label, end_time, {
    words: StringUtils.format(words, '{0}', good),
    done: () => {
      if (model.open()) return;
      closed();
      done?.();
    },
  });
}
