import type { Halo } from '../../../battle/flow/halo';
import { ArraySystemListPanel } from './ArraySystemListPanel';

/** The same where a hero shows what he can do: it is opened with the halo alone. */
export class ArraySystemListPalyPanel extends ArraySystemListPanel {
  override open(halo?: Halo | null): void {
    super.open(halo);
  }

  override openFun(halo?: Halo | null): void {
    this.updateDes(halo);
  }
}
