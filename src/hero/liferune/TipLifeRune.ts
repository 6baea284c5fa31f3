/*
 * Shows the life rune of a hero as a tip with a menu, or lets him choose one when there is no
 * grade for the level handed in. Menu clicks activate a rune or open the windows for reset,
 * upgrade and exchange. Server answers reach the model first, and readAgain then opens the tip
 * afresh from there.
 */
import { EleDesc } from '../../bag/tips/EleDesc';
import { TipBase } from '../../bag/tips/TipBase';
import { typeLine } from '../../bag/tips/tipLines';
import type { MenuButton } from '../../bag/tips/EleBtnMenu';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';
import { TipWin } from '../../bag/TipWin';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { LifeRuneChoice } from './LifeRuneChoice';
import { LifeRuneCtrl } from './LifeRuneCtrl';
import { type LifeRune, LifeRuneHelper } from './LifeRuneHelper';
import { LifeRuneResetView } from './LifeRuneResetView';

/**
 * Both numbers are handed to LifeRuneUpGradeView as its mode, so they have to agree with the one
 * it compares against.
 */
const UPGRADE = 0;
const EXCHANGE = 1;

/** Says what the life rune of a hero does; who has none chooses one here. */
export class TipLifeRune extends TipBase {
  override menuLine = true;
  private rune!: LifeRune;
  /**
   * Filled only when the tip offers runes to choose from; activate does nothing without it.
   */
  private choice: LifeRuneChoice | null = null;

  override initUI(): void {
    super.initUI();
    // The methods are taken from the model as keys to observe and are not called here. An exchange
    // is missing because its window opens the tip again itself.
    const { postLifeRuneAll, postLifeRuneUpdate } = LifeRuneCtrl.ins().getModel();
    for (const news of [postLifeRuneAll, postLifeRuneUpdate]) this.observe(news, this.readAgain);
  }

  /** With the rune of a hero, or at level 0 with the first one that he could have. */
  override parseParam(args: readonly unknown[]): void {
    super.parseParam(args);
    this.rune = args[0] as LifeRune;
  }

  override setView(): void {
    super.setView();
    const { menu_active, menu_liferune_reset, menu_liferune_exchange, menu_liferune_full, menu_upgrade2 } = TipWin.TipMenuList;
    const { hero, rune: { lifeRuneNo, Streng } } = this;
    // Undefined when the level has no grade row, and that decides between the two forms of the
    // tip.
    const shown = LifeRuneHelper.setLifeRuneInfo(lifeRuneNo, Streng);
    if (shown) {
      this.addAttr({ attr: AttrUtil.getAttrArr(shown.level.Attrs) });
      this.addLine();
      this.addScrollGroup(new EleDesc(LifeRuneHelper.setSkillDes(shown)));
      // Looking one level ahead finds the end: with ten levels, level 10 finds no 11, and the full
      // entry takes the place of the upgrade.
      const isFull = !LifeRuneHelper.setLifeRuneInfo(lifeRuneNo, Streng + 1);
      this.showMenu([aside(menu_liferune_reset), aside(menu_liferune_exchange), isFull ? menu_liferune_full : menu_upgrade2]);
    } else if (hero) {
      // The runes are offered at level 1, the one whose cost LifeRuneChoice shows and which an
      // activation brings.
      this.choice = new LifeRuneChoice(LifeRuneHelper.getHeroActiveLifeRune(hero.HeroNo, 1));
      this.addScrollContent(this.choice);
      this.showMenu([menu_active]);
    }
  }

  override setName(): void {
    const { Streng, lifeRuneNo } = this.rune;
    // Level 0 means that nothing has been activated, so the general title stands in for a rune
    // name.
    this.ui.labName.text = Streng ? `${Conf.LifeRuneData[lifeRuneNo]?.Name}　${Streng}级` : '本命神通';
  }

  override setInfo(): void {
    this.setInfos([typeLine('本命神通'), { title: '英雄：', text: Conf.HeroData[Conf.LifeRuneData[this.rune.lifeRuneNo]?.HeroNo ?? 0]?.Name ?? '' }]);
  }

  /** Nobody changes the rune of another player's hero. */
  override judgeMenuItem(): boolean {
    return !!this.hero;
  }

  /**
   * A full rune disables its button, but a hero of too low a rank only greys his. That tap still
   * has to arrive, because activate answers it with the rank he needs.
   */
  override onRefreshMenuItem(button: MenuButton, { btnName }: { btnName: string }): void {
    if (btnName === 'menu_liferune_full') button.enabled = false;
    if (btnName === 'menu_active') button.greyed = !this.isOpen;
    if (btnName === 'menu_active' || btnName === 'menu_upgrade2') button.red = HeroModel.ins().getRedPoint(8, this.rune.hero_id);
  }

  /**
   * Activation returns before the base handler and leaves the tip standing: a refused request can
   * be tried again, and a granted one refills the tip through readAgain. The other entries open a
   * window of their own.
   */
  override onMenuBtnsClick(btnName: string): void {
    if (btnName === 'menu_active') return this.activate();
    super.onMenuBtnsClick(btnName);
    if (btnName === 'menu_liferune_reset') Vopen(LifeRuneResetView, this.rune);
    else Vopen('LifeRuneUpGradeView', this.rune, btnName === 'menu_liferune_exchange' ? EXCHANGE : UPGRADE);
  }

  /** It has been activated, or all are told anew. */
  private readAgain() {
    const rune = LifeRuneCtrl.ins().getModel().getSerLifeRune(this.rune.hero_id);
    // While the model has no rune for the hero, the tip and the choice made in it stay as they
    // are.
    if (rune) this.open(rune);
  }

  private get hero() {
    // Undefined for a hero who is not among the player's own; menu and activation both rely on
    // that.
    return HeroModel.ins().heroInfo[this.rune.hero_id];
  }

  private get isOpen(): boolean {
    return !!this.hero && LifeRuneHelper.isOpen(this.hero);
  }

  private activate() {
    const { hero, choice } = this;
    if (!hero || !choice) return;
    const { Rare = 0 } = Conf.LifeRuneUnlock[hero.HeroNo] ?? {};
    if (!this.isOpen) return Toast.popTip(`英雄达到${HeroConfigsHelper.getRareName(Rare)}品阶后可激活`);
    // A short cost already leads the player to its sources inside isShort, so nothing more happens
    // here.
    if (!choice.isShort()) LifeRuneCtrl.ins().sendActivateLifeRune(hero.Id, choice.chosen.runeNo);
  }
}

/** What the player does besides: only one button is golden. */
const aside = (entry: TipMenuEntry): TipMenuEntry => ({ ...entry, skin: 'Com1Btn2SmallSkin' });
