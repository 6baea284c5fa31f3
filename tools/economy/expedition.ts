/*
 * Plays the day's runs by computing each battle and settling it in the world, while game time
 * passes by its length. The page gives the number of runs and the camp rule for the team, which is
 * chosen anew before each run. Step rewards come last, from a page fetched again.
 */
import { find, settle } from '../../sandbox/battle/battles';
import { fight, secondsOf } from '../../sandbox/battle/fight';
import type { Chosen } from '../../sandbox/battle/own';
import { type Hero, strengthOf } from '../../sandbox/hero/heroes';
import { tables } from '../../sandbox/data';
import { WON } from '../../src/battle/sim/fightTypes';
import type { Life } from './Life';

const SOURCE = 'expedition';
const PLACES = [1, 2, 3, 4, 5];

type Tab = { themeact_no: number; tab_no: number };

/** His strongest, with so many of a camp. */
function teamOf({ player }: Life, camp: number, count: number): Chosen {
  const seen = new Set<number>(), scoreOf = (hero: Hero) => strengthOf(player, hero).score;
  const heroes = [...player.state.heroes.list].sort((a, b) => scoreOf(b) - scoreOf(a));
  // The list is sorted by strength, so the first of each HeroNo is its strongest; `add` returns
  // the set, which counts as true.
  const all = heroes.filter(({ HeroNo }) => !seen.has(HeroNo) && seen.add(HeroNo));
  const isOf = (no: number) => tables.HeroData[no]!.Camp === camp;
  const needed = all.filter(({ HeroNo }) => isOf(HeroNo)).slice(0, count);
  // Heroes of the camp come first, so the cut to five spares them: with two needed, three places
  // go to the strongest others.
  const team = [...needed, ...all.filter((one) => !needed.includes(one))].slice(0, PLACES.length);
  return { owarlist: team.map(({ Id: hero_id }, i) => ({ hero_id, pos: PLACES[i]! })) };
}

/** All runs of the day, and what they bring. */
export function goOut(life: Life, tab: Tab): void {
  const ask = (id: number, more: object = {}) => life.ask(SOURCE, id, { ...tab, ...more }), page = ask(1757), [need] = page?.rules ?? [];
  if (!need) return;
  for (let runs = page.times; runs > 0; runs--) {
    const team = teamOf(life, need.Which, need.AtLeast);
    ask(1769);
    // The same team fights on until a start is refused or a battle is lost; 1772 follows either
    // way.
    for (let start = ask(1770, team); start; start = ask(1770, team)) {
      const one = find(life.player, start.fid), battle = fight(one.setup!), isWon = battle.result === WON;
      life.world.change(() => settle(life.player, one, isWon, secondsOf(battle), battle));
      life.pass(secondsOf(battle));
      if (!isWon) break;
    }
    ask(1772);
  }
  ask(1759);
  for (const { step } of ask(1757).sinfo) ask(1762, { step, type: 2 });
}
