import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { Cost } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import type { ListRow } from '../theme/ThemeListRow';

interface Exchange {
  readonly text: string;
  readonly takes: readonly RewardEntry[] | undefined;
  readonly gives: readonly RewardEntry[] | undefined;
  /** So many coins of the event the player has. */
  readonly coins?: number;
  /** How often it can still be done. */
  readonly left: number;
  go(): void;
}

/** Things for things: what the player has of each stands against what is wanted. Who has too few learns where there are more. */
export function exchange({ text, takes = [], gives = [], coins: hadNum = 0, left, go }: Exchange): ListRow {
  const costs = takes.map(({ tagtype: isVitem, no, count: needNum }) => new Cost(no ? price(no, needNum) : { isVitem, hadNum, needNum }));
  const held = (cost: Cost): PropItemInfo | undefined => {
    const { record, info: { needNum } } = cost;
    return record && Object.assign(record, { Num: cost.held, needNum });
  };
  return {
    text, progress: left > 0 ? StringUtils.format(Lang.EVENT_EXCHANGE_LEFT, left) : '',
    button: Lang.EVENT_EXCHANGE, over: Lang.EVENT_EXCHANGED,
    costs: costs.flatMap((cost) => held(cost) ?? []), rewards: RewardHelp.allRewardInfo(gives),
    isReached: costs.every(({ isEnough }) => isEnough), isTaken: left <= 0, canGo: true,
    tap: () => void (firstShort(costs.map(({ info }) => info)) || go()),
  };
}
