/*
 * Draws one fight of a match and opens either its numbers or its replay. The row gets the whole
 * match and an index; the same index picks the result and the id of the fight, so results and fids
 * have to run in the same order.
 */
import type { skypeak } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { WON } from '../../battle/sim/fightTypes';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack, small } from '../../ui/kit/look';

export interface PeakVideo {
  /**
   * The whole match is passed, since the names of both sides stand there and not with the single
   * fight.
   */
  readonly match: skypeak.Match;
  /**
   * Counts from 0.
   */
  readonly index: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 128 },
  imgBack: rowBack,
  labRound: { is: 'Label', ...onPaper.heading, left: 24, top: 22 },
  labWinner: { is: 'Label', ...onPaper.good, left: 24, bottom: 24, maxWidth: 250 },
  btnData: { is: 'PaperButton', ...small, right: 178, midY: 0, label: '数据' },
  btnWatch: { is: 'BlueButton', ...small, right: 18, midY: 0, label: '观看' },
} satisfies Parts;

/** One of the fights of a match: who has won it, its numbers, and the fight itself. */
export class SkyPeakVideoItem extends BaseItemRender<PeakVideo, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The id is looked up at the tap and not here, so the buttons follow the row when it is given
    // other data.
    const { btnData, btnWatch } = this.ui, fight = () => this.data.match.fids?.[this.data.index] ?? '';
    this.addTouchEvent(btnData, () => FightCtrl.ins().requestFightRecord(fight()));
    // Only this one id is passed, so the replay doesn't go through the other fights of the match.
    this.addTouchEvent(btnWatch, () => FightCtrl.ins().startSkyPeakFight({ fids: [fight()] }));
  }

  protected override dataChanged(): void {
    const { labRound, labWinner } = this.ui, { match: { left, right, results = [] }, index } = this.data;
    // Index 0 is shown as fight 1.
    labRound.text = StringUtils.format(Lang.SKYPEAK_FIGHT, index + 1);
    // Results are seen from the left: with [1, 2] the row at index 0 names the left player and the
    // one at index 1 the right.
    labWinner.text = `${Lang.CONTEST_WON}：${(results[index] === WON ? left : right)?.name ?? ''}`;
  }
}
