import { RelicEventPopSimpleView } from './RelicEventPopSimpleView';

/** A box that a god has left. He may have changed his mind when it is opened. */
export class RelicEventPopGiftView extends RelicEventPopSimpleView {
  override initUI(): void {
    super.initUI();
    this.ui.btnConfirm.label = '打 开';
  }
}
