/*
 * Draws one hero as a tall card, on top of the shared head view. Each time the row gets data, the
 * card is first put into a known state (growth stopped, scale, touch, red mark), then filled by
 * the inherited refresh, and last of all grown in if the hero model's zoom flag is on. The red
 * mark is cleared by a refill and worked out in updateRp, which has to be called separately
 * afterwards.
 */
import { Tween, type Visual } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { HeroCtrl } from '../HeroCtrl';
import { HeroTrialHelp } from '../HeroTrialHelp';
import { feature } from '../../framework/event/features';
import { AvatarItemView, type HeadParts } from '../../ui/head/AvatarItemView';
import { AvatarItemView1Skin, cardFont, keptFont } from '../../ui/head/headSkins';

const GROW = 200;

interface CardParts extends HeadParts {
  /** Says that the hero is in the main line-up. */
  inFightArr: Visual;
}

/** A hero in full as a tall card, for the player's own heroes. */
export class AvatarItemView1 extends AvatarItemView {
  static override skin: object = AvatarItemView1Skin;
  protected override _isBig = true;
  protected override maskPrefix = 'yxsj_hero_mask';
  protected override joinLangLevel = false;

  override get ui(): CardParts {
    return super.ui as CardParts;
  }

  override getRareMovieName(rare: number): string {
    // dragon/ui/kpbk_{shen,banshen,huancai,honghuang,shenhua}
    return this.movieOf('kpbk', rare);
  }

  override updateIcon(_itemNo?: number, _icon?: number, paint?: string, fashion = 0): void {
    // Without a paint the source is emptied, so a reused card does not keep the picture of the
    // hero before.
    this.ui.imageIcon.source = paint ? PathUtil.getHeroPaintPath(paint, fashion) : null;
  }

  override setRarityImg(rare?: number): void {
    this.ui.rarityBgImg.source = CommonUtils.getBgImgByRare1(rare);
  }

  updateFightImage(on: boolean): void {
    this.ui.inFightArr.visible = on;
  }

  /** Does something wait for this hero? The hero list asks when red points change. */
  updateRp(): void {
    const { data, heroModel } = this;
    if (!data) return;
    const { Id = 0, HeroNo = 0 } = data;
    const canon = feature('MagicCanonModel');
    const grid = feature('GameGirdModel');
    // The first hit ends the search. The two features are optional: while one is absent its part
    // counts as no red point.
    this.redVisible = heroModel.getRedPoint(4, Id, 0) || heroModel.getRedPoint(7, HeroNo) ||
      (heroModel.getRedPoint(8, Id) && HeroCtrl.cheRuneIsHide(data)) ||
      !!canon?.getRedPoint(2, Id) || [1, 3, 2].some((slot) => grid?.getRedPoint(slot, Id));
  }

  /** Grows in, and can be touched then. */
  runZoomInActon(): void {
    const { grpItem } = this.ui;
    Tween.of(grpItem).set({ scale: 0 }).to({ scale: 1 }, GROW, 'sineOut').call(() => (this.touchable = true));
  }

  protected override dataChanged(): void {
    const { data, ui, heroModel } = this;
    const { grpItem, rareStar, heroLvLab } = ui;
    const growsIn = heroModel.isPlayItemZoom;
    // A reused card may still be growing for its former hero; that tween would go on changing the
    // scale and switch touch on.
    Tween.stop(grpItem);
    grpItem.scale = growsIn ? 0 : 1;
    this.touchable = !growsIn;
    this.redVisible = false;
    this.refreshUI();
    // An empty row, or a hero with Id 0, does not count as being in the line-up.
    this.updateFightImage(!!data?.Id && heroModel.heroIdList.includes(data.Id));
    HeroTrialHelp.setAvatar1Icon(this, !!data?.isTrial);
    // At rarity 20 and above the stars sit 8 higher, at 54 instead of 62; without data the rarity
    // counts as 0.
    Object.assign(rareStar, { midY: (data?.Rare ?? 0) >= 20 ? 54 : 62, scale: 0.9 });
    heroLvLab.font = data?.BackupGrade ? keptFont : cardFont;
    this.state = CommonUtils.getIsCn() ? 'cn' : 'en';
    if (data && growsIn) this.runZoomInActon();
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.ui.grpItem);
  }
}
