import type { Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import { BattleConfigsHelper } from '../../../battle/flow/BattleConfigsHelper';
import type { Halo } from '../../../battle/flow/halo';

/** Heroes of light and dark have their own row, whatever the others give. */
const LIGHT_AND_DARK = 1;

const skin = {
  itemDesc: { is: 'ArrayFightDesItemRenderer', left: 0, right: 0, top: 0 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 130, bottom: 0, parts: {
    listCamp: { is: 'List', rowClass: 'ArrayFightDesItemRenderer', column: { gap: 0 } },
  } },
} satisfies Parts;

/** All halos, and which of them a side has. */
export class ArrayFightHaloListView extends BaseView<typeof skin> {
  static override skin: object = skin;

  updateDes(halo: Halo): void {
    const { listCamp, itemDesc } = this.ui, all = BattleConfigsHelper.getHaloCnfMap();
    const ids = Object.keys(all).map(Number).filter((id) => id !== LIGHT_AND_DARK);
    ids.sort((a, b) => all[a]!.ClSort - all[b]!.ClSort);
    listCamp.rows.replaceAll(ids.map((id) => ({ halo, id })));
    itemDesc.data = { halo, id: LIGHT_AND_DARK };
  }
}
