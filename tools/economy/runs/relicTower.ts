/*
 * Clears the cell he is on, then moves by one card, until there is no board or no card is
 * accepted; rewards and upgrades follow.
 */
import { openCell } from '../../../sandbox/pve/relic/fights';
import { Func } from '../../../src/gate/Func';
import type { Life } from '../Life';

const CARDS = [4, 3, 2, 1];
const BOARD = 1;
const READY = 1;

/** Over the week's board with all cards; its coins wake the relic force. */
export default function relicTower(life: Life): void {
  if (!life.has(Func.RELIC_TOWER)) return;
  const source = 'relic tower', ask = (id: number, body = {}): any => life.ask(source, id, body);
  for (let board = ask(1173), moved = true; board && moved; board = ask(1173)) {
    const { in_degree } = board, isLeft = () => life.state.relic.left.includes(in_degree);
    if (isLeft()) ask(1188, { in_degree, uid: 1 });
    // Asked again, since the question before may have cleared the cell and left nothing to fight.
    if (isLeft()) life.battle(source, () => openCell(life.player));
    // The longest step goes first, and one card is played a round, so that each cell he lands on
    // is looked at.
    moved = CARDS.some((step_cnt) => ask(1182, { step_cnt }));
  }
  const targets = ask(1197, { act_type: BOARD })?.reward_info ?? [];
  for (const { no, reward_state } of targets) if (reward_state === READY) ask(1204, { no, act_type: BOARD });
  ask(1208);
  while (ask(2340, { progress: 1 }));
  while (ask(2343, { grade: 1 }));
}
