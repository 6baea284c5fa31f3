/*
 * Draws one quality as a labelled tick that can be flipped. The choice lives in the row's own
 * data: toggle changes it there and redraws, and the window reads it from the list when the player
 * saves.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';
import { RewardTaskHelper } from './RewardTaskHelper';

/** A quality, and whether its tasks start by themselves. */
export interface QuickQuality {
  /**
   * Counts from 1. It goes into the picture's name as it is, while the name of the colour is entry
   * rare - 1 of Lang.UNCOMMON.
   */
  readonly rare: number;
  isOn: boolean;
}

const skin = {
  self: { is: 'Self', width: 290, height: 122, childrenTouchable: false },
  imgBack: rowBack,
  imgRare: { is: 'Picture', left: 14, midY: 2 },
  labName: { is: 'Label', ...onPaper.strong, left: 108, midY: 0 },
  imgMark: { is: 'Picture', right: 16, midY: 0, width: 48, height: 48 },
} satisfies Parts;

/** The tick for a quality. */
export class RewardQuickItem extends BaseItemRender<QuickQuality, typeof skin> {
  static override skin: object = skin;

  toggle(): void {
    // Nothing is sent here, so closing the window without saving leaves the server's setting
    // alone.
    this.data.isOn = !this.data.isOn;
    this.dataChanged();
  }

  protected override dataChanged(): void {
    const { imgRare, labName, imgMark } = this.ui, { rare, isOn } = this.data;
    // img_xuanshang_nandu_{1..8}_ysz_png
    imgRare.source = `img_xuanshang_nandu_${rare}_ysz_png`;
    labName.text = `${RewardTaskHelper.qualityOf(rare)}色任务`;
    imgMark.source = isOn ? 'kit/check-on' : 'kit/check-off';
  }
}
