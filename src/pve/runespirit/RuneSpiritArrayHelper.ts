import type { battle } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { countsFor } from '../chapters/countsFor';
import type { JingJieTBRuleHelper } from '../chapters/JingJieTBRuleHelper';
import type { RatedHero } from '../chapters/RatedHeroes';

interface Helper {
  readonly id: number;
}

export interface Placed extends Helper {
  readonly pos: number;
}

type Heroes<T = HeroItemInfo> = Readonly<Record<number, T>>;

const FIELD = 5;
const TANK = 1;
/** Guards stand in front. */
const FROM_FRONT = [1, 2, 3, 4, 5];
const FROM_BEHIND = [4, 3, 5, 2, 1];
const WHOLE = 1;

const byScore = (a: HeroItemInfo, b: HeroItemInfo) => b.Score - a.Score;

const ratedOf = (hero: HeroItemInfo): RatedHero => {
  const { HeroNo, Rare } = hero;
  return { HeroNo, Rare, Camp: HeroItemInfo.judgeCamp(hero), Career: Conf.HeroData[HeroNo]?.Career ?? 0, CurHp: WHOLE, MaxHp: WHOLE };
};

/** Finds line-ups that keep a rule. */
export class RuneSpiritArrayHelper {
  /** All who fight, in whichever team, as the rules see them. */
  static parse2ruleEntity(
    heroes: Heroes<HeroItemInfo | undefined>, teams: readonly (readonly Helper[])[], assists: readonly (Helper | null | undefined)[] = [],
  ): Map<string, RatedHero> {
    const ids = [...teams.flat(), ...assists].flatMap((one) => one?.id ?? []);
    return new Map(ids.flatMap((id) => (heroes[id] ? [[`${id}`, ratedOf(heroes[id])] as const] : [])));
  }

  constructor(private readonly rater: JingJieTBRuleHelper) {}

  /**
   * Those whom the rules need, as few as possible, and with them the strongest others: as many as find a place. Nobody fights
   * beside another one of his kind.
   */
  getRuneSpiritArrayHeros(rules: readonly number[], heroes: readonly HeroItemInfo[], teams: number, assists: number) {
    const own = heroes.filter(({ isTrial, isMercenary }) => !isTrial && !isMercenary);
    const left = new Map(own.sort(byScore).map((hero) => [hero, ratedOf(hero)]));
    const take = (hero: HeroItemInfo) => {
      for (const other of left.keys()) if (other.HeroNo === hero.HeroNo) left.delete(other);
      return hero;
    };
    const open = this.rater.needsOf(rules).map((need) => ({ need, count: need.AtLeast })), places = FIELD * teams + assists;
    const ruleHeros: HeroItemInfo[] = [];
    while (ruleHeros.length < places) {
      const wanted = open.filter(({ count }) => count > 0);
      const serves = (rated: RatedHero) => wanted.filter(({ need }) => countsFor(need, rated));
      let best: HeroItemInfo | undefined, most = 0;
      for (const [hero, rated] of left) {
        const { length } = serves(rated);
        if (length > most) [best, most] = [hero, length];
      }
      if (!best) break;
      for (const one of serves(left.get(best)!)) one.count--;
      ruleHeros.push(take(best));
    }
    const upHeroAry = [...ruleHeros];
    for (const hero of left.keys()) if (upHeroAry.length < places) upHeroAry.push(take(hero));
    return { ruleHeros, upHeroAry: upHeroAry.sort(byScore) };
  }

  /**
   * Deals them to the teams, one of these fight types each, so that these are alike. Who is needed fights himself; the others
   * may help. Whoever has a place in a saved line-up keeps it, if nobody else stands there.
   */
  oneUp(
    upHeroAry: readonly HeroItemInfo[], ruleHeros: readonly HeroItemInfo[], types: readonly number[],
    saved: readonly { readonly owarlist?: readonly battle.unit[] }[],
  ) {
    const { length: teams } = types, order = [...new Set([...ruleHeros, ...upHeroAry])];
    const fighters = order.slice(0, FIELD * teams).sort(byScore), helpers = order.slice(FIELD * teams);
    const known = new Map(saved.flatMap(({ owarlist = [] }) => owarlist.map(({ hero_id, pos }) => [hero_id, pos] as const)));
    const queueTeam: Record<number, Placed[]> = {}, queueAssist: Record<number, Helper> = {};
    types.forEach((_, team) => (queueTeam[team] = placesFor(fighters.filter((_hero, i) => i % teams === team), known)));
    helpers.forEach(({ Id }, team) => (queueAssist[team] = { id: Id }));
    return { queueTeam, queueAssist };
  }
}

function placesFor(heroes: readonly HeroItemInfo[], known: ReadonlyMap<number, number>): Placed[] {
  const taken = new Map<number, number>();
  for (const { Id } of heroes) {
    const pos = known.get(Id);
    if (pos && pos <= FIELD && !taken.has(pos)) taken.set(pos, Id);
  }
  const settled = new Set(taken.values());
  for (const { Id, HeroNo } of heroes) {
    if (settled.has(Id)) continue;
    const order = Conf.HeroData[HeroNo]?.Career === TANK ? FROM_FRONT : FROM_BEHIND;
    taken.set(order.find((pos) => !taken.has(pos))!, Id);
  }
  return [...taken].map(([pos, id]) => ({ id, pos }));
}
