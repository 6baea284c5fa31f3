import type { limitgifts } from '../../../../build/types/messages';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { HeroModel } from '../../../hero/HeroModel';
import { ActivateModel } from '../../../gate/ActivateModel';
import { GameSceneModel } from '../../../role/GameSceneModel';

export type CustomHeroUiInfo = limitgifts.HeroGifts;

/** Gifts for a hero of one's choice, by activity. */
export class CustomHeroModel extends BaseModel {
  private acts: readonly CustomHeroUiInfo[] = [];
  /** The heroes that the player looks at before he locks one. */
  private readonly choices = new Map<number, number>();

  @post
  postUpdateInfo(acts: readonly CustomHeroUiInfo[]): void {
    this.acts = acts;
    ActivateModel.ins().updateIcon();
  }

  getInfo(type: number): CustomHeroUiInfo | undefined {
    return this.acts.find(({ aType }) => aType === type);
  }

  isOpen(type: number): boolean {
    return (this.getInfo(type)?.endTime ?? 0) > GameSceneModel.ins().serverTime;
  }

  /** The locked hero, or the one that the player looks at. */
  sellect(type: number): { ItemNo: number } {
    return { ItemNo: this.getInfo(type)?.heroNo || (this.choices.get(type) ?? 0) };
  }

  choose(type: number, heroNo: number): void {
    this.choices.set(type, heroNo);
    this.dispatch('CHOICE');
  }

  /** The highest star rank that the player has of each hero. */
  getMaxRareHero(): { HeroNo: number; Rare: number }[] {
    const best = new Map<number, number>();
    for (const { HeroNo, Rare } of HeroModel.ins().heroes) best.set(HeroNo, Math.max(Rare, best.get(HeroNo) ?? 0));
    return [...best].map(([HeroNo, Rare]) => ({ HeroNo, Rare }));
  }
}
