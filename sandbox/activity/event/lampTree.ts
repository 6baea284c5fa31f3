import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { Amounts } from '../amounts';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';

interface Own extends PaidTasks {
  lit: number;
  /** The lamps that he has in hand. */
  held: number;
  taken: number[];
}

/** The last one is lit by who comes on five days of seven. */
const A_DAY = 3;
const LAMPS = 30;
const steps = new Amounts([[6, 13433], [12, 13434], [18, 13435], [24, 13436], [LAMPS, 13437]]);

const leftOf = ({ held, lit }: Own) => Math.min(held, LAMPS - lit);

/** A fir in the dark: the player lights it lamp by lamp. */
export const lampTree = new Activity({
  kind: 146, places: { firework: 3 }, name: '万灯树', help: 4787, own: (): Own => ({ lit: 0, held: 2, taken: [], day: 0, paid: 0 }),
  reds: { 35062: (_, own) => leftOf(own) > 0 || steps.owed(own.lit, own.taken).length > 0 },
  tell: (_, own) => ({ lamps: own.lit, times: leftOf(own), steps: steps.steps(own.taken) }),
  owed: (_, { lit, taken }) => steps.owed(lit, taken),
});

/** Those that he has earned since. */
function earn(player: Player) {
  const [tab] = lampTree.tabs(player);
  if (!tab) return;
  const own = lampTree.ownOf(player, tab), count = newTasks(player, own, A_DAY);
  own.held += count;
  if (count) lampTree.push(player, 1605);
}

export default handlers({
  1589: lampTree.answer,

  1590(player, question) {
    const { tab, own } = lampTree.asked(player, question);
    if (leftOf(own) < 1) refuse(5348);
    own.held--;
    own.lit++;
    return lampTree.told(player, tab);
  },

  1591(player, { progress, ...question }) {
    const { tab, own } = lampTree.asked(player, question);
    steps.takeStep(player, own.lit, own.taken, progress);
    return lampTree.told(player, tab);
  },

  /** The first daily tasks of a day bring a lamp each. */
  claimed: (player, type) => void (type === DAILY && earn(player)),
});
