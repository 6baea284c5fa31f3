import type { ServerPushes } from '../../build/types/messages';
import { HOUR } from '../../src/framework/util/seconds';
import type { Reward } from '../bag/rewards';
import { openFunctions } from '../main/functions';
import type { Player } from '../Player';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import type { Visit } from '../Visit';

/** What is offered to one player, for a while from the moment that he has come far enough. */
export interface Offer {
  /** By the server's clock. */
  end: number;
  /** The steps, rows or star ranks that he has taken of it, and those that he has paid for: a number for each time. */
  taken: number[];
  paid: number[];
  /** The hero that he has chosen for it. */
  hero?: number;
  /** It is over, and what he had earned of it went to him. */
  isSettled?: boolean;
}

declare module '../slice' {
  interface State {
    /** By name; null for somebody to whom nothing is offered. */
    offers: Record<string, Offer> | null;
  }
}

export const offers = slice('offers', () => ({}));

const SOON = 10;

/** Makes an offer that was never made, or that ended so many hours ago. */
export function offer({ state: { offers }, world }: Player, name: string, hours: number, pause = Infinity): void {
  const last = offers?.[name];
  if (offers && (!last || last.end + pause * HOUR <= world.now)) offers[name] = { end: world.now + hours * HOUR, taken: [], paid: [] };
}

/** The offer of that name while it runs. */
export function running({ state, world }: Player, name: string): Offer | undefined {
  const found = state.offers?.[name];
  return found && found.end > world.now ? found : undefined;
}

export const hasFunction = (player: Player, id: number): boolean => openFunctions(player).includes(id);

/** When an offer is over, what the player had earned of it and not taken comes by letter. */
export function settle(player: Player, name: string, title: string, owedOf: (offer: Offer) => readonly Reward[]): void {
  const last = player.state.offers?.[name];
  if (!last || last.end > player.world.now || last.isSettled) return;
  last.isSettled = true;
  const owed = owedOf(last);
  if (owed.length) sendLetter(player, `${title}奖励补发`, `${title}已经结束，这是您尚未领取的奖励，请查收。`, owed);
}

const told = new WeakMap<Visit, Map<number, string>>();

/** Tells the player how something stands, if he does not know it. */
export function tellNews<K extends keyof ServerPushes>(player: Player, id: K, news: ServerPushes[K]): void {
  const { visit } = player, text = JSON.stringify(news);
  if (!visit) return;
  const known = told.get(visit) ?? new Map<number, string>();
  told.set(visit, known);
  if (known.get(id) === text) return;
  known.set(id, text);
  player.push(id, news);
}

export function endOffers({ state, world }: Player): void {
  for (const offer of Object.values(state.offers ?? {})) offer.end = Math.min(offer.end, world.now + SOON);
  world.turnOn(0);
  world.clock.after(SOON * 1000, () => world.turnOn(0));
}
