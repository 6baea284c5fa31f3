/*
 * Compares a hero before and after he took the hall's level, using the score and attributes that
 * the model noted earlier.
 */
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { AttrSteps } from '../../ui/attr/AttrSteps';
import { RiseView } from '../../ui/reward/RiseView';
import { HeroModel } from '../HeroModel';
import { JadeThroneModel } from './JadeThroneModel';

/** What a hero has won by the hall's level. */
export class JadeThroneVibratePutInSucView extends RiseView {
  override titNameSource = 'img_gongmingchenggong_ysz_png';

  override open({ heroId }: { heroId: number }): void {
    super.open();
    const hero = HeroModel.ins().heroInfo[heroId], { oldScore, oldAttr, heroId4FightNum } = JadeThroneModel.ins();
    // The noted values belong to one hero. For another, or one no longer known, the comparison
    // would be false, so the window closes.
    if (!hero || heroId !== heroId4FightNum) return this.closeSelf();
    // BackupGrade holds the level he had of his own. It is put into a deep copy, so the real hero
    // keeps his present level.
    const before = Object.assign(CommonUtils.deepCopy(hero, HeroItemInfo), { Grade: hero.BackupGrade, BackupGrade: 0 });
    const steps = AttrSteps.of(oldAttr, hero.attr).filter(({ next }) => next !== undefined);
    this.show({ before, after: hero, steps: [{ key: 'Score', now: oldScore, next: hero.Score }, ...steps] });
  }
}
