/*
 * Shows the rune pages of the current hero and lights their slots. ImmortalModel holds the page,
 * the chosen slot and the heroes picked as payment; taps mostly change the model, and its posts
 * bring the redraw. A new page runs refView, a new slot refreshAct, and a change of picks or bag
 * just refreshCost. Lighting sends the picks to the server through ImmortalCtrl, and wasLit
 * redraws when the answer is posted.
 */
import { BagModel } from '../../bag/BagModel';
import { grid, type RowTap } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { HeroUpRareCostItem } from '../../records/HeroUpRareCostItem';
import { HeroRareModel } from '../rare/HeroRareModel';
import { ImmortalCtrl } from './ImmortalCtrl';
import { ImmortalHelper, type RuneCost } from './ImmortalHelper';
import { ImmortalModel, type RuneSlot } from './ImmortalModel';
import { ImmorTalWenActViewSkin } from './ImmorTalWenActViewSkin';
import { PAGES, SLOTS } from './ranks';

const HELP = 179;

/** The rune pages of the hero whom the player looks at. */
export class ImmorTalActRuneView extends BaseTabPane<typeof ImmorTalWenActViewSkin> {
  static override skin: object = ImmorTalWenActViewSkin;
  private readonly model = ImmortalModel.ins();
  private hero!: HeroItemInfo;
  private costArr: readonly RuneCost[] = [];
  /** The cards that can stand for heroes, by hero number and star rank: each piece stays the same while one slot is chosen. */
  private universalCards: Record<string, HeroUpRareCostItem[]> = {};

