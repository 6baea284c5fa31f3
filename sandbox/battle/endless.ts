import type { sent } from '../../build/types/messages';
import type { EnemyEntry, LineupEntry, OwnHero, StartRecord } from '../../src/battle/sim/data/StartRecord';
import { tables } from '../data';
import type { Player } from '../Player';
import { carried, maxHpOf } from './brought';
import type { Foe } from './foes';
import { woundsOf } from './wounds';

/** By fight type: where its start tells of both sides. */
const FIELDS: Readonly<Record<number, 'endlessfight' | 'camplongfight' | 'adventure'>> = {
  23: 'endlessfight', 41: 'camplongfight', 92: 'adventure',
};

/** A hero told like an enemy. */
function entryOf(hero: OwnHero, { hero_id, pos, i_attr }: LineupEntry): EnemyEntry {
  const { HeroNo, Grade, Rare, FashionNo = 0, ExclusiveGrade = -1, Power = 0 } = hero;
  const { Name, Modle, Camp, Career, RageKill = 0 } = tables.HeroData[HeroNo]!;
  return {
    enemy_id: `${hero_id}`, no: HeroNo, pos: pos ?? 1, i_attr: i_attr ?? [], grade: Grade, rare: Rare, exlusive_grade: ExclusiveGrade,
    name: Name, modle: FashionNo ? `${Modle}_s${FashionNo}` : Modle, camp: Camp, career: Career, ragekill: RageKill,
    fashion_no: FashionNo, score: Power,
  };
}

/** What the start of an endless battle says besides: both sides as enemies are told, with what they bring from the last one. */
export function endlessSides(
  player: Player, type: number, foe: Foe, start: StartRecord & { heroes: readonly OwnHero[] },
): Partial<sent.battle.S2c_start> {
  const field = FIELDS[type];
  if (!field) return {};
  const { heroes, owarlist = [], own_assist, ewarlist = [], tscore: rightScore = 0 } = start;
  const told = (entry: LineupEntry) => entryOf(heroes.find(({ Id }) => Id === entry.hero_id)!, entry);
  const leftSide = owarlist.map(told), leftAssist = own_assist && told(own_assist);
  const all = [...leftSide, ...(leftAssist ? [leftAssist] : []), ...ewarlist];
  const mostOf = (id: string) => maxHpOf(all.find(({ enemy_id }) => `${enemy_id}` === id));
  const { ohplist: allHp, oragelist: allRage } = carried(woundsOf(player, foe), mostOf);
  const sides = { leftSide, leftAssist, allHp, allRage, rightScore, extraBuffSkill: [...(foe.buffs ?? [])], ...foe.step };
  return { [field]: sides } as Partial<sent.battle.S2c_start>;
}
