/*
 * Passes the experience pushed as 1283 to the model, and sends 1279 to take a grade, whose answer
 * updates that grade's row.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ChiefNotesModel } from './ChiefNotesModel';

export class ChiefNotesCtrl extends BaseController<ChiefNotesModel> {
  constructor() {
    super(ChiefNotesModel.ins());
    this.listen(1283, (push) => this.model.postUpdateExp(push));
  }

  sendTakeGrade(themeact_no: number, tab_no: number, grade: number): void {
    this.send(1279, { themeact_no, tab_no, grade }, (taken) => this.model.postTakeGrade(taken));
  }
}
