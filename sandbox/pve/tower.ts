/*
 * Runs five towers, the main one and four sub-towers, in which a player wins one floor after the
 * other. Each battle gets its foe from `floorFoe`, whose `ended` calls `climb` when the floor is
 * really won; `climb` is where the floor in the state rises and where the client and the other
 * systems hear of it. Sweeps draw the reward of the highest main floor again, within a daily
 * number that can be raised by paying. Ranks and neighbours are worked out from other persons and
 * the same state.
 */
import type { sent } from '../../build/types/messages';
import { drawReward, handOver } from '../bag/rewards';
import { find } from '../battle/battles';
import { type Foe, monsters } from '../battle/foes';
import { type Against, fights, lastTeams, nextFight, openFight, openTeams, startTeams } from '../battle/modes';
import { watch } from '../battle/watched';
import { tables } from '../data';
import { tellFunctions } from '../main/functions';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { fightIdOf } from '../people/fights';
import type { Person } from '../people/Person';
import { some } from '../people/people';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { countUse, Daily } from '../welfare/find';
import { Board, countPoints } from '../welfare/ranks';
import { tellGoals } from '../welfare/tasks';
import { gameDay, ofToday, weekday } from './days';
import { levelOf } from './levels';
import { tellProgress } from './trials';

declare module '../slice' {
  interface State {
    tower: {
      /** By kind: the highest floor won. */
      lv: Record<number, number>;
      /** The fights of floors that can be seen again. */
      fights: Record<number, { lv: number; fId: string; fId2?: string }[]>;
      /** By kind: when the player came to his floor. */
      since?: Record<number, number>;
      /** The sweeps of that day. */
      day: number;
      swept: number;
      bought: number;
      /** How far the guide of the sub-towers is. */
      guide: number;
    };
  }
}

/**
 * It gives a function and not an object, so every call makes its own `lv` and `fights`, and no two
 * states share them.
 */
const at = (main: number, sub = 0) => () => ({
  lv: { 1: sub, 2: sub, 3: sub, 4: sub, 5: main }, fights: {}, day: 0, swept: 0, bought: 0, guide: 0,
});

export const tower = slice('tower', at(0), { rich: at(16, 12), gods: at(797, 12) });

const MAIN = 5;
const KINDS = [1, 2, 3, 4, MAIN];
const MOST_FIGHTS = 20;
/** The player sees so many floors up and down. */
const SHOWN = 10;
const SWEEP_RED = 20202;
const FRIEND = 2;
const GUILD = 1;

const confOf = (kind: number) => tables.TowerOpenConf[kind] ?? refuse(9006);
/**
 * A kind without an entry counts as floor 0, so its next floor is 1.
 */
const reached = ({ state }: Player, kind: number) => state.tower.lv[kind] ?? 0;
/** The hard floors follow the others. */
const topOf = (kind: number) => confOf(kind).HardMaxLv ?? confOf(kind).MaxLv;
/**
 * A tower without `OpenDays` is open every day.
 */
const isOpen = ({ world }: Player, kind: number) => !confOf(kind).OpenDays || confOf(kind).OpenDays!.includes(weekday(world));

/** The row of a floor: the last one that begins at it or below. */
export function floorRow(kind: number, lv: number) {
  // Rows that begin at 1, 11 and 21 give floor 15 the row of 11. If none begins low enough,
  // `Math.max` of nothing finds no row and the floor is refused.
  const rows = tables.TowerData[kind] ?? refuse(9006), from = Object.keys(rows).map(Number).filter((first) => first <= lv);
  return rows[Math.max(...from)] ?? refuse(9006);
}

const listOf = (player: Player) => KINDS.map((kind) => ({ kind, lv: reached(player, kind), isOpen: isOpen(player, kind) ? 1 : 0 }));
const mainOf = (player: Player): sent.tower.S2c_tower_MainUI => ({ tower: listOf(player), guide: player.state.tower.guide });

// The battle

/** The server fights the first of the high floors itself, and then one in so many. */
function isOfServer({ kind, lv }: { kind: number; lv: number }): boolean {
  const { ClientBattleLv: first, ServerBattleIntervalLv: step } = tables.TowerBattleBase[kind] ?? refuse(9006);
  // With a first floor of 100 and a step of 5, the server fights 100, 105, 110 and so on.
  return lv >= first && (lv - first) % step === 0;
}

/** A floor that two teams fight for, by player: the second one wins it. */
const halfWon = new WeakMap<Player, string>();

/** Floors of the main tower grow fast at first, and slowly high above; the others grow as fast as heroes do. */
const monstersOf = (kind: number, lv: number, team = 0) =>
  monsters(Math.round(kind === MAIN ? 0.9 * (lv - 1) ** 0.6 : 0.35 * (lv - 1)) + team);

