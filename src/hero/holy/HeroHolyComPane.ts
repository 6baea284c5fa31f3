/*
 * Carries a page that improves the weapon chosen in `HolyTempleModel`, and leaves the step itself
 * to its subclasses. A click passes `canClick` and reaches `onStreng` or `onBack`, which send
 * their request through `ask`; that locks both buttons until an effect has ended, a reward is
 * shown, or the request has failed. News of the bag or the player's grade runs `refreshView`,
 * which builds the page anew from `_Info` and from the costs that `refreshMeterial` gives. The
 * choice lives in the model, so the arrows and the switch window only set it there and refresh.
 */
import { BagModel } from '../../bag/BagModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { RoleModel } from '../../role/RoleModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import { copyOf } from '../equip/EquipReplaceView';
import { HeroModel } from '../HeroModel';
import { HolyPaneSkin } from './HolyPaneSkin';
import { HolyTempleModel } from './HolyTempleModel';
import { HoTemCnf, type HolyWork } from './HoTemCnf';

const POWER_Y = 470;
const EFFECT = 2.4;
/** Stone is drawn half as large. */
const AWAKE = 0.62;
const ASLEEP = 1.24;
/** The paper has room for so many attributes; more of them scroll. */
const MOST = 4;
/**
 * The height that `fitPaper` reckons for one attribute.
 */
const ROW = 58;
/** What the step costs and its button, and the button alone. */
const FOOT = 214;
const END = 130;

/** A page of the temple that makes one weapon better, step by step. */
export abstract class HeroHolyComPane extends BaseTabPane<typeof HolyPaneSkin> {
  static override skin: object = HolyPaneSkin;
  abstract readonly type: HolyWork;
  /** The animation of a step that went through. */
  protected abstract readonly effect: string;
  /** Nothing is asked while an answer is still to come. */
  protected canClick = true;
  /**
   * Made at the first refresh and then reused: another weapon only loads another animation into
   * it.
   */
  private arm: BaseUIEntity | null = null;

  protected get hoMo(): HolyTempleModel {
    return HolyTempleModel.ins();
  }

  /** Does the player own it? */
  protected get isAcTive(): boolean {
    // A weapon that is not owned still has an `_Info`, but without an Id.
    return !!this.hoMo._Info.Id;
  }

  override onAdded(): void {
    const { btnStreng, btnBack, btnDetail, btnSwitch, btnLeft, btnRight, wearItem } = this.ui;
    const bag = BagModel.ins();
    // A page that comes back starts unlocked, even if it was left while an answer was still to
    // come.
    this.canClick = true;
    // The lock is tested at the click and does not touch `enabled`, which tells whether the step
    // is allowed at all.
    this.addTouchEvent(btnStreng, () => this.canClick && this.onStreng());
    this.addTouchEvent(btnBack, () => this.canClick && this.onBack());
    this.addTouchEvent(btnDetail, () => Vopen('HolyTempleDetailView', this.type, this.hoMo._Info));
    this.addTouchEvent(btnSwitch, () => Vopen('HeroHolyQuickSwitch'));
    this.addTouchEvent(btnLeft, () => this.walk(-1));
    this.addTouchEvent(btnRight, () => this.walk(1));
    this.addTouchEvent(wearItem, () => Vopen('TempleSelHeroView', this.hoMo._Info));
    HeroModel.ins().onEv('HERO_FIGHT_CHANGE', this.powerChanged, this);
    // A failed step brings no effect that would unlock the page, so without these two it would
    // stay locked.
    this.observe(this.hoMo.upOrChaFaile, this.unlock);
    onSetback(this.unlock, this);
    this.refreshOn(
      this.refreshView, bag.postUpdateItem, bag.postUpdateEquipItem, RoleModel.ins().postGrade,
      ...bag.on('BAG_ALL_INFO_BACK', 'BAG_EQUIP_INFO_CAHNGE'),
    );
    // News about the red points changes only the mark of the switch button, so the rest of the
    // page is not rebuilt.
    this.refreshOn(this.showOthersRed, this.hoMo.postTempTab);
  }

  /** Where a weapon stands among all. */
  getAllHeInIndexByItemNo(itemNo: number): number {
    return HoTemCnf.all.indexOf(itemNo);
  }

  selectHoyByIndex(index: number): void {
    // An index outside the list, such as the -1 of an unknown number, keeps the present weapon.
    this.hoMo.setCurrent(HoTemCnf.all[index] ?? this.hoMo.current);
    this.refreshView();
  }

  /** The next step was asked for. */
  protected abstract onStreng(): void;

  /** All steps are to be taken back. */
  protected onBack(): void {}

  /** What the next step costs; nothing at the last one. */
  protected abstract refreshMeterial(): CostInfo[] | undefined;

  /** Why the next step must wait, besides its cost. */
  protected waitsFor(): string {
    return '';
  }

  protected refreshView(): void {
    const { btnStreng, listMeterial, labLock, labActivity, imgMax, attrs } = this.ui;
    const { _Info: arm } = this.hoMo;
    const costs = this.refreshMeterial();
    // A reason to wait is asked for only when the weapon is owned and has a step left, so it never
    // stands beside the note that the weapon is missing or finished.
    const waits = this.isAcTive && costs ? this.waitsFor() : '';
    this.refreItemInfo(arm);
    this.refSkill(arm);
    attrs.rows.replaceAll(HoTemCnf.getAttrList(arm, this.type));
    // This must follow the filling of the attributes, because the height of the paper depends on
    // how many there are.
    this.fitPaper(costs ? FOOT : END);
    listMeterial.show(costs ?? []);
    btnStreng.visible = !!costs;
    // A cost that is short does not disable the button; `onStreng` tests that at the click.
    btnStreng.enabled = this.isAcTive && !waits;
    btnStreng.red = this.isAcTive && HoTemCnf.red(arm.ItemNo, this.type);
    imgMax.visible = this.isAcTive && !costs;
    labLock.text = this.isAcTive ? '' : Lang.HO_TE_NOOPEN;
    labActivity.text = waits;
  }

