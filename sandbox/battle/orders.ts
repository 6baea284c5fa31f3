import { deflate } from '../../src/engine/device/compress';
import { godToday } from '../activity/godcome';
import { tables } from '../data';
import type { Player } from '../Player';
import { find, startAgain } from './battles';
import { numberOf } from '../role/role';
import { type Foe, monsters, rival } from './foes';
import { type Against, modeOf, openOne, startTeams } from './modes';
import { type Coming, fought, tell, watch } from './watched';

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
const equal: Against = (player) => ({ ...rival(player, 1), byServer: true });

/** Who stands there, where the words say it. */
function foeOf(words: readonly string[]): (() => Foe) | undefined {
  if (words.includes('weak')) return slight;
  if (words.includes('strong')) return () => monsters(STRONG);
  return words.includes('boss') ? () => monsters(BOSS) : undefined;
}

/** Does what a mode would do: opens a battle of its type, begins it, or fights it for the player. */
export function orderFight(player: Player, type: number, words: readonly string[]): string | void {
  const has = (word: string) => words.includes(word), mode = modeOf(player, type);
  if (!mode && !tables.HeroArrayName[type] && !MATCHES.includes(type)) return `没有战斗 ${type}`;
  const own = foeOf(words), foeOfMode = mode?.foe ?? equal, foe = () => {
    const usual = foeOfMode(player), { prize, outcome, byServer = false } = usual;
    // Others stand there; what a win brings stays.
    const other = own && { ...own(), byServer, ...(prize && { prize }), ...(outcome && { outcome }) };
    return { ...(other ?? usual), ...(isWatched && { byServer: true }) };
  };
  const isMatch = has('match') || MATCHES.includes(type);
  const coming = (['late', 'broken', 'whole'] as const).find(has) as Coming;
  const isWatched = !!coming || has('watch') || has('queue') || has('tower') || isMatch;
  const count = has('teams') ? Number(words[words.indexOf('teams') + 1]) || TEAMS : (mode?.teams?.length ?? (has('queue') ? TEAMS : 1));

  if (has('tower')) {
    const finished = startTeams(player, [GUILD_TOWER, GUILD_TOWER], foe).map(({ fid }) => find(player, fid));
    for (const one of finished) fought(player, one);
    return player.push(959, { tower_finish: finished.map(({ fid }) => ({ fid })) });
  }
  if (count > 1) {
    const types = Array.from({ length: count }, (_, i) => mode?.teams?.[i] ?? type), sinfo = startTeams(player, types, foe);
    const all = sinfo.map(({ fid }) => find(player, fid)), packed = (i: number) => deflate(JSON.stringify(fought(player, all[i]!)));
    if (has('queue')) {
      return player.push(1574, { sfinfo: all.map(({ fid, type: battle_type }, i) => ({ fid, battle_type, record: packed(i) })) });
    }
    if (!all[0]!.foe.byServer) return player.push(1269, { sinfo });
    for (const one of all) watch(player, one, coming, () => tell(player, one));
    return undefined;
  }

  const shown = openOne(player, type, foe()), one = find(player, shown.fid);
  if (!one.foe.byServer && type !== GOD_COME) return player.push(1179, shown);
  const sinfo = startAgain(player, shown);
  if (type === GOD_COME) return player.push(1959, { sinfo, dinfo: shown, ext_data: JSON.stringify(godToday(player)) });
  if (isMatch) {
    const [own, other] = has('others') ? [1, 2] : [numberOf(player, 'Uid'), 1];
    const record = { ...fought(player, one), teamAExtData: { uid: own }, teamBExtData: { uid: other } };
    return player.push(676, { battle_type: type, record: deflate(JSON.stringify(record)), rstate: 1, round: 1 });
  }
  return watch(player, one, coming, () => tell(player, one));
}
