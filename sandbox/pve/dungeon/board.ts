/*
 * Holds the state of a dungeon run and turns it into what the player sees. A run lasts as long as
 * running allows, and most readers go through it or isRunning first. Monsters and heroes are not
 * stored with their hit points: foeOf and fighterOf build them from tables and heroes, and the
 * wounds of the run are laid over them. When a monster falls, fallen changes the board, the
 * counters and the red tips together, so battles, sweeps and items all end there.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward } from '../../bag/rewards';
import { maxHpOf } from '../../battle/brought';
import type { Foe } from '../../battle/foes';
import { fighterOf } from '../../battle/lent';
import { type Fighter, startOf } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { hitPoints, wound, woundsOf } from '../../battle/wounds';
import { tables } from '../../data';
import { showRedTips } from '../../main/redTips';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { slice } from '../../slice';
import { nextWeek } from '../days';
import { BOSS, dropsOf } from './drops';

declare module '../../slice' {
  interface State {
    /**
     * The last four fields outlive a run; a new run overwrites the others.
     */
    dungeon: {
      /** The heroes of this period; nobody before it has begun. */
      party: number[];
      /** When it ends; 0 for one whose end was not told yet. */
      until: number;
      /**
       * Where the party stands now; a new run can begin below `best`.
       */
      floor: number;
      /** The places whose monsters stand. */
      standing: number[];
      drops: sent.dungeon.Drop[];
      items: sent.dungeon.Item[];
      /**
       * Filled when it is first asked for and emptied by a new run, not by a new floor, so its
       * rows keep their sold marks.
       */
      shop: sent.dungeon.ShopRow[];
      battles: number;
      /** The climb to the top is open. */
      canClimb: boolean;
      /** The last floor that was ever left behind. */
      best: number;
      /**
       * Fallen guards; the boss is not counted here.
       */
      kills: number;
      /**
       * The numbers of kills whose reward was taken, as `takenFloors` holds the floors.
       */
      taken: number[];
      takenFloors: number[];
    };
  }
}

export const RUN = 'dungeon';
/** The battlefield. */
const VOLCANO = '012';
/**
 * The places of a floor, with the boss last; a sweep walks them in this order.
 */
export const ALL = [1, 2, 3, 4, BOSS];
export const TOP = Math.max(...Object.keys(tables.DungeonFloorCnf).map(Number));
const Red = { GUARDS: 12001, SWEEP: 12003, FLOORS: 12004 } as const;

const outside = {
  party: [], until: 0, floor: 0, standing: [], drops: [], items: [], shop: [], battles: 0, canClimb: false,
  best: 0, kills: 0, taken: [], takenFloors: [],
};

export const dungeon = slice('dungeon', () => outside, {
  // The party is set but `until` is 0, so the run counts as live and gets its end when running is
  // first called.
  rich: () => ({
    ...outside, party: [1, 2, 3, 4, 5], floor: 3, standing: ALL, battles: 9, best: 2, kills: 12,
    items: [{ itemNo: 1001, amount: 1 }, { itemNo: 2000, amount: 2 }, { itemNo: 2001, amount: 1 }, { itemNo: 2002, amount: 1 }],
  }),
  gods: () => ({ ...outside, best: TOP, kills: 60 }),
});

export const rowOf = (floor: number, seq: number) => tables.DungeonFloorCnf[floor]?.[seq] ?? refuse(9006);
/**
 * The highest floor that can be swept: never above one whose boss has fallen. With a WipeCount of
 * 10 and a best of 6 it is 6.
 */
export const wipeFloorOf = ({ state: { dungeon } }: Player) => Math.min(tables.DungeonCnf.WipeCount, dungeon.best);

/** The period that runs; refuses where there is none. */
export function running(player: Player) {
  const { dungeon } = player.state;
  // An end that is still 0 is set once and kept. Without a party it stays 0, and the next line
  // refuses.
  if (dungeon.party.length && !dungeon.until) dungeon.until = nextWeek(player.world);
  return dungeon.until > player.world.now ? dungeon : refuse(3401);
}

/**
 * Only asks and never refuses or sets the end, so it suits red tips and the board of a player
 * without a run.
 */
export const isRunning = ({ state: { dungeon: { party, until } }, world }: Player) => party.length > 0 && (!until || until > world.now);

// Who is there

