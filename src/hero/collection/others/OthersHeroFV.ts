/*
 * Shows one hero at a time out of a list handed to open. openView keeps the list and the position,
 * and refreshView redraws everything for _heroData, the hero at _index. The arrows change the
 * index and redraw; the tabs change the page, where showPage decides what is visible and
 * refreshEquipView fills it. List and index are also written to InformationModel, which other
 * parts read. Subclasses can take over at changeTrialHero, goBack, openView and the refresh steps.
 */
import { Tween } from '../../../engine';
import { TipWin } from '../../../bag/TipWin';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { AppVars } from '../../../framework/util/AppVars';
import { HERO_CAMP_WHITE, HeroCamp } from '../../../framework/util/constants';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { InformationModel } from '../../../social/information/InformationModel';
import type { OtherHero } from '../../../social/information/OtherHero';
import { ItemSubKind } from '../../../records/itemKinds';
import { landInTurn } from '../../../ui/kit/arriveNow';
import { MagicCanonInfo } from '../../ascension/canon/MagicCanonInfo';
import { HeroPage } from '../../frame/heroPages';
import { HeroHelper } from '../../HeroHelper';
import { HeroModel } from '../../HeroModel';
import { BAR } from '../../state/gradeSkin';
import { type HeroSkill, skillsOf } from '../../state/skillRules';
import { HeroGuideWin } from './HeroGuideWin';
import type { HeroOwner } from './OthersHeroHelper';
import { OthersHeroSkin } from './OthersHeroSkin';
import type { WornPlace } from './OthersPlace';
import { artsOf, placesOf } from './placesOf';

const LAST_RANK = 100;
/** From this rank on a hero has a grid. */
const GRID_RANK = 19;
/** Where his life rune stands beside the grid, and alone. */
const LEFT = 197;
const ALONE = 314;
/** Only shown: nothing can be done with it. */
const SHOWN = 3;
/**
 * What the skill tip calls a skill of rank. The rows in this window mark the same skill with type
 * 2, and tapSkill translates.
 */
const OF_RANK = 3;
/** How the paper rises: from so much below its place, within so many milliseconds. */
const rise = { jades: { below: 47, time: 500 }, others: { below: 157, time: 300 } } as const;

/** A hero who is not the player's own, with all that others may see of him. The arrows walk through those who came with him. */
export class OthersHeroFV extends BaseWin<typeof OthersHeroSkin> {
  static override skin: object = OthersHeroSkin;

  protected _allHero: OtherHero[] = [];
  /**
   * Has to point into _allHero, as _heroData does not check it: openView and walk keep it in
   * range.
   */
  protected _index = 0;
  protected _playerInfo!: HeroOwner;
  /** The page that was shown last. */
  private tabindex = -1;

  /**
   * Listeners are added once and look up _heroData when tapped, so they need no renewal when the
   * hero changes.
   */
  override initUI(): void {
    super.initUI();
    const { ui } = this;
    this.addTouchEvent(ui.goBackBtn, () => this.goBack());
    this.addTouchEvent(ui.rightBtn, () => this.walk(1));
    this.addTouchEvent(ui.leftBtn, () => this.walk(-1));
    this.addTouchEvent(ui.btnDiscuss, () => Vopen('HeroDiscussView', this._heroData));
    this.addTouchEvent(ui.btnGuide, () => HeroGuideWin.show(this._heroData));
    this.addTouchEvent(ui.btnAct, () => this._playerInfo.act?.go());
    this.addTouchEvent(ui.grpCamp, ({ stageX: x, stageY: y }) => Vopen('HeroCampView', this.shownCamp, { x, y }));
    this.addTouchEvent(ui.grpCareer, ({ stageX: x, stageY: y }) => Vopen('HeroCareerView', { x, y }));
    this.addTouchEvent(ui.lifeRuneItem, () => this.showRune());
    // A hero without a grid leaves this undefined and nothing opens.
    this.addTouchEvent(ui.gameGirdItem, () => this._heroData.gird_item_info && this.showPiece(this._heroData.gird_item_info));
    this.addTouchList(ui.placeList, ({ item }) => this.tapPlace(item));
    for (const list of [ui.skillList, ui.canonList]) this.addTouchList(list, ({ item }) => this.tapSkill(item));
    this.addEUIEvent(ui.listTab, 'selected', () => this.onToggleChange());
    // Below the name his camp and his career can be tapped.
    for (const part of [ui.rareItem.ui.imgCamp, ui.rareItem.ui.labKind]) DisplayUtils.setVisibleAndLayout(part, false);
    if (AppVars.isMiniGame || AppVars.isH5SDK) {
      // The host has buttons of its own in the upper right corner.
      Object.assign(ui.btnDiscuss, { label: '', scale: 0.7 });
      ui.grpRound.add(ui.btnDiscuss, 0);
      ui.gpRank.x = 500;
    }
  }

