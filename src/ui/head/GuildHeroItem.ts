/*
 * Adds to a hero's head the states of a place that can be filled: empty, chosen or locked.
 * `dataChanged` first decides by `ItemType` whether a hero is there, lets `AvatarItemView` draw
 * him if so, and then sets the visibility of the parts laid around and over the head.
 * `showAddIcon` is the one switch for subclasses, and takes the plus away from empty places.
 */
import type { Group, Parts, Picture, Visual } from '../../engine';
import type { GuildMatchHeroInfo } from '../../records/GuildMatchHeroInfo';
import { full } from '../kit/look';
import { AvatarItemView, type HeadParts } from './AvatarItemView';
import { GuildRelicConst } from './GuildRelicConst';
import { AvatarItemViewSkin } from './headSkins';

const skin = {
  imgPlace: { is: 'Picture', ...full, source: 'kit/slot' },
  ...AvatarItemViewSkin,
  imgAdd: { is: 'Picture', midX: 0, midY: 0, width: 44, height: 44, source: 'kit/plus', visible: false },
  groupChoose: {
    is: 'Group', ...full, childrenTouchable: false, parts: {
      imgShade: { is: 'Plate', left: 3, right: 3, top: 3, bottom: 3, corner: 10, colour: 0x120c1e, alpha: 0.55 },
      imgChosen: { is: 'Picture', midX: 0, midY: 0, width: 52, height: 52, source: 'kit/check-on' },
      imgLock: { is: 'Picture', midX: 0, midY: 0, source: 'kit/lock' },
    },
  },
} satisfies Parts;

interface CellParts extends HeadParts {
  imgPlace: Picture;
  imgAdd: Visual;
  groupChoose: Group;
  imgChosen: Picture;
  imgLock: Picture;
}

/** A place for a hero, or one who can take it. */
export interface PlacedHero extends GuildMatchHeroInfo {
  IsChoose?: boolean;
  IsLock?: boolean;
}

/** A hero who can be chosen: whether he is, or may not be. An empty place asks for one. */
export class GuildHeroItem extends AvatarItemView {
  static override skin: object = skin;
  showAddIcon = true;

  override get ui(): CellParts {
    return super.ui as CellParts;
  }

  /**
   * The same object as `data`, seen with the marks for chosen and locked.
   */
  get hero(): PlacedHero | undefined {
    return this.data as PlacedHero | undefined;
  }

  protected override dataChanged(): void {
    const { hero, ui: { grpItem, gpEff, imgAdd, groupChoose, imgChosen, imgLock } } = this;
    const isThere = hero?.ItemType === GuildRelicConst.HERO_ITEM_TYPE.HAVE_HERO, { IsChoose = false, IsLock = false } = hero ?? {};
    // An empty place skips the drawing, so what an earlier hero left in the head is still there;
    // the next line hides it.
    if (isThere) super.dataChanged();
    grpItem.visible = gpEff.visible = isThere;
    imgAdd.visible = !isThere && this.showAddIcon;
    groupChoose.visible = isThere && (IsChoose || IsLock);
    // Chosen goes before locked: with both set, only the check is seen. In an empty place neither
    // shows, as their group is hidden.
    imgChosen.visible = IsChoose;
    imgLock.visible = IsLock && !IsChoose;
  }
}
