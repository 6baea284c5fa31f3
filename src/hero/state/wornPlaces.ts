import { BagHelp } from '../../bag/BagHelp';
import { BagModel } from '../../bag/BagModel';
import { DRESS_KINDS } from '../../bag/bagConstants';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemSubKind } from '../../records/itemKinds';
import { ExclusiveEquipHelper } from '../equip/exclusive/ExclusiveEquipHelper';
import { HeroModel } from '../HeroModel';

/** The six places of a hero: four for equipment, one for what is his alone, one for a holy weapon. */
export const DRESS = DRESS_KINDS;
export const EXCLUSIVE_PLACE = 4;
export const HOLY_PLACE = 5;

/** Groups of the hero's red points. */
const Red = { DRESS: 2, EXCLUSIVE: 3, HOLY: 4 } as const;
const EXCLUSIVE_RED = 105;

/** How far the exclusive item of a hero has come, as its tip knows it. */
export const ExclusiveStatus = { CLOSED: 0, CAN_ACTIVATE: 1, ACTIVE: 2 } as const;

export function pieceAt(heroId: number, place: number): BagItemInfo | undefined {
  if (place !== EXCLUSIVE_PLACE) return BagModel.ins().getEquipArrByHeroIdAnSubKind(heroId, DRESS[place] ?? ItemSubKind.HOLY)[0];
  const hero = HeroModel.ins().heroInfo[heroId];
  return hero && exclusiveStatus(hero) === ExclusiveStatus.ACTIVE ? exclusiveOf(hero) : undefined;
}

/** It lies in no bag: his own record says how far it has come. Nothing where no such item is made for him. */
export function exclusiveOf({ Id, HeroNo, ExclusiveGrade = -1 }: HeroItemInfo): BagItemInfo | undefined {
  const { ItemNo } = Conf.ExlusiveItems[HeroNo] ?? {};
  return ItemNo ? BagHelp.bagInfo({ Id: 0, ItemNo, Amount: 1, Streng: Math.max(0, ExclusiveGrade), WearId: `${Id}` }) : undefined;
}

export function exclusiveStatus({ HeroNo, Rare, ExclusiveGrade = -1 }: HeroItemInfo): number {
  if (ExclusiveGrade >= 0) return ExclusiveStatus.ACTIVE;
  return Rare >= ExclusiveEquipHelper.getOpenRare(HeroNo) ? ExclusiveStatus.CAN_ACTIVATE : ExclusiveStatus.CLOSED;
}

export function placeRed(heroId: number, place: number): boolean {
  const isOn = (group: number, key: number) => HeroModel.ins().getRedPoint(1, heroId, group, key);
  if (place === EXCLUSIVE_PLACE) return isOn(Red.EXCLUSIVE, EXCLUSIVE_RED);
  return place === HOLY_PLACE ? isOn(Red.HOLY, ItemSubKind.HOLY) : isOn(Red.DRESS, DRESS[place]!);
}

/** The free piece that would make a hero stronger at a place; nothing where he wears the best. */
export function betterPiece(heroId: number, subKind: number): BagItemInfo | undefined {
  const pieces = BagModel.ins().getEqArrBySubKind(subKind, true);
  const worn = pieces.find(({ WearId }) => WearId === `${heroId}`);
  const score = ({ Score = 0 }: BagItemInfo) => Score;
  const [best] = pieces.filter(({ WearId }) => !WearId).sort((a, b) => score(b) - score(a));
  return best && (!worn || score(best) > score(worn)) ? best : undefined;
}
