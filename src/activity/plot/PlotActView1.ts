/*
 * Shows a window that announces a story, with pictures, a light effect, a countdown and a button
 * to the place where it is played. What differs between stories comes from `look`, so a subclass
 * overrides that getter and inherits the rest. `open` takes the end time and the way from the
 * pushed message and applies the look; `jump` later uses the stored way, and `close` gives up the
 * effect so that the next opening builds a new one.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { ItemGetWayHelper } from '../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { onPicture } from '../../ui/kit/look';

const PlotActViewSkin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1440, touchable: false, parts: {
      imgBg: { is: 'Picture', x: 40, y: 250 },
      grpEff: { is: 'Group', width: 720, height: 1440, childrenTouchable: false },
      imgTimeBg: { is: 'Picture', midX: 0, y: 912 },
      grpTime: {
        is: 'Group', midX: 0, y: 922, row: { gap: 8, alignY: 'middle' }, childrenTouchable: false, parts: {
          imgClock: { is: 'Picture', width: 28, height: 28, source: 'kit/clock' },
          labTime: { is: 'Label', ...onPicture.strong },
        },
      },
      imgTitle1: { is: 'Picture', midX: 0, y: 828 },
      btnJump: { is: 'GoldButton', midX: 0, y: 980, label: '立即前往' },
      btnClose: { is: 'CloseButton', right: 28, y: 250 },
    },
  },
} satisfies Parts;

/** What tells the announcements of stories apart: the pictures, where they lie, and the light. */
export interface ActLook {
  /** Before "plot" and its number: all pictures of a style are named alike. */
  style: string;
  /**
   * A position left out keeps the one from the skin: a look without `y` leaves the background at
   * 250, one without `titleY` the title at 828.
   */
  x?: number;
  y?: number;
  titleY?: number;
  /**
   * The place is inside `grpEff`, which is 720 by 1440, so 360, 720 is its middle.
   */
  effect: readonly [name: string, x: number, y: number];
}

/** A story has opened: how long it runs, and the way there. */
export class PlotActView1 extends BaseWin<typeof PlotActViewSkin> {
  static override skin: object = PlotActViewSkin;
  static override readonly keepUnderVisible = true;
  private effect: BaseUIEntity | null = null;
  /**
   * Number of the way from the last message, kept for the tap on the button.
   */
  private way = 0;

  protected get look(): ActLook {
    return { style: 'plot', y: 234, titleY: 814, effect: ['tanchuang', 360, 720] };
  }

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnJump, () => this.jump());
  }

  override open({ act_endtime, plot_get_way_no }: themeactivity.S2c_heroplot_act_push, _place?: object): void {
    super.open();
    const { imgBg, imgTimeBg, imgTitle1, grpEff, grpTime, labTime } = this.ui, { style, x, y, titleY, effect: [name, ...at] } = this.look;
    this.way = plot_get_way_no;
    // plot{,2,3,4,5}_act_{bg,timebg,title1}_png dragon/ui/{,nz_,ts_,ht_,nmw_}tanchuang
    imgBg.source = `${style}_act_bg_png`;
    imgTimeBg.source = `${style}_act_timebg_png`;
    imgTitle1.source = `${style}_act_title1_png`;
    if (x !== undefined) imgBg.x = x;
    if (y !== undefined) imgBg.y = y;
    if (titleY !== undefined) imgTitle1.y = titleY;
    // Opening again without closing keeps the running effect instead of laying a second one over
    // it.
    this.effect ??= createDB(name, ...at, grpEff);
    // The end is measured against the server's time, not the device's clock. A story that is
    // already over shows no countdown, and one that ends while the window is open hides it through
    // `done`.
    grpTime.visible = act_endtime > GameSceneModel.ins().serverTime;
    showTimeLeft(labTime, act_endtime, { done: () => (grpTime.visible = false) });
  }

  override close(): void {
    super.close();
    this.effect?.removeSelf();
    this.effect = null;
  }

  private jump() {
    // A number without a config entry leads nowhere, but the window closes all the same.
    const way = ItemGetWayHelper.getCnf(this.way);
    if (way) ItemGetWayJump.jumpFun(way);
    this.closeSelf();
  }
}
