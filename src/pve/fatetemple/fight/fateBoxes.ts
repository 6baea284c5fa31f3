import { call, feature } from '../../../framework/event/features';
import type { RewardEntry } from '../../../records/RewardHelp';

/** What the server says of a battle that was won in the fate temple. */
export interface FateTempleResult {
  readonly temple: number;
  readonly level: number;
  readonly boxes?: readonly { readonly id: number; readonly rewardNo: number }[];
}

interface Opened {
  readonly boxes: readonly { readonly rinfo?: readonly RewardEntry[] }[];
}

/** Opens all boxes of a battle at once. Whoever shows them hears what was in them. */
export function openFateBoxes({ temple, boxes = [] }: FateTempleResult, show: (rewards: RewardEntry[]) => void, window: object): void {
  if (!boxes.length) return;
  const opened = ({ boxes: all }: Opened) => show(all.flatMap(({ rinfo = [] }) => rinfo));
  feature('FateTempleModel')?.onEv('FATETEMPLE_BOXS_OPEN_SUC', opened, window);
  call('FateTempleCtrl.sendOpenBoxsMsg', temple, boxes.map(({ id }) => id));
}
