/*
 * Shows one tier of the level investment at a time: banner, buy button, and a list whose rows pair
 * a paid task with its free one. The tier number is the key to it all: it picks the view type, the
 * task types, the config row and the red points. `choose` sets the tier and sends the requests;
 * the answers come back as task events or 'MAINUIBACK', and `update` then redraws from the models.
 * Until both task lists of the tier are known, `levelsOf` gives nothing and only the tabs, banner
 * and button are shown.
 */
import type { Parts } from '../../engine';
import { delayFrame } from '../../framework/event/marks';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Lang } from '../../framework/config/Lang';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { SoundId } from '../../framework/sound/SoundId';
import { full, onPicture } from '../../ui/kit/look';
import { TaskCtrl } from '../task/TaskCtrl';
import { TaskHelper } from '../task/TaskHelper';
import { type Task, TaskModel, TaskStatus } from '../task/TaskModel';
import { InvestToPassType, passInvestRow, PassInvestTaskTypes, PassInvestViewTypes, TaskTypeToFreeType } from './investTabs';
import { PassinvestCtrl } from './PassinvestCtrl';
import type { PassLevel } from './PassinvestItemRenderer';
import { PassinvestModel } from './PassinvestModel';
import type { PassTab } from './PassinvestTabItem';

/**
 * The height that the strip of tabs takes up. In the state 'showTab' the heads move from 236 to
 * 308 and the list from 288 to 360; without tabs both close the gap.
 */
const TABS = 72;
const head = 236;

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 0, bottom: 16, parts: {
      banner: { is: 'Banner', left: 14, right: 14, top: 14, height: 210, source: 'ui2/welfare/pass_invest.jpg' },
      imgSum: { is: 'Picture', left: 40, top: 152, height: 62 },
      labRule: { is: 'Label', ...onPicture.body, left: 42, top: 90, lineGap: 2 },
      tabList: {
        is: 'List', rowClass: 'PassinvestTabItem', midX: 0, top: head, row: { gap: 10 }, visible: false, in: { showTab: { visible: true } },
      },
      grpHead: {
        is: 'Group', left: 26, right: 26, top: head, height: 44, in: { showTab: { top: head + TABS } }, parts: {
          imgFree: { is: 'Picture', left: 8, width: 128, top: 0, bottom: 0, source: 'kit/badge-blue' },
          labFree: { is: 'Label', ...onPicture.strong, left: 8, width: 128, midY: 0, alignX: 'middle', text: '免费' },
          imgPaid: { is: 'Picture', left: 150, width: 240, top: 0, bottom: 0, source: 'kit/badge-gold' },
          labPaid: { is: 'Label', ...onPicture.strong, left: 150, width: 240, midY: 0, alignX: 'middle', text: '投资奖励' },
        },
      },
      scroll: {
        is: 'ListBox', left: 26, right: 26, top: head + 52, bottom: 20, in: { showTab: { top: head + 52 + TABS } }, parts: {
          list: { is: 'List', rowClass: 'PassinvestItemRenderer', column: { gap: 10 } },
        },
      },
      btnBuy: { is: 'GoldButton', midX: 0, bottom: 24, width: 280, visible: false },
    },
  },
} satisfies Parts<'showTab'>;

/**
 * The button to buy shows only in this `act_state`; a missing record hides it as well.
 */
const OPEN = 0;
const BOUGHT = 1;
const TITLE = 'img_touzijijin_touzibiaoti2_png';

