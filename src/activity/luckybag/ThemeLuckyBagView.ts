/*
 * Shows the event's banner with its dates above the shared board. When added, it ties its refresh
 * to the model's updates and then calls sentViewUiMsg; each later update writes the dates again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { full } from '../../ui/kit/look';
import { ThemeActBase } from '../theme/ThemeActBase';
import { ThemeLuckyBagModel } from './ThemeLuckyBagModel';

/**
 * ThemeLuckyBagView2 spreads this too, so a new size or place here changes both banners.
 */
export const bagBanner = { is: 'Banner', left: 16, right: 16, top: 14, height: 200 } as const;

const skin = { self: { is: 'Self', ...full }, actImg: bagBanner, board: { is: 'LuckyBagBoard' } } satisfies Parts;

/** The lucky bag of an event. */
export class ThemeLuckyBagView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    this.ui.board.selectRed = this.cfg?.RedTipsNo?.[1] ?? 0;
    this.refreshOn(this.refresh, ...ThemeLuckyBagModel.ins().on('UPGRADE_LUCKYBAG_VIEW'));
    this.sentViewUiMsg();
  }

  private refresh() {
    const { act_starttime = 0, act_endtime } = ThemeLuckyBagModel.ins().getLuckyBagInfo() ?? {};
    // Without an end there is no span to write, and the banner keeps the text it has.
    if (!act_endtime) return;
    const [from, to] = [act_starttime, act_endtime].map((at) => DateUtils.getFormatByTimeStamp(at, Stamp.MONTH_AND_DAY));
    this.ui.actImg.text = StringUtils.format(Lang.LUCKYBAG_ACT_TIME, from, to);
    this.updateTime();
  }
}