  protected refSkill(_arm: BagItemInfo): void {}

  protected createExpend(itemNo: number, count: number): CostInfo {
    return price(itemNo, count);
  }

  /** Runs a request: nothing else is asked until its answer, a refusal or a lost line. */
  protected ask(send: (id: number, before: BagItemInfo) => void): void {
    const { _Info: arm } = this.hoMo;
    // The lock comes before the sending, so that an answer or a failure arriving at once can still
    // open it. The state from before the step goes along, to be compared with the result later.
    this.canClick = false;
    send(arm.Id, copyOf(arm));
  }

  /** Plays before the player hears what has become better. The page shows it already. */
  protected playEffect(done: () => void): void {
    playOnce(this.ui.grpEffect, {
      dbName: this.effect, scale: EFFECT,
      // The page stays locked while the animation runs and is free again before `done` opens a
      // window.
      done: () => {
        this.canClick = true;
        done();
      },
    });
  }

  /** Asks whether to take the steps back for diamonds. */
  protected askBack(question: string, diamonds: number, send: () => void): void {
    const { ItemNo, Rare = 1 } = this.hoMo._Info;
    ConfirmBuyUseMonWin.show({
      content: StringUtils.format(question, '{0}{1}', ColorUtil.getColorByQuality(Rare), Conf.ItemData[ItemNo]?.ItemName),
      moneyInfo: { ...price('realyuanbao', diamonds), showAdd: true }, btnLabels: [Lang.CANCEL, Lang.CONFIRM],
      // Button 1 is the second label, the confirmation; with any other number nothing is sent.
      cbFun: (button) => button === 1 && send(),
    });
  }

  protected showReturned(reward: readonly RewardEntry[] | undefined, content: string): void {
    // Taking steps back plays no effect, so the lock is opened here.
    this.canClick = true;
    this.refreshView();
    Vopen('RewardPromptPop', { data: RewardHelp.allRewardInfo(reward), content });
  }

  private fitPaper(foot: number) {
    const { paper, scroll, attrs, grpAbove } = this.ui;
    scroll.bottom = foot;
    // With `scroll.top` at 210 and the larger foot of 214, three attributes give 210 + 174 + 214 =
    // 598. Six are capped at four rows and give 210 + 232 + 214 = 656, and the rest is reached by
    // scrolling.
    paper.height = scroll.top + Math.min(attrs.rows.length, MOST) * ROW + foot;
    grpAbove.bottom = paper.height;
  }

  private refreItemInfo(arm: BagItemInfo) {
    const { stars, wearItem, btnWear, labScore } = this.ui;
    const { Rare = 1, Streng = 0, WearId, Appreisal = 0, Id } = arm;
    this.refreItemName(arm);
    stars.value = Streng;
    labScore.text = Id ? `${Lang.APPREISAL2}${Appreisal}` : '';
    wearItem.visible = !!Id;
    // An owned weapon that nobody wears shows `btnWear` together with an emptied `wearItem`; one
    // that is not owned shows neither.
    btnWear.visible = !!Id && !WearId;
    if (WearId) wearItem.data = HeroModel.ins().heroInfo[Number(WearId)] ?? null;
    else wearItem.setNull();
    this.showOthersRed();
    // An owned weapon takes the animation of its rarity, or one named by the last two digits of
    // its number; one not owned goes by the last digit. Without an `ItemDB`, number 4112 gives
    // `12cheng` at 0.62 when owned and `2hui` at 1.24 when not.
    const [name, scale] = Id ? [HoTemCnf.remoulCnf(arm.ItemNo)[Rare]?.ItemDB ?? `${arm.ItemNo % 100}cheng`, AWAKE] : [`${arm.ItemNo % 10}hui`, ASLEEP];
    this.arm ??= createDB(name, 0, 0, this.ui.imgIcon);
    Object.assign(this.arm.refresh(name), { scaleX: scale, scaleY: scale });
  }

  private showOthersRed() {
    const { ItemNo } = this.hoMo._Info;
    // The present weapon is left out, since its own step is marked on `btnStreng`.
    this.ui.btnSwitch.red = HoTemCnf.all.some((no) => no !== ItemNo && this.hoMo.getRedPoint(3, no));
  }

  private refreItemName(arm: BagItemInfo) {
    const { labName } = this.ui;
    // A refinement of 0, or none, adds nothing to the name; a refinement of 3 adds ` +3`.
    labName.text = `${HoTemCnf.nameOf(arm)}${arm.RefineGrade ? ` +${arm.RefineGrade}` : ''}`;
    labName.colour = ColorUtil.getColorByQuality(arm.Rare ?? 1, false, true);
  }

  private walk(step: number) {
    const { length } = HoTemCnf.all;
    // Adding the length keeps the sum from going below zero, so the walk goes round. Among five
    // weapons, a step back from 0 gives (0 - 1 + 5) % 5 = 4, and a step on from 4 gives 10 % 5 =
    // 0.
    this.selectHoyByIndex((this.getAllHeInIndexByItemNo(this.hoMo._Info.ItemNo) + step + length) % length);
  }

  private unlock() {
    this.canClick = true;
  }

  /** Whosever it is. */
  private powerChanged(old: number, power: number) {
    if (this.hoMo._Info.WearId) FightNumChangeCom.isShowNumChange(old, power, POWER_Y);
  }
}
