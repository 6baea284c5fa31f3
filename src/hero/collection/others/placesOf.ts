/*
 * Turns another player's hero into rows for the lists beside him. The page of the window picks a
 * function from a table, and that function pairs each place with the worn piece, if there is one,
 * and a picture for when it is empty. Learnt arts take a separate way, since their rows are of
 * another type.
 */
import { DRESS_KINDS } from '../../../bag/bagConstants';
import { GODEQUIP_KINDS } from '../../../framework/util/constants';
import { PathUtil } from '../../../framework/util/PathUtil';
import type { OtherHero } from '../../../social/information/OtherHero';
import { ItemKind, ItemSubKind } from '../../../records/itemKinds';
import { PLACES } from '../../equip/potential/PotentialHelp';
import type { PotentialPlace } from '../../equip/potential/PotentialEqItem';
import { HeroPage } from '../../frame/heroPages';
import { SOULJADE_NAME_INDEX } from '../../souljade/constants';
import { EXCLUSIVE_PLACE, exclusiveOf, HOLY_PLACE } from '../../state/wornPlaces';
import type { WornPlace } from './OthersPlace';

/** The first item of each kind, whose pictures stand in empty places. */
const JADES = 70001;
const GOD_GEAR = 90001;

/**
 * Place 0 gives hero_equip_empty0_png.
 */
const emptyGear = (place: number) => `hero_equip_empty${place}_png`;

/** What a hero wears on a page of his window, place by place. */
export const placesOf: Readonly<Record<number, (hero: OtherHero) => WornPlace[]>> = {
  // The index of a kind is also the number of its empty picture, so the order of DRESS_KINDS
  // matters. A missing exclusive grade counts as -1 and shows no piece, while grade 0 does show
  // one.
  [HeroPage.state]: (hero) => [
    ...DRESS_KINDS.map((kind, i) => ({ piece: hero.wornOf(ItemKind.EQUIP, kind)[0], empty: emptyGear(i) })),
    { piece: (hero.ExclusiveGrade ?? -1) >= 0 ? exclusiveOf(hero) : undefined, empty: emptyGear(EXCLUSIVE_PLACE), isOwn: true },
    { piece: hero.wornOf(ItemKind.EQUIP, ItemSubKind.HOLY)[0], empty: emptyGear(HOLY_PLACE), isOwn: true },
  ],
  // The order of the kinds picks the picture: the third one, i = 2, takes that of item 70003.
  [HeroPage.soulJade]: (hero) => SOULJADE_NAME_INDEX.map((kind, i) => {
    return { piece: hero.wornOf(ItemKind.SOUL_JADE, kind)[0], empty: PathUtil.getIconPath(JADES + i), isOwn: true };
  }),
  [HeroPage.godEquip]: (hero) =>
    GODEQUIP_KINDS.map((kind, i) => ({ piece: hero.wornOf(ItemKind.HOLY_DRESS, kind)[0], empty: PathUtil.getIconPath(GOD_GEAR + i) })),
};

/** The same for what he has learnt. */
export function artsOf(hero: OtherHero): PotentialPlace[] {
  const worn = hero.wornOf(ItemKind.POTENTIAL);
  // Places without an art keep their row, with piece undefined.
  return PLACES.map((place) => ({
    heroId: hero.Id, place, piece: worn.find(({ Pos }) => Pos === place), gameGird: hero.gird_item_info?.GameGirdInfo,
  }));
}
