/*
 * Runs the star tab: it shows the attributes, skills and cost of the piece at its present star,
 * and sends the request for the next one. A reply announced by DestinyModel.postUpStar redraws
 * everything.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { Toast } from '../../ui/toast/Toast';
import { DestinyHelper, type DestinyMaterial } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';
import { attrRowOf } from '../../records/destinyRules';
import { DestinyStarSkin } from './DestinyStarSkin';
import { DestinyTabBase } from './DestinyTabBase';

/** Gives a piece of destiny its stars. */
export class DestinyStartView extends DestinyTabBase<typeof DestinyStarSkin> {
  static override skin: object = DestinyStarSkin;
  private materials: readonly DestinyMaterial[] = [];

  override onAdded(): void {
    super.onAdded();
    this.observe(DestinyModel.ins().postUpStar, () => {
      this.answered();
      this.showStar();
    });
    this.refreshOn(this.showRed, HeroModel.ins().postDestinyUpStar);
    this.showStar();
  }

  protected override onBtn(): void {
    // The first material that falls short stops the request, and the player is shown where to get
    // it.
    const short = this.materials.find(({ have, need }) => have < need);
    if (!short) return this.ask((ctrl) => ctrl.sendUpStarMsg(this.itemId));
    Toast.popTip(Lang.METERIAL_NO_ENOUGH);
    Vopen('ItemGetWayView', short.itemNo);
  }

  protected override refMaterialNum(): void {
    this.getInfo();
    // At the highest star there is no further step, so the list becomes empty.
    this.materials = DestinyHelper.getMaterial(this.itemNo, this.star)?.list ?? [];
    this.ui.listMaterial.rows.replaceAll(this.materials);
  }

  /** What the piece is now, and what the next star makes of it. */
  private showStar() {
    const { attrs, labMax, btn, listMaterial, listSkill } = this.ui;
    // This goes first because it runs getInfo before the item and star are read below.
    this.refMaterialNum();
    // A piece with 5 steps is at its top at star 5.
    const { itemNo, star } = this, isTop = star >= DestinyHelper.getMaxStar(itemNo);
    const [now = {}, next] = [star, star + 1].map((at) => Conf.DestinyAttr[attrRowOf(itemNo, at) ?? 0]);
    attrs.show(now, isTop ? undefined : next);
    labMax.visible = isTop;
    btn.visible = listMaterial.visible = !isTop;
    listSkill.rows.replaceAll(DestinyHelper.getSkillInfo(itemNo, star, 'downName'));
    this.showRed();
  }

  private showRed() {
    // A piece that nobody wears has no hero to ask about, so the red point stays off.
    this.ui.btn.red = DestinyHelper.isRipe(DestinyModel.ins().current?.WearId);
  }
}
