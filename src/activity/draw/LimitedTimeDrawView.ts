/*
 * Runs the summons of a theme event, paid for by a free turn, by items or by diamonds. A tap goes
 * through summon, which chooses the means, and ask, which hands the request to Drawing; the answer
 * arrives as postDrawCardRewards, on which play runs the effect and showRewards opens the result.
 * Nearly everything on the page is read from getDrawCardInfo, which may still be undefined, so the
 * methods check it first. Rewards wait in the model until shown, even if the player leaves in the
 * middle.
 */
import { BagModel } from '../../bag/BagModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import { ConfirmBuyUseMonWin1 } from '../../ui/dialog/ConfirmBuyUseMonWin1';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Drawing } from '../../ui/draw/Drawing';
import { Toast } from '../../ui/toast/Toast';
import type { DrawCard } from '../theme/links/ThemeDrawsData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { heartRed } from './heartRed';
import { LimitedTimeDrawSkin } from './LimitedTimeDrawSkin';

type Count = 1 | 10;
/**
 * These numbers go out with the request and tell how the draw is paid for.
 */
const [FREE, FOR_ITEM, FOR_DIAMONDS] = [1, 2, 3];
const RULE = 76;

/** Summons of an event: whom the player has at heart comes within so many of them. */
export class LimitedTimeDrawView extends ThemeActBase<typeof LimitedTimeDrawSkin> {
  static override skin: object = LimitedTimeDrawSkin;
  private draw!: Drawing;
  /**
   * The running light effects; an empty list means that shine has to make them.
   */
  private lights: BaseUIEntity[] = [];

  override onAdded(): void {
    super.onAdded();
    const { btnOne, btnTen, btnHelp, btnCheck, held, imgAdd, grpTouch } = this.ui, { _model } = this;
    this.draw = new Drawing(this, { question: 814, buttons: [btnOne, btnTen], cover: grpTouch });
    btnOne.label = StringUtils.format(Lang.LIMIT_CARD_DRAW, 1);
    btnTen.label = StringUtils.format(Lang.LIMIT_CARD_DRAW, 10);
    this.addTouchEvent(imgAdd, () => this.info && Vopen('LimitedTimePopView'));
    this.addTouchEvent(btnHelp, () => this.info && Vopen('LimitedTimeHelpView', RULE, this.heart));
    this.addTouchEvent(btnCheck, this.showDetails);
    this.addTouchEvent(held.ui.btnAdd, () => this.info && Vopen('ItemGetWayView', this.info.consume_itemno));
    this.addTouchEvent(btnOne, () => this.summon(1));
    this.addTouchEvent(btnTen, () => this.summon(10));
    this.observeServerRedPoint(imgAdd, heartRed(this.cfg));
    this.observe(_model.postDrawCardRewards, this.play);
    // The view's own data redraws the whole page. Items, attributes and goals touch only the costs
    // and counts, so they take the shorter way through showCosts.
    this.refreshOn(this.refresh, ..._model.on('THEME_DRAWCARD_VIEW'));
    this.refreshOn(this.showCosts, _model.updateDrawCardTask, BagModel.ins().postUpdateItem, ...RoleModel.ins().on('ATTRS_CHANGED'));
    this.sentViewUiMsg();
    // He has left during the last draw.
    this.showRewards();
  }

  override onRemoved(): void {
    super.onRemoved();
    // splice(0) empties the list while handing over its lights, so shine makes new ones when the
    // view is added again.
    for (const light of this.lights.splice(0)) light.release();
    this.ui.grpEffect.clear();
  }

  private get info(): DrawCard | undefined {
    return this._model.getDrawCardInfo();
  }

  /**
   * A hero goes before a spirit, and 0 means that nothing is chosen. The || matters here: a
   * hero_no of 0 has to fall through to elf_no, which ?? would not do.
   */
  private get heart(): number {
    return this.info?.hero_no || this.info?.elf_no || 0;
  }

  private get tickets(): number {
    return BagModel.ins().getGoodsNumByNo(this.info?.consume_itemno ?? 0);
  }

  /**
   * The costs are refreshed here too, so one call brings the whole page up to date. The list has
   * room for six rewards and drops the rest.
   */
  private refresh() {
    const { info, heart, ui } = this;
    if (!info) return;
    const skill = Conf.HeroSkillDes[info.skill_no ?? 0];
    ui.list.rows.replaceAll(RewardHelp.allRewardInfo(info.sixinfo).slice(0, 6));
    ui.imgAdd.show(heart);
    const words = heart ? Lang.LIMIT_CARD_HEART : Lang.LIMIT_CARD_NO_HEART;
    // Without a choice the first of the new heroes stands in as an example, and the last argument
    // then hides the name. The words change with it, but both get the number of draws left.
    ui.figure.show(heart || (info.newlyheros?.[0] ?? 0), StringUtils.format(words, info.heart_leftcnt), heart > 0);
    ui.btnCheck.visible = heart > 0;
    ui.grpSkill.visible = !!skill;
    if (skill) ui.gpSkill.data = skill;
    this.updateTime();
    this.showCosts();
    this.shine();
  }

