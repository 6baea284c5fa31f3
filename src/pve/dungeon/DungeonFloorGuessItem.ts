/*
 * Draws one stake as the picture of its item with the amount below, a frame for the chosen state
 * and a hint arrow above. The window that lists the stakes attaches the tap, switches the frame
 * and lets the arrow fade; the item itself keeps no record of the choice.
 */
import { type Parts, Tween } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper } from '../../ui/kit/look';
import type { Stake } from './DungeonFloorConfHelp';

const FADE = 200;

const skin = {
  self: { is: 'Self', width: 118, height: 122 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, height: 96, source: 'kit/slot' },
  imgSelect: { is: 'Picture', left: -5, right: -5, top: -5, height: 106, source: 'kit/chosen', visible: false },
  imgMoney: { is: 'Picture', midX: 0, top: 14, width: 64, height: 64 },
  labNum: { is: 'Label', ...onPaper.strong, midX: 0, bottom: -4 },
  imgArrow: { is: 'Picture', midX: 0, top: -34, width: 34, height: 34, source: 'kit/arrow-right', rotation: 90, touchable: false },
} satisfies Parts;

/** A stake for rock, paper, scissors. */
export class DungeonFloorGuessItem extends BaseItemRender<Stake, typeof skin> {
  static override skin: object = skin;

  setClickEvent(call: () => void): void {
    this.addTouchEvent(this, call);
  }

  /** `atOnce`: nobody had to choose. */
  setSelectImg(on: boolean, atOnce = false): void {
    this.ui.imgSelect.visible = on;
    if (atOnce) this.ui.imgArrow.visible = false;
  }

  /** The hint above it goes. */
  arrowTween(): void {
    const { imgArrow } = this.ui;
    // A fade that still runs is stopped first, so repeated choices leave a single tween on the
    // arrow. The arrow is hidden when the fade ends, not merely left transparent.
    Tween.stop(imgArrow);
    Tween.of(imgArrow).to({ alpha: 0 }, FADE).call(() => (imgArrow.visible = false));
  }

  protected override dataChanged(): void {
    const { ItemNo, Num } = this.data;
    this.ui.imgMoney.source = PropItemInfo.getIoncUrl(ItemNo);
    this.ui.labNum.text = CommonUtils.transNum(Num);
  }
}
