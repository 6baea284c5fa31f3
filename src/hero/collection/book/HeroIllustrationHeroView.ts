/*
 * Shows a hero grown to his limit, with attributes, skills and exclusive item, and leads on to a
 * demo fight, tips, comments and his story. `onAdded` is the way in: `parseData` picks the hero at
 * the shared index, from the shared records or from the handbook's numbers, and the result stays
 * in `_heroData` for the refreshing methods and the touch handlers. An update of the handbook
 * model takes the same way again.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightType } from '../../../battle/sim/fightTypes';
import { Conf } from '../../../framework/config/Conf';
import { feature } from '../../../framework/event/features';
import { SoundId } from '../../../framework/sound/SoundId';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { AppVars } from '../../../framework/util/AppVars';
import { HeroCamp } from '../../../framework/util/constants';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { ExclusiveEquipHelper } from '../../equip/exclusive/ExclusiveEquipHelper';
import { BookPage } from '../../frame/heroPages';
import { HeroHelper } from '../../HeroHelper';
import { HeroIllustrationStoryHelper as Walk } from '../../HeroIllustrationStoryHelper';
import { HeroModel } from '../../HeroModel';
import { type HeroSkill, skillsOf } from '../../state/skillRules';
import { attrSkillBonus, type FullGrown, fullGrown } from '../fullGrown';
import { OthersHeroDetailSkillItem } from '../others/OthersHeroDetailSkillItem';
import { HeroIllustrationHeroSkin } from './HeroIllustrationHeroSkin';
import { HeroIllustrationModel } from './HeroIllustrationModel';
import { HeroMianViewOpenType } from './HeroMianViewOpenType';

/** Heroes who go beyond this star rank get the skills of gods. */
const DIVINE = 19;
/**
 * Index of the story in `bookPages`, which `HeroIllustrationHeroMainView` expects as its `tab`.
 */
const STORY_TAB = 2;
/**
 * Tips of this type get the star rank as their level; those for the skills in the list have type 1
 * and get `Grade`.
 */
const OF_RANK = 3;
/** Hosts have buttons of their own in the upper right corner. */
const BELOW = { x: 13, y: 138, height: 106 } as const;

/** A hero as far as he can grow, whether the player has him or not. */
export class HeroIllustrationHeroView extends BaseTabPane<typeof HeroIllustrationHeroSkin> {
  static override skin: object = HeroIllustrationHeroSkin;

  /** The way of its first opening stays. */
  private _type: number | undefined;
  private _heroData!: FullGrown;
  /** The skill of his star rank. */
  private skillRare: OthersHeroDetailSkillItem | null = null;

  static getBrRate = attrSkillBonus;

  override onAdded([type, fashionNo = 0]: [type: number, fashionNo?: number]): void {
    // Only null and undefined are replaced, so `Illustration`, which is 0, stays as well.
    this._type ??= type;
    // `parseData` has to run before anything is drawn, because the parts ask the shared model for
    // the hero that it puts there.
    const { heroAttr, btnPlay, btnSkill } = this.ui, hero = (this._heroData = this.parseData(fashionNo));
    heroAttr.setData(hero, true);
    this.refreshSomeThing();
    this.refreshSkillView();
    this.setExclusive();
    // Both flags change together, so that a hidden button takes no room in the row.
    btnPlay.visible = btnPlay.inLayout = hero.HeroNo in Conf.BattleData;
    // The rank itself is not enough: 19 hides the button, 20 shows it if the feature is open.
    btnSkill.visible = btnSkill.inLayout = hero.MaxRare > DIVINE && ActivateUtils.checkIsOpen(Func.ASCENSION);
  }

  /** The hero to show; skills and attributes ask there who is looked at. */
  parseData(fashionNo: number): FullGrown {
    const { tempAllHeros, tempSelectedIdx: at } = Walk, listed = this.isListed ? tempAllHeros[at] : undefined;
    const heroNo = listed?.HeroNo ?? HeroIllustrationModel.ins().viewAllHero[at]!;
    // He is none of the player's heroes: the next one has not gained what he has more.
    const hero = Object.assign(fullGrown(heroNo), { Id: -heroNo, FashionNo: listed?.FashionNo ?? fashionNo });
    // The list holds this hero alone, so the index has to be 0. Without the feature the values go
    // into an object that nobody keeps.
    Object.assign(feature('InformationModel') ?? {}, { currentAllHeroInfo: [hero], selectedIndex: 0 });
    return hero;
  }

  /** The camp that the head shows: heroes on trial may count for another one than their own. */
  onImgCampHandler({ config, isTrial, BingNormalSId, Camp }: HeroItemInfo): number {
    // The head gets this method without its object, so it must not use `this`. On trial, a
    // `LINKED` hero shows `Camp` if he has one, and a `VOID` hero with `BingNormalSId` shows the
    // camp found for that id, or `VOID` if that is 0.
    const own = config?.Camp ?? 0;
    if (isTrial && own === HeroCamp.VOID && BingNormalSId) return HeroModel.ins().getCampById(BingNormalSId) || own;
    return isTrial && own === HeroCamp.LINKED ? (Camp ?? own) : own;
  }

  protected override addEvents(): void {
    super.addEvents();
    const { btnPlay, btnSkill, btnDiscuss, skillList, exclusive } = this.ui;
    this.observe(HeroIllustrationModel.ins().postHeroIllustrationUpdate, () => this.onAdded([this._type!]));
    this.addTouchEvent(btnPlay, this.playDemo);
    this.addTouchEvent(btnSkill, () => Vopen('ImmorTalSkillPreviewWin', this._heroData.HeroNo));
    this.addTouchEvent(btnDiscuss, this.discuss);
    this.addTouchList(skillList, ({ item }) => this.showTip(item, 1));
    // The piece is looked up at the tap, so the tip fits the hero shown at that moment.
    exclusive.setClickEvent(() => Vopen('TipExclusiveEqu', this.exclusive));
    if (AppVars.isMiniGame || AppVars.isH5SDK) this.placeBelow();
  }