/** Who stands on a floor. Only the next one can be fought for, and only while its tower is open. */
export function floorFoe(player: Player, kind: number, floor = 0, team = 0): Foe {
  // Without a floor, or with 0, the next one is meant.
  const lv = floor || reached(player, kind) + 1;
  // Only the battle that decides the floor carries the prize: the sole one, or that of the second
  // team.
  const { BattleNo2: isDouble, Reward, PlayLimit = 0 } = floorRow(kind, lv), isLast = !isDouble || team > 0, key = `${kind} ${lv}`;
  if (lv > topOf(kind)) refuse(2105);
  // This shuts out both floors already won and floors skipped: with 800 won, only 801 passes.
  if (lv !== reached(player, kind) + 1) refuse(2102);
  if (!isOpen(player, kind)) refuse(2101);
  if (levelOf(player).id < PlayLimit) refuse(2109);
  return {
    ...monstersOf(kind, lv, team), prize: isLast ? drawReward(Reward) : [], byServer: isOfServer({ kind, lv }),
    result: { towerKind: kind, towerLv: lv }, isKept: true,
    // A floor is won once, however often its battle was opened.
    counts: () => lv === reached(player, kind) + 1,
    // A first team's victory is only remembered. The second team's victory wins the floor if the
    // remembered one was on the same floor of the same tower, and a defeat of either team forgets
    // it.
    ended(isWon, fid) {
      if (!isWon) halfWon.delete(player);
      else if (!isLast) halfWon.set(player, `${key} ${fid}`);
      else if (!isDouble) climb(player, kind, { lv, fId: fid });
      else {
        const first = halfWon.get(player);
        // Taken away before the check, so one victory of the first team serves for one battle of
        // the second at most.
        halfWon.delete(player);
        // The key `5 801` and the fight `a` are kept as `5 801 a`. The space after the key stops
        // floor 80 from matching 801, and the slice gives back `a`.
        if (first?.startsWith(`${key} `)) climb(player, kind, { lv, fId: first.slice(key.length + 1), fId2: fid });
      }
    },
  };
}

/** The fight types of a kind: one team fights for a floor, or two. */
const typesOf = (kind: number) => (tables.TowerData[kind] ? [12 + kind, 58 + kind] as const : refuse(9006));

/**
 * Kind 1 has the fight types 13 and 59, kind 5 has 17 and 63. Both lead to `floorFoe`, which
 * itself finds the next floor when none is given.
 */
export const battles = fights(Object.fromEntries(KINDS.flatMap((kind) => {
  const [one, two] = typesOf(kind), foe: Against = (player, floor, team) => floorFoe(player, kind, floor?.lv, team);
  return [[one, { foe }], [two, { teams: [one, two], foe }]];
})));

/**
 * The state is written first, because what is told afterwards depends on it: `tellSweep` reads the
 * new floor. Of the fights the newest 20 stay, the latest at the end. Points and sweeps concern
 * the main tower alone.
 */
function climb(player: Player, kind: number, fight: { lv: number; fId: string; fId2?: string }) {
  const { tower } = player.state;
  tower.lv[kind] = fight.lv;
  (tower.since ??= {})[kind] = player.world.now;
  tower.fights[kind] = [...(tower.fights[kind] ?? []), fight].slice(-MOST_FIGHTS);
  player.push(1192, { towers: [{ kind, lv: fight.lv }] });
  tellFunctions(player);
  tellGoals(player, kind);
  tellProgress(player);
  if (kind !== MAIN) return;
  countPoints(player, Board.TOWER);
  tellSweep(player);
}

// Who else climbs

/** Each of them stays on his floor for some weeks. */
const timeOf = ({ uid }: Person, now: number) => now - ((now + uid) % 2_000_000);
/**
 * Grade 10 gives floor 20, as 10 to the power of 1.3 is about 19.95.
 */
const floorOf = ({ grade }: Person, top: number) => Math.min(top, Math.round(grade ** 1.3));

const shown = (person: Person, lv: number, pType: number, now: number): sent.tower.TowerPlayer => ({
  lv, pType, uid: person.uid, name: person.name, photo: `${person.photo}`, grade: person.grade, totalScore: person.power,
  headFrame: person.headFrame, time: timeOf(person, now), fId: fightIdOf(person),
});

/** Some whom he knows stand near him. */
function neighbours(player: Player, kind: number): sent.tower.TowerPlayer[] {
  const lv = reached(player, kind);
  return some(5, 100 * kind + 1).map((person, i) => {
    // The five stand 0, 2, 4, 1 and 3 floors above the player, held between floor 1 and the top.
    // Friends and guild members take turns.
    return shown(person, Math.min(topOf(kind), Math.max(1, lv + ((i * 2) % 5))), i % 2 ? FRIEND : GUILD, player.world.now);
  });
}

function ranks(player: Player, kind: number): sent.tower.S2c_tower_Rank {
  const { world: { now }, state: { role: { texts }, tower: { since } } } = player, lv = reached(player, kind);
  // The last fight is spread first, so that `lv` and the fields after it win over its own. The
  // player joins the list only with a floor won, but `myInfo` is sent either way.
  const myInfo = {
    ...player.state.tower.fights[kind]?.at(-1), lv, uid: numberOf(player, 'Uid'), name: texts.Name ?? '',
    photo: `${numberOf(player, 'Photo')}`, grade: numberOf(player, 'Grade'), totalScore: numberOf(player, 'CamAttackScore'), headFrame: numberOf(player, 'HeadFrame'),
  };
  const others = some(30, 7 + kind).map((person) => shown(person, floorOf(person, topOf(kind)), 0, now));
  return { player: [...others, ...(lv ? [{ ...myInfo, time: since?.[kind] ?? now }] : [])], myInfo };
}

