/*
 * Drives the window with the two tabs. The recommended heroes are filled in once, when the window
 * is set up; the line-up page is rebuilt by showHeroes after a choice and after changes to heroes,
 * line-up, equipment or opened features. The chosen hero is kept in the model by his id, so he
 * stays chosen when the line-up changes its order.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { BagModel } from '../../bag/BagModel';
import { HeroModel } from '../HeroModel';
import { RoleModel } from '../../role/RoleModel';
import { ActivateModel } from '../../gate/ActivateModel';
import { BecomeStrongerCtrl } from './BecomeStrongerCtrl';
import { BecomeStrongerSkin } from './BecomeStrongerSkin';
import { growthsOf } from './growths';

/** Its tabs, as those name them who open it. */
const GROWTH = 1;

/** Where the heroes of the line-up can still grow, and which others are worth winning. */
export class BecomeStrongerWin extends BaseWin<typeof BecomeStrongerSkin> {
  static override skin = BecomeStrongerSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private readonly model = BecomeStrongerCtrl.ins().getModel();

  override initUI(): void {
    super.initUI();
    const { tabs, heroes, recommended } = this.ui;
    const hero = HeroModel.ins(), gate = ActivateModel.ins();
    this.addEUIEvent(tabs, 'selected', this.showTab);
    this.addTouchList(heroes, ({ item }: { item: { Id: number } }) => this.choose(item.Id));
    // Lower Sort values come first. The keys of the table are strings, so the hero number is
    // turned back into a number for the rows.
    const ranked = Object.entries(Conf.RecommendHeroData).sort(([, a], [, b]) => a.Sort - b.Sort);
    recommended.rows.replaceAll(ranked.map(([no, { isHeXin }]) => ({ HeroNo: Number(no), isHeXin: !!isHeXin })));
    this.refreshOn(
      this.showHeroes, ...hero.on('HERO_PROP_CHANGE', 'HERO_GRADE_CHANGE', 'HERO_DEL_BAKC'), ...RoleModel.ins().on('BATTLE_CHANGE_UPDATE'),
      ...BagModel.ins().on('BAG_EQUIP_INFO_CAHNGE'), gate.postFuncOpenList,
    );
  }

  override open(tab = GROWTH): void {
    super.open();
    // Callers count tabs from 1 and the tab bar from 0: tab 2 becomes index 1.
    this.ui.tabs.selectedIndex = tab - GROWTH;
    // Called outright, so that the right page shows without relying on the 'selected' event.
    this.showTab();
  }

  private showTab() {
    const { tabs, grpGrow, grpHeroes } = this.ui;
    // An index of -1, with no tab selected, shows the growth page too.
    grpGrow.visible = tabs.selectedIndex <= 0;
    grpHeroes.visible = !grpGrow.visible;
  }

  private choose(id: number) {
    // The id has to be stored first, because showHeroes finds the hero through it.
    this.model.selHeroId = id;
    this.showHeroes();
  }

  private showHeroes() {
    const { heroes, list, lblHero, lblPower } = this.ui, { model } = this;
    const index = model.getIndex(), hero = model.heroes[index];
    // Writes back whom getIndex settled on. If the chosen hero has left the line-up, that is the
    // first one; with an empty line-up the id becomes 0, the texts are cleared and the list is
    // emptied.
    model.selHeroId = hero?.Id ?? 0;
    heroes.rows.replaceAll(model.heroes);
    heroes.selectedIndex = index;
    lblHero.text = hero?.config?.Name ?? '';
    lblPower.text = hero ? `${Lang.SCORE}${CommonUtils.transNum(hero.Score)}` : '';
    list.rows.replaceAll(hero ? growthsOf(hero) : []);
  }
}
