/*
 * Shows the step from one common grade to the next with the attributes of both.
 */
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { AttrSteps } from '../../../ui/attr/AttrSteps';
import { RiseView } from '../../../ui/reward/RiseView';

/**
 * A grade without an entry ends in an empty set, so the comparison still has two sides.
 */
const attrsOf = (level: number) => Conf.HeroFeelAttr[Conf.FeelRoleGrade[level]?.AttrNo ?? 0] ?? {};

/** All heroes together are fonder of the player: everybody is stronger for it. */
export class FavorUpgradeView extends RiseView {
  /**
   * The new grade comes first, as FavorHeroView queues it.
   */
  override open(level: number, before: number): void {
    super.open();
    this.show({
      title: 'img_shengjichengon_ysz_png', after: 'img_haogan_heart_png', steps: AttrSteps.of(attrsOf(before), attrsOf(level)),
      skill: { name: `${Lang.FAVOR_ALL} ${before} → ${level}`, words: Lang.FAVOR_ALL_WORDS },
    });
  }
}
