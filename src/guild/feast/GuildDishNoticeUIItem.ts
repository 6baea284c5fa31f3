/*
 * Adds the item's picture and the time to a notice, in a taller row. The words still come from the
 * parent class, which writes them into this skin's label.
 */
import type { Parts } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper, rowBack } from '../../ui/kit/look';
import { GuildDishNoticeItem } from './GuildDishNoticeItem';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  icon: { is: 'BasePropItem', left: 14, midY: 0, scale: 0.84 },
  labWords: { is: 'Label', ...onPaper.body, size: 22, left: 112, right: 20, top: 18, lineGap: 4 },
  labTime: { is: 'Label', ...onPaper.note, size: 18, right: 20, bottom: 8 },
} satisfies Parts;

/** The same with its picture and its time. */
export class GuildDishNoticeUIItem extends GuildDishNoticeItem {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Fills `labWords`; the picture and the time are added after it.
    super.dataChanged();
    const { icon, labTime } = this.ui, { count, time } = this.data;
    // Uses the same `getCfg` as the words, so picture and text stay on the same food when a
    // subclass changes the lookup.
    icon.data = PropItemInfo.createCfgItem(this.getCfg()?.ItemNo ?? 0, count);
    labTime.text = DateUtils.getFormatByTimeStamp6(time);
  }
}
