import { Picture } from '../../engine';
import { call } from '../../framework/event/features';
import { MagicModel } from '../MagicModel';
import { MagicWareItemWithName } from '../ware/MagicWareItemWithName';

/** The same where some wares are better than others: the first choice, and what comes after it. */
export class RecomMagicWareBattleItem extends MagicWareItemWithName {
  private imgRecom: Picture | undefined;

  protected override get place(): number {
    return MagicModel.ins().getMagicBattlePos(this.data.Id);
  }

  /** The wares that are recommended, the best one first. */
  protected get recommended(): readonly number[] {
    return call('RelicHelp.getMagicRecomCnf') ?? [];
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const rank = this.recommended.indexOf(this.data.Id);
    this.imgRecom ??= this.add(Object.assign(new Picture(), { x: -6, y: -8, height: 32 }));
    this.imgRecom.visible = rank >= 0 && !this.ui.imgSel.visible;
    this.imgRecom.source = rank ? 'img_sxzd_cixuan_ysz_png' : 'img_sxzd_shouxuan_ysz_png';
  }
}
