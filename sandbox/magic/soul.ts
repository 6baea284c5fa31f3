/*
 * Runs the soul disks of heroes: pieces worn on rings, a plate whose grade opens rings, and a core
 * whose places have elements of their own. Handlers find the hero or piece, check, pay and then
 * change. Changes to what is worn go through changing, which tells the client of new element
 * grades; changes to plate and core go through lifting. soulDisk works out from the same state
 * what the hero gains.
 */
import { random } from '../../src/engine/core/random';
import { CORE, gradeOf, isLineLit, openRings, ringOf, ringState, spentOnPlate, washCost } from '../../src/magic/soul/disk';
import { souls } from '../../src/magic/soul/elements';
import { ItemKind } from '../../src/records/itemKinds';
import { handOver } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { changePiece, layDown, pieceById, putOn } from '../hero/gear';
import { type Hero, heroById, lifting } from '../hero/heroes';
import { liftOf, lifts } from '../hero/lifts';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { coreOf, costOf, diskOf, elementsOf, soulsOf } from './disks';

/** So many lit lines count. */
const MOST_LINES = 4;
/** Of the places of a core, so many can keep their element. */
const MOST_LOCKS = 3;

/**
 * Both the lift and, through openHero, the handlers ask this, so a hero below the needed Rare
 * neither gains from a disk nor can change it.
 */
const isOpen = ({ HeroNo, Rare }: Hero) => !!tables.CoreRare[HeroNo] && Rare >= tables.GodSoulConf.OpenCondition.Rare;

/** What his rings, his core and its lines add. His pieces lift him as all gear does. */
export const soulDisk = lifts((player, hero) => {
  const core = coreOf(hero), row = core && tables.CoreRare[hero.HeroNo]![core.rare];
  if (!row || !isOpen(hero)) return null;
  const disk = diskOf(player, hero), { heroNo, grade, slots } = disk;
  const rings = Object.entries(openRings(heroNo, grade)).filter(([ring]) => ringState(Number(ring), disk).isActivate);
  const lit = Object.values(tables.Line).filter(({ Resonance }) => isLineLit(Resonance, disk)).length;
  // What counts is how many lines are lit, not which: two give Resonance1 and Resonance2, and six
  // still give just the four.
  const lines = [row.Resonance1, row.Resonance2, row.Resonance3, row.Resonance4].slice(0, Math.min(lit, MOST_LINES));
  // One element in all places of the core adds OneColor. A core without places has a set of size 0
  // and does not count as pure.
  const isPure = new Set(slots.map(({ kind }) => kind)).size === 1;
  const attrs = [...rings.map(([, { Attr }]) => Attr), ...lines, row.BaseAttr, ...(isPure ? [row.OneColor] : [])];
  return liftOf(attrs.map((no) => tables.GodSoulAttrs[no]!));
});

function openHero(player: Player, id: number): Hero {
  ready();
  const hero = heroById(player, id);
  return isOpen(hero) ? hero : refuse(3800);
}

export const soulById = (player: Player, id: number) => pieceById(player, id, ItemKind.SOUL);

/** Changes what heroes wear, and tells whose elements have other grades then. */
export function changing(player: Player, change: () => void) {
  // The lists before and after are matched by position, so change must not add, remove or reorder
  // heroes, nor alter who has an open disk.
  const gradesOf = () => player.state.heroes.list.filter(isOpen).map((hero) => ({ hero, grades: elementsOf(player, hero) }));
  const before = gradesOf();
  change();
  gradesOf().forEach(({ hero: { Id: hero_id }, grades: godsoul_grade_info }, i) => {
    // elementsOf builds new arrays on each call, so they are compared as text. A piece of level 10
    // that moves from one hero to another alters the sums of both, and both are told.
    if (JSON.stringify(godsoul_grade_info) !== JSON.stringify(before[i]!.grades)) player.push(2166, { hero_id, godsoul_grade_info });
  });
}

function setPlate(player: Player, hero: Hero, grade: number) {
  lifting(player, () => {
    hero.GodPlateGrade = grade;
    player.push(51, { id: hero.Id, key: 'GodPlateGrade', value: grade });
  });
}

function coreToChange(hero: Hero) {
  // An untouched core is made up anew by coreOf on each call, so it must be stored first or a
  // change to it would be lost. The hero must have come through openHero, which makes sure that
  // his number has rows of cores.
  hero.core_godsoul_info ??= coreOf(hero)!;
  return hero.core_godsoul_info as NonNullable<ReturnType<typeof coreOf>>;
}