  override open(owner: HeroOwner, index = 0, _unused?: unknown): void {
    super.open();
    this.openView(owner, index);
  }

  /**
   * Tweens, timers and the hero's voice would otherwise run on after the window has gone.
   */
  override close(): void {
    super.close();
    const { bottomGroup, gpRank } = this.ui;
    for (const part of [bottomGroup, gpRank]) Tween.stop(part);
    TimerMgr.ins().removeAll(this);
    SoundMgr.ins().stopHeroEffect();
  }

  /** The hero in front. */
  protected get _heroData(): OtherHero {
    return this._allHero[this._index]!;
  }

  protected openView(owner: HeroOwner, index: number): void {
    const { grpOwner, grpTry, comHead, labOwner, timeLeft, leftBtn, rightBtn, listTab, btnAct } = this.ui;
    const { Heros, Photo = 0, Name = '', HeadFrame, isTrial, act } = owner;
    // Comes before anything is stored, because the lines below take for granted that there is a
    // hero in front.
    if (!Heros.length) return this.closeSelf();
    this._playerInfo = owner;
    this._allHero = Heros.map((one) => InformationModel.ins().setHeroAttr(one));
    // An index without a hero starts at the front: 5 in a list of three becomes 0.
    this._index = Heros[index] ? index : 0;
    // No page has this number, so the first one shown counts as new.
    this.tabindex = -1;
    grpOwner.visible = !isTrial;
    grpTry.visible = !!isTrial;
    if (isTrial) {
      // Needs _allHero and _index from above, since _heroData is built from them.
      const { trialEndTime = 0 } = this._heroData;
      // The countdown is hidden once the end has passed, and also where no end is given, as that
      // counts as 0.
      timeLeft.visible = trialEndTime > GameSceneModel.ins().serverTime;
      timeLeft.until(trialEndTime);
    } else {
      comHead.setHeadPhoto(Photo, HeadFrame);
      labOwner.text = Name;
    }
    btnAct.label = act?.label ?? '';
    DisplayUtils.setVisibleAndLayout(btnAct, !!act);
    leftBtn.visible = rightBtn.visible = Heros.length > 1;
    // Emptied so that refreshTabs sees a difference and sets up the pages again, even if they are
    // the same as at the last opening.
    listTab.rows.replaceAll([]);
    this.refreshView();
  }

  // Walking

  private walk(step: number) {
    // Adding count keeps the remainder from going negative: with three heroes, a step back from 0
    // gives (0 - 1 + 3) % 3 = 2, and a step on from 2 gives 0.
    const count = this._allHero.length, index = (this._index + step + count) % count;
    // Asked with the new index while _index still holds the old one, so this window stays as it is
    // when another takes over.
    if (this.changeTrialHero(index)) return;
    this._index = index;
    this.refreshView(true);
  }

  /** Does a window of another kind take over from here? */
  protected changeTrialHero(_index: number): boolean {
    return false;
  }

  protected goBack(): void {
    this.closeSelf();
  }

  // What it shows

