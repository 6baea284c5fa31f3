/*
 * Lists the pairs that one ware belongs to, with one row per pair. `open` stores the ware, and
 * `refresh` joins the pair's table row with what the model says about it.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { MagicModel } from '../MagicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 620, parts: {
      scroll: { is: 'ListBox', left: 24, right: 24, top: 88, bottom: 28, empty: '该法宝没有共鸣', parts: {
        list: { is: 'List', rowClass: 'MagicWareGMingRender', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The pairs that a ware belongs to. */
export class MagicWareGMingView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_fabaogongming_ysz_png';
  private ware = 0;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.refresh, ...MagicModel.ins().on('resonceInfo'));
  }

  override open(ware: number): void {
    super.open();
    // Kept so that a later change of the resonances can redraw the list for the same ware; it has
    // to be set before `refresh` reads it.
    this.ware = ware;
    this.refresh();
  }

  private refresh() {
    // An unknown ware, or one without pairs, gives an empty list.
    const model = MagicModel.ins(), ids = model.getMagicInfoById(this.ware)?.Resonances ?? [];
    this.ui.list.rows.replaceAll(ids.map((id) => ({
      id, cnf: Conf.MagicResonance[id]!, isAct: model.mboxresonancesinfo.includes(id), canAct: model.canResonate(id),
    })));
  }
}
