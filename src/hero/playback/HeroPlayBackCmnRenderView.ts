/*
 * Draws one hero as a tile with his avatar, a badge, a lock and a mark for the chosen. All of it
 * is read from the item in dataChanged, so code that alters isChoose or BackupGrade on a listed
 * hero must also report it to the list, as HeroPlayBackPane does with rows.touched.
 */
import type { List, Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { HERO_LOCK_TYPE1 } from '../../framework/util/constants';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { arriveNow } from '../../ui/kit/arriveNow';

/** A copy of a hero, marked where the player has chosen him. */
export type PlayBackHero = HeroItemInfo & { isChoose?: boolean };

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  heroItem: { is: 'AvatarItemView', x: 4, y: 4 },
  badge: { is: 'Badge', left: 4, top: 38, height: 28 },
  imgLock: { is: 'Picture', right: 8, top: 36, width: 26, height: 30, source: 'kit/lock' },
  imgChosen: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen' },
} satisfies Parts;

/** Somebody who can be given back. Signs tell what holds him. */
export class HeroPlayBackCmnRenderView extends BaseItemRender<PlayBackHero, typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }

  protected override dataChanged(): void {
    const { heroItem, badge, imgLock, imgChosen } = this.ui;
    const { data: hero } = this, { LockType, IsWar, BackupGrade, isChoose } = hero;
    heroItem.data = hero;
    imgLock.visible = LockType === HERO_LOCK_TYPE1;
    // BackupGrade goes before IsWar: a hero with both gets the blue 共鸣, and the green 上阵 is left
    // for IsWar alone.
    badge.visible = !!(IsWar || BackupGrade);
    badge.text = BackupGrade ? '共鸣' : '上阵';
    badge.colour = BackupGrade ? 'blue' : 'green';
    imgChosen.visible = !!isChoose;
    if (EuiUtils.isPlayZoomIn(this.parent as List<PlayBackHero> | null, hero)) arriveNow(heroItem);
  }
}
