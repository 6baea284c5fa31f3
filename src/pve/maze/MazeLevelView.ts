import { Span } from '../../framework/util/timeStyles';
import { BattleMyInfoItem } from '../campaign/BattleMyInfoItem';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { TaskModel, TaskStatus } from '../../welfare/task/TaskModel';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { TaskHelper } from '../../welfare/task/TaskHelper';
import { CellType, MAZE_TASKS } from './MazeConst';
import { MazeCtrl } from './MazeCtrl';
import { type MazeCell, MazeLevelItem } from './MazeLevelItem';
import { CELL } from './MazeLevelItemSkin';
import { MazeLevelSkin } from './MazeLevelSkin';
import { MazeModel } from './MazeModel';

const MUSIC = 13;
const RULES = 5;
/** From one cell to the next, in ms. */
const CASCADE = 80;
/** Where the way begins, how high the door stands, and how far its cells are from the middle. */
const WAY = { left: 190, right: 470, first: 940, door: 284, entry: { x: 330, y: 1060 }, leaf: 62 } as const;
/** Behind all passes of a room. */
const EXIT = 9;
const NORMAL = 1;
const HARD = 2;
/** The party's pin stands beside a box. */
const BESIDE = 70;
const PIN = { x: 44, y: 112 } as const;

