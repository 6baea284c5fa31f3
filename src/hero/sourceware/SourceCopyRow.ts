/*
 * Adds a button to the common ware row that dissolves the copy after a confirmation. The skin
 * spreads wareRow and adds the button, so a change to the common row shows here too.
 */
import type { Parts } from '../../engine';
import { small } from '../../ui/kit/look';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';
import { SourceWareRow, wareRow } from './SourceWareRow';

const skin = { ...wareRow, btnOff: { is: 'RedButton', ...small, right: 16, midY: 0, label: '分 解' } } satisfies Parts;

/** A copy, which can be dissolved. */
export class SourceCopyRow extends SourceWareRow<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnOff, () => {
      // The number is taken at the tap, so the request still goes to the ware named in the
      // question if the row gets other data meanwhile.
      const { s_source_no } = this.data, name = SourceWareModel.ins().getSourceName(s_source_no);
      ConfirmWin.showTips(`分解${name}将返还全部镜像材料，芯片回到背包，是否继续？`, () => SourceWareCtrl.ins().sendDissolve(s_source_no));
    });
  }
}
