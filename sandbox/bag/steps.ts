import type { sent } from '../../build/types/messages';
import type { MultipleItemInfo } from '../../build/types/tables';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { takeFrom } from './bag';
import { drawReward, showRewards } from './rewards';

declare module '../slice' {
  interface State {
    /** By stack: the day of its last step. */
    steps: Record<number, number>;
  }
}

type UseStep = MultipleItemInfo['UseCnt'][number];

const TAKEN = 1;
const WAITS = 2;
const READY = 3;

export const steps = slice('steps', () => ({}));

/** Has the time of a step come? A kind above 3 gives one a day. */
function isDue(player: Player, item: sent.item.ItemInfo, kind: number, { NeedVal, ExtData }: UseStep, isNext: boolean): boolean {
  if (kind === 1) return numberOf(player, 'Grade') >= NeedVal;
  if (kind === 2) return player.state.heroes.list.some(({ HeroNo, Grade }) => HeroNo === ExtData?.HeroNo && Grade >= NeedVal);
  if (kind === 3) return numberOf(player, 'Vip') >= NeedVal;
  return isNext && dayOf(player.world) > (player.state.steps[item.Id] ?? 0);
}

/** Works out the steps of all such items, and tells those that have changed. */
export function tellSteps(player: Player): void {
  for (const item of player.state.bag.items) {
    const states = item.mul_item_info?.can_item_info;
    const row = tables.MultipleItemInfo[item.ItemNo];
    if (!states || !row) continue;
    const next = states.findIndex(({ get_state }) => get_state !== TAKEN);
    const now = row.UseCnt.map((step, i) => {
      if (states[i]?.get_state === TAKEN) return { get_state: TAKEN };
      return { get_state: isDue(player, item, row.NeedType, step, i === next) ? READY : WAITS };
    });
    if (now.every(({ get_state }, i) => get_state === states[i]?.get_state)) continue;
    item.mul_item_info = { can_item_info: now };
    player.push(2043, { item_id: item.Id, can_item_info: now });
  }
}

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
