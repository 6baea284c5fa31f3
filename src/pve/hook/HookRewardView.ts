/*
 * Shows the earnings just taken and plays the experience bar from the old grade to the present
 * one. `open` receives the hook's seconds and the rewards, while the old grade and experience are
 * read from `BattleModel`, so these must be stored before the window opens. The window is then
 * sized to the rewards and the list is filled through an effect. `close` stops both the effect and
 * the bar's chain of waits.
 */
import { clamp, grid, type Touch, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { mayEnterShop } from '../../ui/money/isShopShown';
import { GiftBagEffect4List } from '../../ui/reward/GiftBagEffect4List';
import { inLines } from '../../ui/reward/inLines';
import { BattleModel } from '../campaign/BattleModel';
import { CampaignHelper } from '../campaign/CampaignHelper';
import { HookRewardSkin } from './HookRewardSkin';
import { isReviewed, showVipTips } from './vipTips';

const TITLE = 'img_js_jiesuan_guajishouyi_ysz_png';
const COLUMNS = 4;
/** So many lines are seen at once. */
const LINES = 3;
const GAP_Y = 20;
/** The ground around the scroller. */
const EDGE = 14;
/** What else stands on the ground of it all. */
const AROUND = 450;
/** So far the title reaches into it. */
const TITLE_ROOM = 146;
const PAD = { left: 26, right: 26, top: 14, bottom: 6 };
const LEVEL_UP = 'ActivateLevelUpPopView';

/** What the heroes have earned, and how far it has brought the player. */
export class HookRewardView extends BaseWin<typeof HookRewardSkin> {
  static override skin: object = HookRewardSkin;
  static override readonly keepUnderVisible = true;
  /** How long a whole bar takes, in ms. */
  static readonly EXP_PGB_DURATION = 2000;
  private effect4List: GiftBagEffect4List | undefined;

  override initUI(): void {
    super.initUI();
    const { list, btnTips, grpTips, grpJump, listEarn, imgTipsClose } = this.ui;
    // Set before the rewards come, so that it applies to the rows made for them.
    list.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    this.effect4List = new GiftBagEffect4List(list);
    imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.hideImgTipsClose(true);
    listEarn.rows.replaceAll(CampaignHelper.getCurrLevelCnf()?.SureReward ?? []);
    grpJump.visible = mayEnterShop();
    btnTips.visible = !isReviewed();
    grpTips.touchable = true;
    this.addEUIEvent(grpJump, 'down', () => void Vmgr.jump2ViewById(Func.VIP));
  }

  override open(seconds: number, rewards: readonly PropItemInfo[] = []): void {
    super.open();
    const role = RoleModel.ins(), { comHead, lblTime, lblGrade, labNoReward } = this.ui;
    this.showRewardTitle();
    this.setImgTitle(TITLE);
    comHead.setPlayerInfo(role.getAttrValue(RoleAttr.Photo), 0, role.getAttrValue(RoleAttr.HeadFrame), false);
    lblTime.text = DateUtils.getFormatBySecond(seconds);
    lblGrade.text = Lang.SKY_ISLAND_TITLE5 + role.getAttrValue(RoleAttr.Grade);
    showVipTips(this.ui);
    const { oldGrade, oldExp } = BattleModel.ins(), grade = role.getAttrValue(RoleAttr.Grade);
    // An old grade of 0 counts as unknown and the present one is used. `Math.min` keeps the start
    // from lying above the present grade.
    this.runExp(Math.min(oldGrade || grade, grade), oldExp);
    labNoReward.visible = !rewards.length;
    // Columns and sizes are settled before the effect fills the list.
    this.fit(rewards.length);
    this.effect4List!.updateSource(rewards);
  }

  override close(): void {
    super.close();
    this.effect4List?.stop();
    // Otherwise a pending wait would call `runExp` again on the closed window.
    Tween.stop(this);
    ActivateModel.ins().closePriorityCheck(LEVEL_UP);
  }

  /** Any tap closes it, but for those on the tips and on rewards. */
  override onTouchTap({ hit }: Touch): void {
    // Open tips come first: a tap outside them closes just the tips, and the window needs another.
    // A hit on the list itself, in the gaps between the rewards, counts as outside.
    const { btnTips, grpTips, list } = this.ui;
    if (btnTips.holds(hit)) grpTips.visible = !grpTips.visible;
    else if (grpTips.visible) grpTips.visible = grpTips.holds(hit);
    else if (hit === list || !list.holds(hit)) this.closeSelf();
  }

  /** Few rewards stand apart in the middle; many are scrolled. */
  private fit(count: number) {
    const { list, scroll, grpRewards, imgGround, comRewardView } = this.ui;
    // Ten rewards in 4 columns make 3 lines, and 13 would make 4 but are held at 3 and scrolled.
    // With none, one line is kept, which leaves room for the text that says so.
    const columns = inLines(count, COLUMNS), lines = clamp(Math.ceil(count / columns), 1, LINES);
    const { DEFAULT_SIZE, defaultHeight } = BasePropItemWithName, gap = columns < COLUMNS ? 50 : 40;
    list.arrange = grid({ columns, gap, gapY: GAP_Y, pad: PAD });
    // The sums give each column and line its gap, then take one off, as no gap follows the last.
    // One line is thus 28 + 20 + `defaultHeight` high, and three are 48 + 3 * `defaultHeight` +
    // 40.
    scroll.width = PAD.left + PAD.right + columns * (DEFAULT_SIZE + gap) - gap;
    grpRewards.height = 2 * EDGE + PAD.top + PAD.bottom + lines * (defaultHeight + GAP_Y) - GAP_Y;
    imgGround.height = grpRewards.height + AROUND;
    // Moves the title up as the ground grows: at a height of 1000 its `midY` is -427, which is 73
    // below the ground's half height.
    comRewardView.midY = (TITLE_ROOM - imgGround.height) / 2;
  }

  /** Fills the bar through each level that was won. */
  private runExp(grade: number, from: number) {
    // `grade` is the level being filled and `from` the experience it starts with. The last level
    // takes its limit and end from the player's own values, the earlier ones fill to the limit in
    // the config.
    const role = RoleModel.ins(), { pgbExp } = this.ui, isLast = grade >= role.getAttrValue(RoleAttr.Grade);
    const most = isLast ? role.getAttrValue(RoleAttr.ExpMax) : (Conf.RoleUpGradeData[grade]?.Exp ?? 0);
    const full = HookRewardView.EXP_PGB_DURATION;
    Tween.stop(this);
    // At the highest level there is nothing to reach.
    Object.assign(pgbExp, { glideMs: 0, max: most || 1, value: most ? from : 1, showText: !!most });
    if (!most) return;
    // The start value was set with a glide of 0, so the bar jumped there; the glide is turned on
    // just for the way to the end value.
    pgbExp.glideMs = full;
    pgbExp.value = isLast ? role.getAttrValue(RoleAttr.Exp) : most;
    // Waits for the share of the bar still to fill: from 400 of 1000 that is 2000 * 600 / 1000 =
    // 1200 ms. The next level then starts at 0, and the chain ends at the player's grade, as
    // `grade` rises by one each time.
    if (!isLast) Tween.of(this).wait((full * Math.max(0, most - from)) / most).call(() => this.runExp(grade + 1, 0));
  }
}
