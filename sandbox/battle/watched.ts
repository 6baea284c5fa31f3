import type { sent } from '../../build/types/messages';
import type { Battle } from '../../src/battle/sim/Battle';
import { WON } from '../../src/battle/sim/fightTypes';
import type { BattleRecord } from '../../src/battle/sim/record/FightRecord';
import { deflate } from '../../src/engine/device/compress';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { find, type Open, settle } from './battles';
import { fight } from './fight';
import { keep } from './records';
import { leftBy } from './wounds';

/** How the last piece of a battle comes: much later, not at all, or with all the others. */
export type Coming = 'late' | 'broken' | 'whole' | undefined;

const Section = { FIRST: 1, MIDDLE: 2, LAST: 3 } as const;
const FAILED = -1;
/** Pieces come so fast one after the other. */
const APART_MS = 500;
/** By then the player has seen the others. */
const LATE_MS = 30_000;
/** A battle is cut at these times, a short one into thirds. */
const CUTS = [10_000, 20_000];

export const pack = (record: object) => deflate(JSON.stringify(record));

/** Fights a battle. Its record can be seen again. */
export function foughtOut(player: Player, one: Open): Battle {
  const battle = fight(one.setup ?? refuse(9006));
  one.isWon = battle.result === WON;
  one.wounds = leftBy(battle);
  keep(player, one.fid, pack(battle.record.createReport(one.isWon)!));
  return battle;
}

/** The same; one that was fought already only says how it went. */
export const fought = (player: Player, one: Open): BattleRecord =>
  (one.record ??= foughtOut(player, one).record.createReport(!!one.isWon)!);

/** Only the first piece says who fights, and only the last one how it ends. */
function piecesOf({ cmd, isWinA, stat, ...head }: BattleRecord) {
  const length = cmd.at(-1)?.t ?? 0, [one, two] = length > CUTS[1]! ? CUTS : [length / 3, (2 * length) / 3], { v } = head;
  return [
    { type: Section.FIRST, record: pack({ ...head, cmd: cmd.filter(({ t }) => t < one!) }) },
    { type: Section.MIDDLE, record: pack({ v, cmd: cmd.filter(({ t }) => t >= one! && t < two!) }) },
    { type: Section.LAST, record: pack({ v, isWinA, stat, cmd: cmd.filter(({ t }) => t >= two!) }) },
  ];
}

/**
 * Fights a battle and lets the player watch it, in pieces or as a whole. `then` comes when he has all of it. With
 * `hasNext` another battle follows, if this one is won.
 */
export function watch(player: Player, one: Open, coming?: Coming, then?: () => void, hasNext = false): void {
  const { world } = player, { fid, type: battle_type } = one, result = (record: BattleRecord) => (record.isWinA ? 1 : 0);
  const record = fought(player, one);
  if (coming === 'whole') {
    player.push(531, { fid, battle_type, result: result(record), record: pack(record) });
    return world.clock.after(APART_MS, () => then?.());
  }
  piecesOf(record).forEach((piece, i) => {
    const isLast = piece.type === Section.LAST, isBroken = isLast && coming === 'broken';
    const body = {
      fid, battle_type, result: isBroken ? FAILED : result(record), ...piece, ...(isBroken && { record: undefined }),
      ...(isLast && hasNext && record.isWinA && { next_type: 1 }),
    };
    const send = () => {
      player.push(1586, body);
      if (isLast && !isBroken) then?.();
    };
    if (i) world.clock.after(isLast && coming === 'late' ? LATE_MS : i * APART_MS, send);
    else send();
  });
}

/** The teams fight one after the other, until one has lost. What it brings is the player's at once. */
export function watchUntilLost(player: Player, teams: readonly Open[]): void {
  teams.every((one, i) => {
    watch(player, one, undefined, undefined, i < teams.length - 1);
    outcome(player, one);
    return one.isWon;
  });
}

/** What the battle brings, once. */
export function outcome(player: Player, one: Open): sent.battle.S2c_serverfinish_confirm {
  one.answer ??= settle(player, one, one.isWon ?? refuse(9006));
  return { battle_type: one.type, ...one.answer };
}

/** Says it without being asked. */
export function tell(player: Player, one: Open) {
  player.world.change(() => player.push(722, outcome(player, one)));
}

export default handlers({
  546: (player, { fid }) => outcome(player, find(player, fid)),
});
