import { WelfareHelp } from '../WelfareHelp';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Leads to a window of welfare: it is there while one of its pages is, and red while something waits on one of them. */
export class WelfareIconBtn extends CommonIconBtn {
  /** Which pages of `WelfareData` stand behind it; 0 for none that it knows of. */
  static readonly kind: number = 0;

  static _checkIsOpen(kind: number): boolean {
    return WelfareHelp.getRows(kind).some((row) => WelfareHelp.checkOpen(row));
  }

  static checkIsOpen(): boolean {
    return !this.kind || this._checkIsOpen(this.kind);
  }

  override get isShowRP(): boolean {
    return super.isShowRP || WelfareHelp.isKindRed((this.constructor as typeof WelfareIconBtn).kind);
  }
}
