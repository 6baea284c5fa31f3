/*
 * Draws one level of the blessing as a list row: its number, its effect and the score it starts
 * from. FateDuelBuffTipView builds the BuffLevel objects from the table and fills its list with
 * them, and dataChanged then writes each one into the labels.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';
import { FateDuelHelper } from './FateDuelHelper';

/** A level of the blessing. */
export interface BuffLevel {
  /**
   * Counted from 1: the index in the table's list plus one.
   */
  level: number;
  Score: number;
  /**
   * A hundred times the shown value: effectOf divides by 100, so 1250 appears as 12.5.
   */
  Rate: number;
  /**
   * True where the level equals the buffLv the window was opened with; with a buffLv of 0 no row
   * is marked.
   */
  isNow: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 84 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { now: { source: 'kit/row-own' } } },
  labLevel: { is: 'Label', ...onPaper.heading, left: 24, midY: 0 },
  labEffect: { is: 'Label', ...onPaper.strong, left: 112, top: 14 },
  labFrom: { is: 'Label', ...onPaper.note, size: 20, left: 112, bottom: 12 },
  imgNow: { is: 'Badge', right: 20, midY: 0, colour: 'green', text: '当前', visible: false, in: { now: { visible: true } } },
} satisfies Parts<'now'>;

export class FateDuelBuffTipRow extends BaseItemRender<BuffLevel, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data, ui: { labLevel, labEffect, labFrom } } = this;
    // 'now' swaps the background and shows the badge. The empty state must be set as well, or a
    // row given other data would stay marked.
    this.state = data.isNow ? 'now' : '';
    labLevel.text = CommonUtils.getLevelStr(data.level);
    labEffect.runs = TextFlow(FateDuelHelper.effectOf(data, ColorUtil.NEW_COMMON_GREEN));
    labFrom.text = StringUtils.format(Lang.FATEDUEL_BUFF_FROM, data.Score);
  }
}
