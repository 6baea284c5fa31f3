/*
 * Draws the tab of one career from two pairs of pictures, a dark and a light one, each pair lying
 * in the same place. The selected state swaps which pair is visible, so the sources are set from
 * the data alone and need no change on selection. Only the glow is made and released in code.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { full } from '../../../ui/kit/look';
import { ComTabItem } from '../../../ui/tab/ComTabItem';
import type { CareerEntry } from './careers';

const sign = { is: 'Picture', left: 12, midY: 0, width: 58, height: 58 } as const;
const words = { is: 'Picture', midX: 34, midY: 0 } as const;
const dark = { selected: { visible: false } };
/**
 * Spread after the place of a picture, this hides it until the tab is selected; dark does the
 * reverse.
 */
const light = { visible: false, in: { selected: { visible: true } } } as const;

const skin = {
  self: { is: 'Self', width: 166, height: 84, childrenTouchable: false },
  imgGround: { is: 'Picture', ...full, source: 'kit/row-ink', in: { selected: { source: 'kit/tab-ink-on' } } },
  grpGlow: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0 },
  imgBack: { ...sign, in: dark },
  imgWords: { ...words, in: dark },
  imgSelect: { ...sign, ...light },
  imgWordsOn: { ...words, ...light },
  imgRed: { is: 'RedDot', right: 0, top: -4 },
} satisfies Parts<'selected'>;

/** Leads to the blessings of a career. */
export class BaptizeTabItem extends ComTabItem<CareerEntry> {
  static override skin: object = skin;
  private glow: BaseUIEntity | null = null;

  protected override showBtn(): void {
    const { imgBack, imgWords, imgSelect, imgWordsOn } = this.ui, { darkImg } = this.data;
    // img_zhiye{tanke,zhanshi,fashi,fuzhu}_{01,02}_png img_lingchong_{tanke,zhanshi,fashi,fuzhu}{01,02}_ysz_png
    imgBack.source = `img_zhiye${darkImg}_01_png`;
    // For tanke the dark words are img_lingchong_tanke01_ysz_png and the light ones
    // img_lingchong_tanke02_ysz_png.
    imgWords.source = `img_lingchong_${darkImg}01_ysz_png`;
    imgSelect.source = `img_zhiye${darkImg}_02_png`;
    imgWordsOn.source = `img_lingchong_${darkImg}02_ysz_png`;
  }

  protected override invalidateState(): void {
    // The old glow goes first in either case, so a repeated call while selected does not leave two
    // behind.
    this.glow?.release();
    this.glow = this.selected ? createDB({ dbName: 'cwzfxuanzhong', loopTime: 0 }, 0, 0, this.ui.grpGlow) : null;
  }
}