  private get page(): number {
    // While nothing is selected, as after the tabs were emptied, the state page counts as open.
    return this.ui.listTab.selectedItem ?? HeroPage.state;
  }

  protected refreshView(isMove = false): void {
    // Tips and rows ask there who is looked at.
    Object.assign(InformationModel.ins(), { currentAllHeroInfo: this._allHero, selectedIndex: this._index });
    this.ui.heroAttr.setData(this._heroData, true);
    this.refreshSomeThing();
    this.refreshSkillView();
    this.refreshRank();
    // Has to come before refreshEquipView: it may move to another page, and the lists are filled
    // for the page that is open then.
    this.refreshTabs();
    this.refreshEquipView();
    this.playtween(isMove);
  }

  /** Who has no canon or no soul disk has no page for it. */
  private refreshTabs() {
    const { listTab } = this.ui, lacks: number[] = [];
    if (!this.canon.length) lacks.push(HeroPage.rare);
    if (!this._heroData.GodPlateGrade) lacks.push(HeroPage.soulDisk);
    const pages = Object.values(HeroPage).filter((page) => !lacks.includes(page));
    // Compared as joined text. The same pages leave the tabs alone, so walking between such heroes
    // keeps the page the player is on.
    if (`${pages}` === `${listTab.rows.items}`) return;
    // Read before the rows are replaced, as the selection belongs to the old rows.
    const { page } = this;
    listTab.rows.replaceAll(pages);
    // indexOf gives -1 for a page that this hero lacks, and max turns that into the first tab.
    listTab.selectedIndex = Math.max(0, pages.indexOf(page as 0));
    this.showPage();
  }

  private refreshSomeThing() {
    const { rareItem, scoreTitle, bgImg, air, voiceTag, imgCamp, labCamp, imgCareer, labCareer, labInfo } = this.ui, hero = this._heroData;
    const { HeroNo, FashionNo, Rare, Grade, LinkCamp, config } = hero, camp = config?.Camp ?? 0, career = config?.Career ?? 0;
    scoreTitle.initView(hero);
    // The name plate gets a fresh record with just number, rank, level and linked camp, not the
    // other player's whole hero.
    rareItem.setHero(Object.assign(new HeroItemInfo(HeroNo), { Rare, Grade, LinkCamp }));
    // com_camp_bai_{1,2,3,4,5,6,8,9}_png com_career_bai_{1..4}_png
    imgCamp.source = `${HERO_CAMP_WHITE}${this.shownCamp}_png`;
    labCamp.text = Lang.HERO_CAMP_NAME2[camp - 1] ?? HeroConfigsHelper.getCampName(camp);
    imgCareer.source = `com_career_bai_${career}_png`;
    // Careers count from 1; a missing one looks up index -1 and ends as an empty text.
    labCareer.text = [Lang.HERO_CAREER1, Lang.HERO_CAREER2, Lang.HERO_CAREER3, Lang.HERO_CAREER4][career - 1] ?? '';
    labInfo.text = config?.Info ?? '';
    bgImg.source = HeroHelper.getHeroBg(HeroNo, FashionNo);
    air.camp = camp;
    voiceTag.showHero(hero);
    this.setHeroImage();
  }

  /** A void hero on trial counts for the camp of whom he is bound to, a linked one for the camp that he was given. */
  private get shownCamp(): number {
    const { config, isTrial, BingNormalSId, Camp } = this._heroData, own = config?.Camp ?? 0;
    // Both exceptions hold on trial only. Where the bound hero yields no camp, the hero's own one
    // stays.
    if (isTrial && own === HeroCamp.VOID && BingNormalSId) return HeroModel.ins().getCampById(BingNormalSId) || own;
    return isTrial && own === HeroCamp.LINKED ? (Camp ?? own) : own;
  }

  private setHeroImage() {
    const { HeroNo, FashionNo = 0 } = this._heroData;
    this.ui.effect.show(HeroNo, FashionNo);
  }

