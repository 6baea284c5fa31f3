import { Func } from '../../src/gate/Func';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { handlers, type Preview } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** By event: the last day on which the player was invited to it. */
    invited: Record<number, number>;
  }
}

export const invited = slice('invited', () => ({}));

/** What must be open to the player, by event. */
const FUNCS: Readonly<Record<number, number>> = {
  1: Func.CHAMPIONSHIP, 2: Func.CROSS_CHAMPIONSHIP, 3: Func.SKY_PEAK, 4: Func.STAR_KING, 5: Func.KING_FIGHT, 6: Func.TEAM_ARENA,
  7: Func.TOP_TEAM, 8: Func.RELIC_WAR,
};
/** The banner of the hub does not know it. */
const RELIC = 8;

interface Event extends Preview {
  readonly type: number;
}

/** The events that the player can take part in, or will. */
function eventsOf(player: Player): Event[] {
  const open = openFunctions(player);
  return Object.entries(player.world.rules.previews).flatMap(([no, preview]) => {
    const type = Number(no), event = open.includes(FUNCS[type]!) && preview(player);
    return event ? [{ type, ...event }] : [];
  });
}

const told = ({ world }: Player, { type, isOpen, until }: Event) =>
  ({ jingji_type: type, is_open: Number(isOpen), left_time: Math.max(0, until - world.now) });

/** Once a day to one that runs: the one that he has not heard of for the longest time, and of those the one that ends first. */
function invite({ state: { invited }, world }: Player, events: readonly Event[]): Event | undefined {
  const today = gameDay(world), last = ({ type }: Event) => invited[type] ?? 0;
  if (Object.values(invited).some((day) => day >= today)) return undefined;
  const [next] = events.filter(({ isOpen }) => isOpen).sort((a, b) => last(a) - last(b) || a.until - b.until);
  if (next) invited[next.type] = today;
  return next;
}

export default handlers({
  /** The one that ends first, or else the one that begins first. */
  2293(player) {
    const events = eventsOf(player).filter(({ type }) => type !== RELIC);
    const [next] = events.sort((a, b) => Number(b.isOpen) - Number(a.isOpen) || a.until - b.until);
    return next ? { preview: told(player, next) } : {};
  },

  4830(player) {
    const events = eventsOf(player).filter(({ type }) => type in tables.ArenaPreviewData), next = invite(player, events);
    return { preview: events.map((event) => ({ ...told(player, event), is_can: Number(event === next) })) };
  },
});
