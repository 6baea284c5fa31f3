import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import { BaseModel } from '../../framework/event/BaseModel';
import { pretend } from '../../framework/event/features';
import { post } from '../../framework/event/marks';

const MATCH = 66;
const BOSS = 103;

/**
 * Numbers rise with the places: enemies(5003, 1, 2, 5) puts 5003 on place 1, 5004 on 2 and 5005 on
 * 5.
 */
const enemies = (no: number, ...places: number[]) => places.map((pos, i) => {
  return { enemy_id: `${i}`, no: no + i, pos, grade: 300, rare: 9, is_boss: 0, score: 9000 };
});

/** What a line-up screen of several teams opens with: these fight for them, against somebody or nobody to be seen. */
export function teamsOf(types: readonly number[], ids: readonly (readonly number[])[], hidden = -1): ArrayDisplay[] {
  // The team whose index equals hidden gets no ewarlist at all; the default of -1 matches none.
  return types.map((battle_type, team) => ({
    battle_type, fid: `${team}`, tscore: 240_000 + 9000 * team, oelflist: [],
    owarlist: ids[team]!.map((hero_id, i) => ({ hero_id, pos: i + 1 })),
    ...(team !== hidden && { ewarlist: enemies(5001 + team, 1, 3, 4) }),
  }) as ArrayDisplay);
}

class LegionBossModel extends BaseModel {
  mainUIData = { hard_no: 2 };

  @post
  postHeroPower(all_score: number) {
    return { all_score };
  }
}

/** The modes whose line-up screens are there before them, and what they were asked to do. */
export function meetOpponents() {
  const asked: unknown[][] = [], boss = new LegionBossModel();
  // Each request is kept as its name followed by its arguments, in the order of the calls.
  const hears = (what: string) => (...args: unknown[]) => void asked.push([what, ...args]);
  const modes = {
    ChooseModel: { enemyInfo: { enemyArray: { 1: enemies(5003, 1, 2, 5) }, enemyScore: { 1: 260_000 } } },
    ChooseHelper: { fightTypes: [MATCH] },
    ChooseCtrl: { sendStartFight: hears('match') },
    LegionBossModel: boss,
    LegionBossCtrl: {
      // Answers at once and without a server: three heroes give a power of 210000.
      sendGetHeroPower: (ids: readonly number[]) => void boss.postHeroPower(70_000 * ids.length),
      sendStartFight: hears('boss'),
    },
  };
  for (const [name, mode] of Object.entries(modes)) pretend(name, mode);
  FightCtrl.ins().setParams(BOSS, [{ customParam: [1, 2, 3, 4] }]);
  // The caller gets the live list, which keeps growing, and should call leave when done, so that
  // the names no longer lead to these modes.
  return { asked, leave: () => Object.keys(modes).forEach((name) => pretend(name, null)) };
}
