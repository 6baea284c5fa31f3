import { tables } from '../data';
import { dayOf } from '../login/calendar';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { takeFrom } from './bag';
import { drawReward, showRewards } from './rewards';
import { READY, TAKEN, tellSteps } from './steps';

export default handlers({
  enters: tellSteps,
  everyMinute: tellSteps,

  /** Uses the next step of an item that has several. */
  2044: (player, { item_id, cnt_no }) => {
    tellSteps(player);
    const item = player.state.bag.items.find(({ Id }) => Id === item_id) ?? refuse(211);
    const states = item.mul_item_info?.can_item_info ?? refuse(213);
    const step = states[cnt_no - 1];
    if (step?.get_state !== READY) return refuse(213);
    step.get_state = TAKEN;
    player.state.steps[item_id] = dayOf(player.world);
    showRewards(player, drawReward(tables.MultipleItemInfo[item.ItemNo]!.RewardNo));
    if (states.every(({ get_state }) => get_state === TAKEN)) takeFrom(player, item, 1);
    else player.push(2043, { item_id, can_item_info: states });
    tellSteps(player);
    return { item_id };
  },
});
