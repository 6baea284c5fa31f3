import { BaseController } from '../../framework/event/BaseController';
import { ThemeActHelper } from '../theme/ThemeActHelper';
import { type Board, MonopolyModel } from './MonopolyModel';

export class MonopolyCtrl extends BaseController<MonopolyModel> {
  constructor() {
    super(MonopolyModel.ins());
    this.listen(4750, toEvent);
  }

  /** The event and the tab that questions are about. */
  private get place() {
    const { type, board } = this.model;
    return { themeact_no: ThemeActHelper.getCtrlByType(type)?.getModel().getThemetId() ?? 0, tab_no: board?.tab_no ?? 0 };
  }

  /** 0 leaves the number to the die. */
  sendThrow(num: number): void {
    this.send(4751, { ...this.place, num }, (thrown) => this.model.postThrow(thrown));
  }

  /** Takes the prize for so many coins. */
  sendGetTargetMsg(need: number): void {
    this.send(4752, { ...this.place, need }, toEvent);
  }
}

/** The data of a tab goes to its event, which also learns how long it still runs. */
function toEvent(board: Board) {
  ThemeActHelper.getCtrlByType(board.act_type)?.onThemeViewBack(board);
}
