import type { sent } from '../../../build/types/messages';
import { WEEK } from '../../../src/framework/util/seconds';
import { tables } from '../../data';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { shared, slice } from '../../slice';
import type { World } from '../../World';
import { lastSeason } from '../peak/times';

type Card = sent.cpfleaguechampion_hof.Card;

declare module '../../slice' {
  interface State {
    /** What the player has collected, and the card that he shows: its number and its season. */
    collection: { cards: Card[]; shown?: [number, number] | undefined };
  }
  interface Shared {
    /** When the first season of the peak championship began. */
    firstPeak: { start: number };
  }
}

/** So many seasons are over before anybody looks. */
const PAST = 4;
export const NEW_CARD = 41301;

export const firstPeak = shared('firstPeak', () => ({ start: 0 }));

/** Of a prepared account the times are seconds from now. */
export const collection = slice('collection', () => ({ cards: [] }), {
  rich: () => ({
    cards: [[5, 1], [4, 2], [3, 3], [1, 4]].map(([item_no, season_no]) => {
      const time = (season_no! - PAST - 1) * WEEK;
      return { item_no: item_no!, season_no: season_no!, stime: time, time };
    }),
    shown: [1, 4],
  }),
});

const first = (world: World): number => (world.state.firstPeak.start ||= lastSeason(world) - (PAST - 1) * WEEK);

/** The number of a season by its start, and the other way round; the first one is 1. */
export const numberOfSeason = (world: World, start: number): number => Math.round((start - first(world)) / WEEK) + 1;
export const startOfSeason = (world: World, no: number): number => first(world) + (no - 1) * WEEK;

/** A season has ended, and the player on that place. */
export function winCard(player: Player, start: number, place: number): void {
  const { world, state } = player, { now } = world;
  const [no] = Object.entries(tables.PlatformLeagueCollect).find(([, { Rank }]) => place <= Rank) ?? [];
  if (!no) return;
  state.collection.cards.push({ item_no: Number(no), season_no: numberOfSeason(world, start), stime: now, time: now });
  showRedTip(player, NEW_CARD, true);
}
