/*
 * Draws one day in the row of days: its picture and number, a lock while it is closed, and a red
 * dot when a goal in it can be claimed.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { MergeModel } from './MergeModel';

/** A day of the goals. */
export interface GoalDay {
  day: number;
  isOpen: boolean;
}

const skin = {
  self: { is: 'Self', width: 82, height: 104 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-ink-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  icon: { is: 'Picture', midX: 0, top: 6, width: 64, height: 64 },
  imgLock: { is: 'Picture', midX: 0, top: 18, width: 40, height: 44, source: 'kit/lock' },
  labTitle: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 8 },
  imgRed: { is: 'RedDot', right: -4, top: -4 },
} satisfies Parts<'selected'>;

export class MergeSevenTab extends BaseItemRender<GoalDay, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The dot depends on the model and not on the row's data, so it needs its own refresh when
    // `reds` is rebuilt.
    this.refreshOn(this.showRed, MergeModel.ins().changeTaskState);
  }

  protected override dataChanged(): void {
    const { icon, imgLock, labTitle } = this.ui, { day, isOpen } = this.data;
    // img_qirimubiao_day{1..7}_png
    icon.source = `img_qirimubiao_day${day}_png`;
    icon.greyed = imgLock.visible = !isOpen;
    labTitle.text = StringUtils.format(Lang.HOW_MANY_DAYS, day);
    this.showRed();
  }

  /**
   * `reds` has a key only for days with something to claim. With {2: {3: true}}, day 2 shows the
   * dot, while day 1 falls back to an empty object and shows none.
   */
  private showRed() {
    this.ui.imgRed.visible = Object.values(MergeModel.ins().reds[this.data.day] ?? {}).includes(true);
  }
}
