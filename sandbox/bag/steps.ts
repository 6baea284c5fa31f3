import type { sent } from '../../build/types/messages';
import type { MultipleItemInfo } from '../../build/types/tables';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { numberOf } from '../role/role';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** By stack: the day of its last step. */
    steps: Record<number, number>;
  }
}

type UseStep = MultipleItemInfo['UseCnt'][number];

export const TAKEN = 1;
const WAITS = 2;
export const READY = 3;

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
