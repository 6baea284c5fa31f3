/*
 * Draws one place of the one-press lift from its data and from the entries that HeroRareModel
 * keeps under its hashCode. It holds no copy of those entries, so whoever changes them in the
 * model must call setNeedHeroView afterwards. A tap gives back what a full place holds, or else
 * says what is missing and has the fitting rows flash.
 */
import type { Label, Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { StringUtils } from '../../../framework/util/StringUtils';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { onInk } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { HeroRareModel } from '../HeroRareModel';
import { placeSkin, UpRareLeftRendererBase } from '../UpRareLeftRendererBase';
import type { HeroOneKeyLeftItemData } from './OneKeyPlace';

const skin = {
  ...placeSkin,
  self: { ...placeSkin.self, width: 122, height: 162 },
  labSame: { is: 'Label', ...onInk.note, midX: 0, top: 134 },
} satisfies Parts;

/**
 * The first place gets 1, so 0 stays free to mean no place, as HeroOneKeyRareItem.isSelected uses
 * it.
 */
let made = 0;

/** One of the places that must be full before a hero is lifted at one press. */
export class HeroOneKeyLeftItem extends UpRareLeftRendererBase<HeroOneKeyLeftItemData> {
  static override skin: object = skin;
  /** What it holds is kept under that number. */
  readonly hashCode = ++made;

  /** Shows what it holds, and what it still wants. */
  setNeedHeroView(): void {
    const { target, Rare, needCnt, isTarget, isOther, isSameName } = this.data;
    const { held: [first, ...others], isFull } = this;
    // The target's own place is grey until full. Elsewhere the first entry lends its face, except
    // in a place for others, which may hold many kinds and keeps the shape.
    if (isTarget) this.showHero({ HeroNo: target.HeroNo, FashionNo: target.FashionNo, Rare }, !isFull);
    else if (first && !isOther) this.showHero({ HeroNo: first.HeroNo, FashionNo: first.FashionNo, Rare });
    else this.showShape(Rare, target.config?.Camp);
    this.part<Label>('labSame')!.text = isSameName && !first ? Lang.HERORARE_TONGMING : '';
    this.showAdd(!isFull);
    this.showCount(first ? others.length + 1 : 0, needCnt);
  }

  /** A full place gives back what it holds; another one says what it wants. */
  onTapSelf(): void {
    if (this.isFull) {
      // The model comes first, since the redraw reads from it.
      HeroRareModel.ins().postTakeOf(this.hashCode);
      this.setNeedHeroView();
      return;
    }
    Toast.popTip(this.getTip());
    HeroRareModel.ins().postCheckCanPutIn(this.data);
  }

  getTip(): string {
    const { target, needCnt, Rare, isTarget, isOther } = this.data;
    const { held } = this;
    // With 4 wanted and 3 held, 1 is missing.
    const missing = needCnt - held.length;
    const rare = HeroConfigsHelper.getRareName(Rare, true);
    const camp = HeroConfigsHelper.getCampName(target.config?.Camp ?? 0);
    const more = held.length ? Lang.HERO_ONEKEY_RARE_TIP2 : '';
    if (isOther) return more + StringUtils.format(Lang.HERO_ONEKEY_RARE_TIP3, missing, camp, rare);
    if (isTarget) return more + StringUtils.format(Lang.HERO_ONEKEY_RARE_TIP6, missing, rare, target.config?.Name);
    const [first] = held;
    // The first entry settles the name, so from then on the text asks for more of that very hero.
    if (first) return StringUtils.format(Lang.HERO_ONEKEY_RARE_TIP4, missing, rare, first.config?.Name);
    return StringUtils.format(Lang.HERO_ONEKEY_RARE_TIP5, needCnt, camp, rare);
  }

  putInOne(entry: HeroItemInfo): void {
    // Copies fly for a while, and the place may have filled up before this one lands.
    if (this.isFull) return;
    // This relies on held being the model's own array; a push into a copy would be lost.
    this.held.push(entry);
    this.setNeedHeroView();
    this.playPutted();
  }

  protected override dataChanged(): void {
    this.setNeedHeroView();
  }

  @delayFrame(2)
  private playPutted(): void {
    // Two frames later the place may be off the stage.
    if (this.stage) this.playPuttedEffect();
  }

  private get held(): HeroItemInfo[] {
    return HeroRareModel.ins().getCurPutInt(this.hashCode);
  }

  private get isFull(): boolean {
    return this.held.length >= this.data.needCnt;
  }
}
