/*
 * Runs gifts that are offered for a limited time and taken step by step, some steps free and some
 * bought. On entering, every minute and on growing, look offers the gifts whose Grade the player
 * has reached and sends him their state. An offer is kept in player.state.offers under the name
 * from nameOf, and its taken list is the record of progress. Free steps come through message 4341
 * and bought ones through goods; both add to that list and then call tell.
 */
import type { sent } from '../../build/types/messages';
import type { LimitSendSubGift } from '../../build/types/tables';
import { drawReward, payOut, showRewards } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers, sells } from '../rules';
import { type Offer, offer, running, tellNews } from './offers';

/** Hours until a gift comes again. */
const PAUSE = 14 * 24;

const nameOf = (gift: number) => `steps ${gift}`;

function tell(player: Player) {
  const ui_info = Object.keys(tables.LimitSendGift).map(Number).flatMap((giftNo): sent.limitgifts.TimedGift[] => {
    const found = player.state.offers?.[nameOf(giftNo)];
    return found ? [{ giftNo, etime: found.end, take_reward: found.taken }] : [];
  });
  tellNews(player, 4342, { ui_info });
}

function look(player: Player) {
  for (const [no, { Grade, Hours }] of Object.entries(tables.LimitSendGift)) {
    if (numberOf(player, 'Grade') >= Grade) offer(player, nameOf(Number(no)), Hours, PAUSE);
  }
  tell(player);
}

/** The gift, where just this step is the next one. */
function stepOf(player: Player, gift: number, step: number): Offer {
  const found = running(player, nameOf(gift)) ?? refuse(8150);
  if (found.taken.includes(step)) refuse(8152);
  // Steps go in order from 1: with taken [1, 2] only step 3 passes, being length + 1.
  if (step !== found.taken.length + 1) refuse(8151);
  return found;
}

const paidSteps = () =>
  Object.entries(tables.LimitSendSubGift).flatMap(([gift, steps]) =>
    Object.entries<LimitSendSubGift>(steps)
      .filter(([, { ChongZhiID }]) => ChongZhiID)
      .map(([step, row]) => ({ gift: Number(gift), step: Number(step), row })),
  );

export const goods = sells(Object.fromEntries(paidSteps().map(({ gift, step, row }) => [row.ChongZhiID!, {
  check: (player: Player) => void stepOf(player, gift, step),
  deliver(player: Player) {
    // Progress moves on only if this step is the next one; the reward below is paid out either
    // way, since the step has been bought.
    const taken = player.state.offers?.[nameOf(gift)]?.taken;
    // The gift may have begun anew since the order.
    if (taken?.length === step - 1) taken.push(step);
    payOut(player, drawReward(row.RewardNo));
    tell(player);
  },
}])));

export default handlers({
  enters: look,
  everyMinute: look,
  grows: look,

  4340: (player) => ({ open: Object.keys(tables.LimitSendGift).some((no) => running(player, nameOf(Number(no)))) ? 1 : 0 }),

  4341: (player, { giftNo, step }) => {
    const row = tables.LimitSendSubGift[giftNo]?.[step], { taken } = stepOf(player, giftNo, step);
    // A step that has to be bought is refused here, before taken is changed.
    if (!row?.Free) refuse(203);
    taken.push(step);
    showRewards(player, drawReward(row.RewardNo));
    tell(player);
    return {};
  },
});
