import type { Label } from '../../engine';
import { DateUtils } from './DateUtils';
import { StringUtils } from './StringUtils';
import { TextFlow } from './TextFlowMaker';
import { TimeDownController } from './TimeDownController';
import { Span } from './timeStyles';
import { utilHooks } from './utilHooks';

interface Options {
  /** Has a place for the time, and may be styled: "{0}后刷新". */
  readonly words?: string;
  /** One of `Span`; "1天01小时" if left out. */
  readonly style?: number;
  /** The time has come: asks the server for the next one, with which this is called again. */
  readonly done?: () => void;
}

/** Shows on a label how long it is until a time of the server, in seconds. Where that has passed it is empty. */
export function showTimeLeft(label: Label, at: number, { words = '{0}', style = Span.PADDED_UNITS, done }: Options = {}): void {
  if (at <= utilHooks.serverTime()) label.text = '';
  const tick = (_: Label, ms: number) => {
    const left = DateUtils.getFormatBySecond(Math.round(ms / 1000), style);
    label.runs = TextFlow(left && StringUtils.format(words, left));
  };
  TimeDownController.until(label, at, tick, done);
}