  private refreshRank() {
    const { gpRank, labRank } = this.ui, { Rank = 0 } = this._heroData;
    // Without a rank it is 0 and the label stays hidden, as it does from 101 on.
    gpRank.visible = Rank >= 1 && Rank <= LAST_RANK;
    labRank.text = `排名 ${Rank}`;
  }

  // Skills

  private refreshSkillView() {
    const { skillList, canonList } = this.ui, hero = this._heroData, skills = skillsOf(hero);
    const ofRank = Conf.HeroSkillDes[hero.config?.RareSkillGroup ?? 0];
    // The skill of his rank goes last and is marked 2, by which tapSkill knows it from the others;
    // without a row in the table it is left out.
    skillList.rows.replaceAll([...skills, ...(ofRank ? [this.skillRow(ofRank, 2)] : [])]);
    canonList.rows.replaceAll(this.canon);
  }

  private skillRow(skillConfig: HeroSkill['skillConfig'], type: 1 | 2 = 1): HeroSkill {
    return { heroId: this._heroData.Id, redIndex: 0, skillConfig, type };
  }

  /** The skills of his canon, place by place. */
  private get canon(): HeroSkill[] {
    const { HeroNo: heroNo, Id: heroId, magic_info: info, config } = this._heroData;
    // Worked out anew at each reading, from his own canon data, so there is no stored copy to
    // refresh after a walk.
    const { magicSkillD2: skills } = new MagicCanonInfo({ heroNo, heroId, magicNo: config?.MagicNo ?? 0, info }).setMagicD();
    return skills.flatMap((skill) => {
      const row = Conf.HeroSkillDes[skill?.skillNo ?? 0];
      // Places without a known skill drop out, so an empty list means that there is no page for
      // the canon.
      return row ? [this.skillRow(row)] : [];
    });
  }

  private tapSkill({ skillConfig, type }: HeroSkill) {
    const { Grade, Rare: rare } = this._heroData, skillNo = skillConfig.SkillLv[0]?.SkillNo ?? 0;
    // Ordinary skills are shown at the hero's level with his rank beside it; for the skill of
    // rank, the rank itself is the level.
    Vopen('CmnSkillTip', type === 1 ? { type, lv: Grade, rare, skillNo } : { type: OF_RANK, lv: rare, skillNo });
  }

  // Pages

  private onToggleChange() {
    // Visibility first, then contents. The arrival plays only if the page differs from the one
    // that arrived last, so a second tap on the open tab does not repeat it.
    this.showPage();
    this.refreshEquipView();
    if (this.page !== this.tabindex) this.playtween();
  }

  private showPage() {
    const { placeList, artList, grpUsual, grpCanon, imgSoul, comSoul, bottomGroup } = this.ui, { page } = this;
    artList.visible = page === HeroPage.potential;
    // placesOf has an entry for each page with places to wear things; the other pages hide the
    // list.
    placeList.visible = !!placesOf[page];
    grpCanon.visible = page === HeroPage.rare;
    grpUsual.visible = !grpCanon.visible;
    // It lies among the stars, where the hero stands else.
    imgSoul.visible = comSoul.visible = page === HeroPage.soulDisk;
    bottomGroup.visible = !comSoul.visible;
  }

  protected refreshEquipView(): void {
    const { placeList, artList, comSoul } = this.ui, hero = this._heroData, { page } = this;
    // A page without places empties the list, so nothing of the page before stays behind.
    placeList.rows.replaceAll(placesOf[page]?.(hero) ?? []);
    artList.rows.replaceAll(page === HeroPage.potential ? artsOf(hero) : []);
    // Filled only when its page is open; a change of tab comes through here again, so it is not
    // missed.
    if (page === HeroPage.soulDisk) comSoul.initView(hero);
    this.refreshOwnThings();
  }

