import type { Player } from '../Player';
import { openFunctions } from '../main/functions';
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
const FUNCS: Readonly<Record<number, number>> = { 1: 1143, 2: 1132, 3: 1275, 4: 1318, 5: 1306, 6: 1189, 7: 1396, 8: 1180 };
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

/** Once a day to each that runs. */
function invite({ state, world }: Player, { type, isOpen }: Event): boolean {
  const today = gameDay(world);
  if (!isOpen || (state.invited[type] ?? 0) >= today) return false;
  state.invited[type] = today;
  return true;
}

export default handlers({
  /** The one that ends first, or else the one that begins first. */
  2293(player) {
    const events = eventsOf(player).filter(({ type }) => type !== RELIC);
    const [next] = events.sort((a, b) => Number(b.isOpen) - Number(a.isOpen) || a.until - b.until);
    return next ? { preview: told(player, next) } : {};
  },

  4830: (player) => ({ preview: eventsOf(player).map((event) => ({ ...told(player, event), is_can: Number(invite(player, event)) })) }),
});
