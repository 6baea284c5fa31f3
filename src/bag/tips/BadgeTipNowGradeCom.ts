/*
 * Shows the grade of the badge that an item belongs to, found through the `BadgeNo` in the item's
 * row.
 */
import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { onInk } from '../../ui/kit/look';
import type { BagItemInfo } from '../../records/BagItemInfo';

const skin = {
  self: { is: 'Self', width: 560, row: { gap: 10, alignX: 'middle', alignY: 'middle' } },
  labBadge: { is: 'Label', ...onInk.body, text: '勋章当前等级' },
  labGrade: { is: 'Label', ...onInk.strong, text: '尚未激活' },
} satisfies Parts;

/** How far a badge has come, by one of its pieces. */
export class BadgeTipNowGradeCom extends Widget<typeof skin> {
  static override skin = skin;

  constructor({ ItemNo }: BagItemInfo) {
    super();
    const grade: number | undefined = call('BadgeModel.getBadgeGrade', Conf.ItemData[ItemNo]?.RelaKey?.BadgeNo);
    // A grade of 0 or undefined, as for an item that leads to no badge, leaves the text of the
    // skin standing, which says that it isn't active yet.
    if (grade) this.ui.labGrade.text = CommonUtils.getLevelStr(grade);
  }
}
