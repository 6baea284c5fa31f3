/*
 * Draws one row of the picker for god equipment and carries out its button. GodEquipReplaceView
 * sets isCorner on the pieces before it hands them to the list, and setScore turns that mark into
 * the badge. The button takes the piece off if the current hero wears it, puts it on that hero
 * otherwise, and closes the picker in both cases.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { Vclose } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { HeroModel } from '../../HeroModel';
import { EquipRenderer, equipRow } from '../EquipRenderer';
import { GodEquipCtrl } from './GodEquipCtrl';

/** A piece in the picker, which knows whether it is the best kind for the hero. */
export interface GodCandidate extends BagItemInfo {
  isCorner?: boolean;
}

const skin = {
  ...equipRow,
  imgCorner: { is: 'Badge', left: 32, bottom: 6, text: '推荐', colour: 'gold' },
} satisfies Parts;

/** A piece of god equipment that a hero could wear. */
export class GodEquipRPRenderer extends EquipRenderer<typeof skin> {
  static override skin: object = skin;

  protected override setScore(): void {
    this.common.lab_score.text = `${Lang.APPREISAL2}${CommonUtils.transNum(this.data.Appreisal ?? 0)}`;
    this.ui.imgCorner.visible = !!(this.data as GodCandidate).isCorner;
  }

  protected override setState(): void {
    super.setState();
    // Stands after the base call so that this label wins; a piece with a wearer keeps what the
    // base gave it.
    if (!this.data.WearId) this.common.putOnBtn.label = Lang.PUTON;
  }

  protected override onPutOnBtnHandler(): void {
    const { currentHeroId } = HeroModel.ins();
    if (this.isOwn) GodEquipCtrl.ins().sendTakeoff([this.data.Id]);
    else GodEquipCtrl.ins().sendWear(currentHeroId, [this.data.Id]);
    Vclose('GodEquipReplaceView');
  }

  protected override get isOwn(): boolean {
    return this.data.WearId === `${HeroModel.ins().currentHeroId}`;
  }
}