  /**
   * Called on each refresh, but the lights are made once and then left running until onRemoved
   * releases them.
   */
  private shine() {
    const { grpBack, grpFore } = this.ui;
    if (this.lights.length) return;
    this.lights = ([['xianshizhaohuan1', grpBack], ['xianshizhaohuan2', grpBack], ['xianshizhaohuan3', grpFore]] as const)
      .map(([dbName, group]) => createDB({ dbName }, 0, 0, group));
  }

  /**
   * The caller must have checked info. Items are the price when there are enough of them or when
   * max_yuanbaocnt is 0; otherwise it is diamonds. With tenconsume_count 10 and 4 tickets, ten
   * draws show tenconsume_yuanbao; with 10 tickets they show 10 items.
   */
  private costOf(count: Count): CostInfo {
    const { max_yuanbaocnt, consume_itemno, tenconsume_count, consume_yuanbao, tenconsume_yuanbao } = this.info!;
    const need = count === 1 ? 1 : tenconsume_count;
    if (!max_yuanbaocnt || this.tickets >= need) return price(consume_itemno, need);
    return price('realyuanbao', count === 1 ? consume_yuanbao : tenconsume_yuanbao);
  }

  private showCosts() {
    const { info, ui, tickets } = this;
    if (!info) return;
    const isFree = info.left_freecnt > 0;
    ui.held.icon = PropItemInfo.getSmallIconUrl(info.consume_itemno);
    ui.held.amount = tickets;
    // A free turn shows no price, and the single button gets its red point and the free label
    // along with it. Ten draws show their price even then.
    ui.cost1.show(isFree ? [] : [this.costOf(1)]);
    ui.cost10.show([this.costOf(10)]);
    ui.labFree.visible = ui.btnOne.red = isFree;
    ui.labFree.text = StringUtils.format(Lang.LIMIT_CARD_FREE, info.left_freecnt);
    ui.comReward.show(info.taskinfo ?? [], (goal) => this._ctrl.sendGetDrawCardTaskReward(this.themeId, this.tab_no, goal));
  }

  /**
   * A spirit has its own preview and is looked for first; with neither chosen the tap does
   * nothing.
   */
  private showDetails() {
    const { hero_no, elf_no } = this.info ?? {};
    if (elf_no) Vopen('SpiritPreview', elf_no);
    else if (hero_no) Vopen('HeroIllustrationHeroMainView', hero_no);
  }

  /**
   * The means are tried in order: a free turn for a single draw, then items, then diamonds, and
   * the first that fits ends the method. While Drawing is busy a tap is ignored, so a second
   * request cannot start during a draw.
   */
  private summon(count: Count) {
    const { info, tickets } = this;
    if (!info || this.draw.isBusy) return;
    const { left_freecnt, left_yuanbaocnt, max_yuanbaocnt, consume_yuanbao, tenconsume_yuanbao } = info;
    if (count === 1 && left_freecnt > 0) return this.ask(FREE, count);
    if ((count === 10 && left_freecnt > count) || !max_yuanbaocnt || tickets >= count) return this.ask(FOR_ITEM, count);
    // The diamond draws left must cover the whole count: with 7 left, ten are refused with a
    // toast, while a single one goes on.
    if (left_yuanbaocnt < count) return Toast.popTip(Lang.LIMIT_CARD_NOCOUNT);
    const moneyInfo = price('realyuanbao', count === 1 ? consume_yuanbao : tenconsume_yuanbao);
    // Too few diamonds lead to an offer to go to the recharge page, and no request is made.
    if (firstShort([moneyInfo], false)) return ConfirmWin.showTips(Lang.DIAMOND_NOT_ENOUGH, () => Vmgr.jump2ViewById(Func.RECHARGE));
    const words = count === 1 ? Lang.LIMIT_CARD_CONTENT : Lang.LIMIT_CARD_CONTENT_TEN;
    // The dialog puts the picture of the money and its amount there.
    const content = StringUtils.format(words, '{0}{1}');
    // Only button 1 of the dialog goes on to the request; any other answer leaves everything as it
    // was.
    ConfirmBuyUseMonWin1.show({ content, moneyInfo, cbFun: (button) => button === 1 && this.ask(FOR_DIAMONDS, count) });
  }

  /**
   * The dialog may be answered after this view has left the stage, and then nothing must be sent
   * from it.
   */
  private ask(type: number, count: Count) {
    if (this.stage) this.draw.ask(() => this._ctrl.requestLuckDrawCard(this.themeId, this.tab_no, type, count));
  }

  /**
   * The end is reported at the cue hit1, so the rewards need not wait for the effect to run out,
   * and also when it is done, in case the cue does not come. The two back effects report nothing;
   * clearing the group removes what is left of them.
   */
  private play() {
    const { grpEffect } = this.ui;
    this.draw.show((end) => {
      for (const dbName of ['xianshizh1_back1', 'xianshizh1_back2']) playOnce(grpEffect, { dbName });
      playOnce(grpEffect, { dbName: 'xianshizh1_fore', cue: (name) => name === 'hit1' && end(), done: end });
    }, () => {
      grpEffect.clear();
      this.showRewards();
    });
  }

  /**
   * The list is taken out of the model before the window opens, so neither the next draw nor the
   * next visit shows it again.
   */
  private showRewards() {
    const { drawCardRewards: rewards } = this._model;
    this._model.drawCardRewards = [];
    if (rewards.length) Vopen('LimitedTimeDrawRewView', { rewards, noSort: true });
  }
}
