/*
 * Decides who stands on the hero's cell, tells the client about it and sets up the battle there,
 * either played by the player or fought out by the server. Opponents are worked out afresh from
 * the board's difficulty and cell instead of being stored, so telling and fighting must both go
 * through enemyOf. foeOf adds the prize, the lift from blessings and a check that the hero still
 * stands there. Once won, endEvent closes the cell's event.
 */
import type { jet_throne, sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { Random } from '../../../src/engine/core/random';
import { RelicHelp } from '../../../src/pve/relic/RelicHelp';
import { EleType } from '../../../src/pve/relic/RelicTowerMapHelper';
import { display, sentLast } from '../../battle/battles';
import { drawHeroes } from '../../battle/draw';
import { alike, type Foe } from '../../battle/foes';
import { type Lineup, powerOfAll } from '../../battle/Lineup';
import type { Chosen } from '../../battle/own';
import { ready } from '../../battle/ready';
import { fightOut } from '../../battle/skipped';
import { tables } from '../../data';
import { strengthOf } from '../../hero/heroes';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { boardOf, cellRow, endEvent, hardRow, limitsOf, prizeOf, running, tellBoard } from './board';

/** Levels that enemies gain from the first cell to the last, and that guards have more than others. */
const GAIN = 12;
/**
 * These levels come on top of the gain along the way; kinds not listed here add 0.
 */
const STRONGER: Readonly<Record<number, number>> = { [EleType.GUARD]: 2, [EleType.ELITE]: 5, [EleType.LORD]: 8 };
const RARE_EVERY = 10;
const PREVIEW = 46;
const BOSS_GAIN = 20;
const FRIENDS = 5;
const GUARDS_MAP = '009';

/**
 * Cells without a fight type can still hold an event, which tellEvent announces without a line-up.
 */
const isFight = (cell: number): boolean => !!cellRow(cell).FightType;

export const heroInfo = ({ fighters }: Lineup): jet_throne.HeroEntry[] =>
  fighters.map(({ no, grade, rare, pos }) => {
    return { hero_no: no, hero_grade: grade, hero_rare: rare, hero_cam: tables.HeroData[no]?.Camp ?? 0, hero_pos: pos };
  });

const modelOf = ({ lineup }: Person) => `${lineup.fighters[0]!.no}`;

function guards(seed: number, grade: number, count: number): Lineup {
  ready();
  // The generator starts from the given seed, so repeated calls for one cell draw from the same
  // sequence. Rarity rises by one for every ten grades: grade 9 gives 1 and grade 25 gives 1 + 2 =
  // 3.
  const { fighters } = drawHeroes(new Random(seed), { grade, rare: 1 + Math.floor(grade / RARE_EVERY), count });
  return { fighters };
}

/** Who waits on the hero's cell: another player, or those who guard it. */
function enemyOf(player: Player): { type: number; lineup: Lineup; person?: Person } {
  const board = boardOf(player), { cell } = board, { EleType: kind = 0, FightType: type = PREVIEW } = cellRow(cell);
  // The seed depends on nothing but difficulty and cell: difficulty 11 at cell 87 gives 1187. A
  // changing seed would let the announced enemies differ from those that are fought.
  const size = RelicHelp.getLineupSize(type), seed = 100 * board.hard + cell;
  if (kind === EleType.RIVAL) {
    // Takes the first candidate who is no stronger than the player, or the first of all if
    // everyone is stronger.
    const all = alike(player, seed), own = numberOf(player, 'CamAttackScore'), person = all.find(({ power }) => power <= own) ?? all[0]!;
    return { type, person, lineup: { fighters: person.lineup.fighters.slice(0, size) } };
  }
  // The gain grows evenly along the board. With cells 1 to 91, cell 46 gives 12 * 45 / 90 = 6
  // levels, and the last cell gives the full 12, to which a GUARD adds 2 more.
  const [first, last] = limitsOf(board), gained = Math.round((GAIN * (cell - first)) / (last - first));
  return { type, lineup: guards(seed, hardRow(board).Grade + gained + (STRONGER[kind] ?? 0), size) };
}

/** Tells what waits on the hero's cell. */
export function tellEvent(player: Player): void {
  const board = boardOf(player), { cell: in_degree } = board, type = cellRow(in_degree).EleType;
  // Nothing is pushed once the event on this cell is done or if the cell never had one.
  if (!board.left.includes(in_degree)) return;
  if (type === EleType.BLESSING) {
    const role_info = some(FRIENDS, in_degree + board.hard).map((person) => {
      const { name, photo, grade, headFrame: headframe, uid, serverId: server_id } = person;
      return { model: modelOf(person), server_name: serverName(server_id), name, photo: `${photo}`, grade, headframe, uid, server_id };
    });
    return player.push(1183, { in_degree, role_info });
  }
  // Blessings were handled above; other cells without a fight send just their number.
  if (!isFight(in_degree)) return player.push(1183, { in_degree });
  const { type: battle_type, lineup, person } = enemyOf(player);
  const all = { battle_type, score: powerOfAll(lineup), hero_info: heroInfo(lineup) };
  // Guards go out as com_guard; another player goes out as com_info, with his personal details
  // added to the same battle data.
  if (!person) return player.push(1183, { in_degree, com_guard: all });
  const { photo, grade, uid, serverId: server_id, name } = person;
  player.push(1183, { in_degree, com_info: { ...all, model: modelOf(person), photo: `${photo}`, grade, uid, server_id, name } });
}

/** Who waits behind the last guard. */
export function bossTold(player: Player): jet_throne.S2c_GetBossInfo {
  // Seeded by the difficulty alone, so the picture stays the same while the hero moves along the
  // board.
  const board = boardOf(player), lineup = guards(board.hard, hardRow(board).Grade + BOSS_GAIN, 5);
  return { degree: limitsOf(board)[1], hero_info: heroInfo(lineup), score: powerOfAll(lineup) };
}

/** Blessings lift all who fight in the tower. */
export function blessing(player: Player): Readonly<Record<string, number>> {
  const { BuffAttrNo } = tables.JetThroneBase, { buffs } = boardOf(player);
  // The rates add up per blessing: a rate of 0.01 with 24 buffs gives 0.24, and without buffs each
  // rate becomes 0.
  return Object.fromEntries(Object.entries(tables.JetAttrData[BuffAttrNo]!).map(([name, rate]) => [name, rate * buffs]));
}

function foeOf(player: Player): { type: number; foe: Foe } {
  // Cell and closing time are copied because the board object itself changes when the hero walks
  // or a new board is built; isThere compares against these copies.
  const board = boardOf(player), { cell, until } = board;
  if (!isFight(cell) || !board.left.includes(cell)) refuse(3840);
  // The prize is drawn once and shared by the battle and endEvent. Drawing it again at the end
  // could log something other than what was paid.
  const { type, lineup, person } = enemyOf(player), prize = prizeOf(board);
  // The board may have closed meanwhile, or the hero has gone on.
  const isThere = () => {
    const now = running(player);
    // The closing time shows that it is the same board, the cell that the hero has not moved, and
    // left that the event was not finished in another way.
    return now?.until === until && now.cell === cell && now.left.includes(cell);
  };
  return {
    type,
    foe: {
      lineup, prize, lift: blessing(player), ...(person ? { name: person.name } : { map: GUARDS_MAP }),
      counts: isThere,
      ended(isWon) {
        // A defeat leaves the event waiting, so the cell can be tried again.
        if (isWon) endEvent(player, prize);
        tellBoard(player);
      },
    },
  };
}

/** The line-up saved for a type, or the last one that fought there; for a first battle the strongest of the main one. */
function lineupFor(player: Player, type: number): { saved?: Chosen | undefined; proposed: Chosen } {
  const { lineups, lineup, heroes } = player.state, size = RelicHelp.getLineupSize(type);
  // Some of them may have gone since.
  const own = lineups[`${type}_1`]?.owarlist.filter(({ hero_id }) => heroes.list.some(({ Id }) => Id === hero_id)).slice(0, size);
  // A saved line-up whose heroes have all gone counts as none, and the last one sent for this type
  // takes its place.
  const saved = own?.length ? { owarlist: own } : sentLast(player, type);
  if (saved) return { saved, proposed: saved };
  const power = ({ hero_id }: { hero_id: number }) => {
    const hero = heroes.list.find(({ Id }) => Id === hero_id);
    // A hero who is no longer in the list gets strength 0 and sorts behind the others.
    return hero ? strengthOf(player, hero).score : 0;
  };
  // Sorting works in place, so a copy is sorted to keep the order of the main line-up in state.
  const best = [...lineup.owarlist].sort((a, b) => power(b) - power(a));
  // Leaving saved out lets skipCell tell a mere proposal from a line-up the player has used.
  return { proposed: { owarlist: best.slice(0, size) } };
}

/** The player fights for the hero's cell. */
export function openCell(player: Player): sent.battle.S2c_display {
  const { type, foe } = foeOf(player);
  return display(player, type, foe, [], lineupFor(player, type).proposed);
}

/** The server does it, with the line-up that is saved; without one nobody fights. */
export function skipCell(player: Player): Pick<sent.jet_throne.S2c_SkipBattle, 'result' | 'rinfo' | 'battle_type' | 'fid'> {
  // foeOf comes first, so a cell without a waiting fight is refused before the line-up matters.
  const { type, foe } = foeOf(player), { saved } = lineupFor(player, type);
  if (!saved) return { battle_type: type, result: 0 };
  const { result, rinfo, fid } = fightOut(player, display(player, type, foe, [], saved));
  // Whatever is not a win is told as 0.
  return { battle_type: type, result: result === WON ? WON : 0, rinfo, fid };
}
