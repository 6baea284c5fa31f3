/*
 * Puts a running countdown into a label and returns the line that names the day or the next
 * contest. SkyPeakHelper supplies words and time left; when that time is up, ask is called so that
 * the caller can fetch the new state.
 */
import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { SkyPeakHelper } from './SkyPeakHelper';

/** Counts down to the end of the stage that runs, and then asks for the next one. Answers what runs. */
export function showStage(label: Label, day: number, start: number, end: number | undefined, ask: () => void): string {
  // cdMs counts seconds here, like the server's time it is added to below, while show is handed
  // milliseconds.
  const { dateStr, timeStr, cdMs } = SkyPeakHelper.getPeakStateStr(day, start, end);
  // The captions of the stages already end in a colon, the one for the next contest may not.
  const caption = timeStr.endsWith('：') ? timeStr : `${timeStr}：`;
  const show = (_: Label, ms: number) => {
    const left = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.DAYS_OR_CLOCK);
    label.runs = TextFlow(caption + StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.DARK_COMMON_GREEN, left));
  };
  if (cdMs <= 0) show(label, 0);
  // A time that has already passed counts as now, so the deadline never lies in the past.
  TimeDownController.until(label, utilHooks.serverTime() + Math.max(0, cdMs), show, ask);
  return dateStr;
}
