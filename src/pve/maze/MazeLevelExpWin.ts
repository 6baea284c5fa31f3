/*
 * Shows the hero promised by the maze configuration together with the progress of the maze tasks.
 * `open` fills in what comes from configuration, listens for the task event and then asks the
 * server for the tasks. `showTasks` hands each task to its row and lights its dot. `MAZE_TASKS`
 * ties event, request and list together, so all three must use the same value.
 */
import type { Parts, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Pose } from '../../records/Pose';
import { across, onPaper } from '../../ui/kit/look';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { TaskHelper } from '../../welfare/task/TaskHelper';
import { type Task, TaskModel, TaskStatus } from '../../welfare/task/TaskModel';
import { MAZE_TASKS } from './MazeConst';

/** The floor that counts, and how often it has to be passed. */
const FLOOR = 3;
/**
 * Like the floor, this only fills the description; changing it does not change when a task counts
 * as done.
 */
const TIMES = 4;
/**
 * Position passed to the painting when the hero is shown, apart from the place that the skin gives
 * it.
 */
const DRAWING = { x: 60, y: 160 };

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '迷宫历练', parts: {
      grpMask: { is: 'Inset', ...across, top: 80, height: 480, clip: 'box', parts: {
        grpDraw: { is: 'HeroPainting', x: 259, y: 263, scale: 0.68, touchable: false, childrenTouchable: false },
      } },
      imgHero: { is: 'Picture', midX: 0, top: 80 },
      plate: { is: 'NamePlate', left: 40, top: 500 },
      btnHero: { is: 'BlueButton', right: 44, top: 486, width: 150, height: 64, label: '查看英雄' },
      labDesc: { is: 'Label', ...onPaper.body, ...across, top: 576, alignX: 'middle' },
      grpDots: { is: 'Group', midX: 0, top: 626, row: { gap: 10 }, touchable: false, parts: {
        imgDot1: { is: 'Picture', width: 34, height: 34, source: 'kit/star-on' },
        imgDot2: { is: 'Picture', width: 34, height: 34, source: 'kit/star-on' },
      } },
      item1: { is: 'MazeLevelExpItem1', ...across, top: 676 },
      item2: { is: 'MazeLevelExpItem2', ...across, top: 822 },
    },
  },
} satisfies Parts;

/** The tasks of the maze, and the hero who comes when they are done. */
export class MazeLevelExpWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { imgHero, imgDot1, imgDot2, btnHero } = this.ui;
    // The dots stay dark until `showTasks` has a status for them.
    for (const part of [imgHero, imgDot1, imgDot2]) part.visible = false;
    this.addTouchEvent(btnHero, () => Vopen('HeroIllustrationHeroMainView', Conf.MazeConf.ShowHero, true, false));
  }

  override open(): void {
    super.open();
    const { plate, grpDraw, labDesc } = this.ui, { ShowHero } = Conf.MazeConf;
    // The title comes first, then the plain name; a hero without an entry in the table leaves the
    // plate empty instead of failing.
    plate.text = Conf.HeroData[ShowHero]?.HeroTitle ?? Conf.HeroData[ShowHero]?.Name ?? '';
    labDesc.text = StringUtils.format(Lang.MAZE_EXP_PROCESS, FLOOR, TIMES);
    grpDraw.show(ShowHero, 0, Pose.AT_HOME, DRAWING.x, DRAWING.y);
    // Listening starts before the request goes out, so the answer cannot arrive unheard.
    this.refreshOn(this.showTasks, ...TaskModel.ins().on(TaskHelper.getTaskEvent(MAZE_TASKS)));
    TaskCtrl.ins().requestTaskInfo(MAZE_TASKS);
  }

  private showTasks() {
    // List order decides the place: parts are numbered from 1, so the task at index 0 goes to
    // `imgDot1` and `item1`. The skin has two of each, and the checks below let a further task
    // pass without a place.
    TaskModel.ins().getTaskList(MAZE_TASKS).forEach((task, i) => {
      const dot = this.part<Picture>(`imgDot${i + 1}`), item = this.part<{ data: Task }>(`item${i + 1}`);
      // A dot counts finished tasks, so it lights as soon as the reward is ready, not only after
      // it is claimed.
      if (dot) dot.visible = task.Status === TaskStatus.TAKEN || task.Status === TaskStatus.READY;
      if (item) item.data = task;
    });
  }
}
