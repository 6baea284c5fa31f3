/*
 * Presents the spirit that came out of an egg, together with the extra items the egg gives. open
 * works out the spirit's number from its arguments, and drawing and extras depend on that number:
 * without one both stay hidden. It also releases the touch lock held by SpiritCtrl. close tells
 * SpiritModel that the presentation is over.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { GuideModel } from '../../main/guide/GuideModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import type { RewardEntry } from '../../records/RewardHelp';
import { full, onPicture } from '../../ui/kit/look';
import { EGG_LESSON, SpiritCtrl } from './SpiritCtrl';
import { SpiritModel } from './SpiritModel';

/**
 * The decorations take no touches, so a tap on them does not get stuck there. grpGuide covers
 * everything and does take them.
 */
const skin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      imgGround: { is: 'Picture', left: 0, right: 0, midY: 70, height: 730, source: 'kit/band', touchable: false },
      imgRays: { is: 'Picture', midX: 0, midY: -40, width: 900, height: 900, source: 'kit/rays', alpha: 0.5, touchable: false },
      draw: { is: 'SpirtiDrawView', midX: 0, midY: 40, touchable: false, childrenTouchable: false },
      grpExtra: {
        is: 'Group', midX: 0, midY: 386, row: { gap: 8, alignY: 'middle' }, touchable: false, parts: {
          imgExtra: { is: 'Picture', width: 52, height: 52 }, labExtra: { is: 'Label', ...onPicture.heading },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -400 },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 60 },
  grpGuide: { is: 'Group', ...full, touchable: true, visible: false },
} satisfies Parts;

/** A new spirit presents itself. */
export class HatchRewView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // Matters during the egg lesson alone, as grpGuide is hidden otherwise: then a tap anywhere
    // closes the window.
    this.addTouchEvent(this.ui.grpGuide, this.closeSelf);
  }

  /** Who it is says the last number, else the reward; the egg tells what came with it. */
  override open(eggItemNo = 0, reward?: PropItemInfo | RewardEntry, spiritItemNo = 0, titleImage = ''): void {
    super.open();
    const { comRewardView, draw, grpExtra, grpGuide, imgTipsClose } = this.ui;
    this.showRewardTitle();
    comRewardView.setBgVis(false);
    comRewardView.ui.imgTitle.source = titleImage;
    imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.hideImgTipsClose(true);
    SpiritCtrl.ins().unlockTouches();
    grpGuide.visible = GuideModel.ins().currentId === EGG_LESSON;
    // The two reward types name the number differently, ItemNo or no. A given spiritItemNo wins;
    // with 0 there and a reward whose no is 5, the result is 5, and with neither it is 0.
    const itemNo = spiritItemNo || Number((reward instanceof PropItemInfo ? reward.ItemNo : reward?.no) ?? 0);
    draw.visible = itemNo > 0;
    if (itemNo) {
      draw.playEnter();
      draw.data = itemNo;
    }
    // Extras belong to a shown spirit. An egg number without configuration gives 0, which hides
    // the group.
    const count = itemNo ? (Conf.HatchEggData[eggItemNo]?.RewardNum ?? 0) : 0;
    grpExtra.visible = count > 0;
    if (count) this.showExtra(count);
  }

  override close(): void {
    super.close();
    // Posted after the window has closed, so listeners find it gone.
    SpiritModel.ins().postEggSplitEnd();
  }

  private showExtra(count: number) {
    const { imgExtra, labExtra } = this.ui;
    labExtra.text = `x${CommonUtils.transNum(count)}`;
    // The kind of extra item is the same for all eggs; only the amount differs by egg.
    imgExtra.source = PropItemInfo.getSmallIconUrl(Conf.HatchConf.GetItem);
  }
}
