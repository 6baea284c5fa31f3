/*
 * Shows what an attempt at the dreamland boss has brought. Damage and rewards come from the battle
 * view at once; score and rank wait for the dreamland's answer. For that, open keeps the entry
 * known so far, ask requests a fresh one three frames later, and the model's post leads to
 * showEntry, which shows the difference between the two. Closing also closes the battle view
 * beneath and, after a win, tells the model.
 */
import { WON } from '../../../battle/sim/fightTypes';
import { frames } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vclose } from '../../../framework/view/ViewMgr';
import { type RewardEntry, RewardHelp } from '../../../records/RewardHelp';
import { BasePropItemWithName } from '../../../ui/item/BasePropItemWithName';
import { RewardModel } from '../../../ui/reward/RewardModel';
import type { Params } from '../../../battle/flow/Mode';
import type { DamageChallenge } from '../../../battle/view/DamageChallenge';
import { ThemeActBossResultSkin } from './ThemeActBossResultSkin';

/**
 * Has to equal the fightType of ThemeActBossFightView; the title is looked up by it.
 */
const MODE = 31;
const COLUMNS = 4;
const HIGHEST = 210;
/** Names are larger than the icons. */
const PAD = { left: 20, right: 20, top: 4, bottom: 8 };
/** Who has no rank is behind all. */
const LAST = 100;

/** What the dreamland knows of the player and a boss. */
interface Entry {
  readonly max_jifen?: number;
  /**
   * Smaller is better: going from 40 to 25 is a climb of 15.
   */
  readonly rank_percent?: number;
  /**
   * An empty list and a missing one differ: empty means no first-time reward is left, missing
   * means nothing is known, and ask then changes nothing.
   */
  readonly finfo?: readonly RewardEntry[];
}

/** The result of an attempt at the boss of the dreamland: the damage, and what has become of score and rank by it. */
export class ThemeActBossFightResultView extends BaseWin<typeof ThemeActBossResultSkin> {
  static override skin: object = ThemeActBossResultSkin;
  static override readonly keepUnderVisible = true;
  protected fightParams: Params = [];
  private view: DamageChallenge | null = null;
  private old: Entry = {};
  private isWin = false;

  override initUI(): void {
    super.initUI();
    const { btnOk, typeLabel, lblEmpty } = this.ui;
    this.state = this.look;
    typeLabel.text = Conf.HeroArrayName[MODE]?.Name ?? '';
    lblEmpty.text = Lang.NOREWARDNOW;
    this.addTouchEvent(btnOk, () => this.onOk());
    // The answer to the request in ask arrives here. Without the feature an empty entry is shown:
    // score 0 and no rank.
    this.observe('DreamLandModel.postEnterInfo', () => this.showEntry(feature('DreamLandModel')?.getEnterInfo ?? {}));
  }

  /**
   * Read once in initUI to set the state, which decides the button's label; the floating variant
   * overrides it.
   */
  protected get look(): 'win1' | 'win2' {
    return 'win1';
  }

  override open(view: DamageChallenge, params: Params = []): void {
    super.open();
    const { comRewardView, lblHurt, gpBest, gpRank, imgFirst } = this.ui, { fightResult, hurt } = view;
    this.view = view;
    this.fightParams = params;
    // Must be taken before ask sends its request, since the model's entry is then renewed and no
    // rise could be worked out.
    this.old = feature('DreamLandModel')?.getEnterInfo ?? {};
    this.isWin = fightResult?.result === WON;
    comRewardView.setFightResultTitle(true);
    comRewardView.addDB();
    // The window may be gone by the next frame, so the stage is checked before the animation
    // starts.
    frames.nextFrame(() => comRewardView.stage && comRewardView.playZoom());
    lblHurt.text = CommonUtils.transNum(hurt);
    // The dreamland tells them.
    gpBest.visible = gpRank.visible = false;
    imgFirst.visible = this.isWin;
    this.showRewards(fightResult?.['rinfo'] ?? []);
    TimerMgr.ins().setDelayFrame(3, this.ask, this, []);
  }

  private showRewards(entries: readonly RewardEntry[]) {
    const { listAward, scroller, lblEmpty } = this.ui, order = RewardModel.ins();
    const items = RewardHelp.allRewardInfo(entries).sort((a, b) => order.sortFReward(a, b));
    // Set before the list is filled, so that the rows made for it get the dark look.
    listAward.onRowMade = (_, row) => ((row as BasePropItemWithName).isDark = true);
    EuiUtils.setList(listAward, items, BasePropItemWithName);
    EuiUtils.autoTileOrHorizontalLayout(listAward, items, COLUMNS, 20, 40).pad = PAD;
    // The list is as high as its content up to HIGHEST: 150 stays 150, while 300 becomes 210 and
    // the rest is scrolled to.
    Object.assign(scroller, { width: listAward.contentWidth, height: Math.min(HIGHEST, listAward.contentHeight) });
    lblEmpty.visible = !items.length;
  }

  /** The boss was beaten before: nothing comes of it for the first time. */
  private ask() {
    const { imgFirst, lblEmpty, listAward } = this.ui, [themeact, tab, boss] = this.fightParams;
    if (this.isWin && this.old.finfo && !this.old.finfo.length) {
      imgFirst.visible = false;
      lblEmpty.visible = !listAward.rows.length;
    }
    // Sent after a defeat as well, since score and rank are filled in only by its answer.
    call('DreamLandCtrl.requeseBossEnter', themeact, tab, boss);
  }

  private showEntry({ max_jifen: best = 0, rank_percent: percent }: Entry) {
    const { gpBest, lblBest, lblBestUp, imgBest, gpRank, lblRank, lblRankUp, imgRank } = this.ui, { old } = this;
    // A best of 1200 after 1000 gives a rise of 200. Without an earlier rank LAST counts, so a
    // first rank of 30 percent is a climb of 70. Zero or less keeps arrow and badge hidden.
    const up = best - (old.max_jifen ?? 0), climbed = (old.rank_percent ?? LAST) - (percent ?? LAST);
    gpBest.visible = gpRank.visible = true;
    lblBest.text = CommonUtils.transNum(best);
    lblBestUp.visible = imgBest.visible = up > 0;
    lblBestUp.text = `↑${CommonUtils.transNum(up)}`;
    lblRank.text = percent ? StringUtils.format(Lang.DREAMLAND_TXT_RANK_RATE, percent) : Lang.NOT_LISTED;
    lblRankUp.visible = imgRank.visible = climbed > 0;
    lblRankUp.text = `↑${climbed}%`;
  }

  protected onOk(): void {
    this.closeSelf();
  }

  override close(): void {
    super.close();
    // If the window closes within the three frames, ask must not run any more.
    TimerMgr.ins().removeAll(this);
    const { view, isWin } = this;
    // Forgotten before it is closed, so that a further call of close finds no view to close again.
    this.view = null;
    if (view) Vclose(view);
    if (isWin) call('DreamLandModel.postBattleFinish');
  }
}
