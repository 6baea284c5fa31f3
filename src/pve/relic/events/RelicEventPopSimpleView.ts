/*
 * Shows the card of one cell with a button to accept it. Title and card both follow from
 * in_degree, and the button closes the window before it sends the confirm step.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicEventPopView } from './RelicEventPopView';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 690, parts: {
      card: { is: 'RelicEventCard', midX: 0, top: 84 },
      btnConfirm: { is: 'GreenButton', midX: 0, bottom: 34, label: '收 下' },
    },
  },
} satisfies Parts;

/** The hero finds something. */
export class RelicEventPopSimpleView extends RelicEventPopView<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnConfirm, () => {
      this.closeSelf();
      RelicCtrl.ins().sendConfirmStep();
    });
  }

  /**
   * A cell without an area row counts as kind 0, and a kind without a row gives an empty title, so
   * neither case throws.
   */
  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open(trigger);
    this.setTitle(Conf.JetThroneEle[RelicHelp.getAreaCnf(trigger.in_degree)?.EleType ?? 0]?.Name ?? '');
    this.ui.card.show(trigger.in_degree);
  }
}
