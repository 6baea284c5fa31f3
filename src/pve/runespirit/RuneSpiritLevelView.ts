/*
 * Runs the screen of one chapter: it asks for passes, rule and daily rewards, and redraws each
 * part when the model reports it. showPasses compares the current pass with lastIndex to tell a
 * first display from a won pass. After a win, control goes from turn through an effect to moveUp
 * and arrive, under a lock that stopTurning releases. Buttons only start battles, requests or
 * dialogs; their results come back through the same observers.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { clamp, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { line } from '../../framework/net/line';
import { onSetback } from '../../framework/net/setback';
import { lockUntil } from '../../framework/util/lockUntil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin1 } from '../../ui/dialog/ConfirmBuyUseMonWin1';
import { Toast } from '../../ui/toast/Toast';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import type { RuneSpiritLevelItem } from './RuneSpiritLevelItem';
import { RuneSpiritLevelSkin } from './RuneSpiritLevelSkin';
import { type Chapter, ChapterState, PassState, RewardState, RuneSpiritModel } from './RuneSpiritModel';
import { RuneSpiritRewardItem } from './RuneSpiritRewardItem';
import { TEAMS } from './skipPass';

/** The places on the ring, from the current pass on. */
const SPOTS = [
  { x: 264, y: 414, scale: 1 }, { x: 543, y: 664, scale: 0.6 }, { x: 572, y: 402, scale: 0.58 }, { x: 435, y: 231, scale: 0.55 },
  { x: 160, y: 231, scale: 0.55 }, { x: 28, y: 402, scale: 0.58 }, { x: 62, y: 664, scale: 0.6 },
] as const;
const TURN_MS = 300;
const STEP = 200;
const BOX = 84;
/**
 * After this chapter no next one is announced.
 */
const LAST_CHAPTER = 3;
const SETTLE_FRAMES = 3;

/** A chapter of the rune spirits: its passes stand on a ring, which turns when one is won. */
export class RuneSpiritLevelView extends BaseWin<typeof RuneSpiritLevelSkin> {
  static override skin: object = RuneSpiritLevelSkin;
  static override readonly keepUnderVisible = true;
  diffNo = 0;
  private opened!: Chapter;
  private current: rune_spirit_fight.Pass | undefined;
  /** The current pass that was shown last. */
  private lastIndex: number | undefined;
  /** Those that are to be seen, from the front on. */
  private ring: RuneSpiritLevelItem[] = [];
  /**
   * Items are kept by index and reused from one reply to the next; clearRewards empties the list
   * when the view opens or closes.
   */
  private readonly rewards: RuneSpiritRewardItem[] = [];
  private rift: BaseUIEntity | null = null;
  /**
   * Releases the lock of a running turn; undefined while nothing turns.
   */
  private unlock: (() => void) | undefined;

  /** A new main record may have taken the place of the one that it was opened with. */
  get chapter(): Chapter {
    return RuneSpiritModel.ins().chapterOf(this.diffNo, this.opened.no) ?? this.opened;
  }

  /**
   * The order matters: the pillar at index i shows the pass at index i of the sorted list.
   */
  private get pillars(): readonly RuneSpiritLevelItem[] {
    const { level0, level1, level2, level3, level4, level5, level6 } = this.ui;
    return [level0, level1, level2, level3, level4, level5, level6];
  }

  override initUI(): void {
    super.initUI();
    const { btnFight, btnRefresh, btnRewards, cbxSkip } = this.ui, model = RuneSpiritModel.ins();
    this.addTouchEvent(btnFight, () => this.fight());
    this.addTouchEvent(btnRefresh, () => this.drawRule());
    this.addTouchEvent(btnRewards, () => Vopen('RuneSpiritDayRewardView', this.diffNo));
    this.addEUIEvent(cbxSkip, 'change', () => RuneSpiritCtrl.ins().sendCheckSkipBox(cbxSkip.selected ? 1 : 0));
    this.observe(model.postUpdatePassUI, this.showPasses);
    this.observe(model.postUpdateRule, this.showRule);
    this.observe(model.postUpdateMainUI, this.lookAgain);
    this.observe(model.postUpdateRewardUI, this.showRewards);
    this.observe(model.postUnlockDayReward, this.showRewards);
    // A fight can change the passes and rewards, so both are asked for again when its view closes.
    this.addEUIEvent(Vmgr, 'close', ({ data }) => (data as ViewClass).name === 'RuneSpiritFightView' && this.ask());
    // A tap flips the box on screen before the server has answered; after a setback it is set back
    // to the model's value.
    onSetback(this.showSkip, this);
  }

