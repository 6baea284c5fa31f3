/*
 * Lets a player choose among the treasures of a won pass and put one in force. `offer` places each
 * new choice at the head of a queue; choosing and redrawing both work on that head, and 2528 can
 * bring another one there. Marks are kept apart from this and change nothing in what is drawn.
 */
import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { tellMap } from './map';
import { keyOf, running } from './period';

type Crack = Player['state']['skycrack'];

const CHOICE = 3;
const PLACES = 5;

/** Some that are not in force yet. */
function draw({ on }: Crack): number[] {
  const rest = Object.keys(tables.SkyCrackDropBox).map(Number).filter((no) => !on.some(({ box_no }) => box_no === no));
  // Each number drawn is taken out of `rest`, so one choice doesn't show the same treasure twice.
  return Array.from({ length: CHOICE }, () => rest.splice(random.whole(0, rest.length - 1), 1)[0]!);
}

/** A won pass brings treasures to choose from: they come before those that still wait. */
export function offer(crack: Crack, pass: string): void {
  crack.offers.unshift({ pass, nos: draw(crack) });
}

function shown(crack: Crack): sent.sky_crack.S2c_BoxInfo {
  const [first] = crack.offers;
  return {
    on: crack.on, offer: (first?.nos ?? []).map((box_no) => ({ box_no })),
    left_fre: Math.max(0, tables.SkyCrackBase.FreBoxCnt - crack.asked),
  };
}

export default handlers({
  1545: (player) => shown(running(player)),

  1546: (player, { box_info, putInBuff }) => {
    // The default runs when the queue is empty, so there is a refusal instead of an undefined
    // offer.
    const crack = running(player), [first = refuse(3904), ...rest] = crack.offers;
    if (putInBuff) {
      const { box_no, pos = 0 } = box_info ?? refuse(3904);
      if (!first.nos.includes(box_no) || pos < 1 || pos > PLACES) refuse(3904);
      // A treasure already at that place is replaced. `on` is set before the other offers are
      // mended, because `draw` must already leave the new one out.
      crack.on = [...crack.on.filter((one) => one.pos !== pos), { box_no, pos }].sort((a, b) => a.pos - b.pos);
      // Nobody can have it twice.
      for (const { nos } of rest) if (nos.includes(box_no)) nos[nos.indexOf(box_no)] = draw(crack).find((no) => !nos.includes(no))!;
    }
    crack.offers = rest;
    tellMap(player);
    return shown(crack);
  },

  1592: (player) => {
    const crack = running(player), [first = refuse(3904)] = crack.offers;
    if (crack.asked >= tables.SkyCrackBase.FreBoxCnt) refuse(3905);
    crack.asked++;
    // The offer keeps its `pass`, so the map still shows the treasure there.
    first.nos = draw(crack);
    return shown(crack);
  },

  2528: (player, { tier_cnt, pass_way, pass_no }) => {
    const crack = running(player), key = keyOf(tier_cnt, pass_way, pass_no);
    const wanted = crack.offers.find(({ pass }) => pass === key) ?? refuse(3904);
    crack.offers = [wanted, ...crack.offers.filter((one) => one !== wanted)];
    tellMap(player);
    return { is_box: true };
  },

  2529: (player, { no }) => {
    mark(player, no);
    return { no };
  },
  2660: (player, { no = [] }) => {
    for (const one of no) mark(player, one);
    return { no };
  },
  2530: ({ state }) => ({ suggest_no: state.skycrack.marked }),
});

function mark({ state: { skycrack } }: Player, no: number) {
  if (!tables.SkyCrackDropBox[no]) refuse(3904);
  const { marked } = skycrack;
  // Marking works as a switch: 24 turns [19, 24] into [19], and once more brings it back at the
  // end.
  skycrack.marked = marked.includes(no) ? marked.filter((one) => one !== no) : [...marked, no];
}
