import type { sent } from '../../build/types/messages';
import type { EnemyEntry } from '../../src/battle/sim/data/StartRecord';
import type { Player } from '../Player';
import { hiredBy } from '../pve/mercenary';
import type { Foe } from './foes';
import { fighterOf } from './lent';
import { hitPoints, type Wounds, woundsOf } from './wounds';

type MaxHp = (id: string) => number | undefined;

/** Wounds as displays and starts tell them, of those whom the battle knows. */
export function carried(left: Wounds, maxHp: MaxHp): Required<Pick<sent.battle.S2c_display, 'ohplist' | 'oragelist'>> {
  const here = Object.entries(left).flatMap(([hero_id, one]) => {
    const most = maxHp(hero_id);
    return most === undefined ? [] : [{ hero_id, hp: hitPoints(most, one), rage: one.rage }];
  });
  return {
    ohplist: here.map(({ hero_id, hp }) => ({ hero_id, hp })), oragelist: here.map(({ hero_id, rage }) => ({ hero_id, rage })),
  };
}

export const maxHpOf = (entry?: Pick<EnemyEntry, 'i_attr'>) => entry?.i_attr?.find(({ key }) => key === 'MaxHp')?.value;

/** What a battle is opened with besides its enemies: the wounds of those before, the chosen buffs, and guests. */
export function broughtInto(
  player: Player, type: number, foe: Foe, enemies: readonly EnemyEntry[],
): Partial<sent.battle.S2c_display> {
  const { buffs, guests = [], ofStory } = foe, role_mercenary = [...(ofStory ? [] : guests), ...hiredBy(player, type)];
  const { ohplist, oragelist } = carried(woundsOf(player, foe), (id) => {
    const own = fighterOf(player, Number(id)), guest = guests.find(({ Id }) => `${Id}` === id);
    if (own) return Math.round(own.MaxHp ?? 0);
    return guest?.MaxHp ?? maxHpOf(enemies.find(({ enemy_id }) => `${enemy_id}` === id));
  });
  return {
    ...(ohplist.length && { ohplist, oragelist }), ...(buffs && { extra_buffskill: [...buffs] }),
    ...(ofStory && { sys_mercenary: [...guests] }), ...(role_mercenary.length && { role_mercenary }),
  };
}
