import { feature } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';

/** Where a ware can be had for a while. */
export interface WareGift {
  readonly funcId: number;
  /** In milliseconds. */
  readonly leftTime: number;
  readonly param?: { readonly idx1: number; readonly idx2: number };
}

/** The two wares that are given away: for the practice of the first seven days, and as a limited gift. */
const PRACTISED = 1004;
const OFFERED = 1007;

/** The days of the practice, and the task of each that gives the ware. */
const TASKS = [[2, 8103], [5, 8112], [6, 8115], [7, 8118]] as const;
const TAB = 4;
const DONE = 1;
const GIFT_TYPE = 4;
const GIFT = 4009;

export const isGiven = (ware: number): boolean => ware === PRACTISED || ware === OFFERED;

/** Can the player get this ware as a gift now? */
export function giftOf(ware: number): WareGift | undefined {
  if (ware === PRACTISED) return practice();
  return ware === OFFERED ? offer() : undefined;
}

function practice(): WareGift | undefined {
  const model = feature('SevenDayPracticeModel'), info = ActivateUtils.checkIsOpen(Func.FIRST_DAYS) && model?.getSevenDayInfo();
  if (!info) return undefined;
  const task = TASKS.find(([day, no]) => {
    const found = model.getSevenDayInfoByKey(day, TAB, no);
    return found && found.task_info.status !== DONE;
  });
  const leftTime = 1000 * GameSceneModel.ins().getLeftTime(info.stop_time);
  return task && { funcId: Func.FIRST_DAYS, leftTime, param: { idx1: task[0] - 1, idx2: TAB - 1 } };
}

function offer(): WareGift | undefined {
  const model = feature('ActLimitGiftsModel');
  if (!ActivateUtils.checkIsOpen(Func.OPENING_GIFTS) || !model?.canBuy(GIFT)) return undefined;
  const [first] = feature('ActLimitGiftsHelp')?.getLimitCnfsByType(GIFT_TYPE) ?? [];
  return { funcId: Func.OPENING_GIFTS, leftTime: first ? model.getEndTimeCdMs(first.Id) : 0 };
}
