import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across, full, onPaper, small } from '../../ui/kit/look';
import { TaskListPane } from '../../welfare/task/TaskListPane';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';
import { placesOf } from './ChampionRankView';

const TASKS = 46;
const TASK_RED = 22401;
const LEVEL_RED = 22402;

const taskSkin = {
  self: { is: 'Self', ...full },
  grpLevel: {
    is: 'Inset', left: 0, right: 0, top: 0, height: 96, parts: {
      lblLv: { is: 'Label', ...onPaper.heading, left: 20, midY: 0 },
      bar: { is: 'Bar', left: 150, right: 196, midY: 0, height: 30 },
      btnCheck: { is: 'PaperButton', ...small, right: 16, midY: 0, label: '等级奖励' },
    },
  },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 110, bottom: 0,
    parts: { list: { is: 'List', rowClass: 'ChampionTaskTabItemView', column: { gap: 10 } } },
  },
} satisfies Parts;

/** The tasks of who guesses, with his level. */
class GuessTasksPane extends TaskListPane<typeof taskSkin> {
  static override skin: object = taskSkin;

  constructor() {
    super(TASKS);
  }

  override onAdded(): void {
    super.onAdded();
    const { btnCheck } = this.ui;
    this.addTouchEvent(btnCheck, () => Vopen('ChampionTaskGradeView'));
    this.refreshOn(this.showLevel, ...ChampionModel.ins().on('TASK_INFO_BACK'));
    this.observeServerRedPoint(btnCheck, LEVEL_RED);
    ChampionCtrl.ins().sendTaskInfoMsg();
  }

  private showLevel() {
    const { lblLv, bar } = this.ui, { Grade = 1, Exp = 0 } = ChampionModel.ins().taskInfo ?? {};
    const need = Conf.ChampionGuessUpgrade[Grade]?.NeedExp;
    lblLv.text = `LV${Grade}`;
    bar.max = need ?? 1;
    bar.value = need ? Exp : 1;
  }
}

const placeSkin = { self: { is: 'Self', ...full }, rewards: { is: 'CmnRankRewView', ...full } } satisfies Parts;

/** What the places of a contest bring. */
class PlacesPane extends BaseTabPane<typeof placeSkin> {
  static override skin: object = placeSkin;

  override onAdded(): void {
    const { uiType = 1, myRank } = ChampionModel.ins();
    this.refreshOn(this.showPlaces, ...ChampionModel.ins().on('SELF_RANK_BACK'));
    if (!myRank) ChampionCtrl.ins().sendMyRankMsg(uiType);
  }

  private showPlaces() {
    const { uiType = 1, myRank } = ChampionModel.ins();
    this.ui.rewards.setData({ rank: placesOf(uiType), self: { start: myRank?.Rank ?? 0, isSelf: true } });
  }
}

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '奖励', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 }, grpPane: { is: 'Group', ...across, top: 160, bottom: 30 },
    },
  },
} satisfies Parts;

/** The tasks of guesses, and what the places of a contest bring. */
export class ChampionRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, grpPane } = this.ui;
    tabs.rows.replaceAll(Lang.CHAMPION_REWARD_TAB.map((title, i) => ({ title, ...(!i && { redArr: [TASK_RED, LEVEL_RED] }) })));
    this.setTabParent(grpPane);
    this.addTabPane(GuessTasksPane, undefined, 100);
    this.addTabPane(PlacesPane, undefined, 100);
    this.addEUIEvent(tabs, 'selected', () => this.showTabView(tabs.selectedIndex));
  }

  override open(type: number, tab = 0): void {
    super.open();
    Object.assign(ChampionModel.ins(), { uiType: type, myRank: undefined });
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
  }
}
