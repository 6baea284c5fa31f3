import type { ArmyGroupBossPass } from '../../../../build/types/tables';
import type { Lineup } from '../../../battle/Lineup';
import { fights } from '../../../battle/modes';
import { ready } from '../../../battle/ready';
import { tables } from '../../../data';
import { foesOf } from '../../../pve/campaign';
import { refuse } from '../../../Refusal';

/** So many levels of the campaign the event is harder with each step. */
const HARDER = 40;
const ELITE = 3;
/** Each tenth level has a lord. */
const LORDS = 10;

export const stageOf = (map: number, pass: number): ArmyGroupBossPass => tables.ArmyGroupBossPass[map]?.[pass] ?? refuse(5062);

/** The fight types of its teams: two, or three. */
const PAIR = [104, 105] as const, TRIO = [106, 107, 108] as const;
export const battles = fights({ [PAIR[0]]: { teams: PAIR }, [TRIO[0]]: { teams: TRIO } });

export function typesOf({ PassType }: ArmyGroupBossPass): readonly number[] {
  const { CommBattleCnt, SmallBattleCnt, EliteBattleCnt } = tables.ArmyGroupBossCnf;
  return [CommBattleCnt, SmallBattleCnt, EliteBattleCnt][PassType - 1] === 3 ? TRIO : PAIR;
}

/** Who stands there. A lord leads the last team of an elite stage. */
export function teamsOfStage(stage: ArmyGroupBossPass, hard: number): Lineup[] {
  ready();
  const { Level, PassType } = stage, level = Level + HARDER * (hard - 1), types = typesOf(stage);
  return types.map((_, i) => {
    const at = level + i, isLed = PassType === ELITE && i === types.length - 1;
    return { fighters: foesOf({ PassNum: isLed ? Math.ceil(at / LORDS) * LORDS : at % LORDS ? at : at + 1 }) };
  });
}