  override open(diff: number, chapter: Chapter): void {
    super.open();
    this.diffNo = diff;
    this.opened = chapter;
    // Forgets the chapter shown before, so the first reply places the ring without turning it.
    this.lastIndex = undefined;
    this.clearRewards();
    // img_biaoti_biaoti{1..3}_png
    this.setImgTitle(`img_biaoti_biaoti${chapter.no}_png`);
    this.ui.labDiff.runs = TextFlow(RuneSpiritHelper.nameOf(diff, true));
    this.ask();
    // Shows the rule that is already known while the requests are on their way.
    this.showRule();
  }

  override close(): void {
    super.close();
    // Removes a scroll that showRewards may have scheduled and that would otherwise run on the
    // closed view.
    TimerMgr.ins().removeAll(this);
    this.clearRewards();
  }

  private clearRewards() {
    // splice(0) returns the items and empties the list in one step, so showRewards creates new
    // ones next time.
    for (const item of this.rewards.splice(0)) item.removeSelf();
  }

  ask(): void {
    RuneSpiritCtrl.ins().sendChooseChap(this.diffNo, this.chapter.no);
    RuneSpiritCtrl.ins().sendGetDayRewardUI(this.diffNo);
  }

  /** Another day or another season has begun. With the season the chapter is over. */
  private lookAgain() {
    if (this.chapter.condition_no) RuneSpiritCtrl.ins().sendGetDayRewardUI(this.diffNo);
    else this.expire();
  }

  // The ring

  private showPasses({ pinfo = [], rule }: Partial<rune_spirit_fight.S2c_pass_ui>) {
    // That of the chapter before may come first.
    if (rule?.diff_no !== this.diffNo || rule.chap_no !== this.chapter.no) return;
    const passes = [...pinfo].sort((a, b) => a.no - b.no), found = passes.findLastIndex(({ status }) => status === PassState.CURRENT);
    // With no current pass the index is the number of passes, which stands for a finished chapter.
    // A turn needs an earlier index that differs from this one.
    const index = found < 0 ? passes.length : found, turns = this.lastIndex !== undefined && this.lastIndex !== index;
    // During a turn the won pass is placed in front once more, so that it can be seen to go. If
    // lastIndex was 2 and the current pass is now at 3, first is 2.
    const first = turns ? index - 1 : index;
    // A new reply can arrive in the middle of a turn. The old tweens must end before the pillars
    // are placed again, and the old lock before another is taken.
    this.stopTurning();
    // If none was found the index is -1 and this becomes undefined, which showButtons takes as a
    // finished chapter.
    this.current = passes[found];
    this.lastIndex = index;
    this.ring = [];
    this.pillars.forEach((pillar, i) => {
      const levelInfo = passes[i];
      pillar.visible = !!levelInfo && i >= first;
      if (levelInfo && i >= first) this.stand(pillar, levelInfo, i, first);
    });
    this.openRift();
    if (turns) this.turn();
    this.showButtons();
  }

  private stand(pillar: RuneSpiritLevelItem, levelInfo: rune_spirit_fight.Pass, index: number, first: number) {
    // Spots are counted from the front: with first at 2, pillar 2 takes spot 0 and pillar 3 takes
    // spot 1.
    const spot = SPOTS[index - first];
    pillar.state = index === first ? 'current' : 'next';
    pillar.data = { levelInfo, chapNo: this.chapter.no, diffNo: this.diffNo, index };
    this.ring.push(pillar);
    if (spot) Object.assign(pillar, spot);
    else PHPReportAPI.ins().error(`封魔圣柱${index}_${first}`);
  }

