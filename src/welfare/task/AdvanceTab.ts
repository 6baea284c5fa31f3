/*
 * Draws one tab from an index, the share that is done and a flag for the red dot. The index picks
 * both pictures and the title, so the icon names and `Lang.TASK_ADVANCE_TAB` must keep the same
 * order. Being chosen changes the look through the `selected` state of the skin, with no new data.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, full, onPaper } from '../../ui/kit/look';

/** Begins the names of the pictures of each page: icon_lilian_{zonglan,jingji,zhandou,teshu}_{,xuanzhong_}ysz_png */
export const eAdvanceSubTabIcon = ['icon_lilian_zonglan_', 'icon_lilian_jingji_', 'icon_lilian_zhandou_', 'icon_lilian_teshu_'] as const;

export interface AdvanceSubTab {
  readonly index: number;
  /** From 0 to 1. */
  readonly currProgress: number;
  readonly isRed?: boolean;
}

const skin = {
  self: { is: 'Self', width: 148, height: 156 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot', in: { selected: { source: 'kit/tab-ink-on' } } },
  ring: { is: 'Ring', midX: 0, top: 12, width: 98, height: 98 },
  imgIcon: { is: 'Picture', midX: 0, top: 31, width: 60, height: 60, in: { selected: { visible: false } } },
  imgChosen: { is: 'Picture', midX: 0, top: 27, width: 68, height: 68, visible: false, in: { selected: { visible: true } } },
  label: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, bottom: 14, in: { selected: { colour: colours.paper.strong } } },
  imgRed: { is: 'RedDot', right: 2, top: -4 },
} satisfies Parts<'selected'>;

/** A page of the advance tasks, and how far the player is with it. */
export class AdvanceTab extends BaseItemRender<AdvanceSubTab, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { ring, imgIcon, imgChosen, label, imgRed } = this.ui, { index, currProgress, isRed = false } = this.data;
    imgIcon.source = `${eAdvanceSubTabIcon[index]}ysz_png`;
    // Index 1 gives icon_lilian_jingji_xuanzhong_ysz_png here and icon_lilian_jingji_ysz_png
    // above.
    imgChosen.source = `${eAdvanceSubTabIcon[index]}xuanzhong_ysz_png`;
    ring.value = currProgress;
    // Rounded down, so 1/6 reads 16% and a page just short of its end does not read 100%. The
    // title is cut to two characters.
    label.text = `${Lang.TASK_ADVANCE_TAB[index]!.slice(0, 2)}(${Math.floor(100 * currProgress)}%)`;
    imgRed.visible = isRed;
  }
}