  /** What only heroes of high ranks have. */
  private refreshOwnThings() {
    const { lifeRuneItem, gameGirdItem } = this.ui, { HeroNo, life_info, gird_item_info: grid, config } = this._heroData;
    const isHere = this.page === HeroPage.potential, rune = Conf.LifeRuneData[life_info?.rune_no ?? 0];
    // Being listed in the unlock table is enough: a hero who could have a rune but has none shows
    // the place greyed.
    lifeRuneItem.visible = isHere && HeroNo in Conf.LifeRuneUnlock;
    lifeRuneItem.left = grid ? LEFT : ALONE;
    lifeRuneItem.icon = rune ? PathUtil.getIconPath(rune.ItemNo) : 'icon/funcicons/runes.png';
    // life_info! relies on the rune table having no row 0, the number that stands in when
    // life_info is missing.
    lifeRuneItem.label = rune ? `${rune.Name} ${life_info!.grade}级` : '本命神通';
    lifeRuneItem.greyed = !rune;
    // Counts the highest rank he can reach, not the one he has now.
    gameGirdItem.visible = isHere && !!grid && (config?.MaxRare ?? 0) >= GRID_RANK;
    if (grid) gameGirdItem.icon = PathUtil.getIconPath(grid.ItemNo);
  }

  private showRune() {
    const { Id: hero_id, life_info } = this._heroData, row = Conf.LifeRuneData[life_info?.rune_no ?? 0];
    if (row) Vopen('TipLifeRune', { hero_id, ItemNo: row.ItemNo, Streng: life_info!.grade, lifeRuneNo: life_info!.rune_no });
  }

  private tapPlace({ piece }: WornPlace) {
    if (piece) this.showPiece(piece);
  }

  /** To the tip it is nobody's: there is nothing to be done with it. */
  private showPiece(piece: NonNullable<WornPlace['piece']>) {
    // A copy, so the piece the hero wears keeps its own Id and wearer.
    const shown = { ...piece, Id: 0, WearId: '' };
    if (Conf.ItemData[piece.ItemNo]?.SubKind === ItemSubKind.EXCLUSIVE) Vopen('TipExclusiveEqu', shown, SHOWN);
    else TipWin.showItemTips(shown, false);
  }

  // How it arrives

  @delayFrame(1)
  private playtween(isMove = false): void {
    const { ui, page } = this;
    // The call runs a frame late, and the window may have left the stage by then.
    if (!this.stage) return;
    // Noted when the arrival really runs, with the page open at that moment and not the one at the
    // time of the call.
    this.tabindex = page;
    // This page stays still, rank label included.
    if (page === HeroPage.godEquip) return;
    Tween.stop(ui.gpRank);
    if (AppVars.isMiniGame || AppVars.isH5SDK) ui.gpRank.alpha = 1;
    else Tween.of(ui.gpRank).set({ alpha: 0 }).to({ alpha: 1 }, 300);
    const list = page === HeroPage.potential ? ui.artList : ui.placeList;
    // On the jade page the rows stay in place when walking from hero to hero; elsewhere they land
    // each time. Items that have no row yet are skipped.
    if (page !== HeroPage.soulJade || !isMove) landInTurn(list.rows.items.flatMap((_, i) => list.rowAt(i) ?? []));
    if (page === HeroPage.potential) landInTurn([ui.lifeRuneItem, ui.gameGirdItem]);
    // The paper follows the same rule: jades rise when the page is opened and rest while walking.
    if (page !== HeroPage.soulJade) this.panelAni(rise.others);
    else if (!isMove) this.panelAni(rise.jades);
  }

  private panelAni({ below, time }: { below: number; time: number }) {
    const { bottomGroup } = this.ui;
    // A quick change of page can come while the paper is still rising, and two tweens would pull
    // at the same values.
    Tween.stop(bottomGroup);
    // Starts faint and low, for jades 47 below BAR, and ends at BAR itself, so the resting place
    // does not depend on where a stopped tween left it.
    Tween.of(bottomGroup).set({ alpha: 0.3, bottom: BAR - below }).to({ alpha: 1, bottom: BAR }, time, 'sineOut');
  }
}