  private openRift() {
    // The rift is made once and then kept, however often the passes are shown.
    if (this.rift) return;
    const { grpRing } = this.ui;
    createDB('xukongliefeng4', 360, 720, grpRing, 1, 1, 0);
    this.rift = createDB('xukongliefeng1', 360, 600, grpRing, 1, 1, 1);
  }

  /** The one in front has been won: it goes, and the others move up. */
  private turn() {
    // Taking the front pillar out shifts the others by one: a ring of 2, 3, 4 becomes 3, 4, so
    // pillar 3 now belongs to spot 0 and moveUp can use the plain index.
    const { grpRing } = this.ui, gone = this.ring.shift();
    if (gone) gone.visible = false;
    // showPasses calls openRift before a turn, so the rift exists here. It stays hidden until
    // stopTurning shows it again.
    this.rift!.visible = false;
    this.unlock = lockUntil(this);
    // The pillars move only when this effect is done; the lock is held until then and through the
    // movement.
    playOnce(grpRing, { dbName: 'xukongliefeng3', x: 360, y: 720, endsByTouch: true, done: () => this.moveUp() });
  }

  private moveUp() {
    const [front] = this.ring;
    this.ring.forEach((pillar, i) => Tween.of(pillar).to({ ...SPOTS[i]! }, TURN_MS));
    // Waits as long as the pillars move, so arrive runs when the front one has reached its spot.
    if (front) return void Tween.of(front).wait(TURN_MS).call(() => this.arrive(front));
    // The ring is empty because the last pass was won, so there is nothing to arrive and the turn
    // ends here.
    this.stopTurning();
    if (this.chapter.no < LAST_CHAPTER) Vopen('RuneSpiritNewOpen', this.chapter.no + 1);
  }

  private arrive(front: RuneSpiritLevelItem) {
    playOnce(this.ui.grpRing, { dbName: 'xukongliefeng2', x: 360, y: 600 });
    front.state = 'current';
    // The data is given again as a new object after the state has changed, so that the item can
    // redraw itself as the current one.
    front.data = { ...front.data };
    this.stopTurning();
  }

  /**
   * Also called when nothing is turning, hence the checks. Clearing the release function keeps it
   * from being called twice for one lock.
   */
  private stopTurning() {
    for (const pillar of this.pillars) Tween.stop(pillar);
    if (this.rift) this.rift.visible = true;
    this.unlock?.();
    this.unlock = undefined;
  }

  // The battle

  private showButtons() {
    const { btnFight, cbxSkip, labDone } = this.ui, hasPass = !!this.current;
    btnFight.visible = hasPass;
    labDone.visible = !hasPass;
    // The box for skipping appears from the difficulty SkipOpen upwards, and only while a pass is
    // left to fight.
    cbxSkip.visible = hasPass && this.diffNo >= Conf.RuneSpiritCnf.SkipOpen;
    this.showSkip();
  }

  /** The box says what the server knows: each tap turns it round there. */
  showSkip(): void {
    this.ui.cbxSkip.selected = !!RuneSpiritModel.ins().mainInfo?.skip;
  }

  private fight() {
    const { current, diffNo, chapter, ui: { cbxSkip } } = this, fight = FightCtrl.ins();
    // Nothing starts unless the pass is the current one and no fight view is found for either of
    // the types in TEAMS that could already be in use.
    if (current?.status !== PassState.CURRENT || TEAMS.some((type) => fight.returnFightView(type))) return;
    if (cbxSkip.visible && cbxSkip.selected) {
      // Skipping asks for the formation first instead of opening a fight; a tap while another
      // request is pending is ignored.
      if (!line.to?.isAsking) RuneSpiritCtrl.ins().sendGetFormation(diffNo, chapter.no, current.no);
    } else fight.openFight(TEAMS[0]!, { hidePause: true }, diffNo, chapter.no, current.no, chapter.condition_no);
  }

  // The rule

