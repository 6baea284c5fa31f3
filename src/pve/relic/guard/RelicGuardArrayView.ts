/*
 * Puts the guardian's caption on top of the ordinary line-up view, once the base class has built
 * the parts it hangs on.
 */
import { ArrayView } from '../../../hero/formation/ArrayView';
import { RelicGuardArrayDescView } from './RelicGuardArrayDescView';

const DESC_Y = 160;

/** The line-up against a guardian. */
export class RelicGuardArrayView extends ArrayView {
  override initUI(): void {
    super.initUI();
    const desc = this.ui.up.add(Object.assign(new RelicGuardArrayDescView(), { midX: 0, y: DESC_Y }));
    desc.initView();
  }
}
