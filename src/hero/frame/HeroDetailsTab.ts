import type { Parts, Picture, Visual } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { members } from '../../framework/event/names';
import { full } from '../../ui/kit/look';
import { ComTab2Skin } from '../../ui/tab/tabSkins';
import { HeroModel } from '../HeroModel';
import { pageOf } from './heroPages';

/** What the red points of the tabs follow from, besides the hero store's own events. */
const news = members(
  'HeroModel.postHeroSelectInFrameView', 'PotentialModel.postSlot', 'HeroIllustrationModel.postslot',
  'HeroModel.postHeroSoulJadeTab', 'HeroModel.postSkillTab', 'HeroModel.postHeroFashion', 'HeroModel.postHeroTab',
  'HeroModel.postLifeRune', 'MagicCanonModel.postHeroRed', 'GodStarModel.postUnlockRP', 'HeroModel.postImmorTal',
  'HeroModel.setXuKongRed', 'HeroModel.setLianDongRed', 'HeroModel.postDestinyUpStar', 'HeroModel.postShenPoPoint',
);

/** On the wooden bar the chosen one stands in light. */
const skin = {
  ...ComTab2Skin,
  self: { is: 'Self', width: 102, height: 122 },
  imgLight: { is: 'Picture', ...full, source: 'kit/nav-on', visible: false, in: { selected: { visible: true } } },
} satisfies Parts<'selected'>;

/** A tab of the hero window; its data is the number of the page. */
export class HeroDetailsTab extends BaseItemRender<number> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // hero_details_tab{0,1,2,3,4,5,7,9,10,11,12,13}_{select,unSelect}_png
    this.part<Picture>('imgBack')!.source = `hero_details_tab${this.picture}_unSelect_png`;
    this.part<Picture>('imgSelect')!.source = `hero_details_tab${this.picture}_select_png`;
    this.updateRP();
  }

  /** The number that its pictures have. */
  protected get picture(): number {
    return this.data;
  }

  /** The place to listen for red points. */
  protected hearNews(): void {
    this.refreshOn(this.updateRP, ...news, ...HeroModel.ins().on('HERO_SHOWITEMRED_CHANGE', 'HERO_GODMC_STAUE', 'HERO_PROP_CHANGE'));
  }

  protected updateRP(): void {
    this.part<Visual>('imgRed')!.visible = this.isRed();
  }

  protected isRed(): boolean {
    const { selectHeroId: id, currentHeroInfo: hero } = HeroModel.ins();
    return !!pageOf(this.data)?.isRed(hero, id);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.hearNews();
  }
}
