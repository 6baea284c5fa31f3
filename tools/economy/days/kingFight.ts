import type { sent } from '../../../build/types/messages';
import { deal } from '../../../sandbox/battle/modes';
import { WON } from '../../../src/battle/sim/fightTypes';
import { type Life, MENUS } from '../Life';

/** It is there in each room, and not the hardest. */
const SEAT = 6;

/** The rooms of the king fight until an officer holds out, then a seat in each of them, up to the highest that he can win. */
export default function kingFight(life: Life): void {
  const fight = (rid: number, seat: number): boolean => {
    const { dinfo } = life.ask('king fight', 1640, { rid, seat }) ?? {};
    if (!dinfo) return false;
    const teams = deal(life.player, dinfo.length);
    const forms = dinfo.map(({ battle_type }: sent.battle.S2c_display, i: number) => ({ battle_type, ...teams[i] }));
    life.ask('king fight', 1621, { forms, rid, seat });
    life.pass(MENUS);
    return life.state.kingFight.records[0]?.result === WON;
  };
  let { rid } = life.ask('king fight', 1622)?.room ?? {};
  while (rid && fight(rid, 0)) life.ask('king fight', 1619, { tid: rid++ });
  for (let room = (life.state.kingFight.own?.rid ?? 0) + 1; room < rid && fight(room, SEAT); room++);
}
