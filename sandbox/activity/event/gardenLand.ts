/*
 * Lets the player work a garden a few times a day, growing nine pieces of land one after the other
 * and bringing a reward for each work. No progress is stored apart from `lands`: their sum is the
 * total work, which limits what is left to do and decides which steps are reached. The handlers
 * change the record and answer with the figures worked out anew.
 */
import { drawReward, handOver } from '../../bag/rewards';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { Amounts } from '../amounts';

interface Own {
  day: number;
  used: number;
  /** How far each piece of land has grown. */
  lands: number[];
  taken: number[];
}

const A_DAY = 3;
const LANDS = 9;
/**
 * Nine pieces of four make 36 works in all, so at three a day the garden takes at least twelve
 * days.
 */
const RIPE = 4;
const [WORK, HARVEST] = [13438, 13439];
/** Who comes on five days of seven reaches the last one. */
const steps = new Amounts([[5, 13440], [12, 13441], [20, 13442], [30, 13443]]);

const workOf = ({ lands }: Own) => lands.reduce((sum, grown) => sum + grown, 0);
/**
 * The smaller of what the day and the garden still allow: on a new day with 35 works done, 1 is
 * left, not 3.
 */
const leftOf = (player: Player, own: Own) => Math.min(A_DAY - ofToday(own, player.world, { used: 0 }).used, LANDS * RIPE - workOf(own));

/** Bare land that becomes a garden, piece by piece. */
export const gardenLand = new Activity({
  kind: 160, places: { firework: 10 },
  name: '勤耕园', help: 4796, own: (): Own => ({ day: 0, used: 0, lands: Array.from({ length: LANDS }, () => 0), taken: [] }),
  reds: { 35064: (player, own) => leftOf(player, own) > 0 || steps.owed(workOf(own), own.taken).length > 0 },
  tell: (player, own) => ({
    linfo: own.lands.map((grown, i) => ({ land_no: i + 1, grown })), progress_value: workOf(own), times: leftOf(player, own),
    steps: steps.steps(own.taken),
  }),
  owed: (_, own) => steps.owed(workOf(own), own.taken),
});

export default handlers({
  1853: gardenLand.answer,

  /** The client shows what it brings. */
  1851(player, question) {
    const { own } = gardenLand.asked(player, question);
    if (leftOf(player, own) < 1) refuse(5349);
    // At least one work left means that some piece is below `RIPE`, so an index is always found.
    // After six works the lands stand at 4, 2 and then zeros.
    const place = own.lands.findIndex((grown) => grown < RIPE), grown = ++own.lands[place]!;
    own.used++;
    // The fourth work on a piece brings the harvest instead of the usual reward, not on top of it.
    const rinfo = handOver(player, drawReward(grown === RIPE ? HARVEST : WORK));
    gardenLand.light(player);
    return { linfo: { land_no: place + 1, grown }, progress_value: workOf(own), times: leftOf(player, own), rinfo };
  },

  1852(player, { progress, ...question }) {
    const { tab, own } = gardenLand.asked(player, question);
    // Steps are measured against the work of all days, not against that of today.
    steps.takeStep(player, workOf(own), own.taken, progress);
    return gardenLand.told(player, tab);
  },
});
