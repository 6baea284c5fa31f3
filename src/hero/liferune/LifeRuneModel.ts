/*
 * Keeps one life rune for each hero, keyed by hero id, as the server last told it. LifeRuneCtrl
 * passes the answers to the post methods, and windows observe those same methods to redraw. The
 * model also works out which heroes of the line-up get a red point.
 */
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { type LifeRune, LifeRuneHelper } from './LifeRuneHelper';

/** Knows the life runes that heroes have. */
export class LifeRuneModel extends BaseModel {
  private runes: Record<number, LifeRune> = {};

  override onInitAssociatedRP(): void {
    const heroes = HeroModel.ins();
    this.associated(() => heroes.postLifeRune(), this.postLifeRuneAll, this.postDelLifeRune, this.postExchange);
  }

  /** Nothing where none is activated. */
  getSerLifeRune(heroId: number): LifeRune | undefined {
    return this.runes[heroId];
  }

  @post
  postLifeRuneAll(runes: readonly LifeRune[]) {
    // A new map replaces the old one, so a hero missing from the list loses his rune here as well.
    this.runes = Object.fromEntries(runes.map((rune) => [rune.hero_id, rune]));
  }

  @post
  postLifeRuneUpdate(rune: LifeRune) {
    this.runes[rune.hero_id] = rune;
    return rune;
  }

  @post
  postExchange(rune: LifeRune) {
    this.runes[rune.hero_id] = rune;
    return rune;
  }

  /** It is set back: the hero can choose anew. */
  @post
  postDelLifeRune(heroId: number) {
    delete this.runes[heroId];
    return heroId;
  }

  /** By hero of the line-up: can his rune be activated or rise? */
  getLifeRuneRpMap(): Record<number, boolean> {
    return Object.fromEntries(HeroModel.ins().lineUp.map((hero) => [hero.Id, this.isRipe(hero)]));
  }

  private isRipe(hero: HeroItemInfo): boolean {
    if (!LifeRuneHelper.isOpen(hero)) return false;
    // A hero without an entry has no level, which counts as 0 below, so the cost looked up is that
    // of level 1.
    const { lifeRuneNo, Streng } = this.runes[hero.Id] ?? {};
    // A hero who has a rune can only raise that one; for the others it is enough that one of their
    // choices can be paid.
    const choices = lifeRuneNo ? [lifeRuneNo] : LifeRuneHelper.getRuneNos(hero.HeroNo);
    return choices.some((no) => {
      const costs = LifeRuneHelper.getUpGardeCost(no, Streng ?? 0);
      // The length matters because every() is true for an empty list, and past the last level
      // there are no costs: such a rune would count as ripe for ever.
      return costs.length > 0 && costs.every(({ num, hasNum }) => hasNum >= num);
    });
  }
}
