/*
 * Draws one opening pack as a row and takes a tap on it to a confirmation before anything is
 * bought. ActLimitGiftsNormalItem supplies the common part of such a row, and this class replaces
 * how the price, the rewards and the tap are handled. A tap runs buy, which opens ConfirmBuyWin2;
 * only the callback given to that window reaches the purchase of the base class. Meanwhile press
 * shrinks the content under the finger and lets it go again.
 */
import { type Parts, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { SoundId } from '../../framework/sound/SoundId';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ActLimitGiftsHelp } from '../gifts/packs/ActLimitGiftsHelp';
import { ActLimitGiftsNormalItem } from '../gifts/packs/ActLimitGiftsNormalItem';

const PRESS = 20;
const PRESSED = 0.95;
/** The light begins at the foot of the large reward. */
const LIGHT = { dbName: 'kf_zx', aniName: 'effect', x: 112, y: 174 } as const;

/**
 * The contents of grpContent take no touches themselves, so a tap on the gold button or on a
 * reward counts for grpTouch as well.
 */
const skin = {
  self: { is: 'Self', width: 660, height: 180 },
  grpTouch: {
    is: 'Group', ...full, touchable: true, parts: {
      grpContent: {
        is: 'Group', ...full, childrenTouchable: false, parts: {
          imgBack: { is: 'Picture', ...full, source: 'kit/row' },
          item: { is: 'BasePropItemBig', left: 24, midY: 10 },
          imgDouble: { is: 'Picture', left: 10, top: 3, scale: 0.62 },
          labName: { is: 'Label', ...onPaper.heading, left: 168, top: 16 },
          tagRender: { is: 'Badge', right: 28, top: 22, colour: 'purple' },
          labGive: { is: 'Badge', left: 168, top: 98, colour: 'gold' },
          listReward: { is: 'List', rowClass: 'BasePropItem', left: 230, top: 74, scale: 0.8, row: { gap: 10 } },
          btnBuy: { is: 'GoldButton', right: 22, bottom: 24, width: 154, height: 72 },
          imgMask: { is: 'Picture', ...full, source: 'kit/row', alpha: 0.55 },
          imgSellOut: { is: 'Picture', right: 22, midY: 10, source: 'pay_sold_out_png' },
        },
      },
    },
  },
} satisfies Parts;

/** A pack of a server's first days. A tap anywhere on it buys. */
export class KaiFuPrivilegeViewItem extends ActLimitGiftsNormalItem<typeof skin> {
  static override skin: object = skin;
  override tapSound = SoundId.TAP;

  get sort(): number {
    return this.data.Sort;
  }

  /** A light runs over the pack of that place. */
  onPlayDbEff(sort: number): void {
    // The number is a pack's Sort, not its position in the list, so a row that does not match
    // stays still.
    if (sort === this.sort) playOnce(this, LIGHT);
  }

  override setBtnBuy(): void {
    this.ui.btnBuy.label = StringUtils.format(Lang.COST_MONEY, this.price);
  }

  /** The second reward is what the pack is known for. */
  override setReawrdList(): void {
    // The rewards are copied because splice changes its array, and the list from getRewardList
    // must stay whole. Of A, B, C the large place gets B and the small list A and C. With a single
    // reward, main is undefined and that reward stays in the small list.
    const { item, listReward } = this.ui, rewards = [...this.rewards], [main] = rewards.splice(1, 1);
    item.data = main;
    listReward.rows.replaceAll(rewards);
  }

  /**
   * The number left is read at the tap, so a row that sold out in the meantime gives the message
   * instead of the confirmation. The arrow function is what lets super.buy still mean the base
   * class when the window calls it later.
   */
  override buy(): void {
    const left = this.canBuyNum;
    if (left <= 0) return Toast.popTip(Lang.GIFTPACK_SELLOUT);
    Vopen('ConfirmBuyWin2', {
      title: 'img_mrzg_biaoti2_ysz_png', price: this.price, rewards: this.rewards, leftNum: left, buyCall: new CallFunc(() => super.buy(), this),
    });
  }

  private get price(): number {
    return PayConfigsHelper.getChargeRmb(this.data.ChongZhiID);
  }

  private get rewards() {
    return PropType.getRewardList(ActLimitGiftsHelp.getRewardNo(this.data));
  }

  protected override addEvents(): void {
    super.addEvents();
    const { grpTouch } = this.ui;
    this.addTouchEvent(grpTouch, this.buy);
    this.addEUIEvent(grpTouch, 'down', () => this.press(PRESSED));
    // Both endings are needed: a finger that slides off the row sends upOutside, and without it
    // the row would stay small.
    for (const end of ['up', 'upOutside'] as const) this.addEUIEvent(grpTouch, end, () => this.press(1));
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Read after super.dataChanged, since the mask, the badge and the corner picture all follow
    // the sold-out mark, which is not set in this class.
    const { labName, labGive, imgMask, imgSellOut, imgDouble, tagRender } = this.ui, isSold = imgSellOut.visible;
    const { Name, ShowDouble, LimitBuyNum } = this.data;
    labName.text = Name;
    labGive.text = Lang.PRESEND;
    imgMask.visible = isSold;
    imgDouble.visible = tagRender.visible = !isSold;
    imgDouble.source = ShowDouble ? 'img_meirizhigou_shuangbei_png' : 'img_chaozhitehui_sanbei_png';
    tagRender.text = StringUtils.format(Lang.OPENING_LIMIT, LimitBuyNum);
    ItemRendererEffect.pullDownAuto(this);
  }

  protected override leftStage(): void {
    super.leftStage();
    // A row can leave the stage while it is pressed. With a time of 0 the scale is set at once, so
    // it does not come back small.
    this.press(1, 0);
  }

  private press(scale: number, ms = PRESS) {
    const { grpContent } = this.ui;
    // The tween that still runs is stopped first, or a quick down and up would have two of them
    // working on the same scale.
    Tween.stop(grpContent);
    // The anchor is put in the middle, 330 and 90 for a row of 660 by 180, so that the content
    // shrinks towards its centre and not into a corner.
    Object.assign(grpContent, { anchorX: grpContent.width / 2, anchorY: grpContent.height / 2 });
    if (ms) Tween.of(grpContent).to({ scale }, ms);
    else grpContent.scale = scale;
  }
}
