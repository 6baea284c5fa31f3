import type { Parts, Picture, Visual } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { feature } from '../../framework/event/features';
import { members } from '../../framework/event/names';
import { full } from '../../ui/kit/look';
import { ComTab2Skin } from '../../ui/tab/tabSkins';
import { ePotentialRedType } from '../equip/potential/PotentialHelp';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HeroPage } from './heroPages';

/** What the red points of the tabs follow from, besides the hero store's own events. */
const news = members(
  'HeroModel.postHeroSelectInFrameView', 'PotentialModel.postSlot', 'HeroIllustrationModel.postslot',
  'HeroModel.postHeroSoulJadeTab', 'HeroModel.postSkillTab', 'HeroModel.postHeroFashion', 'HeroModel.postHeroTab',
  'HeroModel.postLifeRune', 'MagicCanonModel.postHeroRed', 'GodStarModel.postUnlockRP', 'HeroModel.postImmorTal',
  'HeroModel.setXuKongRed', 'HeroModel.setLianDongRed', 'UniverseModel.univerRed',
);

/** From this star rank on a hero can become more than a god. */
const DIVINE = 19;

/** On the wooden bar the chosen one stands in light. */
const skin = {
  ...ComTab2Skin,
  self: { is: 'Self', width: 114, height: 122 },
  imgLight: { is: 'Picture', ...full, source: 'kit/nav-on', visible: false, in: { selected: { visible: true } } },
} satisfies Parts<'selected'>;

/** A tab of the hero window; its data is the number of the page. */
export class HeroDetailsTab extends BaseItemRender<number> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.part<Picture>('imgBack')!.source = `hero_details_tab${this.data}_unSelect_png`;
    this.part<Picture>('imgSelect')!.source = `hero_details_tab${this.data}_select_png`;
    this.updateRP();
  }

  /** The place to listen for red points. */
  protected hearNews(): void {
    this.refreshOn(this.updateRP, ...news, ...HeroModel.ins().on('HERO_SHOWITEMRED_CHANGE', 'HERO_GODMC_STAUE', 'HERO_PROP_CHANGE'));
  }

  protected updateRP(): void {
    this.part<Visual>('imgRed')!.visible = this.isRed();
  }

  protected isRed(): boolean {
    const model = HeroModel.ins();
    const { selectHeroId: id, currentHeroInfo: hero } = model;
    const no = hero?.HeroNo ?? 0;
    const isOn = (...path: number[]) => model.getRedPoint(...path);
    if (this.data === HeroPage.state) {
      const worn = isOn(1, id, 4) || isOn(1, id, 2) || isOn(1, id, 5, 1) || isOn(7, no);
      if (hero && model.judgeXkHero(hero)) return worn || !model.xuKongRed[no]?.isclick;
      return worn || isOn(1, id, 1) || isOn(1, id, 3) || (!!hero?.LinkCamp && model.getLianDongRed(no));
    }
    if (this.data === HeroPage.rare) {
      return !!feature('HeroRareModel')?.rpHeroTabUpRare?.[id] || !!feature('GodStarModel')?.rpMap4Unlock?.[id] ||
        !!feature('MagicCanonModel')?.getRedPoint(1, id) || isOn(9, id) ||
        ((hero?.Rare ?? 0) > DIVINE && !!feature('ImmortalHelper')?.CheckWenIsCanUp(hero));
    }
    if (this.data === HeroPage.potential) {
      const grid = feature('GameGirdModel');
      const isOpen = !!feature('PotentialModel')?.getRedPoint(ePotentialRedType.slot, id) || isOn(8, id) ||
        !!grid?.getRedPoint(1, id) || !!grid?.getRedPoint(3) || !!grid?.getRedPoint(2, id);
      return isOpen && HeroCtrl.cheRuneIsHide(hero);
    }
    return this.data === HeroPage.soulJade ? isOn(6, id) : isOn(1, id, 5, 2);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.hearNews();
  }
}
