/*
 * Shows the halo of a line-up in a framed window over a veil. `open` passes its arguments on to
 * `openFun`, which picks the halo out of them and hands it to `updateDes`, the one place here that
 * fills the list.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import type { Halo } from '../../../battle/flow/halo';

/**
 * Stands in when no halo is given, so that the list view gets an object with both numbers at 0 and
 * not null.
 */
const none: Halo = { id: 0, lightDarkNum: 0 };

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '阵营光环', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 88, text: '同阵营的英雄越多，光环越强' },
      haloList: { is: 'ArrayFightHaloListView', ...across, top: 128, bottom: 30 },
    },
  },
} satisfies Parts;

/** The halos that camps give a line-up. */
export class ArraySystemListPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(...args: Parameters<ArraySystemListPanel['openFun']>): void {
    super.open();
    this.openFun(...args);
  }

  /**
   * The halo is the second argument here; a subclass that gets it elsewhere overrides this.
   */
  openFun(_page?: unknown, halo?: Halo | null, _isReadOnly?: boolean, _types?: readonly number[], _type?: number, _side?: number): void {
    this.updateDes(halo);
  }

  updateDes(halo?: Halo | null): void {
    this.ui.haloList.updateDes(halo ?? none);
  }
}
