/*
 * Shows one hero for hire as a row of a list, with his portrait, name and power. A tap swaps the
 * list for the window of that hero and hands over the whole offer, so the row's `showBtn` and
 * `passId` travel along without being used here.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper, rowBack, small } from '../../ui/kit/look';

/** Somebody who may come along. */
export interface Helper {
  hero: HeroItemInfo;
  /** Can he be hired now? */
  showBtn: boolean;
  /** The cell where he waits. */
  passId?: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132 },
  imgBack: rowBack,
  comHead: { is: 'AvatarItemView', left: 18, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, left: 134, top: 24 },
  labPower: { is: 'Label', ...onPaper.body, left: 134, bottom: 26 },
  btnLook: { is: 'BlueButton', ...small, right: 18, midY: 0, label: '查看' },
} satisfies Parts;

/** A hero whom the party can hire; a tap tells more. */
export class MazeMercenaryItemBtn extends BaseItemRender<Helper, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The whole row listens, and btnLook has no listener of its own here.
    this.addTouchEvent(this, () => this.onTouch());
  }

  protected override dataChanged(): void {
    const { comHead, labName, labPower } = this.ui, { hero } = this.data;
    comHead.data = hero;
    labName.text = hero.config?.Name ?? '';
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(hero.Score);
  }

  protected onTouch(): void {
    // A copy, made before the panel closes, so later changes to the list's rows don't reach the
    // next window. A row outside a list offers just itself.
    const all = this.list?.rows.items.slice() ?? [this.data];
    Vclose('MazeMercenaryPanel');
    // An index below 0, for a row without a place, becomes 0 and so the first hero.
    Vopen('MazeHireHeroView', all, Math.max(0, this.index), 'MazeMercenaryPanel');
  }
}
