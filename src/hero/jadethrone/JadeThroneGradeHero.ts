/*
 * Shows a hero with one line below him: his level before the break, or what his rarity adds to the
 * cap after it. `isBroken` comes with the data, so the list that makes the rows settles which of
 * the two it is.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';
import { JadeThroneHelp } from './JadeThroneHelp';

/** A hero, and what he does for the hall. */
export interface GradeHero {
  hero: HeroItemInfo;
  /** Before the break it is his level that counts. */
  isBroken: boolean;
}

const skin = {
  self: { is: 'Self', width: 104, height: 134, childrenTouchable: false },
  heroItem: { is: 'AvatarItemView', midX: 0, y: 0 },
  label: { is: 'Label', ...onPaper.good, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

export class JadeThroneGradeHero extends BaseItemRender<GradeHero, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { data: { hero, isBroken }, ui: { heroItem, label } } = this;
    heroItem.data = hero;
    // After the break each hero counts as ready. Before it his level decides, and reaching the
    // mark is enough: with a `BreakHeroGrade` of 200, 199 is shown as bad and 200 as good.
    const isReady = isBroken || hero.Grade >= JadeThroneHelp.baseCnf.BreakHeroGrade;
    label.colour = (isReady ? onPaper.good : onPaper.bad).colour;
    // A factor of 5 reads `+5`.
    label.text = isBroken ? `+${JadeThroneHelp.getUpFactor(hero.Rare)}` : StringUtils.format(Lang.LV3, hero.Grade);
  }
}
