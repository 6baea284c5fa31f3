/*
 * Enters with the team if no run is on, fights until the run ends or nobody can go on, then asks
 * for the rewards of kills and floors.
 */
import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const FIGHT = 10;
const [KILLS, FLOORS] = [1, 2];

/** The week's party fights one by one, each as long as he stands. */
export default function dungeon(life: Life): void {
  if (!life.has(Func.DUNGEON)) return;
  const ask = (id: number, body = {}): any => life.ask('dungeon', id, body);
  if (!ask(533).stat) ask(537, { heros: life.team.map(({ Id }) => Id) });
  for (let board = ask(533); board.stat; board = ask(533)) {
    // Either success changes the board, so it is fetched again before a fight.
    if (ask(837) || (!board.monsters.length && ask(534))) continue;
    // The first who stands fights until his hp is 0: of 0, 40 and 80 the second goes.
    const hero = board.heros.find(({ hp }: { hp: number }) => hp > 0), monster = board.monsters[0]?.seq;
    if (!hero || !ask(540, { heroId: hero.heroId, monster })) break;
    life.pass(FIGHT);
  }
  for (const { Kills: kills } of tables.DungeonCnf.KillRewards) ask(532, { type: KILLS, kills });
  for (const { Floor: kills } of tables.DungeonCnf.FloorRewards) ask(532, { type: FLOORS, kills });
}
