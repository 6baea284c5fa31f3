/*
 * Shows one recommended hero as a tile that opens his page in the handbook when the avatar is
 * tapped. A hero counts as owned if the handbook has an entry for him or the player holds one now;
 * without the handbook feature only the second counts. The others are greyed and carry a caption.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../HeroModel';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { full, onPaper, onPicture } from '../../ui/kit/look';

/**
 * One row as BecomeStrongerWin builds it from the table of recommendations.
 */
export interface RecommendedHero {
  HeroNo: number;
  /** Do others gather around this one? */
  isHeXin: boolean;
}

/**
 * imgMask lies right over the icon with the same 120 square; it is not touchable, so that a tap
 * still reaches the avatar beneath.
 */
const RecommendHeroItemSkin = {
  self: { is: 'Self', width: 140, height: 172 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  icon: { is: 'AvatarItemBigView', midX: 0, top: 10 },
  imgMask: {
    is: 'Group', midX: 0, top: 10, width: 120, height: 120, childrenTouchable: false, touchable: false, parts: {
      imgShade: { is: 'Picture', left: 0, right: 0, bottom: 4, height: 32, source: 'kit/notice' },
      lblMask: { is: 'Label', ...onPicture.note, size: 20, midX: 0, bottom: 7 },
    },
  },
  imgHeXin: { is: 'Badge', right: 0, top: -6, text: '核心', colour: 'gold' },
  lblName: { is: 'Label', ...onPaper.body, size: 22, midX: 0, bottom: 8 },
} satisfies Parts;

/** A hero worth winning: what he is good for, and whether the player has had him. */
export class RecommendListHeroItem extends BaseItemRender<RecommendedHero, typeof RecommendHeroItemSkin> {
  static override skin: object = RecommendHeroItemSkin;

  onTouchHero(): void {
    Vopen('HeroIllustrationHeroMainView', this.data.HeroNo, false, false);
  }

  protected override addEvents(): void {
    // Just the avatar reacts, not the whole tile.
    this.addTouchEvent(this.ui.icon, this.onTouchHero);
  }

  protected override dataChanged(): void {
    const { HeroNo, isHeXin } = this.data, { icon, imgHeXin, imgMask, lblMask, lblName } = this.ui;
    // The handbook is asked by key, so an entry counts whatever its value is.
    const isOwned = isCollected(HeroNo);
    icon.data = HeroItemInfo.getHeroItemData(HeroNo);
    icon.setGrayHeroIcon(!isOwned);
    // Visibility and grey are set both ways, on and off, so a tile that is given another hero
    // keeps nothing of the last one.
    imgHeXin.visible = isHeXin;
    imgMask.visible = !isOwned;
    lblMask.text = Lang.STRONGER_NOT_OWNED;
    // The label carries what the hero is good for, not his name; it stays empty where the table
    // has no row for him.
    lblName.text = Conf.HeroData[HeroNo]?.GachaFunction ?? '';
  }
}

/** The handbook remembers those who have left again. */
const isCollected = (heroNo: number) =>
  heroNo in (feature('HeroIllustrationModel')?.heroRareInfo ?? {}) || !!HeroModel.ins().getHeroAry(heroNo).length;
