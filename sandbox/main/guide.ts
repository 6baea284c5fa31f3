import { tables } from '../data';
import { tellLineup } from '../hero/lineup';
import type { Player } from '../Player';
import { handlers } from '../rules';
import { slice } from '../slice';
import { openFunctions } from './functions';

declare module '../slice' {
  interface State {
    guide: {
      /** Nothing has been taught yet, also not that there is nothing to learn. */
      isNew: boolean;
      /** The lessons and hints that the player still has to go through. */
      left: number[];
    };
  }
}

const known = () => ({ isNew: false, left: [] });

/** Prepared accounts know everything. */
export const guide = slice('guide', () => ({ isNew: true, left: [] }), { rich: known, star: known });

const TAKEN_UP = 3;

/** Who begins finds a free place in his line-up, for the strongest: he sets him himself. */
function begin(player: Player) {
  const { guide, campaign, lineup, heroes } = player.state;
  Object.assign(guide, { isNew: false, left: Object.keys(tables.GuideGroupData).map(Number) });
  if (campaign.won) return;
  const strongest = heroes.list.reduce((best, one) => (one.Rare > best.Rare ? one : best));
  lineup.owarlist = lineup.owarlist.filter(({ hero_id }) => hero_id !== strongest.Id);
  tellLineup(player);
}

/** What the player can learn now: the rest waits until its function opens. */
export function tellGuide(player: Player): void {
  const { guide } = player.state;
  if (guide.isNew && player.world.teaches) begin(player);
  const open = openFunctions(player), funcOf = (group: number) => tables.GuideGroupData[group]?.Params?.funcNo;
  player.push(515, { list: guide.left.filter((group) => open.includes(funcOf(group) ?? NaN) || !funcOf(group)) });
}

export default handlers({
  516: ({ state: { guide } }, { id }) => {
    guide.left = guide.left.filter((group) => group !== id);
  },

  /** Tasks of the first days are always taken up. */
  743: (_player, { taskNo = [] }) => ({ task_list: taskNo.map(() => ({ status: TAKEN_UP })) }),
});
