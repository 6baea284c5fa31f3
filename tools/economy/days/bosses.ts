import { deal } from '../../../sandbox/battle/modes';
import { tables } from '../../../sandbox/data';
import { typesOf } from '../../../sandbox/guild/legion/boss/stages';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

/** Types of fights: a boss of his dreams, one to be brave with, the god of the day, and that of his legion. */
const [DREAM, BRAVE, GOD, LEGION] = [31, 33, 39, 103];
const [BRAVE_FUNCTION, GOD_FUNCTION] = [1531, 1537];
const DREAMS = { themeact_no: 1, tab_no: 1 };
const LEGION_TASKS = 72;
const [STAGE, GREAT] = [0, 1];
const ALL = 2;

/** Those whom nobody beats at once: what counts is how much he hurts them. */
function fightBosses(life: Life): void {
  const look = () => life.ask('brave fight', 3235);
  if (life.has(BRAVE_FUNCTION)) {
    for (let { left, difficulty } = look(); left > 0; { left, difficulty } = look()) life.fight('brave fight', BRAVE, { difficulty });
  }
  if (life.has(GOD_FUNCTION)) while (life.fight('god of the day', GOD) !== undefined);
  for (const no of Object.keys(tables.GodsHurt)) life.ask('god of the day', 4711, { no: Number(no) });
  for (const boss of Object.keys(tables.DreamLandBossCnf)) life.fight('dream bosses', DREAM, { boss_no: Number(boss) });
  for (const { Count: cnt } of Object.values(tables.DreamLandRewardCnf)) if (cnt) life.ask('dream bosses', 3234, { ...DREAMS, cnt });
}

/** The stages of his legion's maps, each with the first stone that it offers, and its great boss. */
function fightForLegion(life: Life): void {
  const ask = (id: number, more: object = {}) => life.ask('legion boss', id, more);
  if (!life.has(Func.LEGION_BOSS) || !ask(1892)?.act_state) return;
  const fight = (types: readonly number[], place: object) =>
    ask(1906, { ...place, warrior_info: deal(life.player, types.length).map((team, i) => ({ ...team, battle_type: types[i]! })) });
  for (const map_no of Object.keys(tables.ArmyGroupBossPass).map(Number)) {
    const stages = tables.ArmyGroupBossPass[map_no]!;
    for (const pass_no of Object.keys(stages).map(Number)) fight(typesOf(stages[pass_no]!), { map_type: STAGE, map_no, pass_no });
  }
  for (const { reward_no: [stone] } of ask(1893).reward_pass) ask(1891, { reward_no: stone });
  while (fight([LEGION], { map_type: GREAT, map_no: 0, pass_no: 0 }));
  ask(1886, { get_hp: tables.ArmyGroupBossCnf.HpRewards.length, get_type: ALL });
  ask(2037, { type: LEGION_TASKS });
}

export default function bosses(life: Life): void {
  fightBosses(life);
  fightForLegion(life);
}
