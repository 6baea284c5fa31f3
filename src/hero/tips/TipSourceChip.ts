import type { SourceChipCompound } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { TipWin } from '../../bag/TipWin';
import { TipGear } from './TipGear';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';

const COMPOUND_TAB = 3;

/** Says what a chip of a source ware is. */
export class TipSourceChip extends TipGear {
  protected override readonly road = ['menu_wear', 'SourceWareMainView'] as const;

  /** What makes a better chip out of those of a rarity; nothing for the best ones. */
  static compoundCfg(rare: number): SourceChipCompound | undefined {
    return Conf.SourceChipCompound[rare];
  }

  override showMenu(entries: TipMenuEntry[]): void {
    const canRise = entries.length && TipSourceChip.compoundCfg(this.propData.Rare ?? 0);
    super.showMenu(canRise ? [...entries, { ...TipWin.TipMenuList.rune_merge, skin: 'Com1Btn2SmallSkin' }] : entries);
  }

  override onMenuBtnsClick(btnName: string): void {
    if (btnName !== 'rune_merge') return super.onMenuBtnsClick(btnName);
    this.closeSelf();
    Vopen('SourceWareMainView', COMPOUND_TAB, { chip: this.bagItemInfo.Id });
  }
}
