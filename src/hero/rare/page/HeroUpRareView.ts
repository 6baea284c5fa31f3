import { Tween } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../main/gate/Func';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroModel } from '../../HeroModel';
import { BAR } from '../../state/gradeSkin';
import { HeroRareModel } from '../HeroRareModel';
import { HeroUpRareHelper } from '../HeroUpRareHelper';
import { rareSteps } from '../rareSteps';
import { HeroUpRareViewSkin } from './HeroUpRareViewSkin';

/** The only rank that heroes are lifted from at one press. */
const ONE_KEY_RANK = 4;
const ONE_KEY_TAB = 1;

/** The star rank of a hero in his own window. */
export class HeroUpRareView extends BaseTabPane<typeof HeroUpRareViewSkin> {
  static override skin: object = HeroUpRareViewSkin;
  private hero: HeroItemInfo | null = null;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    const model = HeroModel.ins();
    this.hero = hero ?? this.hero;
    this.ui.bottomGroup.alpha = 0;
    this.observe(HeroRareModel.ins().postHeroRareChange, this.readAgain);
    this.observe(model.setSelectHeroId, (id: number) => this.readAgain(id));
    model.onEv('HERO_PROP_CHANGE', this.onPropChangeHandler, this);
    model.onEv('HERO_RESET_SUC', this.refreshView, this);
    this.addTouchEvent(this.ui.btnOnkeyRare, this.onTaoOnekeyRare);
    this.refreshView();
    if (this.hero) SoundMgr.ins().playHeroRandomSound(this.hero.HeroNo, this.hero.FashionNo, this, true);
  }

  override onRemoved(): void {
    super.onRemoved();
    Tween.stop(this.ui.bottomGroup);
  }

  @delayFrame(1)
  refreshView(): void {
    const { hero } = this;
    if (!hero || !this.stage) return;
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    this.ui.scoreTitle.initView(hero);
    this.checkOnekeyRareBtn();
    this.showSteps(hero);
    this.playTween();
  }

  private readAgain(id: unknown) {
    const { heroInfo } = HeroModel.ins();
    this.hero = heroInfo[typeof id === 'number' ? id : (this.hero?.Id ?? 0)] ?? this.hero;
    this.refreshView();
  }

  private onPropChangeHandler() {
    if (!this.hero) return;
    this.hero = HeroModel.ins().heroInfo[this.hero.Id] ?? this.hero;
    this.ui.scoreTitle.initView(this.hero);
  }

  private showSteps(hero: HeroItemInfo) {
    const { steps, labMax, upRareCom } = this.ui;
    const isMax = HeroModel.ins().getHeroIsMaxRare(hero);
    labMax.text = isMax ? Lang.MAXRARE : '';
    steps.rows.replaceAll(isMax ? [] : rareSteps(hero.HeroNo, hero.Rare, HeroUpRareHelper.getNextRare(hero.Rare)));
    upRareCom.refreshHeroInfo(hero);
  }

  private playTween() {
    const { bottomGroup } = this.ui;
    Tween.stop(bottomGroup);
    Object.assign(bottomGroup, { alpha: 0.3, bottom: BAR - 60 });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: BAR }, 300, 'sineOut');
  }

  private checkOnekeyRareBtn() {
    const { Rare = 0, config } = this.hero ?? {};
    this.ui.btnOnkeyRare.visible =
      Rare === ONE_KEY_RANK && config?.Rare === ONE_KEY_RANK && ActivateUtils.checkIsOpen(Func.HERO_ONE_KEY_RARE, false);
  }

  private onTaoOnekeyRare() {
    Vclose('HeroFrameView');
    HeroRareModel.ins().chooseHero.hero = Object.assign(new HeroItemInfo(), this.hero);
    Vopen('HeroRareView', ONE_KEY_TAB);
  }
}
