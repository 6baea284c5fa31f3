/*
 * Fills the workshop tab with one card for each row of the WorkShopInfo table.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  list: { is: 'List', rowClass: 'BadgeWSItem', reuse: false, midX: 0, midY: 0, column: { gap: 30 } },
} satisfies Parts;

/** The workshop: raw pieces become fragments of badges. */
export class BadgeWSView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // Object.keys gives texts, while BadgeWSItem expects the number of its row as data.
    this.ui.list.rows.replaceAll(Object.keys(Conf.WorkShopInfo).map(Number));
  }
}
