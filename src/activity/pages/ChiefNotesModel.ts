import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** A notebook that fills with what the player does during an event. */
export class ChiefNotesModel extends BaseModel {
  chiefNoteData: themeactivity.S2c_chiefnote | undefined;

  @post
  postUIInfo(data: themeactivity.S2c_chiefnote): void {
    this.chiefNoteData = data;
  }

  /** The reward of a page was taken: its row is new. */
  @post
  postTakeGrade({ gardeInfo }: themeactivity.S2c_chiefnote_take_grade): void {
    const { gradeList = [] } = this.chiefNoteData ?? {}, place = gradeList.findIndex(({ grade }) => grade === gardeInfo.grade);
    if (place >= 0) gradeList[place] = gardeInfo;
  }

  @post
  postUpdateExp({ curExp }: themeactivity.S2c_chiefnote_exp): void {
    if (this.chiefNoteData) this.chiefNoteData.curExp = curExp;
  }
}
