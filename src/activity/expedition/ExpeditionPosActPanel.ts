/*
 * Shows the places beside the player above the list of those waiting for one. The panel keeps no
 * data: `sendActPos` asks the server, the controller passes the answer to `updateActPosData`, and
 * `showPlaces`, which observes that method, fills both lists. Giving somebody a place ends in the
 * same model method, so both lists are renewed then too.
 */
import type { godadventure } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onPaper } from '../../ui/kit/look';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { ExpeditionModel } from './ExpeditionModel';
import { HelpRow } from './ExpeditionPosApplyItem';
import { helpRow } from './ExpeditionPosApplyPanel';

const skin = {
  self: { is: 'Self', ...full },
  listPlaces: { is: 'List', midX: 0, top: 4, rowClass: 'ExpeditionPlace', row: { gap: 12 } },
  labWait: { is: 'Label', ...onPaper.strong, left: 4, top: 246, text: '等待上阵' },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 284, bottom: 48, empty: '向好友求助，对方同意后可在此上阵', parts: {
      list: { is: 'List', rowClass: 'ExpeditionPosApplyItem', column: { gap: 10 } },
    },
  },
  labNote: { is: 'Label', ...onPaper.note, midX: 0, bottom: 6, text: '助阵加持当日有效，每天重新邀请' },
} satisfies Parts;

/** Who stands by the player today, and who waits for a place. */
export class ExpeditionPosActPanel extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.observe(ExpeditionModel.ins().updateActPosData, this.showPlaces);
    // Somebody may agree meanwhile.
    this.refreshOn(() => ExpeditionCtrl.ins().sendActPos(), RedPointModel.ins().postServerRPUpdate);
  }

  /**
   * A list missing from the answer counts as empty and clears what was shown.
   */
  private showPlaces({ pinfo = [], rinfo = [] }: Partial<godadventure.S2c_god_adventure_assist_battle_ui>) {
    const { listPlaces, list } = this.ui;
    listPlaces.rows.replaceAll(pinfo);
    // `WAITS` is the type for which a row's button calls `sendActive`.
    this.fillList(list, rinfo.map((row) => helpRow(HelpRow.WAITS, row)));
  }
}
