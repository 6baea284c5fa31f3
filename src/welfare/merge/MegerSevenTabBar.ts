/*
 * A tab bar of 600 by 60 whose rows are drawn by `MergeSevenTab2`; how it behaves comes from
 * `BaseTabBar`.
 */
import type { Parts } from '../../engine';
import { BaseTabBar } from '../../ui/tab/BaseTabBar';
import { MergeSevenTab2 } from './MergeSevenTab2';

const skin = {
  self: { is: 'Self', width: 600, height: 60 },
  tabList: { is: 'List', reuse: false, row: { gap: 8 } },
} satisfies Parts;

/** The kinds of goals of the chosen day. */
export class MegerSevenTabBar extends BaseTabBar {
  static override skin: object = skin;
  protected readonly usualRow = MergeSevenTab2;
}
