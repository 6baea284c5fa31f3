/*
 * Holds five tabs in one window, under a shared head that names the running phase and counts down
 * to the next change. Opening chooses a tab and asks for the state; the answer comes through
 * postTop, and refView writes the head and sets the next timer. When the countdown or the timer
 * ends, stageEnded asks again and tells the panes, which keeps the window going by itself. Winners
 * of a draw appear as a banner over the tab of guesses, until the draw's end is announced or the
 * window closes.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts, RowTap, Visual } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onNews } from '../../../framework/event/onNews';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { DateUtils } from '../../../framework/util/DateUtils';
import { SECOND } from '../../../framework/util/milliseconds';
import { StringUtils } from '../../../framework/util/StringUtils';
import { asText } from '../../../framework/util/TextFlowMaker';
import { Stamp } from '../../../framework/util/timeStyles';
import { utilHooks } from '../../../framework/util/utilHooks';
import { viewCode } from '../../../framework/view/ViewCode';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { full } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakWinBase } from '../PeakWinBase';
import { Phase, type PeakStage, Stage } from '../stageOf';

const TOP = 84;
/**
 * A pane begins at 84, or at 84 + 146 = 230 while the head is shown above it.
 */
const HEAD = 146;
const MUSIC = 148;
/**
 * The place of the guesses in TABS; banners are shown on this tab only.
 */
