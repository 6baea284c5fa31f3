/*
 * Plays a heart when a gift is given, then a second effect together with the rows of what was
 * gained, and closes itself when that effect ends. While gifts are given in quick succession, open
 * may run again before the last round is over. The playing list tells the rounds apart: its first
 * entry is the heart of the current one, and late callbacks of older hearts are ignored.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { AttrUtil } from '../../../records/AttrUtil';
import { landInTurn } from '../../../ui/kit/arriveNow';
import { FavorModel } from './FavorModel';
import type { Gain } from './FavorSuccessAttrItem';

const skin = {
  viewGroup: {
    is: 'Group', midX: 0, midY: -170, width: 630, height: 500, parts: {
      listAttr: { is: 'List', rowClass: 'FavorSuccessAttrItem', midX: 0, top: 380, reuse: false, column: { gap: 4 } },
    },
  },
} satisfies Parts;

/** A gift has pleased a hero. It is only seen: the player goes on below it. */
export class FavorSuccessView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private playing: BaseUIEntity[] = [];

  override initUI(): void {
    super.initUI();
    // Touches pass through, so the give button below can stay held.
    this.touchable = this.childrenTouchable = false;
  }

  /** `count` gifts of a kind were given. */
  override open(itemNo: number, count = 1): void {
    super.open();
    const { viewGroup, listAttr } = this.ui;
    // Stops the effects of the gift before, which may still be running.
    for (const one of this.playing) one.release();
    listAttr.visible = false;
    listAttr.rows.replaceAll(gainsOf(itemNo, count));
    const hit = () => {
      // Once, and not for a gift before this one.
      if (this.playing[0] !== heart || this.playing.length > 1) return;
      this.playing.push(playOnce(viewGroup, { dbName: 'haoganzengsong', x: 325, y: 250, index: 1, done: () => this.end(heart) }));
      listAttr.visible = true;
      landInTurn([listAttr]);
      FavorModel.ins().postPlayEffect();
    };
    const cue = (name: string) => name === 'hit1' && hit();
    const heart = playOnce(viewGroup, { dbName: 'haoganaixin', x: 315, y: 310, index: 0, cue, done: hit });
    this.playing = [heart];
  }

  private end(heart: BaseUIEntity) {
    // An older round must not close the window on a newer gift.
    if (this.playing[0] === heart) this.closeSelf();
  }
}

/**
 * The favour row is multiplied: a gift with AddFeel 10 given 3 times reads "+30". An item without
 * config yields "+0".
 */
function gainsOf(itemNo: number, count: number): Gain[] {
  const { AddFeel = 0, AttrNo = 0 } = Conf.HeroFeelItem[itemNo] ?? {};
  const rows = AttrUtil.getAttrArr(Conf.HeroFeelAttr[AttrNo] ?? {}).map(({ attrName, attrValue }) => ({ name: `${attrName}:`, value: `+${attrValue}` }));
  return [{ name: `${Lang.FAVOR_ADD}:`, value: `+${AddFeel * count}` }, ...rows];
}
