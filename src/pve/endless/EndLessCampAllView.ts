/*
 * Lists the camps with the player's progress in each. Requests and display are kept apart: one
 * refresh asks through the controller, the other fills the list from the model when
 * postAllCampInfos is told. The list therefore never reads a reply directly.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessCampModel } from './EndLessCampModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '全部阵营', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 76, parts: { list: { is: 'List', rowClass: 'EndLessCampAllItem', column: { gap: 12 } } } },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 30, text: '每周轮换一个阵营，进度在新一期重新开始' },
    },
  },
} satisfies Parts;

/** How far the player has come with each camp. */
export class EndLessCampAllView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = EndLessCampModel.ins();
    // The rows get a copy of the array, so the list does not share the model's own.
    this.refreshOn(() => this.ui.list.rows.replaceAll([...model.camps]), model.postAllCampInfos);
    // A new day can change which camp is open, so the request is tied to that news too.
    this.refreshOn(() => EndLessCampCtrl.ins().reqAllCampInfos(), ...GameSceneModel.ins().newDay);
  }
}
