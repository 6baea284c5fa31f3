import type { BattleRecord } from '../../src/battle/sim/record/FightRecord';
import { inflate } from '../../src/engine/device/compress';
import { madeUpFight } from '../people/fights';
import type { Player } from '../Player';
import { matchRecord } from '../pvp/replays';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { shared, slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The latest of his battles that can be seen again, the oldest first. */
    fights: readonly Kept[];
  }
  interface Shared {
    /** Battles that players have shared: everybody can see them. */
    shownFights: readonly Kept[];
  }
}

interface Kept {
  readonly fid: string;
  readonly record: string;
}

export const fights = slice('fights', () => []);
export const shownFights = shared('shownFights', () => []);

const MOST_KEPT = 50;
const MOST_SHOWN = 20;
const LARGEST = 200_000;

/** Keeps a record, so that the battle can be seen again. */
export function keep({ state }: Player, fid: string, record: Uint8Array): void {
  const others = state.fights.filter((one) => one.fid !== fid);
  state.fights = Object.freeze([...others, { fid, record: Buffer.from(record).toString('base64') }].slice(-MOST_KEPT));
}

/** Lets everybody see these battles. */
export function publish({ state, world }: Player, fids: readonly string[]): void {
  const own = state.fights.filter(({ fid }) => fids.includes(fid)), { shownFights } = world.state;
  world.state.shownFights = Object.freeze([...shownFights.filter(({ fid }) => !fids.includes(fid)), ...own].slice(-MOST_SHOWN));
}

/** The latest battles of a player, the newest first. What his client sent besides battles is left out. */
export function recordsOf({ state }: Player): (BattleRecord & { fid: string })[] {
  return state.fights.slice(-MOST_SHOWN).reverse().flatMap(({ fid, record }) => {
    try {
      return { ...JSON.parse(new TextDecoder().decode(inflate(Buffer.from(record, 'base64')))), fid };
    } catch {
      return [];
    }
  });
}

const recordOf = ({ state, world }: Player, fid: string) => {
  const madeUp = madeUpFight(fid) ?? matchRecord(world, fid);
  if (madeUp) return { fid, record: madeUp };
  const { record } = [...state.fights, ...world.state.shownFights].find((one) => one.fid === fid) ?? refuse(9006);
  return { fid, record: Buffer.from(record, 'base64') };
};

export default handlers({
  /** As they were read, they would be written anew for each question. */
  enters({ state, world }) {
    Object.freeze(state.fights);
    Object.freeze(world.state.shownFights);
  },

  444(player, { fid, record }) {
    if (record.length > LARGEST) refuse(9005);
    keep(player, fid, record);
    return {};
  },
  115: (player, { fid }) => recordOf(player, fid),
  1237: (player, { fid }) => recordOf(player, fid),
});