  override onAdded(): void {
    const { model, ui } = this, hero = HeroModel.ins().currentHeroInfo;
    // Nothing is wired up without a hero, so the handlers below can rely on `hero`.
    if (!hero) return;
    this.hero = hero;
    ui.comTopView.setTitScoure('img_biaoti_td_ysz_png');
    ui.comTopView.ui.btnHelp.visible = true;
    this.hearTouches();
    this.observe(model.postSellWenId, this.refView);
    this.observe(model.postSellectRune, this.refreshAct);
    this.observe(model.postLightRuneBack, this.wasLit);
    this.observe(model.postRuneResetBack, this.refView);
    const choices = [model.postChangeSelectHero, model.postDelSelectHero, model.postresertSelectData];
    this.refreshOn(this.refreshCost, ...choices, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    this.refreshOn(this.showScore, ...HeroModel.ins().on('HERO_PROP_CHANGE'));
    model.disImmorDa(model.ImmortalHeros[hero.Id]);
    // Comes after the observers are in place, so that whatever it posts is heard.
    model.setRuneAi(hero.Id);
  }

  override onRemoved(): void {
    super.onRemoved();
    // Written straight to the fields, without the posting methods, as the pane is leaving. The
    // picks are emptied too, so they don't carry over to the next hero.
    Object.assign(this.model, { sellWenId: null, selRune: null });
    this.model.setSellHeroArr([]);
    this.universalCards = {};
  }

  private hearTouches() {
    const { comTopView, imgBack, imgCamp, btnUnlock, btnAttr, btnAltas, btnPrev, btnNext, listCost } = this.ui;
    this.addTouchEvent(comTopView.ui.btnHelp, () => OpenHelp(HELP));
    // A tap on the background drops the chosen slot, which brings the skill panel back.
    this.addTouchEvent(imgBack, () => this.model.postSellectRune(null));
    this.addTouchEvent(btnUnlock, this.light);
    this.addTouchEvent(btnAttr, this.showAttrs);
    this.addTouchEvent(btnAltas, () => Vopen('ImmorTalAtalsMainView'));
    this.addTouchEvent(btnPrev, this.showPrev);
    this.addTouchEvent(btnNext, this.showNext);
    this.addTouchEvent(imgCamp, ({ stageX: x, stageY: y }) => {
      SoundMgr.ins().playSoundById(SoundId.TAP);
      Vopen('HeroCampView', this.hero.config?.Camp, { x, y });
    });
    this.addTouchList(listCost, ({ row }: RowTap<RuneCost>) => {
      SoundMgr.ins().playSoundById(SoundId.TAP);
      if (row.data.Type === 'hero') this.openPicker(row.data);
    });
  }

  private get set(): number {
    return this.hero.config?.ImmRuneNo ?? 0;
  }

  /** The lit slots of a page. */
  private litOn(page: number): number {
    // Pages count from 1 but the array from 0. A hero or page without a record has 0 lit slots.
    return this.model.ImmortalHeros[this.hero.Id]?.runes[page - 1]?.slots.length ?? 0;
  }

  // The page

  private refView() {
    const { ui, model: { sellWenId: page } } = this;
    // No page is chosen once the pane has reset the model.
    if (!page) return;
    this.universalCards = {};
    // bg_dengshen_shenyin{1..4}_jpg img_dengshen_shenyin_{1..4}_png
    ui.imgBack.source = `bg_dengshen_shenyin${page}_jpg`;
    ui.imgName.source = `img_dengshen_shenyin_${page}_png`;
    ui.imgCamp.source = `com_camp_${this.hero.config?.Camp ?? 0}_png`;
    ui.btnPrev.visible = page > 1;
    ui.btnNext.visible = page < PAGES;
    this.showScore();
    this.refreshAct();
  }

  private showScore() {
    this.ui.bmFight.initView({ Id: this.hero.Id, Score: ImmortalHelper.getSocreByAttr(ImmortalHelper.getAllWenAttr(this.set, this.hero)) });
  }

  private showPrev() {
    const { sellWenId: page } = this.model;
    if (page && page > 1) this.model.postSellWenId(page - 1);
    else if (this.litOn(PAGES) >= SLOTS) this.model.postSellWenId(PAGES);
  }

  private showNext() {
    const page = this.model.sellWenId ?? 1;
    // A page must be fully lit before the player may go on. The step is `page + 1` below the last
    // page, and on the last one the remainder is 0, which leads to page 1.
    if (this.litOn(page) < SLOTS) Toast.popTip(Lang.IMM_RUNE_LIM1);
    else this.model.postSellWenId((page % PAGES) + 1);
  }

  // The chosen slot

  private refreshAct() {
    const { ui, model: { selRune: rune, sellWenId } } = this;
    ui.wenCom.refresh();
    // The details of a slot and the skill panel take turns. The skill panel is still brought up to
    // date before the early return, so it is right when no slot is chosen.
    ui.gpAct.visible = !!rune;
    ui.gpSkill.visible = !rune;
    ui.skillCom.show(this.set, sellWenId ?? 1, this.litOn(sellWenId ?? 1) >= SLOTS);
    if (!rune) return;
    // Page 1 has no condition. A later page wants at least as many lit slots on the page before it
    // as the table lists for the page itself.
    const mayBeLit = rune.id === 1 || this.litOn(rune.id - 1) >= Object.keys(Conf.ImmortalRune[this.set]?.[rune.id] ?? {}).length;
    // Of the lit label, the unlock button and the limit label exactly one shows: lit, ready to be
    // lit, or held back by the page before.
    ui.labActived.visible = rune.isOpen;
    ui.listCost.visible = !rune.isOpen;
    ui.btnUnlock.visible = !rune.isOpen && mayBeLit;
    ui.labLimit.visible = !rune.isOpen && !mayBeLit;
    // Another slot may ask for other heroes, so the cards built for the last one are dropped.
    this.universalCards = {};
    this.refeshAttrs(rune);
    this.refreshCost();
  }

  /** One that is lit says what it adds, others what they would change. */
  private refeshAttrs({ id, slot, isOpen }: RuneSlot) {
    const { attrs, attrList } = this.ui, rows = ImmortalHelper.getRuneActAttr(this.set, id, slot);
    // One row takes one column, three rows take two columns.
    attrList.arrange = grid({ columns: Math.min(2, rows.length), gap: 16, gapY: 12 });
    attrList.rows.replaceAll(isOpen ? rows : []);
    attrs.show({}, isOpen ? {} : Object.fromEntries(rows.map(({ key, value }) => [key, value])));
  }

  private refreshCost() {
    const { selRune: rune } = this.model;
    const isDark = rune && !rune.isOpen;
    // Without a slot, or with a lit one, the list is empty. The costs are kept in `costArr` so
    // that tellShort can name what is lacking.
    this.costArr = isDark ? ImmortalHelper.getImmorRuneActCost(this.set, rune.id, rune.slot, this.hero.HeroNo, true) : [];
    this.ui.listCost.rows.replaceAll(this.costArr);
  }

  private light() {
    const { selRune: rune, sellectHeroArr } = this.model, { Id, HeroNo } = this.hero;
    if (!rune) return;
    // Checked before anything is sent; a shortage ends here with a hint to the player.
    if (!ImmortalHelper.checkRunePosCan(this.set, rune.id, rune.slot, HeroNo)) return this.tellShort();
    const cards = new Map<number, number>(), ids: number[] = [];
    for (const one of sellectHeroArr) {
      // Heroes go by id, cards by item number and amount: hero 12 and two cards of item 501 become
      // ids [12] and one entry with a cost of 2.
      if (HeroUpRareCostItem.isCostItem(one, true)) cards.set(one.itemNo, (cards.get(one.itemNo) ?? 0) + 1);
      else ids.push(one.Id);
    }
    ImmortalCtrl.ins().sendLightRune(Id, rune.id, rune.slot, ids, [...cards].map(([itemNo, cost]) => ({ itemNo, cost })));
  }

  private tellShort() {
    // Only the first shortage is told. An item opens the window on where to get it, while missing
    // heroes just give a message.
    const short = this.costArr.find(({ hasNum, needNum }) => hasNum < needNum);
    if (short?.Type === 'item') Vopen('ItemGetWayView', short.itemNo);
    else if (short) Toast.popTip(Lang.IMM_RUNE_TIP);
  }

  private wasLit(rune?: RuneSlot) {
    if (!rune) return;
    this.refreshAct();
    this.showScore();
    // Plays after the redraw, on the slot that the message names and not on the one selected in
    // the model.
    this.ui.wenCom.playActive(rune, this.hero.Id);
    this.model.setPosAi();
  }

  private showAttrs() {
    const attrs = ImmortalHelper.getAllWenAttr(this.set, this.hero);
    // A hero without any lit rune that adds something gets a message in place of an empty window.
    if (Object.keys(attrs).length) Vopen('Queen3AttrView', attrs, Lang.IMMRUNE_ATTR_TITLE, true);
    else Toast.popTip(Lang.GODSTAR_ATTR_EMPTY);
  }

  // Heroes for it

  private openPicker({ itemNo, heroRare = 0, needNum }: RuneCost) {
    // A copy, because the picks change in the model while the window is open; this is what an
    // unconfirmed closing puts back.
    const { model } = this, before = [...model.sellectHeroArr];
    // Built once and reused for the same slot, so a second opening offers the very cards that may
    // already be among the picks.
    const cards = (this.universalCards[`${itemNo}_${heroRare}`] ??= HeroRareModel.ins().getUpRareUniversalCard(itemNo, heroRare, 0, false));
    // Only heroes of exactly the wanted rank will do, and the hero whose rune it is can't pay for
    // himself.
    const heroes = HeroModel.ins().getHeroAry(itemNo).filter(({ Rare, Id }) => Rare === heroRare && Id !== this.hero.Id);
    model.setmaxLeng(needNum);
    Vopen('ImmorRunePutInHeView', [...heroes, ...cards], before, needNum, (isSaved) => {
      // A confirmed choice needs nothing more, since the model already holds it.
      if (!isSaved) model.postresertSelectData(before);
    });
  }
}
