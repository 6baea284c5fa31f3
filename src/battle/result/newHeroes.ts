/*
 * Picks the new heroes out of the rewards and queues a card window for each, in the order of the
 * rewards. The hero sound is stopped once before, and left alone when nobody is new.
 */
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { TakeCardInfo } from '../../records/TakeCardInfo';

export const isNewHero = ({ PropType, IsNewHero }: PropItemInfo): boolean => PropType === 'hero' && !!IsNewHero;

/** Presents the heroes who have just joined, one after another. */
export function presentHeroes(rewards: readonly PropItemInfo[]): void {
  const joined = rewards.filter(isNewHero);
  if (joined.length) SoundMgr.ins().stopHeroEffect();
  for (const one of joined) WinPushMgr.addWin({ view: 'HeroCardView', param: [TakeCardInfo.ofReward(one), true] });
}
