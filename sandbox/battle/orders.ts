import { godToday } from '../activity/godcome';
import { tables } from '../data';
import type { Player } from '../Player';
import { numberOf } from '../role/role';
import { find, type Open, startAgain } from './battles';
import { type Foe, monsters, rival } from './foes';
import { type Against, modeOf, openOne, startTeams } from './modes';
import { type Coming, fought, pack, tell, watch } from './watched';

const TEAMS = 3;
/** The monsters of a player who has won so often: a boss is among them, they are slight, or nobody beats them. */
const BOSS = 4;
const STRONG = 120;
const GOD_COME = 39;
const GUILD_TOWER = 35;
/** Everybody sees them while they are fought. */
const MATCHES = [8, 9];

const slight = (): Foe => {
  const { lineup } = monsters(0);
  return { lineup: { fighters: lineup.fighters.slice(0, 1).map((one) => ({ ...one, grade: 1 })) } };
};

/** Where the mode itself names nobody who would always be there. */
const equal = (player: Player): Foe => ({ ...rival(player, 1), byServer: true });

/** Who stands there, where the words say it. */
function named(words: readonly string[]): Foe | undefined {
  if (words.includes('weak')) return slight();
  if (words.includes('strong')) return monsters(STRONG);
  return words.includes('boss') ? monsters(BOSS) : undefined;
}

/** Whom the mode names, or others in his place; what a win brings stays. */
function foeOf(player: Player, foeOfMode: Against | undefined, words: readonly string[]): Foe {
  const usual = foeOfMode?.(player) ?? equal(player), { prize, outcome, byServer = false } = usual, other = named(words);
  return other ? { ...other, byServer, ...(prize && { prize }), ...(outcome && { outcome }) } : usual;
}

/** Two battles in the tower of the guild are over. */
function endTower(player: Player, foe: () => Foe) {
  const finished = startTeams(player, [GUILD_TOWER, GUILD_TOWER], foe).map(({ fid }) => find(player, fid));
  for (const one of finished) fought(player, one);
  player.push(959, { tower_finish: finished.map(({ fid }) => ({ fid })) });
}

/** Several teams fight: all that was fought is told at once, or the player fights or watches one battle after the other. */
function fightTeams(player: Player, types: readonly number[], foe: () => Foe, isQueue: boolean, coming: Coming) {
  const sinfo = startTeams(player, types, foe), all = sinfo.map(({ fid }) => find(player, fid));
  if (isQueue) {
    const sfinfo = all.map((one) => ({ fid: one.fid, battle_type: one.type, record: pack(fought(player, one)) }));
    player.push(1574, { sfinfo });
  } else if (!all[0]!.foe.byServer) player.push(1269, { sinfo });
  else for (const one of all) watch(player, one, coming, () => tell(player, one));
}

/** A match is shown while it is fought: his own, or one of others. */
function showMatch(player: Player, one: Open, isOfOthers: boolean) {
  const [own, other] = isOfOthers ? [1, 2] : [numberOf(player, 'Uid'), 1];
  const record = { ...fought(player, one), teamAExtData: { uid: own }, teamBExtData: { uid: other } };
  player.push(676, { battle_type: one.type, record: pack(record), rstate: 1, round: 1 });
}

/** Does what a mode would do: opens a battle of its type, begins it, or fights it for the player. */
export function orderFight(player: Player, type: number, words: readonly string[]): string | void {
  const has = (word: string) => words.includes(word), mode = modeOf(player, type);
  if (!mode && !tables.HeroArrayName[type] && !MATCHES.includes(type)) return `没有战斗 ${type}`;
  const isMatch = has('match') || MATCHES.includes(type), coming = (['late', 'broken', 'whole'] as const).find(has);
  const isWatched = !!coming || has('watch') || has('queue') || has('tower') || isMatch;
  const foe = () => ({ ...foeOf(player, mode?.foe, words), ...(isWatched && { byServer: true }) });
  if (has('tower')) return endTower(player, foe);

  const count = has('teams') ? Number(words[words.indexOf('teams') + 1]) || TEAMS : (mode?.teams?.length ?? (has('queue') ? TEAMS : 1));
  if (count > 1) {
    const types = Array.from({ length: count }, (_, i) => mode?.teams?.[i] ?? type);
    return fightTeams(player, types, foe, has('queue'), coming);
  }

  const shown = openOne(player, type, foe()), one = find(player, shown.fid);
  if (!one.foe.byServer && type !== GOD_COME) return player.push(1179, shown);
  const sinfo = startAgain(player, shown);
  if (type === GOD_COME) return player.push(1959, { sinfo, dinfo: shown, ext_data: JSON.stringify(godToday(player)) });
  return isMatch ? showMatch(player, one, has('others')) : watch(player, one, coming, () => tell(player, one));
}