  private showRule() {
    const { labRule, btnRefresh } = this.ui, { status, refresh_times, condition_no } = this.chapter;
    // The number of redraws made is also the index of the next price. With three prices, 2 still
    // finds the last one, and 3 disables the button.
    btnRefresh.enabled = status === ChapterState.RUNNING && refresh_times < Conf.RuneSpiritCnf.Refresh.length;
    labRule.text = RuneSpiritHelper.ruleText(condition_no);
  }

  private drawRule() {
    const { diffNo, chapter: { no, refresh_times } } = this, price = Conf.RuneSpiritCnf.Refresh[refresh_times] ?? 0;
    const draw = () => RuneSpiritCtrl.ins().sendRefreshRule(diffNo, no);
    // What it costs next is on its way.
    if (line.to?.isAsking) return;
    // A price of 0 draws at once, without a dialog.
    if (!price) return draw();
    // The text is formatted with '{0}{1}' itself, which leaves these placeholders in the content
    // handed to the dialog.
    ConfirmBuyUseMonWin1.show({
      content: StringUtils.format(Lang.RUNE_SPIRIT_TIPS4, '{0}{1}'), btnLabels: [Lang.CANCEL, Lang.CONFIRM],
      moneyInfo: { type: MoneyType.RealYuanBao, needNum: price }, cbThisObj: this,
      // Buttons are numbered in the order of btnLabels, so 1 is the confirmation. The balance is
      // compared at that moment, not when the dialog opens.
      cbFun: (button) => {
        if (button !== 1) return;
        if (RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao) < price) Toast.popTip(Lang.LIFE_RESET_TIP1);
        else draw();
      },
    });
  }

  // The daily rewards of the chapter

  private showRewards({ diff_no, isLock, rinfo = [] }: Partial<rune_spirit_fight.S2c_reward_ui>) {
    if (diff_no !== this.diffNo) return;
    // The reply covers the whole difficulty, so the other chapters are filtered out. The filter
    // makes a new array, and sorting it leaves the reply as it was.
    const own = rinfo.filter(({ chap_no }) => chap_no === this.chapter.no).sort((a, b) => a.pass_no - b.pass_no);
    const { length } = own, { bar, grpItems } = this.ui, earned = own.filter(({ status }) => status !== RewardState.EARLY).length;
    own.forEach((entry, i) => {
      // Creates an item only where none exists yet, each 200 to the right of the one before.
      const item = (this.rewards[i] ??= grpItems.add(Object.assign(new RuneSpiritRewardItem(), { x: i * STEP })));
      item.data = { ...entry, index: i + 1, isLock: isLock === 1 };
    });
    // Four entries need 3 * 200 + 84 = 684; with none the width stays at 84.
    grpItems.width = Math.max(0, length - 1) * STEP + BOX;
    bar.visible = length > 0;
    bar.width = Math.max(1, length - 1) * STEP;
    // The bar spans the gaps between the boxes. With 4 entries there are 3 gaps, so 2 earned give
    // 200 / 3, about 66.7, which reaches the third box. The minimum of 1 avoids a division by zero
    // for a single entry.
    bar.value = (100 * earned) / Math.max(1, length - 1);
    // The count of earned entries serves as an index: with 2 earned this is the third item, and
    // there is none once all are earned.
    this.rewards[earned]?.refreshItem();
    const ready = own.findIndex(({ status }) => status === RewardState.READY);
    // Scrolls to the first reward that can be claimed, or else to the index after the earned ones.
    // The delay gives the new widths time to settle before scrollTo reads them.
    TimerMgr.ins().setDelayFrame(SETTLE_FRAMES, this.scrollTo, this, [ready < 0 ? earned : ready]);
  }

  private scrollTo(index: number) {
    const { scroll, grpItems } = this.ui;
    // Keeps the position within the content. At a content width of 684 and a visible width of 600,
    // index 2 asks for 400 and gets 84; content that fits stays at 0.
    scroll.scrollX = clamp(index * STEP, 0, Math.max(0, grpItems.width - scroll.width));
  }
}
