/*
 * Lays marks over an item's icon according to two flags in its data. The pictures are made when
 * first needed and kept; from then on just their visibility changes, so one item can show
 * different things in turn.
 */
import { Picture } from '../../engine';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { BasePropItem } from '../../ui/item/BasePropItem';

/** A thing that a star rank opens. */
export interface MadeThing extends PropItemInfo {
  IsGetReward?: boolean;
  showLock?: boolean;
}

/**
 * Not touchable, so that the marks do not catch taps meant for the item.
 */
const mark = (source: string, place: Partial<Picture>) => Object.assign(new Picture(source), { touchable: false, ...place });

/** Its icon says whether it is taken or still locked. */
export class CustomMadeItemBasePropItem extends BasePropItem {
  private taken: readonly Picture[] = [];
  private lock: Picture | null = null;

  protected override dataChanged(): void {
    super.dataChanged();
    const { IsGetReward = false, showLock = false } = (this.data ?? {}) as MadeThing;
    if (IsGetReward && !this.taken.length) {
      const mask = mark('img_yuansudingzhi_daojuzhezao_png', { midX: 0, midY: 0, width: 96, height: 96 });
      // The mask is added first, so the tick lies above it and stays bright.
      this.taken = [this.add(mask), this.add(mark('kit/check-on', { right: 0, bottom: 0, width: 40, height: 40 }))];
    }
    if (showLock) this.lock ??= this.add(mark('kit/lock', { right: -4, top: -6, width: 30, height: 36 }));
    // Also runs when the flags are off, otherwise marks of the previous data would remain.
    for (const part of this.taken) part.visible = IsGetReward;
    if (this.lock) this.lock.visible = showLock;
  }
}
