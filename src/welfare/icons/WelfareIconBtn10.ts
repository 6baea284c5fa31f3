/*
 * Asks the model of activities whether to show the icon, not the welfare pages, which still decide
 * about red by their kind.
 */
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { WelfareIconBtn } from './WelfareIconBtn';

/** Limited activities, while the server shows them. */
export class WelfareIconBtn10 extends WelfareIconBtn {
  static override readonly kind = 7;

  static override checkIsOpen(): boolean {
    return ActivateModel.ins().getOtherActiveIsOpen(Func.LIMITED);
  }
}
