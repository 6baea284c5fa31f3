/*
 * Plays a random voice of the hero that showHero was last given, whenever its button is tapped.
 * The hero is kept here because the tap comes later than the call.
 */
import type { Parts } from '../../engine';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseView } from '../../framework/view/BaseView';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { round } from '../state/gradeSkin';

const skin = {
  self: { is: 'Self', width: 64, height: 64 },
  btnSay: { is: 'Button', skin: round('hero_round_voice_png') },
} satisfies Parts;

/** A tap lets the hero say something. */
export class HeroVoiceTag extends BaseView<typeof skin> {
  static override skin: object = skin;
  private hero: HeroItemInfo | null = null;

  showHero(hero: HeroItemInfo): void {
    this.hero = hero;
    // The tag is hidden while isHexie is 1; any other value shows it.
    DisplayUtils.setVisibleAndLayout(this, AppVars.isHexie !== 1);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnSay, () => {
      // Before showHero has been called there is no hero, and a tap does nothing.
      if (this.hero) SoundMgr.ins().playHeroRandomSound(this.hero.HeroNo, this.hero.FashionNo, this);
    });
  }
}
