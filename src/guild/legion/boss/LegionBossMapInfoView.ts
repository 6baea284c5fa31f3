/*
 * The main screen of the event: a strip with difficulty, time left and progress, the list of maps,
 * and a row of buttons to the other windows. Data flows one way: requests go out through the
 * controllers, the models report the answers, and show or showTasks redraws from the models. The
 * strip and the maps are drawn apart from the task button, since tasks come from another model. A
 * new day, or the end of the countdown, asks the server again.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { onInk } from '../../../ui/kit/look';
import { TaskCtrl } from '../../../welfare/task/TaskCtrl';
import { TaskHelper } from '../../../welfare/task/TaskHelper';
import { TaskModel, TaskStatus } from '../../../welfare/task/TaskModel';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';
import { LEGION_TASKS } from './LegionBossTaskPane';

/**
 * The look shared by the buttons of the bottom row. The const assertion keeps the part's kind a
 * literal, which the check against Parts needs after spreading.
 */
const door = { is: 'IconButton', width: 84, height: 112 } as const;

const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'img_legionmap_volcano_jpg' },
  grpState: {
    is: 'Ink', left: 18, right: 18, top: 100, height: 104, parts: {
      labHard: { is: 'Label', ...onInk.heading, left: 22, top: 16 },
      labTime: { is: 'Label', ...onInk.note, left: 22, bottom: 14 },
      grpCount: {
        is: 'Group', right: 22, top: 14, row: { gap: 6, alignY: 'middle' }, parts: {
          imgCount: { is: 'Picture', width: 36, height: 36, source: 'icon/item/100098.png' }, labCount: { is: 'Label', ...onInk.strong },
        },
      },
      btnReward: { is: 'GreenButton', right: 18, midY: 0, width: 150, height: 64, label: '领 奖', visible: false },
    },
  },
  scroll: {
    is: 'ListBox', left: 18, right: 18, top: 222, bottom: 262, parts: {
      list: { is: 'List', rowClass: 'LegionMapCard', column: { gap: 16 } },
    },
  },
  grpDoors: {
    is: 'Ink', left: 18, right: 18, bottom: 112, height: 136, parts: {
      row: {
        is: 'Group', midX: 0, midY: 2, row: { gap: 26 }, parts: {
          btnBoss: { ...door, icon: 'icon/funcicons/boss.png', label: '首领' },
          btnEquip: { ...door, icon: 'icon/funcicons/stars.png', label: '星石' },
          btnHero: { ...door, icon: 'icon/funcicons/hero.png', label: '晋升' },
          btnSkill: { ...door, icon: 'icon/funcicons/lantern.png', label: '祝福' },
          btnTask: { ...door, icon: 'icon/funcicons/task.png', label: '任务' },
          btnRank: { ...door, icon: 'icon/funcicons/rank.png', label: '排行' },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip', title: '军团首领', moneys: [0, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/** The event of the legion: its maps in a row, and the ways to its boss and to what makes one stronger there. */
export class LegionBossMapInfoView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.LEGION_BOSS;

  override initUI(): void {
    super.initUI();
    const { btnBoss, btnEquip, btnHero, btnSkill, btnTask, btnRank, btnReward } = this.ui, model = LegionBossModel.ins();
    this.addTouchEvent(btnBoss, () => Vopen('LegionBossBossView'));
    this.addTouchEvent(btnEquip, () => Vopen('LegionBossEquipMainView'));
    this.addTouchEvent(btnHero, () => Vopen('LegionBossHeroView'));
    this.addTouchEvent(btnSkill, () => Vopen('LegionBossSkillListView'));
    this.addTouchEvent(btnTask, () => Vopen('LegionBossTaskView'));
    this.addTouchEvent(btnRank, () => Vopen('LegionBossRankView'));
    // The one button here that opens no window by itself: the controller decides what to do about
    // the rewards.
    this.addTouchEvent(btnReward, () => LegionBossCtrl.ins().checkPassRewardView());
    // The mark on this button follows the model's own event, so show doesn't touch it.
    this.observeRedPoint(model.postEquipRp, btnEquip);
    this.refreshOn(this.show, model.postMainUi, model.postMapUi);
    // Only the events of this one kind of task are followed, and they redraw nothing but the mark
    // on the task button.
    this.refreshOn(this.showTasks, ...TaskModel.ins().on(TaskHelper.getTaskEvent(LEGION_TASKS)));
    // What the others of the legion have cleared is known anew each day.
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  override open(): void {
    // Closing comes after the parent has opened, so that there is an open window to close. While
    // no main data has come, nothing is known about the event and the window stays.
    super.open();
    // The city has asked already.
    if (LegionBossModel.ins().mainUIData && LegionBossCtrl.ins().isClosed(true)) this.closeSelf();
  }

  /**
   * Asks for the three things drawn here: the state of the event, the progress on the maps and the
   * tasks. Nothing is drawn at this point, as the answers do that through their events.
   */
  private ask() {
    const ctrl = LegionBossCtrl.ins();
    ctrl.sendMainUi();
    ctrl.sendMapUi();
    TaskCtrl.ins().requestTaskInfo(LEGION_TASKS);
  }

  private showTasks() {
    // One task ready to be claimed is enough for the mark, and an empty list clears it.
    this.ui.btnTask.red = TaskModel.ins().getTaskList(LEGION_TASKS).some(({ Status }) => Status === TaskStatus.READY);
  }

  private show() {
    const { labHard, labTime, labCount, grpCount, btnBoss, btnReward, list } = this.ui;
    const ctrl = LegionBossCtrl.ins(), model = LegionBossModel.ins();
    // Both answers may still be on their way, so each has defaults: difficulty 1, no end time, no
    // maps counted and no rewards waiting.
    const { hard_no = 1, end_time = 0 } = model.mainUIData ?? {}, { b_map_cnt = 0, reward_pass = [] } = model.mapUiData ?? {};
    labHard.text = `难度：${Lang.LEGION_BOSS_TIP33[hard_no] ?? ''}`;
    // When the time runs out the main data is asked for again, as the state held here is then out
    // of date.
    showTimeLeft(labTime, end_time, { words: '{0}后结束', done: () => ctrl.sendMainUi() });
    labCount.text = `${b_map_cnt}/${Conf.ArmyGroupBossCnf.MaxMapCnt}`;
    // The button shows and carries its mark only while passed stages have rewards waiting. With an
    // empty list it is hidden.
    btnReward.visible = btnReward.red = reward_pass.length > 0;
    // The count and the reward button share the right end of the strip, so just one of them shows
    // at a time.
    grpCount.visible = !btnReward.visible;
    // Marked only if the event is open and battles against the boss are left; battles left over
    // after closing don't light it.
    btnBoss.red = !ctrl.isClosed() && model.armyBossBattleCnt > 0;
    // The rows get bare map numbers, turned back from the config's string keys.
    list.rows.replaceAll(Object.keys(Conf.ArmyGroupBossMap).map(Number));
  }
}
