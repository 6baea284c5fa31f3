import { fight, setupOf } from '../battle/fight';
import { monsters } from '../battle/foes';
import { deflate } from '../../src/engine/device/compress';
import type { Person } from './Person';
import { isMadeUp, personOf } from './people';

/** The fight that a made-up player is proud of. */
export const fightIdOf = ({ uid }: Person): string => `made_${uid}`;

/** Its record; nothing where that is no fight of somebody made up. */
export function madeUpFight(fid: string): Uint8Array | undefined {
  const uid = Number(/^made_(\d+)$/.exec(fid)?.[1]);
  if (!isMadeUp(uid)) return undefined;
  const { lineup, name, grade } = personOf(uid), battle = fight(setupOf(lineup, monsters(Math.floor(grade / 5)).lineup, uid, { name }));
  return deflate(JSON.stringify(battle.record.createReport(battle.result === 1)));
}
