/*
 * Raises heroes by levels, shows what they would be at other levels and star ranks, and sells
 * places for more of them. Costs are summed from the table rows of the levels passed, both when a
 * hero rises and when `spentOn` reckons what he has cost. Orders that take payment make their own
 * checks first, then take it, and change the hero or the number of places last.
 */
import { BREAK_STONE } from '../../src/records/itemKinds';
import { take } from '../bag/bag';
import type { Reward } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, pay, setNumber } from '../role/role';
import { handlers } from '../rules';
import { did } from '../welfare/tasks';
import { type Hero, heroById, strengthOf, tellGrowth } from './heroes';

/** Places for heroes are sold in fives. */
const PLACES = 5;
const PLACES_PRICE = 50;

/**
 * The end is left out: from level 3 to 5 the steps are 3 and 4, since a level's row holds the
 * price of leaving it. If `to` is not above `from`, the list is empty.
 */
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => from + i);

/** Past some levels a hero comes only when others have come far enough. */
function isGateOpen({ state: { heroes } }: Player, grade: number): boolean {
  // The hero who wants to rise counts too, at the level he has now.
  const gate = tables.HeroUpGradeConf[grade]?.Hero;
  return !gate || heroes.list.filter(({ Grade }) => Grade >= gate.grade).length >= gate.amount;
}

/** What all these levels cost together. */
function costOf(grades: readonly number[]) {
  const rows = grades.map((grade) => tables.HeroGrade[grade] ?? {});
  // A missing row or column counts as nothing, so such a level is free.
  const sum = (name: string) => rows.reduce((all, row) => all + (row[name] ?? 0), 0);
  return { cash: sum('NeedCash'), heroExp: sum('NeedHeroExp'), stones: sum('NeedBreakItemCnt') };
}

/** What a hero could do at another level and star rank. */
function wouldBe(player: Player, hero: Hero, grade: number, rare: number) {
  if (!tables.HeroBaseAttr[hero.HeroNo]?.[rare]) refuse(222);
  const { attr, score } = strengthOf(player, hero, grade, rare);
  // Attributes that are zero are left out of the answer.
  return { score, attr: Object.entries(attr).filter(([, value]) => value).map(([key, value]) => ({ key, value })) };
}

/** What was spent on the levels of a hero. */
export function spentOn({ Grade, BackupGrade }: Hero): Reward[] {
  // A `BackupGrade` goes before the present level. At level 1 nothing has been spent, and the list
  // is empty.
  const { cash, heroExp, stones } = costOf(range(1, BackupGrade || Grade));
  const all = [{ tagtype: 'cash', count: cash }, { tagtype: 'heroexp', count: heroExp }, { tagtype: 'item', no: BREAK_STONE, count: stones }];
  return all.filter(({ count }) => count);
}

export default handlers({
  48: (player, { id, upgrade }) => {
    const hero = heroById(player, id);
    if (hero.BackupGrade) refuse(1420);
    // Zero or no number means one level.
    const grade = hero.Grade + (upgrade || 1);
    const { Camp } = tables.HeroData[hero.HeroNo]!;
    if (upgrade < 0 || grade > tables.HeroUpRare[hero.Rare]![Camp]!.GradeMax) refuse(222);
    const steps = range(hero.Grade, grade);
    // Every level on the way must be open, not just the last, and this is known before anything is
    // paid.
    if (!steps.every((step) => isGateOpen(player, step))) refuse(224);
    const { cash, heroExp, stones } = costOf(steps);
    pay(player, 'Cash', cash);
    pay(player, 'HeroExp', heroExp);
    take(player, BREAK_STONE, stones);
    hero.Grade = grade;
    did(player, 'train', steps.length);
    // The strength is worked out from the hero himself, so his new level must be set by now.
    tellGrowth(player, hero);
    return { id, grade };
  },

  /** What a hero would be. Up to his own level it is meant as so many levels more. */
  2257: (player, { hero_id, next_grade = 0, next_rare }) => {
    const hero = heroById(player, hero_id);
    // For a hero at level 40, 60 means level 60, but 5 means 45 and 40 means 80.
    const grade = next_grade > hero.Grade ? next_grade : hero.Grade + next_grade;
    return wouldBe(player, hero, grade, Math.max(hero.Rare, next_rare));
  },

  1048: (player, { hero_id, next_rare }) => {
    const hero = heroById(player, hero_id);
    return wouldBe(player, hero, hero.Grade, next_rare);
  },

  55: (player, { id, type }) => {
    // Whatever is not 1 is kept as 2, though the answer repeats the type that was asked for.
    heroById(player, id).LockType = type === 1 ? 1 : 2;
    return { id, type };
  },

  1805: (player, { hero_id, is_show }) => {
    const hero = heroById(player, hero_id);
    hero.ShowItemRed = is_show ? 1 : 0;
    player.push(51, { id: hero_id, key: 'ShowItemRed', value: hero.ShowItemRed });
    return { hero_id, is_show: hero.ShowItemRed };
  },

  // What was read of skills is not kept.
  508: () => {},
  717: () => {},

  572: () => ({ opengrid_cnt: PLACES, need_yb: PLACES_PRICE }),

  573: (player) => {
    const most = numberOf(player, 'HeroMaxGridCnt');
    const gridcnt = numberOf(player, 'HeroGridCnt') + PLACES;
    // Places come only as a full five: with 98 of 100 the sale is refused, before anything is
    // paid.
    if (gridcnt > most) refuse(226);
    pay(player, 'RealYuanBao', PLACES_PRICE);
    setNumber(player, 'HeroGridCnt', gridcnt);
    return { gridcnt, max_gridcnt: most };
  },
});
