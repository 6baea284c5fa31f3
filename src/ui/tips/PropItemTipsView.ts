import type { Parts, Point } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { arriveNow } from '../kit/arriveNow';
import { full, onInk } from '../kit/look';

const TEXT = 0;

const skin = {
  backRect: { is: 'Plate', ...full, alpha: 0 },
  card: {
    is: 'Ink', parts: {
      words: {
        is: 'Group', x: 24, y: 18, column: { gap: 6 }, parts: {
          labTitle: { is: 'Label', ...onInk.strong },
          labInfo: { is: 'Label', ...onInk.body, size: 22, maxWidth: 400, lineGap: 6 },
        },
      },
    },
  },
} satisfies Parts;

/** A few words beside the finger: a text, or what a number of the screen means. */
export class PropItemTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /** `type` 0 shows `data` as a styled text; any other explains the number or the attribute that it names. */
  override open(type: number, at: Point, data: string | number, value?: unknown, _place?: unknown): void {
    const { card, words, labTitle, labInfo } = this.ui;
    const row = type === TEXT ? undefined : Conf.PropTips[data];
    labTitle.text = row?.Name ?? '';
    labTitle.inLayout = !!row;
    labInfo.runs = TextFlow(row ? StringUtils.format(row.Info, value) : `${data}`);
    Object.assign(card, { width: words.width + 48, height: words.height + 38 });
    this.settle();
    CommonUtils.judgePosView(card, at, this.width);
    arriveNow(card);
  }
}