/** The monsters of a place: the first one names it. */
export function foeOf(player: Player, seq: number): Foe {
  const { floor, items } = player.state.dungeon, { Monster, Grade, Others, RewardNo } = rowOf(floor, seq);
  const one = (no: number, pos: number, isBoss = false): Fighter => ({ no, pos, grade: Grade, rare: tables.MonsterData[no]!.Rare, isBoss });
  // The helpers are the guards that follow in the ring of four: place 3 brings those of 4, 1 and
  // 2. The boss at 5 brings 2, 3 and 4. They stand from position 3 on.
  const others = Array.from({ length: Others }, (_, i) => one(rowOf(floor, (((seq + i) % 4) + 1)).Monster, i + 3));
  // An item works by being owned: its skills count once however many there are, and not at all
  // when its amount is 0.
  const buffs = items.flatMap(({ itemNo, amount }) => (amount ? (tables.DungeonItemCnf[itemNo]?.Skill ?? []) : []));
  return {
    lineup: { fighters: [one(Monster, 1, seq === BOSS), ...others] }, name: tables.MonsterData[Monster]!.Name,
    map: VOLCANO, run: RUN, place: `${floor}.${seq}`, prize: drawReward(RewardNo), buffs,
  };
}

/**
 * Builds the lineup through foeOf as a battle would, and takes the hit points from the wounds; an
 * entry without wounds is whole. The prize that foeOf draws is not used here.
 */
export function monsterAt(player: Player, seq: number): sent.dungeon.Monster {
  const foe = foeOf(player, seq), left = woundsOf(player, foe);
  ready();
  return {
    seq, monsters: startOf(foe.lineup, foe.lineup).ewarlist!.map((entry) => {
      const { enemy_id, no: monsterNo, grade = 1, score = 0 } = entry, maxHp = maxHpOf(entry) ?? 1, wounded = left[`${enemy_id}`];
      return { monsterNo, grade, maxHp, hp: wounded ? hitPoints(maxHp, wounded) : maxHp, score };
    }),
  };
}

/**
 * Gives undefined when the hero cannot be found, and board leaves such heroes out.
 */
export function heroAt(player: Player, id: number): sent.dungeon.Hero | undefined {
  const hero = fighterOf(player, id), left = woundsOf(player, { run: RUN })[id];
  if (!hero) return undefined;
  const maxHp = Math.round(hero.MaxHp ?? 1);
  return {
    heroId: id, heroNo: hero.HeroNo, fashionNo: hero.FashionNo ?? 0, grade: hero.Grade, maxHp, hp: left ? hitPoints(maxHp, left) : maxHp,
    rage: left?.rage ?? 0, camp: tables.HeroData[hero.HeroNo]!.Camp, rare: hero.Rare,
  };
}

/** Gives a hero back that share of his hit points, in percent. */
export function cure(player: Player, id: number, percent: number): sent.dungeon.Hero {
  const { hp = 10_000, rage = 0 } = woundsOf(player, { run: RUN })[id] ?? {};
  // Wounds keep hit points in ten-thousandths, so one percent is 100: 2500 and 30 percent give
  // 5500, while 8000 and 30 percent stop at 10,000. Rage is written back unchanged.
  wound(player, RUN, id, { hp: Math.min(10_000, hp + 100 * percent), rage });
  return heroAt(player, id) ?? refuse(9006);
}

export function board(player: Player): sent.dungeon.S2c_get_info {
  if (!isRunning(player)) return { stat: 0 };
  // running comes before the answer is built because it replaces an `until` of 0, which would
  // otherwise be sent as the end.
  const { party, until, floor, standing, drops, items, battles, canClimb } = running(player);
  return {
    stat: 1, floor, monsters: standing.map((seq) => monsterAt(player, seq)), heros: party.flatMap((id) => heroAt(player, id) ?? []), items,
    dropItems: drops, battleTimes: battles, wipeFloor: wipeFloorOf(player), wipeTop: canClimb ? 1 : 0, endTime: until,
  };
}

// What changes it

export function tellReds(player: Player) {
  const { dungeon } = player.state, { KillRewards, FloorRewards } = tables.DungeonCnf;
  showRedTips(player, {
    [Red.GUARDS]: KillRewards.some(({ Kills }) => Kills <= dungeon.kills && !dungeon.taken.includes(Kills)),
    [Red.FLOORS]: FloorRewards.some(({ Floor }) => Floor <= dungeon.best && !dungeon.takenFloors.includes(Floor)),
    [Red.SWEEP]: isRunning(player) && dungeon.standing.length > 0 && (dungeon.canClimb || dungeon.floor <= wipeFloorOf(player)),
  });
}

/** A monster leaves the board; what it has kept falls around it. */
export function fallen(player: Player, seq: number): sent.dungeon.Drop[] {
  // The drops are worked out from what already lies there, so they must be added before the next
  // monster falls, or two things could share a tile.
  const { dungeon } = player.state, drops = dropsOf(dungeon, seq);
  dungeon.standing = dungeon.standing.filter((one) => one !== seq);
  dungeon.drops.push(...drops);
  // A run may start below the best floor: with a best of 8, the boss of floor 4 leaves it at 8.
  if (seq !== BOSS) dungeon.kills++;
  else dungeon.best = Math.max(dungeon.best, dungeon.floor);
  tellReds(player);
  return drops;
}
