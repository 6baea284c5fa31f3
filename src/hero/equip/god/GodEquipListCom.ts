/*
 * Manages the row of god equipment places around a hero. One button either dresses him with better
 * pieces or undresses him, and a tap on a place opens the tips of its piece or the choice of one.
 * What is worn is read from the bag each time, so no list of its own can go stale.
 */
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { BagModel } from '../../../bag/BagModel';
import { TipWin } from '../../../bag/TipWin';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { GODEQUIP_KINDS } from '../../../framework/util/constants';
import { Vopen } from '../../../framework/view/ViewMgr';
import { ItemKind } from '../../../records/itemKinds';
import { Toast } from '../../../ui/toast/Toast';
import { HeroModel } from '../../HeroModel';
import { HeroEquipListCom } from '../../state/HeroEquipListCom';
import { betterPiece } from '../../state/wornPlaces';
import { GodEquipCtrl } from './GodEquipCtrl';
import { GodEquipPlace } from './GodEquipPlace';

/** The god equipment of a hero, to both sides of him. */
export class GodEquipListCom extends HeroEquipListCom {
  protected override readonly rowClass = GodEquipPlace;
  protected override readonly places = GODEQUIP_KINDS.length;

  get pieces(): BagItemInfo[] {
    return BagModel.ins().getEquipArrByHeroId(this.heroId, [ItemKind.HOLY_DRESS]);
  }

  /**
   * True means the button has something to put on or nothing to take off, in line with the order
   * of choices in its handler.
   */
  override get isPoState(): boolean {
    return !this.pieces.length || this.better.length > 0;
  }

  /** Puts the best free pieces on, or takes all four off. */
  override onOnePOBtnHandler(): void {
    // Better pieces come first, so a hero in full dress is undressed only when nothing can be
    // improved.
    const { better, pieces, heroId } = this;
    if (better.length) GodEquipCtrl.ins().sendWear(heroId, better);
    else if (pieces.length) GodEquipCtrl.ins().sendTakeoff(pieces.map(({ Id }) => Id));
    else Toast.popTip(Lang.EQUIP_BAG_EMP);
  }

  protected override onPlaceTap(place: number): void {
    const subKind = GODEQUIP_KINDS[place]!;
    const [piece] = BagModel.ins().getEquipArrByHeroIdAnSubKind(this.heroId, subKind);
    // Set before either window opens, as the replace view is passed only the kind of piece and not
    // the hero.
    HeroModel.ins().currentHeroId = this.heroId;
    if (piece) TipWin.showItemTips(piece, true);
    else Vopen('GodEquipReplaceView', subKind);
  }

  /** The free pieces that would make the hero stronger; of equal ones that which suits him best. */
  private get better(): number[] {
    // A hero without a recommendation yields an empty set, and then scores alone decide.
    const best = new Set(Conf.XinghunSuitRec[HeroModel.ins().heroInfo[this.heroId]?.HeroNo ?? 0]?.RecArray);
    // Half a point only breaks ties between whole scores: a recommended piece of 100 counts 100.5,
    // which beats another 100 but loses to 101.
    const worth = ({ ItemNo, Score = 0 }: BagItemInfo) => Score + (best.has(ItemNo) ? 0.5 : 0);
    return GODEQUIP_KINDS.flatMap((subKind) => {
      // Without a better piece for this place the score is 0, and the place is skipped.
      const { Score = 0 } = betterPiece(this.heroId, subKind) ?? {};
      const free = Score ? BagModel.ins().getEqArrBySubKind(subKind) : [];
      // Takes the id of the worthiest piece; the empty list disappears in flatMap, so places
      // without a candidate leave no gap.
      return free.sort((a, b) => worth(b) - worth(a))[0]?.Id ?? [];
    });
  }
}
