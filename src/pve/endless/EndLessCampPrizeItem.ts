/*
 * Shows what the first win at one wave brings, with a button to fetch it or a badge once it was
 * fetched. The row decides nothing itself: `EndLessCampModel` says what can be taken, and the
 * controller asks for it. It is drawn from its data, which `EndLessCampView` builds anew after a
 * reward was taken.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { full, onInk } from '../../ui/kit/look';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessCampModel } from './EndLessCampModel';

const skin = {
  self: { is: 'Self', width: 318, height: 100 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  labWave: { is: 'Label', ...onInk.body, size: 22, left: 14, midY: -18 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 104, midY: 0, scale: 0.8, row: { gap: 8 } },
  btnGet: { is: 'GreenButton', left: 8, bottom: 6, width: 88, height: 64, label: '领取', red: true },
  imgTaken: { is: 'Badge', colour: 'green', left: 8, bottom: 12, text: '已领取' },
} satisfies Parts;

/** A wave whose first win brings something. */
export interface WavePrize {
  readonly camp: number;
  readonly level: number;
  readonly wave: number;
}

/** The reward for the first win at a wave. */
export class EndLessCampPrizeItem extends BaseItemRender<WavePrize, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The data is read at the tap, so a row that was given another wave asks for the right one.
    this.addTouchEvent(this.ui.btnGet, () => EndLessCampCtrl.ins().reqFirRward(this.data.level, this.data.wave, this.data.camp));
  }

  protected override dataChanged(): void {
    const { labWave, list, btnGet, imgTaken } = this.ui, { camp, level, wave } = this.data, model = EndLessCampModel.ins();
    // Button and badge exclude each other, because `canTake` is false for what was taken. Neither
    // shows while the wave is still to be won.
    btnGet.visible = model.canTake(level, wave);
    imgTaken.visible = model.isTaken(level, wave);
    labWave.text = StringUtils.format(Lang.CAMPENDLESS_WAVE, wave);
    // Moves the text up to make room for the button or badge below it.
    labWave.midY = btnGet.visible || imgTaken.visible ? -32 : 0;
    list.rows.replaceAll(PropType.getRewardList(Conf.CampLongFightLayerCnf[camp]?.[level]?.Rewards[wave] ?? 0));
  }
}
