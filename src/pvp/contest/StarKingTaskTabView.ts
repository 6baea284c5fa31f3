/*
 * Shows the player's level in guessing on contests above a list of tasks. When the pane is added,
 * it ties its buttons, listens for the task answer, draws the head from the role's own attributes
 * and then asks the server. What comes back lies in ChampionModel's taskInfo, from which refInfo
 * draws level and bar. The rows of the list are left to TaskListPane.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper, small } from '../../ui/kit/look';
import { TaskListPane } from '../../welfare/task/TaskListPane';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';

const RULES = 102;
const LEVEL_RED = 22402;

const skin = {
  self: { is: 'Self', ...full },
  grpLevel: {
    is: 'Inset', left: 0, right: 0, top: 0, height: 112, parts: {
      comHead: { is: 'BaseHeadView', left: 14, midY: 0 },
      lblLv: { is: 'Label', ...onPaper.heading, left: 118, top: 16 },
      btnHelp: { is: 'HelpButton', left: 214, top: 8 },
      bar: { is: 'Bar', left: 118, right: 190, bottom: 18, height: 26 },
      lblFull: { is: 'Label', ...onPaper.good, size: 20, left: 118, bottom: 52, text: '已满级', visible: false },
      btnCheck: { is: 'PaperButton', ...small, right: 14, midY: 0, width: 164, label: '等级奖励' },
    },
  },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 126, bottom: 0,
    parts: { list: { is: 'List', rowClass: 'ChampionTaskTabItemView', column: { gap: 10 } } },
  },
} satisfies Parts;

/** The tasks of who guesses on contests, with his level. */
export class StarKingTaskTabView extends TaskListPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { btnHelp, btnCheck } = this.ui;
    this.addTouchEvent(btnHelp, () => this.touchHelp());
    this.addTouchEvent(btnCheck, () => this.touchCheck());
    // The listener is in place before sendTaskInfoMsg goes out below, so the answer finds it.
    this.refreshOn(this.refInfo, ...ChampionModel.ins().on('TASK_INFO_BACK'));
    this.observeServerRedPoint(btnCheck, LEVEL_RED);
    this.refHead();
    ChampionCtrl.ins().sendTaskInfoMsg();
  }

  protected touchHelp(): void {
    viewHooks.openHelp(RULES);
  }

  protected touchCheck(): void {
    Vopen('ChampionTaskGradeView');
  }

  protected refHead(): void {
    const role = RoleModel.ins();
    this.ui.comHead.setPlayerInfo(role.getAttrValue(RoleAttr.Photo), 0, role.getAttrValue(RoleAttr.HeadFrame), false);
  }

  /** The level behind the last one that can be filled. */
  protected get maxLv(): number {
    // With rows for 1 to 9 this gives 10, a level that has no row itself. An empty table gives
    // minus infinity, so every level would count as full.
    return Math.max(...Object.keys(Conf.ChampionGuessUpgrade).map(Number)) + 1;
  }

  protected refInfo(): void {
    // Without task info it draws level 1 with nothing gained.
    const { lblLv, bar, lblFull } = this.ui, { Grade = 1, Exp = 0 } = ChampionModel.ins().taskInfo ?? {}, isFull = Grade >= this.maxLv;
    lblLv.text = `LV${Grade}`;
    lblFull.visible = isFull;
    bar.showText = !isFull;
    // The top level has no row and so no NeedExp; 1 of 1 fills the bar instead, with its numbers
    // hidden. Below the top, a missing row counts as 1.
    bar.max = isFull ? 1 : (Conf.ChampionGuessUpgrade[Grade]?.NeedExp ?? 1);
    bar.value = isFull ? 1 : Exp;
  }
}
