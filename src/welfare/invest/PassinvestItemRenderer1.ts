/*
 * Reuses the row of PassinvestItemRenderer, but its paid list shows the bare rewards, without the
 * marks for locked and taken, so its row class receives the items directly.
 */
import type { Parts } from '../../engine';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PassinvestItemRenderer, passSkin } from './PassinvestItemRenderer';

const skin = {
  ...passSkin, listPaid: { is: 'List', rowClass: 'BasePropItem', left: 164, bottom: 14, row: { gap: 14 } },
} satisfies Parts;

/** The same level with plain icons. */
export class PassinvestItemRenderer1 extends PassinvestItemRenderer {
  static override skin: object = skin;

  protected override showPaid(rewards: readonly PropItemInfo[]): void {
    this.ui.listPaid.rows.replaceAll(rewards);
  }
}