export default handlers({
  2122: (player, { equip_id }) => {
    if (!soulById(player, equip_id).WearId) refuse(211);
    changing(player, () => layDown(player, [equip_id]));
    return { equip_id };
  },

  /** Whoever wears it; what lies there comes off. */
  2123: (player, { heroId, equip_id, pos }) => {
    const hero = openHero(player, heroId), ring = ringOf(pos);
    // Called for its refusal alone: the piece must be there and be a soul.
    soulById(player, equip_id);
    // The ring must be open at the present grade of the plate, and pos must be one of its places.
    if (!openRings(hero.HeroNo, gradeOf(hero))[ring] || !tables.Ring[ring]!.Pos.includes(pos)) refuse(3801);
    changing(player, () => putOn(player, heroId, [equip_id], pos));
    return { pos };
  },

  2124: (player, { equip_id, cnt }) => {
    const piece = soulById(player, equip_id), { Streng = 1 } = piece;
    // Written this way round it also refuses NaN and a missing count, which cnt <= 0 would let
    // through.
    if (!(cnt > 0)) refuse(213);
    const levels = tables.GodSoulUpGrade[tables.ItemData[piece.ItemNo]!.Rare]!;
    if (!levels[Streng + cnt]) refuse(3802);
    // A row holds the price of leaving its level: from level 3 by 2, rows 3 and 4 are paid.
    const steps = Array.from({ length: cnt }, (_, i) => levels[Streng + i]!.Cost!);
    spend(player, steps.map(({ ItemNo: no, Amount: count }) => ({ tagtype: 'item', no, count })));
    changing(player, () => changePiece(player, piece, { Streng: Streng + cnt }));
    return {};
  },

  2148: (player, { heroId }) => {
    const hero = openHero(player, heroId), grade = gradeOf(hero);
    // The next row just proves that there is a higher grade; the price stands in the row of the
    // present one.
    if (!tables.GodPlateUpGrade[grade + 1]) refuse(3803);
    spend(player, costOf(tables.GodPlateUpGrade[grade]!));
    setPlate(player, hero, grade + 1);
    return {};
  },

  /** What lies on rings that close comes into the bag. */
  2145: (player, { heroId }) => {
    const hero = openHero(player, heroId), grade = gradeOf(hero);
    if (grade <= 1) refuse(3804);
    handOver(player, spentOnPlate(grade));
    const rings = openRings(hero.HeroNo, 1);
    // Compared with the rings of grade 1, since the plate itself is set back further down. Pieces
    // on rings that stay open are kept on.
    const loose = soulsOf(player, heroId).filter(({ Pos = 0 }) => !rings[ringOf(Pos)]);
    changing(player, () => layDown(player, loose.map(({ Id }) => Id)));
    setPlate(player, hero, 1);
    return {};
  },

  2146: (player, { heroId }) => {
    const hero = openHero(player, heroId), core = coreToChange(hero);
    // The default runs just when the row has no NextRare, so the highest core is refused here,
    // before the conditions are read.
    const row = tables.CoreRare[hero.HeroNo]![core.rare]!, { NextRare = refuse(3805), Condition } = row;
    // One element is enough, with the levels of its pieces added up.
    const isGrown = elementsOf(player, hero).some(({ grade }) => grade >= Condition!.SoulGrade);
    if (hero.Rare < Condition!.HeroRare || !isGrown) refuse(3806);
    spend(player, costOf(row));
    lifting(player, () => {
      // core is the object stored with the hero, so this changes his state.
      core.rare = NextRare;
      player.push(2165, { hero_id: heroId, core_godsoul_info: core });
    });
    return {};
  },

  /** A quarter to the right: each place takes the element of the one before it. */
  2147: (player, { heroId }) => {
    const { pinfo } = coreToChange(openHero(player, heroId));
    // The elements are copied first, as the places are overwritten one by one.
    const kinds = pinfo!.map(({ kind }) => kind);
    // at(-1) is the last, so the first place takes its element: A, B, C, D become D, A, B, C.
    lifting(player, () => pinfo!.forEach((slot, i) => (slot.kind = kinds.at(i - 1)!)));
    return { heroId, cinfo: pinfo!.map(({ pos, kind }) => ({ pos, kind })) };
  },

  2149: (player, { heroId, locks = [] }) => {
    // A set, so that a place named twice is one lock, both for the limit and for the price.
    const core = coreToChange(openHero(player, heroId)), kept = new Set(locks);
    if (kept.size > MOST_LOCKS) refuse(3807);
    if ([...kept].some((pos) => !tables.Ring[CORE]!.Pos.includes(pos))) refuse(213);
    spend(player, washCost(core.rare, kept.size));
    lifting(player, () => {
      for (const slot of core.pinfo!) {
        // Locks hold for this request alone: a place not named now is unlocked and drawn again,
        // even if it was kept last time. The draw may give it the same element as before.
        slot.lock = kept.has(slot.pos) ? 1 : 0;
        if (!slot.lock) slot.kind = souls[Math.floor(random.next() * souls.length)]!;
      }
    });
    return { heroId, core_godsoul_info: core };
  },
});
