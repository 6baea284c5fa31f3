import { expect, test } from 'vitest';
import { tables } from '../data';

const { HeroData, HeroUpRare, HeroBaseAttr, HeroColor, HeroGrade } = tables;

/** Nobody stops there. */
const SKIPPED = [3, 5];
const LINKED = 9;
const COPY = 1, MATE = 2;

type Hero = (typeof HeroData)[number];

/** The ranks that a hero passes, from the one that he comes with. */
const ranksOf = ({ Rare, MaxRare }: Hero) =>
  Array.from({ length: MaxRare - Rare + 1 }, (_, i) => Rare + i).filter((rank) => !SKIPPED.includes(rank));

/** Can a material be had by one who stands at that rank? Heroes must have come so far by the rows before it. */
function isThere(hero: Hero, rank: number, [kind, wanted]: readonly number[]): boolean {
  const fits = (one: Hero) => (kind === COPY ? one === hero : kind === MATE ? one.Camp === hero.Camp : one.Camp !== LINKED);
  return wanted! <= rank && Object.values(HeroData).some((one) => fits(one) && ranksOf(one).includes(wanted!));
}

test('every hero can rise from his first to his last rank with what the tables ask', () => {
  const missing: string[] = [];
  for (const [no, hero] of Object.entries(HeroData)) {
    if (hero.IsHide) continue;
    for (const rank of ranksOf(hero)) {
      const row = HeroUpRare[rank]?.[hero.Camp];
      const isKnown = row && HeroBaseAttr[Number(no)]?.[rank] && HeroColor[rank] && HeroGrade[row.GradeMax];
      if (!isKnown) missing.push(`${hero.Name} has no rank ${rank}`);
      if (rank === hero.MaxRare) continue;
      for (const slot of row?.NeedHero ?? []) if (!isThere(hero, rank, slot)) missing.push(`${hero.Name} at ${rank}: ${slot}`);
    }
  }
  expect(missing).toEqual([]);
});

test('heroes come at rank 1, 2 or 4, by their rarity', () => {
  expect(Object.values(HeroData).filter(({ Rarity, Rare }) => Rare !== [1, 2, 4][Rarity - 1])).toEqual([]);
});