/** A room of the maze: the party goes from cell to cell, up to the box and the door. */
export class MazeLevelView extends BaseWin<typeof MazeLevelSkin> {
  static override skin: object = MazeLevelSkin;
  static override readonly funcId = Func.MAZE;
  override bgSoundId = MUSIC;
  /** The cells above, where the room ends: in the middle the box and the door, beside it those of a double door. */
  no1!: MazeLevelItem;
  no2!: MazeLevelItem;
  no3!: MazeLevelItem;
  private cells: MazeLevelItem[] = [];
  private party!: BattleMyInfoItem;
  /** The room that is shown, and where the party stood in it. */
  private shown = { room: '', pass: 0 };

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { btnStar, btnBag, btnExp } = this.ui, model = MazeModel.ins();
    this.addTouchEvent(btnStar, () => Vopen('MazeBoxRewardView'));
    this.addTouchEvent(btnBag, () => Vopen('MazeBuffBagView'));
    this.addTouchEvent(btnExp, () => Vopen('MazeLevelExpWin'));
    this.refreshOn(this.showRoom, ...model.on('CHAPTER'));
    this.refreshOn(this.showReds, ...model.on('CHAPTER', 'STARREWARDBACK'), ...TaskModel.ins().on(TaskHelper.getTaskEvent(MAZE_TASKS)));
  }

  override open(): void {
    super.open();
    if (!MazeModel.ins().mainTemp) MazeCtrl.ins().refreshChapter();
    TaskCtrl.ins().requestTaskInfo(MAZE_TASKS);
  }

  /** A battle has ended in front of it. */
  override broughtBack(): void {
    if (MazeModel.ins().isOld) MazeCtrl.ins().refreshChapter();
  }

  private showRoom() {
    const model = MazeModel.ins(), { mainTemp } = model;
    if (!mainTemp) return;
    const room = `${model.chapterId} ${mainTemp.roomId} ${mainTemp.endTime}`, isNew = room !== this.shown.room;
    if (isNew) this.buildRoom();
    this.showInfo();
    this.showCells(isNew ? model.passId : this.shown.pass);
    this.showExit();
    this.moveParty(isNew);
    this.shown = { room, pass: model.passId };
  }

  private showInfo() {
    const { labRoom, labStar, labTime, labHint } = this.ui, { mainTemp, chapter, limitIsOpen, buffPool } = MazeModel.ins();
    const { roomId, starNum, endTime, isFinish } = mainTemp!, { Name = '', Rooms = 0 } = chapter ?? {};
    labRoom.text = StringUtils.format(Lang.MAZE_ROOM, Name, roomId, Rooms) + (limitIsOpen ? `　${Lang.MAZE_HARD}` : '');
    labStar.text = `${starNum}`;
    labHint.text = isFinish ? Lang.MAZE_DONE : buffPool.buff.length ? Lang.MAZE_CHOOSE_CARD : '';
    showTimeLeft(labTime, Number(endTime), { words: Lang.MAZE_RESET, style: Span.TWO_UNITS, done: () => MazeCtrl.ins().refreshChapter() });
  }

  private showReds() {
    const { mainTemp } = MazeModel.ins(), { btnStar, btnExp } = this.ui, { starNum = 0, starReward = [] } = mainTemp ?? {};
    btnStar.red = Object.keys(Conf.MazeStarReward).some((stars) => Number(stars) <= starNum && !starReward.includes(Number(stars)));
    btnExp.red = TaskModel.ins().getTaskList(MAZE_TASKS).some(({ Status }) => Status === TaskStatus.READY);
  }

  // Cells

  /** What a cell has been is not forgotten: each room has its own. */
  private buildRoom() {
    const { grpRoom } = this.ui, { passes } = MazeModel.ins(), step = (WAY.first - WAY.door) / Math.max(3, passes.length);
    while (grpRoom.count) grpRoom.remove(grpRoom.at(0)!);
    const cellAt = (x: number, y: number) => Object.assign(grpRoom.add(new MazeLevelItem()), { x: x - CELL.width / 2, y: y - CELL.foot });
    const middle = grpRoom.width / 2 - 30;
    this.no1 = cellAt(middle - WAY.leaf, WAY.door);
    this.no3 = cellAt(middle + WAY.leaf, WAY.door);
    this.no2 = cellAt(middle, WAY.door);
    // The nearer ones lie in front.
    const places = passes.map((_, i) => [i % 2 ? WAY.right : WAY.left, WAY.first - i * step] as const);
    this.cells = places.reverse().map(([x, y]) => cellAt(x, y)).reverse();
    this.party = grpRoom.add(new BattleMyInfoItem());
    Object.assign(this.party, { touchable: false, childrenTouchable: false });
    this.party.setMyHead(RoleModel.ins().getAttrValue(RoleAttr.Photo));
  }

  /** `from` is where the party has stood: what it leaves behind crumbles. */
  private showCells(from: number) {
    const model = MazeModel.ins(), { passes, passId, openPasses } = model, last = passes.length - 1;
    let late = 0;
    passes.forEach((cnf, i) => {
      const { PassId } = cnf, isBehind = PassId < passId, falls = isBehind && PassId >= from;
      this.cells[i]!.data = {
        cnf, passInfo: model.infoOf(cnf), show: !isBehind, inPos: PassId === passId, canRequest: openPasses.includes(cnf) ? 1 : 0,
        ...(isBehind && { unshow: 1, tween: falls }), delayTime: isBehind && !falls ? 0 : CASCADE * late++,
        showR: !isBehind && i % 2 === 0 && i < last, showL: !isBehind && i % 2 === 1 && i < last,
      };
    });
  }

  /** First a closed door, then the box before it, then the ways on. */
  private showExit() {
    const { no1, no2, no3 } = this, { mainTemp, isCleared } = MazeModel.ins(), { isBoxOpen, isFinish, roomId } = mainTemp!;
    const cnf = { PassId: 10 * roomId + EXIT, Type: CellType.EMPTY }, isChoice = !!isBoxOpen && !isFinish && no2.isDif;
    const door = (next: number): MazeCell => ({
      cnf, next, canRequest: isBoxOpen && !isFinish ? 1 : 0, needTip: isChoice, isFinish: !!isFinish, delayTime: 0,
    });
    for (const side of [no1, no3]) side.visible = isChoice;
    no2.visible = !isChoice;
    if (isChoice) {
      no1.data = door(NORMAL);
      no3.data = door(HARD);
    } else no2.data = isCleared && !isBoxOpen ? { cnf, box: true, canRequest: 1, delayTime: 0 } : door(NORMAL);
  }

  // The party

  private moveParty(isNew: boolean) {
    const { party, cells } = this, { passes, passId, buffPool } = MazeModel.ins();
    const at = passes.findIndex(({ PassId }) => PassId === passId), cell = cells[at];
    const foot = cell ? { x: cell.x + CELL.width / 2 - (buffPool.buff.length ? BESIDE : 0), y: cell.y + CELL.foot - 10 } : WAY.entry;
    const place = { x: foot.x - PIN.x, y: foot.y - PIN.y };
    if (party.x === place.x && party.y === place.y && !isNew) return;
    party.stopAllActions();
    if (isNew) {
      Object.assign(party, place);
      party.runJumpAction();
    } else party.runMoveAction({ x: party.x, y: party.y }, place, () => party.runJumpAction());
  }
}
