import type { potential } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { FightModel } from '../../../battle/flow/FightModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post, postRedPoint } from '../../../framework/event/marks';
import { ActivateModel } from '../../../gate/ActivateModel';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { RoleModel } from '../../../role/RoleModel';
import { ItemKind } from '../../../records/itemKinds';
import { HeroModel } from '../../HeroModel';
import { PLACES, PotentialHelp } from './PotentialHelp';

/** The best free piece of each type, by its rarity. */
type Free = ReadonlyMap<number, number>;

const PAGE = 6;
const rowOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]!;

/** Knows which heroes could learn something better. */
export class PotentialModel extends BaseModel {
  /** The player is still to be told that his heroes can learn. */
  showPanel = false;
  /** While it is on, the hero windows work the red points out anew when they leave. */
  canSetTip = false;
  /** The place that the player has chosen. */
  poSeIndex = 0;
  /** The number of the hero whose places are shown. */
  currentHeroNo = 0;

  override onInitAssociatedRP(): void {
    const [bag, heroes] = [BagModel.ins(), HeroModel.ins()];
    this.associated(
      this.postSlot, this.onPotWear, this.onPotTackOff, this.onPotUp, bag.postUpdateItem, bag.postUpdatePotentialItem,
      ActivateModel.ins().postNewOpenFunc, RoleModel.ins().postGrade, ...bag.on('BAG_ALL_INFO_BACK'),
      ...heroes.on('HERO_DEL_BAKC', 'HERO_ADD_CHANGE', 'HERO_FRAME_BAKC', 'HERO_GRADE_CHANGE', 'HERO_SHOWITEMRED_CHANGE'),
      ...FightModel.ins().on('EVENT_GET_ON_HERO'),
    );
  }

  @post onPotWear() {}
  @post onPotTackOff() {}

  /** With what the caller has handed over. */
  @post
  onPotUp(data: potential.S2c_potential_UpGrade, param?: unknown) {
    return { data, param };
  }

  /** So many pieces have been melted down. */
  @post
  postResolveBack(cnt: number) {
    return cnt;
  }

  @post
  postResolveChange(change: unknown) {
    return change;
  }

  @postRedPoint(1)
  postSlot() {
    const free = this.freePieces();
    return Object.fromEntries(HeroModel.ins().lineUp.map((hero) => [hero.Id, this.slotsOf(hero, free)]));
  }

  /** Has the player come far enough for that place, and the hero? */
  checkOpen(hero: HeroItemInfo, place: number): boolean {
    const { Role, Hero } = Conf.PotentialOpen[place]!;
    return RoleModel.ins().lv >= Role && hero.Grade >= Hero;
  }

  /** Is there something in the bag that the hero could wear there? */
  hasItCanWe({ Id }: HeroItemInfo, place: number, free: Free = this.freePieces()): boolean {
    const worn = BagModel.ins().getEquipArrByHeroId(Id);
    if (!free.size || !worn.length) return free.size > 0;
    const learnt = worn.filter((piece) => rowOf(piece).Kind === ItemKind.POTENTIAL);
    const there = learnt.find(({ Pos }) => Pos === place);
    if (there) return (free.get(rowOf(there).SubKind) ?? 0) > rowOf(there).Rare;
    const types = new Set(learnt.map((piece) => rowOf(piece).SubKind));
    return [...free.keys()].some((type) => !types.has(type));
  }

  /** Can the piece there rise? */
  isCanUp({ Id }: HeroItemInfo, place: number): boolean {
    const piece = BagModel.ins().getEquipArrByHeroId(Id, [ItemKind.POTENTIAL]).find(({ Pos }) => Pos === place);
    return !!piece && PotentialHelp.canUp(piece);
  }

  private slotsOf(hero: HeroItemInfo, free: Free) {
    return Object.fromEntries(PLACES.map((place) => {
      const isOpen = this.checkOpen(hero, place);
      return [place, { 1: isOpen && this.hasItCanWe(hero, place, free), 2: isOpen && this.isCanUp(hero, place) }];
    }));
  }

  private freePieces(): Free {
    const free = new Map<number, number>();
    for (const piece of BagModel.ins().getBagArrByTabType([PAGE])) {
      const { SubKind, Rare } = rowOf(piece);
      free.set(SubKind, Math.max(Rare, free.get(SubKind) ?? 0));
    }
    return free;
  }
}
