import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { RiseView } from '../../../ui/reward/RiseView';
import { FavorHelper } from './FavorHelper';

/** A hero is fonder of the player than before. */
export class FavorHeroUpgradeView extends RiseView {
  override open(hero: HeroItemInfo, grade: number, before: number): void {
    super.open();
    const [now, then] = [grade, before].map((at) => FavorHelper.getDialogs(hero, at)[0]);
    const words = now === then ? Lang.FAVOR_FONDER : Lang.FAVOR_NEW_WORDS;
    this.show({
      title: 'img_shengjichengon_ysz_png', after: hero,
      skill: { name: `${Lang.FAVOR_ADD} ${before} → ${grade}`, words: StringUtils.format(words, hero.config?.Name ?? ''), icon: 'img_haogan_heart_png' },
    });
  }
}
