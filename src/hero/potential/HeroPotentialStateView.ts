/*
 * Shows one hero's arts, life rune and level controls, and keeps them current while the page is
 * up. `onAdded` takes the hero, wires the events and asks for a refresh, which `refreshView`
 * carries out in full a frame later. After that, narrower events redraw just the arts, the rune or
 * the head. They share `this.hero`, which may be missing, so the handlers either check it or fall
 * back to 0. Raising a level runs through the base class, which this page overrides to hold back
 * void heroes and to redraw after a rise.
 */
import { Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { feature } from '../../framework/event/features';
import { members } from '../../framework/event/names';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { PathUtil } from '../../framework/util/PathUtil';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { landInTurn } from '../../ui/kit/arriveNow';
import { Toast } from '../../ui/toast/Toast';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { HeroCtrl } from '../HeroCtrl';
import { showsRuneRed } from '../hiddenRed';
import { HeroModel } from '../HeroModel';
import { LifeRuneHelper } from '../liferune/LifeRuneHelper';
import { LifeRuneModel } from '../liferune/LifeRuneModel';
import { BAR } from '../state/gradeSkin';
import { HeroGradePane } from '../state/HeroGradePane';
import type { HeroSkill } from '../state/skillRules';
import { HeroPotentialStateSkin } from './HeroPotentialStateSkin';

const SHOP = 1010;
const RUNE_RED = 8;
const HELP = 50;

const learning = members('PotentialModel.onPotWear', 'PotentialModel.onPotTackOff', 'PotentialModel.onPotUp');
const others = members(
  'LifeRuneModel.postDelLifeRune', 'LifeRuneModel.postLifeRuneAll', 'LifeRuneModel.postLifeRuneUpdate', 'LifeRuneModel.postExchange',
  'GameGirdModel.postGameGirdSmelt', 'GameGirdModel.postGameGirdResetGrade',
  'GameGirdModel.postGameGirdUpGrade', 'GameGirdModel.postWearGameGird', 'GameGirdModel.postTakeOffGameGird',
  'GameGirdModel.postGameGirdCompound', 'GameGirdModel.postGameGirdSaveRecast',
);

/** The third page of the hero window: the arts that he has learnt, and his levels. */
export class HeroPotentialStateView extends HeroGradePane<typeof HeroPotentialStateSkin> {
  static override skin: object = HeroPotentialStateSkin;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    const { potentialHelpBtn, potIllBtn, potShopBtn, btnResolve, lifeRuneItem, bottomGroup } = this.ui;
    const model = HeroModel.ins();
    // Being added without a hero keeps the one from before.
    this.hero = hero ?? this.hero;
    this.hearGrades();
    model.onEv('HERO_PROP_CHANGE', this.onPropChangeHandler, this);
    this.refreshOn(this.refreshArts, ...learning);
    this.refreshOn(this.showOwnThings, ...others);
    this.addTouchEvent(potentialHelpBtn, () => OpenHelp(HELP));
    this.addTouchEvent(potIllBtn, () => Vopen('PotentialIllView', this.hero));
    this.addTouchEvent(potShopBtn, () => Vopen('ShopView', SHOP));
    this.addTouchEvent(btnResolve, () => Vopen('PotentialResolveView'));
    this.addTouchEvent(lifeRuneItem, this.openRune);
    this.refreshOn(this.showRuneRed, model.postLifeRune);
    // Hidden until `playTween` starts it at 0.3 a frame later; otherwise the paper would show in
    // its final place first and then jump.
    bottomGroup.alpha = 0;
    this.refreshView();
    if (this.hero) SoundMgr.ins().playHeroRandomSound(this.hero.HeroNo, this.hero.FashionNo, this, true);
  }

  /**
   * As this runs a frame late, the page may have left the stage by then; the `stage` check drops
   * such a call.
   */
  @delayFrame(1)
  override refreshView(): void {
    const { hero } = this;
    if (!hero || !this.stage) return;
    // Set before the event goes out, so that a listener who reads `currentHeroId` finds the new
    // hero.
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    this.ui.voiceTag.showHero(hero);
    this.showHead(hero);
    this.showOwnThings();
    this.playTween();
    this.refreshSkillView();
    this.refreshUpGradeNeed();
    this.gradeBtnRed();
  }

  override onRemoved(): void {
    super.onRemoved();
    // The feature may be absent, hence the optional access; its slots are announced again only
    // while `canSetTip` holds.
    const arts = feature('PotentialModel');
    if (arts?.canSetTip) arts.postSlot();
  }

  /** A tap is heard at once, also after a break. */
  protected override get mayPress(): boolean {
    return true;
  }

  /**
   * A void hero gets a message instead of a rise, and false reports that nothing was sent. Other
   * heroes, and a missing one, are left to the inherited method.
   */
  protected override sendMsgToServer(): boolean {
    const { hero } = this;
    if (!hero || !HeroModel.ins().judgeXkHero(hero)) return super.sendMsgToServer();
    Toast.popTip(Lang.XK_STRONG);
    HeroModel.ins().setXuKongRed(hero.HeroNo);
    return false;
  }

  protected override heroRose(hero: HeroItemInfo): void {
    this.showHead(hero);
    this.refreshArts();
  }

  protected override onSkillTap({ skillConfig }: HeroSkill): void {
    const { Id, Grade: lv } = this.hero!;
    // The first level's number stands for the skill, and 0 where the table lists no levels. The
    // tip gets the hero's own level beside it.
    const skillNo = skillConfig.SkillLv[0]?.SkillNo ?? 0;
    Vopen('CmnSkillTip', { type: 1, lv, skillNo });
    HeroCtrl.ins().sendClickNewSkill(Id, skillNo);
  }

  private onPropChangeHandler() {
    if (!this.hero) return;
    // Looks the hero up again by id, since the model may hold a new record for him by now. If he
    // is no longer there, the last known record stays on show.
    this.hero = HeroModel.ins().heroInfo[this.hero.Id] ?? this.hero;
    this.showHead(this.hero);
  }

  private showHead(hero: HeroItemInfo) {
    this.ui.heroAttr.setData(hero);
    this.ui.scoreTitle.initView(hero);
  }

  private refreshArts() {
    if (this.hero) this.ui.poList.refreshEquipView(this.hero);
  }

  /** What only heroes of high ranks have. */
  private showOwnThings() {
    const { lifeRuneItem } = this.ui;
    const { HeroNo = 0, config } = this.hero ?? {};
    const most = config?.MaxRare ?? 0;
    this.refreshArts();
    // Compares the highest rank in his configuration, not his present one: with an unlock rank of
    // 5, a `MaxRare` of 5 shows the button and 4 hides it. `Infinity` keeps it hidden for heroes
    // without an unlock row.
    lifeRuneItem.visible = most >= (Conf.LifeRuneUnlock[HeroNo]?.Rare ?? Infinity);
    this.showRune();
  }

  /** The one that he has chosen, with its level. */
  private showRune() {
    const { lifeRuneItem } = this.ui, { rune } = this;
    lifeRuneItem.icon = rune ? PathUtil.getIconPath(rune.ItemNo) : 'icon/funcicons/runes.png';
    lifeRuneItem.label = rune ? `${Conf.LifeRuneData[rune.lifeRuneNo]?.Name} ${rune.Streng}级` : '本命神通';
    this.showRuneRed();
  }

  private showRuneRed() {
    const { hero } = this;
    this.ui.lifeRuneItem.red = !!hero && showsRuneRed(hero) && HeroModel.ins().getRedPoint(RUNE_RED, hero.Id);
  }

  private get rune() {
    return LifeRuneModel.ins().getSerLifeRune(this.hero?.Id ?? 0);
  }

  /** Who has none yet chooses among his. */
  private openRune() {
    const { Id: hero_id = 0, HeroNo = 0 } = this.hero ?? {};
    const [first] = LifeRuneHelper.getHeroActiveLifeRune(HeroNo, 1);
    const rune = this.rune ?? (first && { hero_id, ItemNo: first.ItemNo, Streng: 0, lifeRuneNo: first.runeNo });
    if (rune) Vopen('TipLifeRune', rune);
  }

  private playTween() {
    const { bottomGroup, poList, btnResolve, lifeRuneItem } = this.ui;
    // A running tween is stopped first, or paging quickly would leave two of them pulling at the
    // same `alpha` and `bottom`. The paper then rises 60 to `BAR` within 300 ms.
    Tween.stop(bottomGroup);
    Object.assign(bottomGroup, { alpha: 0.3, bottom: BAR - 60 });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: BAR }, 300, 'sineOut');
    poList.playListTween();
    landInTurn([btnResolve, lifeRuneItem]);
  }
}
