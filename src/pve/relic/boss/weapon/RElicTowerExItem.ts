/*
 * Draws a piece of equipment in its slot, or the bare slot if there is none. New data sets the
 * look of the slot from its index and then the icon through `setStrLv`, which can also be called
 * alone to show another level.
 */
import type { Fits, Parts, Ui } from '../../../../engine';
import { GODEQUIP_KINDS } from '../../../../framework/util/constants';
import { BaseItemRender } from '../../../../framework/view/BaseItemRender';
import { ExclusiveEquipHelper } from '../../../../hero/equip/exclusive/ExclusiveEquipHelper';
import type { LentWeapon } from './lentWeapon';

/** The place of exclusive equipment. */
export const EXCLUSIVE = 105;

const HeroDetialEquipItemSkin = {
  self: { is: 'Self', width: 96, height: 96, touchable: true, childrenTouchable: false },
  imgPlace: { is: 'Picture', width: 96, height: 96, source: 'kit/slot', in: { god_equip: { source: 'kit/hud-slot' } } },
  item: { is: 'BasePropItem' },
} satisfies Parts<'god_equip'>;

/** A piece of equipment at its place, with the level that it has there. */
export class RElicTowerExItem<S extends Fits<S> = any> extends BaseItemRender<{ data: LentWeapon | undefined; index: number }, S> {
  static override skin: object = HeroDetialEquipItemSkin;

  /**
   * Needs the row's data to be set first; without a piece it leaves the icon as it was.
   */
  setStrLv(level: number | undefined): void {
    const { data: piece } = this.data;
    if (!piece) return;
    const { item } = this.ui as unknown as Ui<typeof HeroDetialEquipItemSkin>;
    // A given level wins, even 0; undefined falls back to the piece's own `Streng`, then to 0. The
    // level goes into a copy, so the piece keeps its own.
    item.data = ExclusiveEquipHelper.iconOf({ ...piece, Streng: level ?? piece.Streng ?? 0 });
  }

  protected override dataChanged(): void {
    const { data: piece, index } = this.data;
    (this as RElicTowerExItem).state = GODEQUIP_KINDS.includes(index) ? 'god_equip' : 'base_equip';
    this.setStrLv(piece?.SkyExclusiveGrade);
  }
}