  private get isListed() {
    return this._type === HeroMianViewOpenType.Hero_List;
  }

  private placeBelow() {
    const { btnDiscuss, head } = this.ui;
    // Takes the button out of the row, whose layout would otherwise decide its place.
    this.add(btnDiscuss);
    Object.assign(btnDiscuss, { x: BELOW.x, y: BELOW.y });
    // The head moves down from 130 to 138 + 106 = 244, just below the button.
    head.top = BELOW.y + BELOW.height;
  }

  private refreshSomeThing() {
    const { head, scoreTitle, bgImg, air, effect, Qmodel, labInfo } = this.ui, { _heroData: hero } = this, { HeroNo, FashionNo } = hero;
    head.initView(hero, this.onImgCampHandler, () => this.showStory());
    scoreTitle.initView(hero);
    labInfo.text = hero.Info;
    // This is the camp from the tables, which can differ from the one that `onImgCampHandler`
    // gives the head.
    air.camp = hero.config!.Camp;
    bgImg.source = HeroHelper.getHeroBg(HeroNo, FashionNo);
    effect.show(HeroNo, FashionNo);
    Qmodel.initHero(HeroNo, FashionNo);
  }

  private showStory() {
    const name = this.isListed ? 'HeroIllustrationHeroMainView2' : 'HeroIllustrationHeroMainView';
    // An open window passes on whether it shows arrows, so a hero opened alone stays alone; if
    // none is open, walking is allowed.
    const mayWalk = Vmgr.getView(name)?.getShowDirection ?? true;
    // This window takes a value of `BookPage`, the other one an index into `bookPages`.
    if (this.isListed) Vopen('HeroIllustrationHeroMainView2', BookPage.story, mayWalk);
    else Vopen('HeroIllustrationHeroMainView', this._heroData.HeroNo, true, mayWalk, STORY_TAB);
  }

  private refreshSkillView() {
    const { skillList, skillGroup } = this.ui, hero = this._heroData, ofRank = Conf.HeroSkillDes[hero.RareSkillGroup ?? 0];
    skillList.rows.replaceAll(skillsOf(hero));
    skillGroup.inLayout = !!ofRank;
    if (!ofRank) {
      // Only leaves the group; the item and its tap handler are kept for the next hero with such a
      // skill.
      this.skillRare?.removeSelf();
      return;
    }
    // `heroId` is negative here, as `parseData` sets `Id` to `-heroNo`.
    const skill: HeroSkill = { heroId: hero.Id, redIndex: 0, skillConfig: ofRank, type: 2 };
    // Made once, so the handler is added once too. It reads the item's data at the tap and so
    // finds the latest skill.
    if (!this.skillRare) {
      this.skillRare = new OthersHeroDetailSkillItem();
      this.skillRare.touchable = true;
      this.skillRare.on('tap', () => this.showTip(this.skillRare!.data, OF_RANK));
    }
    if (!this.skillRare.parent) skillGroup.add(this.skillRare);
    this.skillRare.data = skill;
  }

  private showTip({ skillConfig }: HeroSkill, type: number) {
    // The tip takes the skill's number from its first level entry, or 0 if there is none; the
    // level goes along separately.
    const { Grade, Rare } = this._heroData, skillNo = skillConfig.SkillLv[0]?.SkillNo ?? 0;
    Vopen('CmnSkillTip', type === OF_RANK ? { type, lv: Rare, skillNo } : { type, lv: Grade, skillNo });
  }

  /** At its highest level. */
  private get exclusive() {
    // Goes from the hero to his item, and from there to the number of its attributes; a missing
    // link ends in 0 or an empty object instead of an error.
    const { HeroNo } = this._heroData, { NoFormulaAttrNo = 0 } = Conf.ItemData[Conf.ExlusiveItems[HeroNo]?.ItemNo ?? 0] ?? {};
    const levels = Object.keys(Conf.EquipNoFormulaAttrData[NoFormulaAttrNo] ?? {}).map(Number);
    // Levels 1, 5 and 10 give 10. The leading 0 keeps an empty table from giving minus infinity.
    return ExclusiveEquipHelper.getOtherExclusive(HeroNo, Math.max(0, ...levels));
  }

  private setExclusive() {
    const { exclusive, grpExclusive, labExclusive, labEffect } = this.ui, { exclusive: piece } = this;
    exclusive.visible = grpExclusive.visible = !!piece;
    // Without a piece both parts are hidden already, so their old contents may stay.
    if (!piece) return;
    exclusive.data = ExclusiveEquipHelper.iconOf(piece);
    labExclusive.text = Conf.ItemData[piece.ItemNo]?.ItemName ?? '';
    labEffect.text = Conf.ExlusiveItems[this._heroData.HeroNo]!.ActiveSkillDes;
  }

  private playDemo() {
    SoundMgr.ins().playSoundById(SoundId.TAP);
    SoundMgr.ins().stopHeroEffect();
    FightCtrl.ins().openFight(FightType.DEMO, this._heroData.HeroNo);
  }

  private discuss() {
    // The comments get a new record with the highest rank as `Rare`, so the negative `Id` of this
    // page does not go along.
    const { HeroNo, MaxRare: Rare, Grade } = this._heroData;
    Vopen('HeroDiscussView', Object.assign(new HeroItemInfo(HeroNo), { Rare, Grade }));
  }
}
