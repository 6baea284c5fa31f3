/*
 * Extends the page of packs with a button that buys the whole day's packs and a reward that counts
 * days. The numbers come from `GiftBagModel`: its events and the redrawing of the packs lead to
 * `showReward`, which ends by setting the red dot. Two animations are held in fields, made when
 * first needed and released when their condition ends or the page is removed.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, onPaper } from '../../ui/kit/look';
import { GiftBagCtrl } from './GiftBagCtrl';
import { GiftBagModel } from './GiftBagModel';
import { GiftRechargeView, packsSkin } from './GiftRechargeView';
import { PackKind } from './GiftShopHelper';

const TODAY = 20706;

const skin = {
  ...packsSkin,
  scroll: { ...packsSkin.scroll, bottom: 98 },
  grpReward: {
    is: 'Group', right: 30, top: 22, width: 236, height: 166, touchable: true, childrenTouchable: false, parts: {
      imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/paper-small' },
      reward: { is: 'BasePropItem', midX: 0, top: 16 },
      labDay: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, bottom: 16 },
      // Where the light over the reward has its own measure.
      grpLight: { is: 'Group', left: -12, top: -512, childrenTouchable: false },
      imgRed: { is: 'RedDot', right: -4, top: -6 },
    },
  },
  btnAll: {
    is: 'GoldButton', midX: 0, bottom: 8, width: 312, height: 78, parts: { grpShine: { is: 'Group', childrenTouchable: false, touchable: false } },
  },
} satisfies Parts;

/** The packs of the day: each one, all at once, and what comes to whoever buys them on enough days. */
export class DayGiftView extends GiftRechargeView<typeof skin> {
  static override skin: object = skin;
  private light: BaseUIEntity | null = null;
  private shine: BaseUIEntity | null = null;

  constructor() {
    super(PackKind.DAY);
  }

  override onAdded(): void {
    super.onAdded();
    const { btnAll, grpReward } = this.ui, model = GiftBagModel.ins();
    btnAll.label = StringUtils.format(Lang.PACKS_ALL, PayConfigsHelper.getChargeRmb(Conf.GiftPackageOneKeyConf[PackKind.DAY]!.ChongZhiId));
    // This only asks. The payment starts in `refreshCheckEveryDayGiftBag`, once the server has
    // answered that it can be had.
    this.addTouchEvent(btnAll, () => GiftBagCtrl.ins().sendBuyCheckEveryDayGiftBag());
    this.addTouchEvent(grpReward, () => Vopen('DayGiftViewBuyTips'));
    model.onEv('GET_DAY_REWARD', this.showReward, this);
    // `DayGiftViewBuyTips` sends this after closing itself, when the days do not suffice yet.
    model.onEv('DAY_GIFT_BUT_TIPS_CLICKBTN', this.pointToAll, this);
    this.observe(RedPointModel.ins().postServerRPUpdate, this.updateRP);
    this.showReward();
  }

  /**
   * The fields go back to null because `??=` would otherwise keep a released animation when the
   * page is added again.
   */
  override onRemoved(): void {
    super.onRemoved();
    this.light?.release();
    this.shine?.release();
    this.light = this.shine = null;
  }

  protected override showPacks(): void {
    super.showPacks();
    // One paid pack at its limit is enough to turn this off; free packs do not count. Then the
    // shine has to go too, as it would point at a dead button.
    const canBuyAll = GiftBagModel.ins().getIsBuyAllItem(this.packs);
    this.ui.btnAll.enabled = canBuyAll;
    if (!canBuyAll) this.stopPointing();
    this.showReward();
  }

  /**
   * Before the server has told anything, the days count as 0.
   */
  private get isReached(): boolean {
    return (GiftBagModel.ins().giftViewInfo?.day ?? 0) >= Conf.GiftPackageGlobConf.Day;
  }

  private showReward() {
    const { reward, labDay, grpLight } = this.ui, model = GiftBagModel.ins(), { Day } = Conf.GiftPackageGlobConf;
    const { isReached } = this, day = model.giftViewInfo?.day ?? 0, [first] = PropType.getRewardList(model.getRewId());
    if (first) {
      // Days beyond the goal multiply the reward by whole rounds: with a goal of 3, day 7 gives
      // floor(7 / 3) = 2 times the amount. Below the goal, `Math.max` keeps it at the single
      // amount rather than 0.
      first.Num = (first.Num ?? 1) * Math.max(1, Math.floor(day / Day));
      first.isCanClick = false;
    }
    reward.data = first;
    const colour = (isReached ? colours.paper.good : colours.paper.bad).toString(16);
    labDay.runs = TextFlow(`${StringUtils.format(Lang.GIFT_DAY_TIPS, Day)}|C=0x${colour}&T=(${day}/${Day})|`);
    // This runs at every refresh, so a light that already burns is kept and not laid over with a
    // second one.
    if (isReached) this.light ??= createDB('liujiexianzhen', 130, 576, grpLight);
    else {
      this.light?.release();
      this.light = null;
    }
    this.updateRP();
  }

  /**
   * Lit by either of two things: a reward that is due for the days, or the server's own flag.
   */
  private updateRP() {
    this.ui.imgRed.visible = this.isReached || RedPointModel.ins().getServerRP(TODAY);
  }

  /** Whoever wants the reward must buy here. */
  private pointToAll() {
    // Asking twice still leaves one shine, and a button that cannot be tapped gets none.
    if (this.ui.btnAll.enabled) this.shine ??= createDB('liujiexianzhen_anniu', 156, 39, this.ui.btnAll);
  }

  private stopPointing() {
    this.shine?.release();
    this.shine = null;
  }
}
