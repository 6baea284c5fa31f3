/*
 * Lists the steps of an item, pairing the rows of its table with the states in the owned stack by
 * their position.
 */
import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BagModel } from '../BagModel';
import { stepText } from './stepText';
import type { Step } from './TipMultipleItem';

const skin = {
  self: { is: 'Self', width: 560 },
  list: { is: 'List', rowClass: 'TipMultipleItem', column: { gap: 8 } },
} satisfies Parts;

/** The steps of an item that is used several times. */
export class TipMultiple extends Widget<typeof skin> {
  static override skin = skin;

  constructor(no: number, id?: number) {
    super();
    const row = Conf.MultipleItemInfo[no];
    const states = BagModel.ins().getBagInfoById(id ?? 0)?.Multiple?.can_item_info ?? [];
    // Places count from 1, indexes from 0. Without a stack or a state the step gets 0, neither
    // taken nor ready; without a table row the list is empty.
    const steps = row?.UseCnt.map((_, i): Step => ({ place: i + 1, text: stepText(row, i), state: states[i]?.get_state ?? 0 }));
    this.ui.list.rows.replaceAll(steps ?? []);
  }
}
