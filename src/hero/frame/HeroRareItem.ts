/*
 * Shows who a hero is: camp, name, stars and a line with rank, camp and career. The owner calls
 * setHero whenever the hero or his data change, and playUpEffect when his rank has risen. Both set
 * the stars from the rank, so the effect ends on the same picture that setHero would show.
 */
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';

const skin = {
  self: { is: 'Self', width: 330, height: 124 },
  grpWords: {
    is: 'Group', column: { gap: 4, alignX: 'middle' }, parts: {
      line: {
        is: 'Group', row: { gap: 10, alignY: 'middle' }, parts: {
          imgCamp: { is: 'Picture', width: 46, height: 46 },
          labName: { is: 'Label', ...onPicture.heading, size: 34 },
        },
      },
      imgStars: { is: 'Picture', width: 150, height: 34, anchorX: 75, anchorY: 17 },
      labKind: { is: 'Label', ...onPicture.note, size: 22 },
    },
  },
} satisfies Parts;

/**
 * Index 0 is empty for a hero without a career. The texts are read at each call, not once when the
 * module loads.
 */
const careers = () => ['', Lang.HERO_CAREER1, Lang.HERO_CAREER2, Lang.HERO_CAREER3, Lang.HERO_CAREER4];

/** Who a hero is: his name in the colour of his rank, his stars, and what he is good at. */
export class HeroRareItem extends BaseView<typeof skin> {
  static override skin: object = skin;

  setHero(hero: HeroItemInfo): void {
    const { imgCamp, labName, imgStars, labKind } = this.ui;
    const { config, Rare } = hero;
    const camp = HeroModel.ins().judgeCamp(hero);
    imgCamp.source = `com_camp_${camp}_png`;
    labName.text = config?.Name ?? '';
    ColorUtil.setColorByQuality(labName, Rare, true, true);
    HeroConfigsHelper.setRareStarIcon(imgStars, Rare);
    const kind = [HeroConfigsHelper.getRareName(Rare), HeroConfigsHelper.getCampName(camp), careers()[config?.Career ?? 0]];
    // Empty words are dropped before joining, so a hero without a career gets two words and one
    // dot, with no dot left hanging at the end.
    labKind.text = kind.filter(Boolean).join(' · ');
  }

  /** The hero has risen to another star rank: his stars land anew. */
  playUpEffect(rare: number): void {
    const { imgStars } = this.ui;
    HeroConfigsHelper.setRareStarIcon(imgStars, rare);
    // A second rise may come while the stars still land; the old movement must not pull against
    // the new one.
    Tween.stop(imgStars);
    // The stars start at 2.4 times their size and unseen, then shrink to 1. Their anchor of 75 and
    // 17 is half of 150 by 34, so they land on their own centre.
    Object.assign(imgStars, { scale: 2.4, alpha: 0 });
    Tween.of(imgStars).to({ scale: 1, alpha: 1 }, 320, 'backOut');
  }
}
