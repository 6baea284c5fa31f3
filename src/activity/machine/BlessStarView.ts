/*
 * Runs the star's draw from the question to the rewards. onAdded binds the events and asks for the
 * info, and refresh then fills the scene from the model. A tap goes through wishFor, which checks
 * cost and wish before the controller sends the draw; postBlessStarLottery then starts play. When
 * the show ends, the rewards are opened, the prizes float again and fresh info is asked for.
 * Rewards wait in the model until showRewards takes them, so they outlast a closed view.
 */
import { Tween } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import type { RewardEntry } from '../../records/RewardHelp';
import { price } from '../../ui/cost/price';
import { Drawing } from '../../ui/draw/Drawing';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import type { BlessStar } from '../theme/links/ThemeMachinesData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { BlessStarSkin } from './BlessStarSkin';

const RULE = 389;
const FROM_STAR = 27;
const FLY = 250;
const BOB = 1000;

/**
 * The defaults apply to undefined alone, so a config row without a rate is listed with 0.
 */
const entry = (no = 0, count: number, show_rewardrate = 0, tagtype = 'item'): RewardEntry => ({ tagtype, no, count, show_rewardrate });

/** A star that gives what it is asked for: with a wish, within so many draws. */
export class BlessStarView extends ThemeActBase<typeof BlessStarSkin> {
  static override skin: object = BlessStarSkin;
  private draw!: Drawing;
  private star: BaseUIEntity | null = null;

