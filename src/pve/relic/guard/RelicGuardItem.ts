/*
 * Fills one tile in the grid of guardians and opens his window on a tap. The tap hands over the
 * whole record, from which that window shows his title and figure before its own request is
 * answered.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { GuardItemSkin } from './RelicGuardSkin';

const NAME = { size: 24, width: 196 };

/** A guardian at his place. */
export class RelicGuardItem extends BaseItemRender<jet_throne.Guardian, typeof GuardItemSkin> {
  static override skin: object = GuardItemSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => Vopen('RelicGuardInfoView', this.data));
  }

  protected override dataChanged(): void {
    const { figure, labRank, imgTitle, labName } = this.ui, { Uid, Rank, adv, name } = this.data;
    // The empty state takes the highlight off again when a tile gets another guardian.
    this.state = RoleModel.checkSelfUid(Uid) ? 'own' : '';
    figure.show(adv);
    labRank.text = `${Rank}`;
    imgTitle.source = `icon_chenghao_${Rank}_ysz_png`;
    labName.text = name;
    fitWords(labName, NAME.size, NAME.width);
  }
}
