import { fight, setupOf } from '../battle/fight';
import type { Battle } from '../../src/battle/sim/Battle';
import { FightType } from '../../src/battle/sim/fightTypes';
import { dummy, monsters } from '../battle/foes';
import { deflate } from '../../src/engine/device/compress';
import type { Person } from './Person';
import { isMadeUp, personOf } from './people';

/** The fight that a made-up player is proud of. */
export const fightIdOf = ({ uid }: Person): string => `made_${uid}`;

/** What he has done to the training dummy. */
export const trainingIdOf = ({ uid }: Person): string => `train_${uid}`;

export function trainingOf({ uid, name, lineup }: Person): Battle {
  const foe = dummy();
  return fight(setupOf(lineup, foe.lineup, uid, { name, fightType: FightType.SURVIVE, time: 1000 * foe.seconds! }));
}

function proudOf({ uid, name, lineup, grade }: Person): Battle {
  return fight(setupOf(lineup, monsters(Math.floor(grade / 5)).lineup, uid, { name }));
}

/** The record of a fight; nothing where it is none of somebody made up. */
export function madeUpFight(fid: string): Uint8Array | undefined {
  const [, kind, id] = /^(made|train)_(\d+)$/.exec(fid) ?? [], uid = Number(id);
  if (!isMadeUp(uid)) return undefined;
  const battle = kind === 'made' ? proudOf(personOf(uid)) : trainingOf(personOf(uid));
  return deflate(JSON.stringify(battle.record.createReport(battle.result === 1)));
}
