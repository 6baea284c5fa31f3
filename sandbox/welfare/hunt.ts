/*
 * Runs treasure hunts, one state per kind, in which tickets buy draws, draws add progress and
 * progress opens boxes. The requests go through huntOf, which refuses an unknown kind or a closed
 * function and creates the state on first use. Only the chosen grand prize is in the pool beside
 * the ordinary finds, and the player can move on to the next one.
 */
import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { drawReward, handOver } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { pay } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

interface Hunt {
  progress: number;
  /**
   * Indexes into Boxes, not the progress values at which they open.
   */
  opened: number[];
  /**
   * The id of a row in the rate table, not an item number.
   */
  prize: number;
  /** The days of the last draw and of the last change of the grand prize. */
  drawnOn: number;
  changedOn: number;
  log: string[];
}

declare module '../slice' {
  interface State {
    hunt: Record<number, Hunt>;
  }
}

export const hunt = slice('hunt', () => ({}));

const FUNC = 1534;
const MOST_LINES = 20;

const rates = (kind: number) => Object.entries(tables.TreasuresHuntRate[kind]!).map(([id, row]) => ({ id: Number(id), ...row }));
const prizes = (kind: number) => rates(kind).filter(({ GrandPrix }) => GrandPrix);

function huntOf(player: Player, kind: number): Hunt {
  if (!tables.TreasuresHuntCnf[kind] || !openFunctions(player).includes(FUNC)) refuse(9006);
  // A new hunt starts with the first grand prize of the table; the zero days make the first draw
  // price and the free change available at once.
  return (player.state.hunt[kind] ??= { progress: 0, opened: [], prize: prizes(kind)[0]!.id, drawnOn: 0, changedOn: 0, log: [] });
}

function told(player: Player, kind: number): sent.explore.Hunt {
  const { progress, opened, prize, drawnOn, changedOn, log } = huntOf(player, kind), day = gameDay(player.world);
  return { kind, progress, opened, prize, is_first: drawnOn === day ? 0 : 1, free_refresh: changedOn === day ? 0 : 1, log };
}

/** One of those that can be found now, by the chances that players read. */
function draw(kind: number, prize: number) {
  const pool = rates(kind).filter(({ id, GrandPrix }) => !GrandPrix || id === prize);
  // parseFloat reads the number at the start of the text and ignores the rest, so "2.5%" weighs
  // 2.5.
  return random.pickByRate(pool, ({ RateDesc }) => parseFloat(RateDesc))!;
}

export default handlers({
  466: (player, { kind }) => ({ hunt: told(player, kind) }),

  /** With the last box the way begins anew. */
  467: (player, { kind, index }) => {
    const own = huntOf(player, kind), { Boxes } = tables.TreasuresHuntCnf[kind]!, box = Boxes[index];
    if (!box || own.progress < box.At || own.opened.includes(index)) return refuse(8254);
    own.opened.push(index);
    // Progress beyond the last box is kept: with that box at 100, a progress of 130 starts the
    // next round at 30.
    if (own.opened.length === Boxes.length) Object.assign(own, { progress: own.progress - Boxes.at(-1)!.At, opened: [] });
    return { rinfo: handOver(player, drawReward(box.Reward)), hunt: told(player, kind) };
  },

  468: (player, { kind, cnt }) => {
    const own = huntOf(player, kind), { Ticket: no, First, Later } = tables.TreasuresHuntCnf[kind]!, day = gameDay(player.world);
    if (cnt !== 1 && cnt !== 10) refuse(9006);
    // Only the first draw of a day has the price First. Were First 0 and Later 1, ten draws would
    // cost 9 tickets at first and 10 afterwards.
    spend(player, [{ tagtype: 'item', no, count: own.drawnOn === day ? cnt * Later : First + (cnt - 1) * Later }]);
    // Set after the price is worked out, which still needs the old day.
    own.drawnOn = day;
    own.progress += cnt;
    const found = Array.from({ length: cnt }, () => draw(kind, own.prize));
    const lines = found.map(({ ItemNo, ShowNum, GrandPrix }) => `寻得|C=${GrandPrix ? '0xc4161c' : '0x1e7e03'}&T=${tables.ItemData[ItemNo]!.ItemName}×${ShowNum}|`);
    own.log = [...lines, ...own.log].slice(0, MOST_LINES);
    const rinfo = handOver(player, found.map(({ RewardTag: tagtype, ItemNo, ShowNum: count }) => ({ tagtype, no: ItemNo, count })));
    return { rinfo, hunt: told(player, kind) };
  },

  /** Another grand prize: the first change of a day costs nothing. */
  469: (player, { kind }) => {
    const own = huntOf(player, kind), day = gameDay(player.world), all = prizes(kind);
    if (own.changedOn === day) pay(player, 'RealYuanBao', tables.TreasuresHuntCnf[kind]!.Refresh);
    own.changedOn = day;
    // Goes round in table order: with the prizes 3, 7 and 9, the one after 9 is 3 again. An id
    // that is no longer found gives -1 + 1, the first prize.
    own.prize = all[(all.findIndex(({ id }) => id === own.prize) + 1) % all.length]!.id;
    return { hunt: told(player, kind) };
  },
});
