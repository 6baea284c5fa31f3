import type { Label, Visual } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { Span } from '../../../framework/util/timeStyles';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RedPointModel } from '../../../role/RedPointModel';
import { OreModel } from '../OreModel';

const RECORDS = [23103, 23102, 23106];

/** Counts down to the end of the contest; behind it only its word is left. */
export function showEnd(label: Label): void {
  const { end_time = 0 } = OreModel.ins().mainInfo ?? {}, over = () => (label.text = Lang.GODCOME_END);
  if (end_time <= GameSceneModel.ins().serverTime) over();
  else showTimeLeft(label, end_time, { words: `|C=${ColorUtil.DARK_COMMON_GREEN}&T={0}|${Lang.GODCOME_END}`, style: Span.ALL_UNITS, done: over });
}

/** Shows whether anything new stands in the records. */
export function showNews({ ui: { imgRed } }: { readonly ui: { readonly imgRed: Visual } }): void {
  imgRed.visible = RedPointModel.ins().checkArrRP(RECORDS);
}