/** Investments in the levels of the campaign: each level brings everybody something, and much more who has paid. */
export class PassinvestView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** The investment of the chosen tier. */
  investType = 0;
  /**
   * An index from 0 on into lists that run in parallel, such as `PassInvestViewTypes`,
   * `PassInvestTaskTypes` and `REDS`; their order must stay the same.
   */
  private tier = 0;
  /** The list goes to where the player stands, once. */
  private isFirst = true;

  override onAdded(): void {
    const { tabList, list, btnBuy } = this.ui, model = PassinvestModel.ins();
    // Whatever was chosen before, the pane begins at the first tier and may jump and scroll once
    // more.
    Object.assign(this, { isFirst: true, tier: 0 });
    tabList.tapSound = SoundId.TAP;
    // `showTabs` fills the strip only when the number of tabs differs, so emptying it here makes
    // sure that it is filled anew.
    tabList.rows.replaceAll([]);
    this.addEUIEvent(tabList, 'selected', ({ data }) => this.turnTo(data));
    this.addEUIEvent(list, 'BUY_POP_WIN', () => this.offer());
    this.addTouchEvent(btnBuy, () => this.offer());
    model.onEv('LEVELBUYBACK', () => Vclose('InvestBuyPopView'), this);
    this.choose(0);
    // Both sides of each tier, 32 and 35, 33 and 36, 34 and 37: a row needs both, so news of
    // either must redraw.
    const news = PassInvestTaskTypes.flatMap((type) => [type, TaskTypeToFreeType[type]!]).map((type) => TaskHelper.getTaskEvent(type));
    this.refreshOn(this.update, ...TaskModel.ins().on(...news), ...model.on('MAINUIBACK'));
  }

  /** Each tier that is there, up to the first that is missing. */
  getTabDatas(): PassTab[] {
    // A gap ends the list, since the index is also the tier: with the types 2 and 4 there but not
    // 3, `missing` is 1 and only the first tier is shown. With none missing, `slice` gets
    // undefined and keeps all.
    const there = PassinvestModel.ins().getPassInvestList(), missing = PassInvestViewTypes.findIndex((type) => !there.includes(type));
    return PassInvestViewTypes.slice(0, missing < 0 ? undefined : missing)
      .map((viewType, i) => ({ title: Lang.PASSINVEST_TAB_NAME[i]!, redArr: REDS[i]!, viewType }));
  }

  /** The tier where something can be taken; else one that could still be bought; else the one that the player is in. */
  getTabIdx(): number {
    const tiers = this.getTabDatas().map((_, tier) => levelsOf(tier));
    // Tiers can't be compared until each has its tasks; till then the answer is the first.
    if (tiers.some((levels) => !levels)) return 0;
    const wishes: ((level: PassLevel) => boolean)[] = [
      isReady, ({ task, freeTask }) => task.Status === TaskStatus.OPEN && freeTask.Status === TaskStatus.TAKEN, isOpen,
    ];
    // Each wish is tried on all tiers before the next one counts: a ready level in the third tier
    // beats one in the first that could only be bought.
    for (const wish of wishes) {
      const tier = tiers.findIndex((levels) => levels!.some(wish));
      if (tier >= 0) return tier;
    }
    return 0;
  }

  private turnTo(tier: number) {
    // The place in the list belonged to the tier that is left. `update` then draws at once what is
    // known, and the answers redraw it.
    this.ui.scroll.scrollY = 0;
    this.choose(tier);
    this.update();
  }

  private choose(tier: number) {
    const paid = PassInvestTaskTypes[tier]!, free = TaskTypeToFreeType[paid]!, model = TaskModel.ins();
    this.tier = tier;
    // Goes from tier to view type to investment: tier 1 gives view type 3, and that gives
    // `PASS_SECOND`.
    this.investType = InvestToPassType[PassInvestViewTypes[tier]!]!;
    // Free tasks are asked for when there are none or when their number differs from that of the
    // paid ones, as `levelsOf` would then give nothing.
    if (!model.getTaskList(free).length || model.getTaskList(free).length !== model.getSortPassInvestList(paid).length) {
      TaskCtrl.ins().requestTaskInfo(free);
    }
    // The paid tasks come with it.
    PassinvestCtrl.ins().passInvestGetAct(this.investType);
  }

  private update() {
    const tabs = this.getTabDatas(), { list } = this.ui;
    // The jump must come before `showTabs` and `showTier`, which read the tier that `choose`
    // changes.
    if (this.isFirst && levelsOf(this.tier)) {
      const first = this.getTabIdx();
      if (first !== this.tier) this.choose(first);
    }
    this.showTabs(tabs);
    this.showTier();
    const levels = levelsOf(this.tier);
    // Leaves `isFirst` as it is, so the jump and the scrolling still happen when the tasks arrive.
    if (!levels) return;
    this.fillList(list, levels);
    if (this.isFirst) this.scrollTo(placeOf(levels));
    this.isFirst = false;
  }

  private showTabs(tabs: readonly PassTab[]) {
    const { tabList } = this.ui;
    // A single tier needs no strip, so the list gets its room.
    this.state = tabs.length > 1 ? 'showTab' : '';
    if (tabList.rows.length !== tabs.length) tabList.rows.replaceAll(tabs);
    tabList.selectedIndex = this.tier;
  }

  private showTier() {
    const { tier, investType, ui: { banner, imgSum, labRule, btnBuy, scroll } } = this;
    const { ChongZhiId, RealYuanBaoName, UILabel } = passInvestRow(tier), record = PassinvestModel.ins().getInvestData(investType);
    banner.title = Lang.PASSINVEST_TAB_NAME[tier]!;
    imgSum.source = `${RealYuanBaoName}_png`;
    labRule.runs = TextFlow(UILabel);
    btnBuy.visible = record?.act_state === OPEN;
    btnBuy.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(ChongZhiId));
    // With the button shown, the list ends 116 above the bottom of the paper, so that the last
    // rows don't lie under it.
    scroll.bottom = btnBuy.visible ? 116 : 20;
  }

  @delayFrame(3)
  private scrollTo(index: number) {
    // The call is put off by some frames, and the pane may have left the stage by then.
    if (this.stage) EuiUtils.scrollToIndex(this.ui.scroll, this.ui.list, index);
  }

  private offer() {
    // The offer adds up the rewards of all paid tasks of the tier, whether reached or not.
    const tasks = TaskModel.ins().getSortPassInvestList(PassInvestTaskTypes[this.tier]!);
    Vopen('InvestBuyPopView', passInvestRow(this.tier).ChongZhiId, TITLE, PropType.combinePropItemInfos(tasks.flatMap(({ Rewards }) => Rewards)));
  }
}