const GUESSES = 3;

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'peak_bg1_jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: { is: 'Group', left: 0, right: 0, top: TOP, bottom: 136 },
  grpHead: { is: 'Group', left: 0, right: 0, top: TOP, height: HEAD, visible: false, parts: { head: { is: 'ContestHead' } } },
  comTopView: { is: 'TopStrip', title: '巅峰对决', moneys: [2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

/** Where it says how the day stands, its pane begins below that. */
const TABS = [
  { title: '群英', icon: 'icon/funcicons/champion.png', pane: 'PeakTopView', help: 364 },
  { title: '比赛', icon: 'icon/funcicons/arena.png', pane: 'PeakMatchView', help: 364, hasHead: true },
  { title: '预测', icon: 'icon/funcicons/rank.png', pane: 'PeakPredictionView', help: 366 },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', pane: 'PeakGuessView', help: 365, hasHead: true },
  { title: '赛程', icon: 'icon/funcicons/tasks.png', pane: 'PeakCourseView', help: 367, hasHead: true },
] as const;

/** Shows who has won in a draw; `clean` takes it away before its end. */
interface DrawBanner extends Visual {
  data: string;
  clean(): void;
}

/** The peak championship: its best, the player's matches, predictions, guesses, and the whole course. */
export class PeakMainView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  override bgSoundId = MUSIC;
  private tab = 0;
  /** The winners of the last draw. */
  private packageEff: DrawBanner | null = null;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs } = this.ui, { postTop, pushPackage, packageShowEnd } = this.model;
    this.setTabParent(grpPanel);
    // Panes are added in the order of TABS, because one index chooses the button, the help and the
    // pane.
    for (const { pane } of TABS) this.addTabPane(pane, undefined, 100);
    tabs.rows.replaceAll([...TABS]);
    this.addTouchList(tabs, ({ index }: RowTap<unknown>) => this.choose(index));
    this.observe(postTop, () => this.refView());
    // A device that slept has not counted.
    const scene = GameSceneModel.ins();
    // A new day and a regained connection are handled like the end of a phase: ask for the state
    // and refresh the panes.
    onNews([...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS')], this.stageEnded, this);
    this.observe(pushPackage, (draw) => this.pushPackage(draw));
    this.observe(packageShowEnd, () => this.removeBanner());
  }

  override open(tab = 0): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.choose(tab);
    this.getData();
  }

  override close(): void {
    super.close();
    this.removeBanner();
    // The timer of refView belongs to this view and would go on asking after the window has
    // closed.
    TimerMgr.ins().removeAll(this);
    this.ctrl.sendExit();
  }

  getData(): void {
    this.ctrl.sendTop();
  }

  /** The tab says itself how the day stands, or does so no more. */
  hideInfo(isHidden = true): void {
    this.showHead(!isHidden);
  }

  private choose(tab: number) {
    const { help } = TABS[tab]!;
    this.tab = tab;
    this.setBtnHelp(help);
    // Set before the pane is shown, so that a pane which calls hideInfo while it comes up has the
    // last word.
    this.showHead('hasHead' in TABS[tab]!);
    this.showTabView(tab);
  }

  private showHead(isShown: boolean) {
    const { grpHead, grpPanel } = this.ui;
    grpHead.visible = isShown;
    grpPanel.top = isShown ? TOP + HEAD : TOP;
  }

  // How the day stands

  /** Names what runs and counts to the next change, and then asks again. */
  private refView() {
    // Two times matter here: `until` is when the state changes, `counted` is what the clock runs
    // to. They can differ.
    const { model } = this, { state: stage } = PeakHelper, { until, counted } = stage, timers = TimerMgr.ins();
    const { title, words } = this.wordsOf(stage), isCounted = stage.state1 !== Stage.SEASON_OVER;
    // Once the season is over there is nothing to count, so the head gets 0 as its end and the
    // timer below has to watch for the change.
    this.ui.head.show({ title, words, end: isCounted ? counted : 0, done: () => this.stageEnded() });
    // After the matches of a day players count to those of the next one, but the day ends before.
    timers.remove(this.stageEnded, this);
    // Needed only where the clock of the head does not end at the change itself; with equal times
    // its `done` already calls stageEnded. Server time is in seconds and the delay in
    // milliseconds, so 120 seconds left become 120,000.
    if (until !== counted || !isCounted) timers.delayTimer((until - utilHooks.serverTime()) * SECOND, this.stageEnded, this);
    if (PeakHelper.isInTime) model.postStateChage();
  }

  /**
   * Closes the circle: the answer to getData runs refView, which sets the next countdown. The
   * panes are told at once and do not wait for that answer.
   */
  private stageEnded() {
    this.getData();
    this.model.postStateChage();
  }

  private wordsOf(stage: PeakStage): { title: string; words: string } {
    const { state1, state2, until } = stage;
    if (state1 === Stage.MATCHES) {
      // During the matches state2 has to be one of these three phases, as there are no words for
      // another value.
      const phases = { [Phase.PREPARE]: Lang.PLATFORM_PEAK38, [Phase.GUESS]: Lang.PLATFORM_PEAK39, [Phase.FIGHT]: Lang.PLATFORM_PEAK40 };
      return { title: PeakHelper.boutName(stage), words: phases[state2 as 1 | 2 | 3] };
    }
    if (state1 === Stage.CLOSED) {
      // Here `until` is also shown as a date within the title, as in 下届巅峰赛：05月06日.
      const date = DateUtils.getFormatByTimeStamp(until, Stamp.MONTH_AND_DAY);
      return { title: StringUtils.format(Lang.PLATFORM_PEAK34, date), words: Lang.PLATFORM_PEAK35 };
    }
    const titles = {
      [Stage.BEFORE]: Lang.PLATFORM_PEAK37, [Stage.DAY_OVER]: Lang.PLATFORM_PEAK54, [Stage.SEASON_OVER]: Lang.PLATFORM_PEAK41,
      [Stage.SETTLING]: Lang.PLATFORM_PEAK90,
    };
    // MATCHES and CLOSED have returned above, so the stages left are those with an entry in the
    // table.
    return { title: titles[state1 as 1 | 3 | 4 | 5], words: Lang.PLATFORM_PEAK36 };
  }

  // Lucky bags

  private pushPackage({ lucky = [], reward = [] }: Partial<cpfleaguechampion.S2c_rest_lucky>) {
    // A draw without winners, or one that comes while another tab is open, is dropped and not
    // shown later.
    if (this.tab !== GUESSES || !lucky.length) return;
    const Banner = viewCode.find('PeakPackageEff') as (new () => DrawBanner) | null;
    // The banner is looked up by name and may not be found, and then nothing is shown. One that is
    // still up is kept, and the next draw only changes its text.
    if (!this.packageEff && Banner) {
      this.packageEff = new Banner();
      Object.assign(this.packageEff, { midX: 0, top: 80 });
      this.add(this.packageEff);
    }
    const things = reward.map(({ tagtype, no = 0, count }) => {
      // Items are named by their number, other things by their tagtype. One that the tables do not
      // know gets an empty name but keeps its count.
      const name = tagtype === 'item' ? Conf.ItemData[no]?.ItemName : Conf.ItemVirtualData[tagtype]?.ItemName;
      return StringUtils.format(Lang.PLATFORM_PEAK46, name ?? '', count);
    });
    const all = (words: readonly string[]) => words.join(Lang.PLATFORM_PEAK47);
    if (this.packageEff) this.packageEff.data = StringUtils.format(Lang.PLATFORM_PEAK45, all(lucky.map(asText)), all(things));
  }

  private removeBanner() {
    // Does nothing without a banner, so closing and the end of a draw may both call it. Forgetting
    // the banner lets the next draw make a new one.
    this.packageEff?.clean();
    this.packageEff?.removeSelf();
    this.packageEff = null;
  }
}