// Sweeping

const today = ({ state: { tower }, world }: Player) => ofToday(tower, world, { swept: 0, bought: 0 });

function sweeps(player: Player) {
  // One free sweep, two bought and one used leave two. Each purchase has its own price, so the
  // number of prices limits the purchases of a day.
  const { FreeSweep = 0, SweepPrices = [] } = confOf(MAIN), { swept, bought } = today(player);
  return { sweep: FreeSweep + bought - swept, buySweep: SweepPrices.length - bought };
}

/** The player learns that a sweep waits. */
function tellSweep(player: Player): void {
  // With no floor won there is nothing to sweep, even if free sweeps are left.
  const waits = reached(player, MAIN) > 0 && sweeps(player).sweep > 0;
  showRedTip(player, SWEEP_RED, waits);
}

export default handlers({
  enters(player) {
    today(player);
    player.push(1192, { towers: listOf(player) });
    tellSweep(player);
  },

  everyMinute(player) {
    // The stored day is compared before `today` takes up the counters, since a day already moved
    // on would hide the change.
    const isNew = player.state.tower.day !== gameDay(player.world);
    today(player);
    tellSweep(player);
    if (!isNew) return;
    player.push(2543, mainOf(player));
    player.push(519, { kind: 1 });
  },

  145: mainOf,

  378: (player, { kind }) => {
    // At floor 25 the offset is 15 and the floors 16 to 35 are shown; at floor 3 it is 0 and they
    // are 1 to 20. Each is pictured by the last of its monsters.
    const lv = reached(player, kind), offset = Math.max(0, lv - SHOWN);
    const heads = Array.from({ length: 2 * SHOWN }, (_, i) => monstersOf(kind, offset + i + 1).lineup.fighters.at(-1)!.no);
    player.push(1529, { offset, monsters: heads });
    // Sweep numbers are added for the main tower only; spreading `false` adds nothing.
    return { kind, lv, fId: player.state.tower.fights[kind] ?? [], same: neighbours(player, kind), ...(kind === MAIN && sweeps(player)) };
  },

  144: (player, { kind }) => ranks(player, kind),

  517: (player, { kind, all }) => {
    const { sweep } = sweeps(player), lv = reached(player, kind);
    if (kind !== MAIN || !lv) refuse(2104);
    if (sweep <= 0) refuse(2103);
    // Each sweep draws anew from the row of the highest floor won. `all` uses up what is left,
    // which the check above has made at least 1.
    const times = all ? sweep : 1, rewards = Array.from({ length: times }, () => drawReward(floorRow(kind, lv).Reward)).flat();
    today(player).swept += times;
    countUse(player, Daily.SWEEP, times);
    // This has to follow the counting, or the red tip would still see the sweeps just used.
    tellSweep(player);
    return { sweep: sweep - times, rinfo: handOver(player, rewards) };
  },

  518: (player, { kind }) => {
    // The number already bought is the index of the next price. Past the last price, or for
    // another tower, there is none, and the request is refused before `pay` is called.
    const price = kind === MAIN ? confOf(MAIN).SweepPrices?.[today(player).bought] : undefined;
    pay(player, 'RealYuanBao', price ?? refuse(2103));
    today(player).bought++;
    tellSweep(player);
    return sweeps(player);
  },

  210: (player, floor) => openFight(player, typesOf(floor.kind)[0], floor),
  847: (player, floor) => nextFight(player, typesOf(floor.kind)[0], floor),
  1316: (player, floor) => openTeams(player, typesOf(floor.kind)[1], floor),

  1317(player, floor) {
    // When the server fights, no type is handed on for the client. Each team's battle is then
    // looked up and shown to the player, and the answer stays empty.
    const types = typesOf(floor.kind), byServer = isOfServer(floor), foe = (team: number) => floorFoe(player, floor.kind, floor.lv, team);
    const sinfo = startTeams(player, types, foe, lastTeams(player, types), byServer ? undefined : types[0]);
    if (!byServer) return { sinfo };
    for (const { fid } of sinfo) watch(player, find(player, fid));
    return {};
  },

  2537(player, floor) {
    // Only floors that the server fights can be watched; the others are fought by the client.
    if (!isOfServer(floor)) refuse(9006);
    watch(player, find(player, nextFight(player, typesOf(floor.kind)[0], floor).fid));
    return {};
  },

  1092: ({ state }, { guide }) => {
    // The guide never goes back: a lower number changes nothing, and without one the request only
    // reads it.
    if (guide) state.tower.guide = Math.max(state.tower.guide, guide);
    return { guide: state.tower.guide };
  },
});