  override onAdded(): void {
    super.onAdded();
    const { ui, _model, _ctrl } = this;
    // The top layer of the window takes the tap that ends the show.
    this.draw = new Drawing(this, { question: 2703, buttons: [ui.btnOne, ui.btnTen] });
    this.star = createDB({ dbName: 'qijihuanbao_1', aniName: 'loop', loopTime: 0 }, 0, 0, ui.grpStar);
    this.addTouchEvent(ui.btnOne, () => this.wishFor(1));
    this.addTouchEvent(ui.btnTen, () => this.wishFor(10));
    this.addTouchEvent(ui.held.ui.btnAdd, () => Vopen('ItemGetWayView', Conf.WishBottleCommon.WishItem));
    // The rates are built from the info, so the button does nothing until that is there.
    this.addTouchEvent(ui.btnHelp, () => this.info && Vopen('CapsuleHelpView', RULE, this.rates(this.info)));
    this.addTouchEvent(ui.btnLog, () => _ctrl.sendBlessStarLogInfo());
    this.observe(_model.postBlessStarLottery, this.play);
    this.observe(_model.postBlessStarLog, this.showLog);
    // The bag counts too: the amount held is read from it and changes without new info.
    this.refreshOn(this.refresh, _model.postBlessStarUi, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    // Asked for last, when the observers are already bound to receive the answer.
    this.sentViewUiMsg();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.star?.release();
    this.ui.grpStar.clear();
    // The floating tweens loop, so without this they would go on moving icons of a removed view.
    for (const icon of this.icons) Tween.stop(icon);
  }

  private get info(): BlessStar | undefined {
    return this._model.blessStarUiInfo;
  }

  private get icons() {
    const { item1, item2, item3, item4 } = this.ui;
    return [item1, item2, item3, item4];
  }

  private refresh() {
    const { info, ui } = this;
    if (!info) return;
    const { one_item_no, one_item_cnt, luck_pool_id, luck_value, max_luck_value } = info;
    this.updateTime();
    ui.held.icon = PropItemInfo.getSmallIconUrl(one_item_no);
    ui.held.amount = BagModel.ins().getGoodsNumByNo(one_item_no);
    // The price grows with the count: a one_item_cnt of 2 shows 2 on the first button and 20 on
    // the second.
    for (const [button, cost, count] of [[ui.btnOne, ui.cost1, 1], [ui.btnTen, ui.cost10, 10]] as const) {
      button.label = StringUtils.format(Lang.BLESS_STAR_DRAW, count);
      cost.show([price(one_item_no, one_item_cnt * count)]);
    }
    // Pool ids count from 1 and the config array from 0, so id 3 reads index 2. An id with no pool
    // gives an empty list.
    const shown = (Conf.ThemeactivityFuXingDrawPool[luck_pool_id - 1] ?? []).filter(({ isshow }) => isshow);
    this.icons.forEach((icon, i) => {
      const prize = shown[i];
      // Prizes beyond the fourth are not shown, and icons left without a prize are hidden.
      icon.visible = !!prize;
      icon.data = prize && PropItemInfo.createCfgItem(prize.ItemNo, prize.ItemCnt);
    });
    // Shows what is still lacking: 30 of 100 leaves 70.
    ui.labLuck.text = StringUtils.format(Lang.BLESS_STAR_LUCK, max_luck_value - luck_value);
    ui.wish.show(info);
    // A bag change can refresh in the middle of a draw. Floating would then pull back the icons
    // that fly into the star, and the rewards would be shown too early.
    if (!this.draw.isBusy) this.float();
    // What came while he was away.
    if (!this.draw.isBusy) this.showRewards();
  }

  private float() {
    this.icons.forEach((icon, i) => {
      // Float runs on each idle refresh, so the old loop must stop before a new one starts on the
      // same icon.
      Tween.stop(icon);
      // Undoes what play leaves behind: shifted, at half size and invisible.
      Object.assign(icon, { offsetX: 0, offsetY: 0, scale: i % 2 ? 1 : 0.9, alpha: 1 });
      Tween.of(icon, { loop: true }).wait(i * 120).to({ offsetY: -10 }, BOB, 'sineInOut').to({ offsetY: 0 }, BOB, 'sineInOut');
    });
  }

  private wishFor(count: number) {
    const { info } = this;
    if (!info) return;
    const { one_item_no, one_item_cnt, sr_item_np } = info;
    // The cost is checked before the wish. At 2 items a draw, 19 are too few for ten draws, and
    // the ways to get more open instead.
    if (BagModel.ins().getGoodsNumByNo(one_item_no) < one_item_cnt * count) return void Vopen('ItemGetWayView', one_item_no);
    // An sr_item_np of 0 means that nothing is wished for yet, and no draw is sent.
    if (!sr_item_np) return Toast.popTip(Lang.BLESS_STAR_NO_WISH_REW);
    this.draw.ask(() => this._ctrl.sendBlessStarLottery(count));
  }

  /** What floats there flies into the star. */
  private play() {
    const { grpShown, grpStar } = this.ui;
    this.draw.show((end) => {
      for (const icon of this.icons) {
        Tween.stop(icon);
        // The shift that brings an icon to the middle of its group. In a width of 560, an icon 100
        // wide at x 20 moves by 230 - 20 = 210.
        const [offsetX, offsetY] = [(grpShown.width - icon.width) / 2 - icon.x, (grpShown.height - icon.height) / 2 - icon.y];
        Tween.of(icon).to({ offsetX, offsetY, scale: 0.5, alpha: 0 }, FLY);
      }
      // The draw ends with this animation and not with the shorter flight of the icons.
      playOnce(grpStar, { dbName: 'qijihuanbao_4', done: end });
    }, () => {
      this.showRewards();
      this.float();
      this.sentViewUiMsg();
    });
  }

  private showRewards() {
    const { blessStarRewards } = this._model;
    if (!blessStarRewards.length) return;
    // Emptied before they are shown, so that a later refresh can't show the same rewards again.
    this._model.blessStarRewards = [];
    RewardModel.ins().showRewardInfo(blessStarRewards, FROM_STAR);
  }

  private showLog() {
    const { self_record = [], server_record = [] } = this._model.blessStarLogInfo;
    if (self_record.length || server_record.length) Vopen('BlessStarLogView');
    else Toast.popTip(Lang.CAPTCULE_LOG_TIP);
  }

  /** The wish, or a sign for it, then what luck brings, then the rest. */
  private rates({ super_pool_id, luck_pool_id, common_pool_id, sr_pool = [], sr_item_np }: BlessStar): RewardEntry[] {
    const { ThemeactivityFuXingDrawPool: pools, RewardData } = Conf, wishes = pools[super_pool_id - 1] ?? [];
    // The position counts from 1 as well: pos 3 reads index 2. Without a wish the index is -1,
    // which finds nothing, and the first line becomes a 'wishRew' sign with the rate of the pool's
    // first entry.
    const wish = wishes[(sr_pool.find(({ item_no }) => item_no === sr_item_np)?.pos ?? 0) - 1];
    return [
      wish ? entry(wish.ItemNo, wish.ItemCnt, wish.Rate) : entry(0, 0, wishes[0]?.Rate, 'wishRew'),
      ...(pools[luck_pool_id - 1] ?? []).map(({ ItemNo, ItemCnt, Rate }) => entry(ItemNo, ItemCnt, Rate)),
      ...(RewardData[common_pool_id]?.[0] ?? []).map((one) => entry(one.ItemNo, one.AmountMin, one.RewardRate, one.RewardTag)),
    ];
  }
}
