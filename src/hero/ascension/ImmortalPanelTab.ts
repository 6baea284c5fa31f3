import { feature } from '../../framework/event/features';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Tab } from '../../ui/kit/Tab';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { HeroModel } from '../HeroModel';
import { ImmortalModel } from './ImmortalModel';

/** A page of what a god can become. */
export interface ImmortalTab extends TabEntry {
  title: string;
  pane: string;
  /** What a hero must have for it, besides his star rank. */
  needs?: 'ImmRuneNo' | 'GodStarNo';
  isRed?: (hero: HeroItemInfo) => boolean;
  /** It is that of the star maps. */
  star?: true;
}

/** Its tab; the red dot follows the hero whom the player looks at. */
export class ImmortalPanelTab extends Tab {
  protected override isRed(): boolean {
    const { isRed, star } = this.data as ImmortalTab, hero = HeroModel.ins().currentHeroInfo;
    if (!hero) return false;
    return star ? !!feature('GodStarModel')?.rpMap4Unlock?.[hero.Id] : !!isRed?.(hero);
  }

  protected override addEvents(): void {
    const heroes = HeroModel.ins(), model = ImmortalModel.ins();
    this.refreshOn(this.updateRP, heroes.postImmorTal, heroes.postClickGod, heroes.postHeroSelectInFrameView);
    this.refreshOn(this.updateRP, model.postImmortalDataBack, model.postTakeTRewardBack, model.postLightRuneBack, model.postRuneResetBack);
    this.refreshOn(this.updateRP, model.postRefreshRed, 'HeroRareModel.postUpRareRP', 'GodStarModel.postUnlockRP');
  }
}
