/*
 * Lists the heroes who wait at one cell and says whether one may be hired. The caller gives the
 * cell and whether it is within reach; the heroes come from MazeModel, whose events draw the list
 * again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { MazeModel } from './MazeModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '雇佣英雄', parts: {
      labDesc: { is: 'Label', ...onPaper.note, midX: 0, top: 80 },
      scroll: { is: 'ListBox', ...across, top: 122, bottom: 34, parts: {
        list: { is: 'List', rowClass: 'MazeMercenaryItemBtn', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** Heroes who wait on the way: one of them comes along. */
export class MazeMercenaryPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private passId = 0;
  private mayHire = false;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showOffer, ...MazeModel.ins().on('OFFER', 'CHAPTER'));
  }

  override open(passId: number, mayHire: boolean): void {
    super.open();
    // Kept in fields because the model's events also call showOffer and bring neither value; they
    // must be set before the first drawing.
    Object.assign(this, { passId, mayHire });
    this.showOffer();
  }

  private showOffer() {
    const { passId, mayHire } = this, model = MazeModel.ins(), isDone = !!model.getBattle(passId)?.isDone;
    // A finished hire comes before the distance: a cell that is done says so even when `mayHire`
    // is true. A cell unknown to the model counts as not done.
    this.ui.labDesc.text = isDone ? Lang.MAZE_HIRED_HERE : mayHire ? Lang.MAZE_HIRE_ONE : Lang.MAZE_FAR;
    // The rows stay when hiring is impossible, and just `showBtn` turns false, so the heroes can
    // still be looked at.
    this.ui.list.rows.replaceAll(model.offer.map((hero) => ({ hero, showBtn: mayHire && !isDone, passId })));
  }
}
