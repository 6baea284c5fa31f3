import type { hero_feel } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post, postRedPoint } from '../../../framework/event/marks';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { ActivateModel } from '../../../gate/ActivateModel';
import { Func } from '../../../gate/Func';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroHelper } from '../../HeroHelper';
import { HeroModel } from '../../HeroModel';
import { FavorHelper } from './FavorHelper';

export type Feel = Partial<hero_feel.HeroFeel>;

/** What waits for the player with a hero. */
export const FavorRed = { gift: 1, reward: 2 } as const;

const NOTHING: Feel = {};
const byBook = (a: HeroItemInfo, b: HeroItemInfo) =>
  (b.config?.Rarity ?? 0) - (a.config?.Rarity ?? 0) || HeroHelper.sortIllustration(a.HeroNo, b.HeroNo);

/** Knows what the heroes feel for the player. */
export class FavorModel extends BaseModel {
  /** By hero number; who was never given anything may be missing. */
  readonly favorHero: Record<number, Feel> = {};
  /** The lines that the player has heard. */
  readonly heard = new Set<number>();

  override onInitAssociatedRP(): void {
    const heroes = HeroModel.ins();
    this.associated(this.postUpdateHero, ...heroes.on('HERO_ADD_CHANGE', 'HERO_DEL_BAKC', 'HERO_FRAME_BAKC'));
    this.associated(this.postFavorHeroRed, this.postUpdateHero, BagModel.ins().postUpdateFavorItem, ActivateModel.ins().postFuncOpenList);
  }

  /** Every hero number that the player has, with his best copy. */
  get getHeroAry(): HeroItemInfo[] {
    return HeroModel.ins().getHeroNoAry().sort(byBook);
  }

  feelOf(heroNo: number): Feel {
    return this.favorHero[heroNo] ?? NOTHING;
  }

  gradeOf(heroNo: number): number {
    return this.feelOf(heroNo).Grade ?? Conf.HeroFeelBase.DefGrade;
  }

  /** How many more of a gift a hero takes. */
  roomFor(itemNo: number, { HeroNo, Rare }: HeroItemInfo): number {
    const limit = FavorHelper.getLimit(itemNo, Rare);
    return limit ? Math.max(0, limit - (this.feelOf(HeroNo).EatItem?.[itemNo] ?? 0)) : Infinity;
  }

  setFeels(feels: readonly hero_feel.HeroFeel[] = []): void {
    for (const feel of feels) this.favorHero[feel.HeroNo] = feel;
    this.postUpdateHero();
  }

  @post postUpdateHero() {}

  /** The window of a hero has moved on to another one. */
  @post postUpdateHeroIdx() {}

  /** A gift was given: what came of it. */
  @post
  postEatProp(eatData: hero_feel.S2c_AddHeroFeel, itemNo: number, heroNo: number) {
    return { eatData, itemNo, heroNo };
  }

  /** The gift has arrived on the screen. */
  @post postPlayEffect() {}

  /** A hero can be given enough to feel more, or has something for the player. */
  @postRedPoint(1)
  postFavorHeroRed() {
    if (!ActivateUtils.checkIsOpen(Func.FAVOUR)) return {};
    const heroes = HeroModel.ins().getHeroNoAry();
    return Object.fromEntries(heroes.map((hero) => [
      hero.HeroNo, { [FavorRed.gift]: this.canRise(hero), [FavorRed.reward]: !!this.feelOf(hero.HeroNo).RewardRed },
    ]));
  }

  private canRise(hero: HeroItemInfo): boolean {
    const { MaxExp = 0 } = Conf.FeelHeroGrade[this.gradeOf(hero.HeroNo)] ?? {};
    let missing = MaxExp - (this.feelOf(hero.HeroNo).Exp ?? 0);
    for (const no of MaxExp ? Object.keys(Conf.HeroFeelItem).map(Number) : []) {
      missing -= Math.min(BagModel.ins().getItemNum(no), this.roomFor(no, hero)) * Conf.HeroFeelItem[no]!.AddFeel;
      if (missing <= 0) return true;
    }
    return false;
  }
}
