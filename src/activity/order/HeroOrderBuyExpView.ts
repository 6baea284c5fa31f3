/*
 * Fits the purchase window of the star soul order to theme events by overriding what it reads and
 * what it sends. Grade and experience are moneys of the role, while prices, limits and rewards
 * come from the record in HeroOrderModel; the getters work them out afresh at each reading. open
 * has to name the event, the tab and both moneys first.
 */
import type { SoulwarUpgrade } from '../../../build/types/tables';
import { StringUtils } from '../../framework/util/StringUtils';
import { Lang } from '../../framework/config/Lang';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import { StarSoulOrderBuyExpView } from '../../ui/order/StarSoulOrderBuyExpView';
import { HeroOrderCtrl } from './HeroOrderCtrl';
import { HeroOrderModel } from './HeroOrderModel';

/** Sells grades of a theme event's order: so many a day. */
export class HeroOrderBuyExpView extends StarSoulOrderBuyExpView {
  private tab: readonly [themeId: number, tabNo: number] = [0, 0];
  private money = { grade: 0, exp: 0 };

  private get order() {
    // The type of the window serves as the sub-type here, the key under which the model files its
    // records.
    return HeroOrderModel.ins().getData(this.type);
  }

  override get level(): number {
    return RoleModel.ins().getMoneyValue(this.money.grade);
  }

  override get exp(): number {
    return RoleModel.ins().getMoneyValue(this.money.exp);
  }

  override get cfgData(): Readonly<Record<number, SoulwarUpgrade>> {
    const { reward_info = [], grade_yb: NeedYuanBao = 0 } = this.order ?? {};
    // Each grade costs the same grade_yb. Without a record the table is empty.
    return Object.fromEntries(reward_info.map(({ no, MaxExp }) => [no, { MaxExp, NeedYuanBao }]));
  }

  /** The last one that can be bought today. */
  override get maxGrade(): number {
    const { reward_info = [], limit_cnt = 0, buy_cnt = 0 } = this.order ?? {}, last = reward_info.length - 1;
    // The level already contains what was bought today, so that is taken off again: at level 20
    // with a limit of 10 and 4 bought, the end is 26, or the last grade if that is lower. A limit
    // of 0 means no daily limit.
    return limit_cnt ? Math.min(last, this.level + limit_cnt - buy_cnt) : last;
  }

  /** With the sub-type, the event, the tab, and the moneys that are the grade and its experience. */
  override open(subType: number, themeId = 0, tabNo = 0, grade = 0, exp = 0): void {
    this.tab = [themeId, tabNo];
    // Set before super.open, so that level and exp read the right moneys from then on.
    this.money = { grade, exp };
    super.open(1, subType);
  }

  override setBuyItemIconRes(): void {
    this.ui.imgExp.source = RoleModel.ins().getRoleImgByAttr(this.money.exp) ?? null;
  }

  override setBuyDesc(points: number): void {
    this.ui.labExp.text = StringUtils.format(Lang.HEROORDER_BUY_EXP, points);
  }

  override touchBuy(): void {
    HeroOrderCtrl.ins().sendUpMsg(...this.tab, this.levels);
    this.closeSelf();
  }

  protected override rewardsOf(level: number): PropItemInfo[] {
    // Grades are found by their place in the list, so their numbers must run from 0 without gaps.
    // The high rewards count once that side is bought.
    const { c_rinfo = [], h_rinfo = [] } = this.order?.reward_info?.[level] ?? {};
    return RewardHelp.allRewardInfo([...c_rinfo, ...(this.order?.is_buy ? h_rinfo : [])]);
  }
}
