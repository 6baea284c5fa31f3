/*
 * Turns victories over the guards of a temple into boxes, and boxes into items. The outcome of a
 * won battle packs temple, level and rating into one `rewardNo` and stores it with the box.
 * Request 1115 later takes boxes out of the state and unpacks that number to find what is in them.
 */
import type { fatetemple } from '../../build/types/messages';
import { handOver, type Reward } from '../bag/rewards';
import { type Foe, monsters } from '../battle/foes';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    temple: {
      /** Won, and not opened yet. */
      boxes: { id: number; rewardNo: number }[];
      /**
       * It only counts up, also when boxes are opened, so no two boxes of a player share an id.
       */
      lastId: number;
    };
  }
}

export const temple = slice('temple', () => ({ boxes: [], lastId: 0 }));

const FIRST = { temple: 101, level: 1 };

/** The row of the rating that a win in so many seconds earns. */
function ratingOf(seconds: number): number {
  const rows = Object.keys(tables.FateTempleRating).map(Number);
  // The first row whose limit is not below the time wins, which needs limits that rise with the
  // row. Who is slower than all of them gets the last row.
  return rows.find((row) => tables.FateTempleRating[row]!.Seconds >= seconds) ?? rows.at(-1)!;
}

const templeOf = (rewardNo: number) => Math.floor(rewardNo / 1000);

function contents(rewardNo: number): Reward[] {
  // 101032 is temple 101, level 3, row 2 of the rating. This holds only while levels stay below
  // 100 and rating rows below 10.
  const level = Math.floor(rewardNo / 10) % 100, { Rating } = tables.FateTempleRating[rewardNo % 10]!;
  const items = tables.FateTempleBattleCnf[templeOf(rewardNo)]![level]![Rating]!;
  return items.map((no) => ({ tagtype: 'item', no, count: 1 }));
}

/** Monsters that guard boxes: the faster they fall, the more is in them. The first win brings two. */
export function templeFoe(player: Player, wins: number, asked: fatetemple.C2s_battle = FIRST): Foe {
  const { temple: no, level } = asked, own = player.state.temple;
  if (!tables.FateTempleBattleCnf[no]?.[level]) refuse(2101);
  return {
    ...monsters(wins),
    prize: [],
    outcome(isWon, seconds) {
      if (!isWon) return {};
      const rewardNo = no * 1000 + level * 10 + ratingOf(seconds);
      const boxes = Array.from({ length: wins ? 1 : 2 }, () => ({ id: ++own.lastId, rewardNo }));
      own.boxes.push(...boxes);
      return { fateTempleResult: { temple: no, level, boxes } };
    },
  };
}

export default handlers({
  1115(player, { temple: no, ids = [] }) {
    const own = player.state.temple, asked = own.boxes.filter(({ id, rewardNo }) => ids.includes(id) && templeOf(rewardNo) === no);
    // All or nothing: an unknown id, a box of another temple or an id named twice makes the two
    // lengths differ.
    if (!asked.length || asked.length !== ids.length) refuse(3009);
    own.boxes = own.boxes.filter((box) => !asked.includes(box));
    return { temple: no, boxes: asked.map(({ id, rewardNo }) => ({ id, rinfo: handOver(player, contents(rewardNo)) })) };
  },
});
