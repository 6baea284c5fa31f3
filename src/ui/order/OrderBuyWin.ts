/*
 * Fills a window with two lists of rewards and a button that pays for the high side. A deriving
 * class supplies the charge, the level reached and the table row, then calls `offer` with the rows
 * of the order. `offer` fixes the charge first, since both the price on the button and the later
 * payment read it, and then works out the two lists from the states of the rows.
 */
import type { SoulwarBase } from '../../../build/types/tables';
import type { Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { across, onPaper } from '../kit/look';
import { type Bundle, type OrderReward, RewardState, thingsOf } from './OrderRow';

const rewards = { is: 'List', rowClass: 'BasePropItem', grid: { columns: 5, gap: 16, gapY: 14, pad: { left: 14, top: 12 } } } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1030, parts: {
      imgBg: { is: 'Picture', ...across, top: 78, height: 238 },
      labTitle2: { is: 'Label', ...onPaper.strong, left: 36, top: 332 },
      insetNow: { is: 'Inset', ...across, top: 368, height: 238, parts: {
        scrNow: { is: 'ListBox', left: 0, right: 0, top: 4, bottom: 4, parts: { listNow: rewards } },
      } },
      labAll: { is: 'Label', ...onPaper.strong, left: 36, top: 620 },
      insetAll: { is: 'Inset', ...across, top: 656, height: 238, parts: {
        scrAll: { is: 'ListBox', left: 0, right: 0, top: 4, bottom: 4, parts: { listAll: rewards } },
      } },
      btnBuy: { is: 'GoldButton', midX: 0, bottom: 36, width: 280 },
    },
  },
} satisfies Parts;

/** Sells the high side of an order: shows all that it brings, and what of it comes at once. */
export abstract class OrderBuyWin extends BaseWin {
  /**
   * Typed as plain `object` so that a deriving window may bring another skin. `ui` keeps the type
   * of this one, so a replacement has to keep the names of the parts used here.
   */
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;
  override showStyle = 3;
  /** What the order is known by. */
  imgBgRes = '';
  protected type = 1;
  /**
   * Read from `chongzhiId` once per `offer` and kept, so the charge that is paid is the one whose
   * price stands on the button.
   */
  private rechargeId = 0;

  override get ui() {
    return super.ui as Ui<typeof skin>;
  }

  /** What sells it. */
  abstract get chongzhiId(): number;

  /** The level that the player has reached. */
  abstract get orderLv(): number;

  /**
   * With no row, `offer` adds no levels, leaves the title picture as it is and takes 0 as the
   * number of the extra reward.
   */
  get cfgData(): Pick<SoulwarBase, 'ChongZhiId' | 'UpGrade' | 'BuyRewardNo' | 'OrderTitle' | 'OrderName'> | undefined {
    return undefined;
  }

  override initUI(): void {
    super.initUI();
    this.ui.labAll.text = '解锁全部高级奖励';
    // The charge is read at the tap, not here, so the handler can be set up before `offer` has
    // chosen it.
    this.addTouchEvent(this.ui.btnBuy, () => void call('RoleCtrl.pay', this.rechargeId));
  }

  /** What opens it calls this. */
  protected offer(rows: readonly OrderReward[], type: number): void {
    this.type = type;
    this.rechargeId = this.chongzhiId;
    const { imgBg, scrNow, listNow, scrAll, listAll, btnBuy } = this.ui;
    const { UpGrade = 0, BuyRewardNo = 0, OrderTitle = '' } = this.cfgData ?? {};
    if (OrderTitle) this.setImgTitle(`img_biaoti_${OrderTitle}_png`);
    imgBg.source = this.imgBgRes;
    this.setTitleTxt();
    // Levels that come with the purchase count as reached: at level 10 with an `UpGrade` of 5, the
    // rows up to Id 15 are in.
    const reached = rows.filter(({ Id }) => Id <= this.orderLv + UpGrade);
    // Whatever is not taken counts, CLOSED too, because a level that only the purchase opens is
    // still closed now. A row with its low side taken and its high side closed adds just
    // `HighRew`.
    const now = reached.flatMap(({ LowRew, HighRew, LowState, HighState }) =>
      [...(LowState === RewardState.TAKEN ? [] : [LowRew]), ...(HighState === RewardState.TAKEN ? [] : [HighRew])]);
    // The reward for buying stands first and is not merged with the sum, so a thing that is in
    // both shows twice.
    listNow.rows.replaceAll([...PropType.getFirstRewardList(BuyRewardNo), ...sumOf(now)]);
    listAll.rows.replaceAll(sumOf(rows.map(({ HighRew }) => HighRew)));
    for (const scroller of [scrNow, scrAll]) EuiUtils.stopTo0(scroller);
    btnBuy.label = StringUtils.format(Lang.STAR_SOUL_PAY_NUM, PayConfigsHelper.getChargeRmb(this.rechargeId));
  }

  /** The words above what comes at once. */
  setTitleTxt(): void {
    this.ui.labTitle2.text = '购买立得';
  }
}

/** The things of several rewards, each once. */
const sumOf = (bundles: readonly Bundle[]) => PropType.combinePropItemInfos(bundles.flatMap(thingsOf));
