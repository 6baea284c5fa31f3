/*
 * Lets the player choose a number of levels on a slider and shows what they bring and what they
 * cost. `open` stores the round and the type, on which the getters depend, and then hands `offer`
 * to `refreshOn`. `offer` gives the slider its limit, and the slider reports back through
 * `choose`, which stores `levels` and `points` for `touchBuy` to act on. The getters look into the
 * model and the tables at each call, so a deriving order can replace them and keep this flow.
 */
import type { SoulwarGrade, SoulwarUpgrade } from '../../../build/types/tables';
import type { Parts, Ui } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { across, onPaper } from '../kit/look';
import { affordable, priceOfLevels } from './orderPrice';
import { SSOH } from './SSOH';

/** The points of each order, by its type. */
export const starSoulOrderExpIcon: Readonly<Record<number, string>> = {
  1: 'icon/item/9064.png', 2: 'icon/item/9067.png', 3: 'icon/item/9000025.png',
};

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, parts: {
      inset: {
        is: 'Inset', ...across, top: 82, height: 100, parts: {
          imgExp: { is: 'Picture', left: 20, midY: 0, width: 72, height: 72 },
          labExp: { is: 'Label', ...onPaper.heading, left: 108, midY: 0 },
        },
      },
      labUnlock: { is: 'Label', ...onPaper.strong, left: 36, top: 202 },
      insetList: {
        is: 'Inset', ...across, top: 238, height: 250, parts: {
          scroll: {
            is: 'ListBox', left: 0, right: 0, top: 4, bottom: 4, foot: 'kit/slot', parts: {
              list: { is: 'List', rowClass: 'BasePropItem', grid: { columns: 5, gap: 16, gapY: 14, pad: { left: 14, top: 12 } } },
            },
          },
        },
      },
      labNum: { is: 'Label', ...onPaper.heading, midX: 0, top: 508 },
      slider: { is: 'ItemSliderBar', midX: 0, top: 552 },
      grpCost: {
        is: 'Group', midX: 0, top: 636, row: { gap: 6, alignY: 'middle' }, parts: {
          labCost: { is: 'Label', ...onPaper.body },
          imgMoney: { is: 'Picture', width: 38, height: 38, source: 'icon/currency/currency_100002.png' },
          labPrice: { is: 'Label', ...onPaper.strong },
        },
      },
      btnBuy: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Sells levels of an order for diamonds. Other orders derive from it. */
export class StarSoulOrderBuyExpView extends BaseWin {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override showStyle = 3;
  protected type = 1;
  protected rounds = 1;
  /** What is chosen: levels, and the points that they are. */
  protected levels = 1;
  /**
   * Written by `choose` together with `levels`; the two have to belong to the same choice, since
   * `touchBuy` uses both.
   */
  protected points = 0;

  override get ui() {
    return super.ui as Ui<typeof skin>;
  }

  /**
   * Without the model the level counts as 0.
   */
  get level(): number {
    return feature('StarSoulOrderModel')?.getLv(this.type) ?? 0;
  }

  /** The points of the level that is not full yet. */
  get exp(): number {
    return feature('StarSoulOrderModel')?.getExp(this.type) ?? 0;
  }

  /** Does the player own the high side? */
  get isHight(): boolean {
    return !!feature('StarSoulOrderModel')?.isHigh(this.type);
  }

  get cfgData(): Readonly<Record<number, SoulwarUpgrade>> {
    return Conf.SoulwarUpgrade[this.type] ?? {};
  }

  /**
   * One above the highest row of the upgrade table: with rows up to 49 it is 50, and a player at
   * 50 has nothing left to buy.
   */
  get maxGrade(): number {
    return SSOH.getMaxGrade(this.type);
  }

  /**
   * `getCfg` takes the round first and then the type, the other way round from `getMaxNodeLv`.
   * Both are numbers, so the compiler does not notice a swap.
   */
  get rewCfgData(): SoulwarGrade['Grade'] {
    return SSOH.getCfg(this.rounds, this.type)?.Grade ?? {};
  }

  override initUI(): void {
    super.initUI();
    const { labCost, labUnlock, btnBuy } = this.ui;
    labCost.text = Lang.COST;
    labUnlock.text = Lang.REWARDORDER_BUY_UNLOCK;
    btnBuy.label = Lang.BUY;
    this.addTouchEvent(btnBuy, () => this.touchBuy());
  }

  /**
   * The type has to be stored before the icon is set and before `offer` runs, as both read it.
   */
  override open(rounds: number, type = 1): void {
    super.open();
    Object.assign(this, { rounds, type });
    this.setImgTitle('img_biaoti_zldj_png');
    this.setBuyItemIconRes();
    this.refreshOn(this.offer, 'StarSoulOrderModel.postRew');
  }

  /**
   * An order without an entry gets null, so the icon of an order shown before is not kept.
   */
  setBuyItemIconRes(): void {
    this.ui.imgExp.source = starSoulOrderExpIcon[this.type] ?? null;
  }

  setBuyDesc(points: number): void {
    const words = { 1: Lang.REWARDORDERXINGHUN1, 2: Lang.REWARDORDERXINGHUN2, 3: Lang.REWARDORDERXINGHUN3 }[this.type] ?? '';
    this.ui.labExp.text = `${words}${points}`;
  }

  /**
   * The points are on the model before the message goes out, so they are there for whatever deals
   * with it. The window closes without waiting for an answer.
   */
  touchBuy(): void {
    const model = feature('StarSoulOrderModel');
    if (model) model.buyExp = this.points;
    call('StarSoulOrderCtrl.sendUpMsg', this.levels, this.type);
    this.closeSelf();
  }

  /** What a level brings the player. */
  protected rewardsOf(level: number): PropItemInfo[] {
    // A level without a row brings nothing. The high reward is added only for a player who owns
    // that side, so the list shows what he would really get.
    const { rewCfgData: { [level]: row }, isHight } = this;
    return row ? [row.ComRewardNo, ...(isHight ? [row.HighRewardNo] : [])].flatMap((no) => PropType.getFirstRewardList(no)) : [];
  }

  /** Points that come meanwhile change the price. */
  protected offer(): void {
    // The last choice goes in again as the slider's value, so a refresh does not throw the player
    // back to one level.
    const { level, exp, cfgData, maxGrade, levels } = this;
    // At the top level the window is left as it stands, and the slider is not touched.
    if (level >= maxGrade) return;
    const money = Number(RoleModel.ins().getAttrValue(RoleAttr.RealYuanBao));
    // `choose` is passed unbound, so `this` has to go along with it.
    this.ui.slider.updateSlider(levels, affordable(cfgData, level, exp, maxGrade, money), this.choose, this);
  }

  private choose(value: number) {
    // A slider at 0 still counts as one level, so a player who can't pay for any sees the price of
    // the next one, and `levels` never falls below 1.
    const { level, exp, cfgData, ui: { list, scroll, labNum, labPrice } } = this, count = Math.max(1, value);
    const { diamonds, points } = priceOfLevels(cfgData, level, exp, count);
    Object.assign(this, { levels: count, points });
    // The levels after the present one are summed: at level 7 with a count of 3, these are 8, 9
    // and 10. What several of them bring is merged into one entry.
    list.rows.replaceAll(PropType.combinePropItemInfos(Array.from({ length: count }, (_, i) => this.rewardsOf(level + i + 1)).flat()));
    EuiUtils.stopTo0(scroll);
    labNum.text = `${count}级`;
    labPrice.text = `${diamonds}`;
    this.setBuyDesc(points);
  }
}