/** The red points of the tiers. */
const REDS = [[11101, 11110], [11107, 11111], [11108, 11112]] as const;

/**
 * One side that waits is enough here, while `isOpen` asks that both sides are still to come.
 */
const isReady = ({ task, freeTask }: PassLevel) => [task, freeTask].some(({ Status }) => Status === TaskStatus.READY);
const isOpen = ({ task, freeTask }: PassLevel) => [task, freeTask].every(({ Status }) => Status === TaskStatus.OPEN);

/** The levels of a tier; nothing until both sides are known. */
function levelsOf(tier: number): PassLevel[] | undefined {
  const type = PassInvestTaskTypes[tier]!, model = TaskModel.ins();
  const paid = model.getSortPassInvestList(type), freeTasks = model.getTaskList(TaskTypeToFreeType[type]!);
  // The two sides are matched by `Priority`. Free tasks that share one count once, so `free.size`
  // can be less than the number of tasks.
  const free = new Map(freeTasks.map((task) => [task.Priority, task]));
  const isBought = PassinvestModel.ins().getInvestData(InvestToPassType[PassInvestViewTypes[tier]!]!)?.act_state === BOUGHT;
  // With 10 paid tasks and 9 free ones there is no list at all, rather than one with a row left
  // out.
  if (!paid.length || paid.length !== free.size) return undefined;
  return paid.flatMap((task: Task) => (free.has(task.Priority) ? [{ task, freeTask: free.get(task.Priority)!, isBought }] : []));
}

/** The first level where something waits or that is still to come; that one has the last one above it. */
function placeOf(levels: readonly PassLevel[]): number {
  const place = levels.findIndex((level) => isReady(level) || isOpen(level));
  // If level 5 is the first one open, the list goes to 4; if its free reward is ready, to 5. When
  // nothing is found `place` is -1, and `Math.max` turns that into the top.
  return Math.max(0, levels[place]?.freeTask.Status === TaskStatus.OPEN ? place - 1 : place);
}
