import { Attr } from '../../battle/sim/attributes';
import type { Battle } from '../../battle/sim/Battle';
import type { BaseEntity } from '../../battle/sim/entity/BaseEntity';

/** What the rules ask of a hero. */
export interface RatedHero {
  readonly Career: number;
  readonly Camp: number;
  /** Only where a line-up is rated. */
  readonly HeroNo?: number;
  readonly Rare?: number;
  CurHp: number;
  MaxHp: number;
}

const SECOND_BODY = 2;

/** The player's heroes in a battle, by the id of their figure. The fallen count too. */
export class RatedHeroes {
  private readonly heroes = new Map<string, RatedHero>();
  private battle: Battle | null = null;

  /** As they are now. It runs in every step: the records stay the same. */
  of(battle: Battle): ReadonlyMap<string, RatedHero> {
    if (battle !== this.battle) this.heroes.clear();
    this.battle = battle;
    this.read(battle.entityMgr.getOneSide(false));
    this.read(battle.entityMgr.getDieOneSide(false));
    return this.heroes;
  }

  private read(side: readonly BaseEntity[]) {
    for (let i = 0; i < side.length; i++) {
      const { info } = side[i]!;
      if (info._twinSign === SECOND_BODY) continue;
      let hero = this.heroes.get(info._objectId);
      if (!hero) this.heroes.set(info._objectId, (hero = { Career: info._career, Camp: info._camp, CurHp: 0, MaxHp: 0 }));
      hero.CurHp = Math.max(0, info._com._curHp);
      hero.MaxHp = info.getAttribute_f(Attr.MaxHp);
    }
  }
}

/** So many seconds of the battle have passed. */
export const secondsIn = ({ allTime, _realTime }: Battle): number => (allTime - _realTime) / 1000;
