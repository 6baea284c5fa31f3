import type { sent } from '../../build/types/messages';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    heroes: Heroes;
  }
}

export interface Heroes {
  list: sent.hero.HeroInfo[];
  lastId: number;
}

const hero = (Id: number, HeroNo: number, Grade = 1): sent.hero.HeroInfo => ({
  Id, HeroNo, Grade, Rare: tables.HeroData[HeroNo]!.Rare, LockType: 2,
});

const all = (grade: number, count = Infinity): Heroes => {
  const list = Object.keys(tables.HeroData).slice(0, count).map((no, i) => hero(i + 1, Number(no), grade));
  return { list, lastId: list.length };
};

export const heroes = slice('heroes', () => all(1, 3), { rich: () => all(80) });

/** What the client must know of the heroes when it comes in. */
export function tellHeroes(player: Player): void {
  player.push(56, { hinfo: player.state.heroes.list });
  player.push(1678, { type: 2 });
}

export function giveHero(player: Player, no: number): void {
  const { heroes } = player.state;
  if (!tables.HeroData[no]) refuse(221);
  const hinfo = hero(++heroes.lastId, no);
  heroes.list.push(hinfo);
  player.push(53, { hinfo });
}
