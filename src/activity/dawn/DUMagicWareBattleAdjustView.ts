/*
 * Puts the lent wares of one dream team into the view of the base class. Each change builds the
 * whole new list of places and sends it; nothing is changed here. The answer renews
 * DawnUnrealModel, whose post redraws the view.
 */
import type { magic } from '../../../build/types/messages';
import type { WareSlot } from '../../magic/MagicModel';
import type { MagicWareInfo } from '../../magic/MagicWareInfo';
import { MagicWareAdjustView } from '../../magic/ware/MagicWareAdjustView';
import { DawnUnrealCtrl } from './DawnUnrealCtrl';
import { DawnUnrealModel } from './DawnUnrealModel';
import { DUMagicWareBattleItem } from './DUMagicWareBattleItem';

/** Chooses the magic wares of a team of the dream. */
export class DUMagicWareBattleAdjustView extends MagicWareAdjustView {
  override open(_figType?: number, _adType?: number, index = 0): void {
    super.open();
    // Set before the refresh, since both the slots and the items in the list read the team from
    // the model.
    DawnUnrealModel.ins().curTeam = index;
    this.ui.list.rowClass = DUMagicWareBattleItem;
    this.refresh();
  }

  protected override listenToPlaces(): void {
    this.refreshOn(this.refresh, DawnUnrealModel.ins().updateHeroData);
  }

  protected override get slots(): WareSlot[] {
    return DawnUnrealModel.ins().slotsOf(DawnUnrealModel.ins().curTeam);
  }

  protected override get wares(): MagicWareInfo[] {
    return DawnUnrealModel.ins().wares;
  }

  protected override put(place: number, ware: number): void {
    this.save([...this.magics.filter(({ posId }) => posId !== place), { posId: place, magicNo: ware }]);
  }

  protected override swap(place: number, other: number): void {
    // Swapping 1 and 3 sends the ware at 1 to 3 and the one at 3 to 1. If one place is empty, the
    // other ware simply moves there.
    const to = (posId: number) => (posId === place ? other : posId === other ? place : posId);
    this.save(this.magics.map(({ posId, magicNo }) => ({ posId: to(posId), magicNo })));
  }

  protected override takeOff(place: number): void {
    this.save(this.magics.filter(({ posId }) => posId !== place));
  }

  private get magics(): readonly magic.Place[] {
    return this.slots.flatMap(({ pos, magic }) => (magic ? [{ posId: pos, magicNo: magic.Id }] : []));
  }

  private save(magics: readonly magic.Place[]) {
    DawnUnrealCtrl.ins().sendMagics(DawnUnrealModel.ins().curTeam, magics);
  }
}
