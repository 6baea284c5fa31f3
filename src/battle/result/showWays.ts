import type { BattleJumpWay } from '../../../build/types/tables';
import type { List, Visual } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BattleResultWayItemRenderer, WAY_WIDTH } from './BattleResultWayItemRenderer';

const WIDTH = 640;
const GAP = 32;

/** Lays the ways to become stronger side by side: all are seen at once. */
export function showWays(list: List, scroller: Visual, ways: readonly BattleJumpWay[]): void {
  list.onRowMade = null;
  EuiUtils.setList(list, ways, BattleResultWayItemRenderer);
  EuiUtils.horizontalLayout(list, Math.min(GAP, Math.floor((WIDTH - ways.length * WAY_WIDTH) / (ways.length - 1))));
  Object.assign(scroller, { width: list.contentWidth, height: list.contentHeight });
}
