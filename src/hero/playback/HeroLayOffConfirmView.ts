/*
 * Shows which heroes are to go and what comes back for them, and sends the request when the player
 * agrees. Open receives the ids and the rewards ready-made and keeps the ids for the button.
 * Agreeing does not close the window; HeroLayOffView does that when the success event arrives.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { across, onPaper } from '../../ui/kit/look';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

const things = { is: 'List', grid: { columns: 5, gap: 20, gapY: 14, pad: { left: 30, top: 8, bottom: 8 } } } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 820, parts: {
      heroes: { ...things, rowClass: 'AvatarItemView', ...across, top: 84, reuse: false },
      labGone: { is: 'Label', ...onPaper.strong, midX: 0, top: 318 },
      scroll: { is: 'ListBox', ...across, top: 360, bottom: 128, parts: { list: { ...things, rowClass: 'BasePropItem' } } },
      btnCancel: { is: 'BlueButton', midX: -134, bottom: 34 },
      btnOk: { is: 'GoldButton', midX: 134, bottom: 34 },
    },
  },
} satisfies Parts;

/** Heroes stand in one or two of them. */
const LINE = 110;
/**
 * Has to match the columns of the grid in `things`, or the space for the second line is misjudged.
 */
const COLUMNS = 5;

/** Who goes, and what comes for them; the last chance to think better of it. */
export class HeroLayOffConfirmView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_yxqs_ysz_png';
  /**
   * Kept in a field because the button is wired in initUI, before the ids are known.
   */
  private ids: readonly number[] = [];

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnOk } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnOk.label = Lang.HERO_LAY_OFF_1;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnOk, () => HeroCtrl.ins().sendLayOffMsg(this.ids));
  }

  override open(ids: readonly number[], rewards: readonly PropItemInfo[]): void {
    super.open();
    this.ids = ids;
    const { heroes, labGone, scroll, list } = this.ui;
    // Five heroes fit in one line, so the parts below move up by 110, to 208 and 250; with six
    // they stay at 318 and 360.
    const less = ids.length > COLUMNS ? 0 : LINE;
    // Counted from the skin's own figures and not from the present position, so opening again does
    // not shift it further.
    labGone.top = 318 - less;
    scroll.top = 360 - less;
    // An id without a record adds no avatar, as the empty array vanishes in flatMap.
    heroes.rows.replaceAll(ids.flatMap((id) => HeroModel.ins().heroInfo[id] ?? []));
    labGone.text = StringUtils.format(Lang.HERO_LAYOFF_GONE, ids.length);
    list.rows.replaceAll(rewards);
  }
}
