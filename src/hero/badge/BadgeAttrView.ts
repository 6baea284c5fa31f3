/*
 * Lists what a badge gains at its milestones, either by level or by star. One flag given to open
 * decides both the title and the rows, which come from milestones.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { type BadgeInfo, BadgeShowType } from './BadgeInfo';
import { milestones } from './milestones';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 560, in: { type0: { title: '等级特性' }, type1: { title: '星级特性' } }, parts: {
      scroll: {
        is: 'ListBox', ...across, top: 96, bottom: 34, empty: '该妖灵没有等级特性', parts: {
          list: { is: 'List', rowClass: 'BadgeLabItem', left: 12, right: 12, column: { gap: 18 } },
        },
      },
    },
  },
} satisfies Parts<'type0' | 'type1'>;

/** All that the levels, or the stars, of a badge bring. */
export class BadgeAttrView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(info: BadgeInfo, _mode: BadgeShowType = BadgeShowType.own, isLevel = true): void {
    super.open();
    // The state picks the title: type0 is for levels, type1 for stars. It must follow the same
    // flag as the rows below.
    this.state = isLevel ? 'type0' : 'type1';
    this.ui.list.rows.replaceAll(milestones(info, isLevel));
  }
}
