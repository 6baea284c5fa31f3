/*
 * Lets the player choose the hero or spirit to summon for, on two tabs of one list. A tap only
 * stores the number in the model as its "down" number; confirm reads it from there and sends it.
 * Changing the tab or closing resets that number to 0, so a choice that was dropped cannot be sent
 * later. The heroes pass through the camp filter, which calls showHeroes back, while the spirits
 * are listed directly.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { across } from '../../ui/kit/look';
import type { DrawCard } from '../theme/links/ThemeDrawsData';
import type { Pick } from '../theme/PickRow';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';
import { heartIcon } from './heartIcon';
import { heartRed } from './heartRed';

/**
 * These are positions in the tab row, so they must keep to the order of Lang.LIMITED_POP_TAB.
 */
const [HEROES, SPIRITS] = [0, 1];
/** New ones stand before old ones, then one camp after another. */
const CAMPS = [5, 6, 1, 2, 3];
/**
 * Space left under the list: 214 keeps clear of the camp filter, which starts at 130, and 134
 * gives the list 80 more when the filter is hidden.
 */
const [FILTERED, ALL] = [214, 134];

interface Heart extends Pick {
  readonly no: number;
}

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '选择心愿', parts: {
      cmnTab: { is: 'BoxTabs', ...across, top: 78 },
      scroll: { is: 'ListBox', ...across, top: 156, bottom: FILTERED, empty: '没有合适的英雄', parts: {
        list: { is: 'List', rowClass: 'PickRow', grid: { columns: 3, gap: 14, gapY: 14, pad: { left: 4, top: 6, bottom: 6 } } },
      } },
      campTab: { is: 'ComCampCarRarTab', midX: 0, bottom: 130 },
      btnNo: { is: 'BlueButton', left: 70, bottom: 34 },
      btnOk: { is: 'GoldButton', right: 70, bottom: 34 },
    },
  },
} satisfies Parts;

/** The player chooses the hero or the spirit that he summons for. */
export class LimitedTimePopView extends ThemeActBaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { cmnTab, list, btnNo, btnOk } = this.ui;
    btnNo.label = Lang.CANCEL;
    btnOk.label = Lang.CONFIRM;
    this.addTouchEvent(btnNo, () => this.closeSelf());
    this.addTouchEvent(btnOk, () => this.confirm());
    // Nothing is sent on a tap; the number waits in the model until it is confirmed.
    this.addTouchList<Heart>(list, ({ item }) => this._model.setDownNo(item.no));
    this.addEUIEvent(cmnTab, 'selected', ({ data }) => this.showTab(data));
  }

  /**
   * The filter must have its heroes and its callback before showTab asks it to call back. The
   * window opens on the spirits if the present choice is one of them, otherwise on the heroes.
   */
  override open(): void {
    super.open();
    const { cmnTab, campTab, scroll } = this.ui, { hinfo = [], einfo = [], elf_no } = this.info, hasSpirits = einfo.length > 0;
    campTab.setHeros(hinfo.map(({ hero_no }) => HeroItemInfo.getHeroItemData(hero_no)));
    campTab.setClickCallBackFun(new CallFunc(this.showHeroes, this));
    cmnTab.rows.replaceAll(Lang.LIMITED_POP_TAB.map((title) => ({ title })));
    cmnTab.visible = hasSpirits;
    // Without spirits the tabs are hidden, and the list moves up from 156 to 84 to take their
    // place.
    if (!hasSpirits) scroll.top = 84;
    cmnTab.selectedIndex = einfo.some((spirit) => spirit.elf_no === elf_no) ? SPIRITS : HEROES;
    this.showTab(cmnTab.selectedIndex);
  }

  override close(): void {
    super.close();
    this._model.setDownNo(0);
  }

  /**
   * Before the data has come this is an empty object, so each reader gives its own defaults.
   */
  private get info(): Partial<DrawCard> {
    return this._model.getDrawCardInfo() ?? {};
  }

  private showTab(tab: number) {
    const { campTab, scroll } = this.ui, isHeroes = tab === HEROES;
    // This has to come before the lists are built: showSpirits may set the number again, and a
    // hero tapped on the other tab must not be confirmed from here.
    this._model.setDownNo(0);
    campTab.visible = isHeroes;
    scroll.bottom = isHeroes ? FILTERED : ALL;
    // The filter calls showHeroes with the heroes that it lets through.
    if (isHeroes) campTab.callBackAgain();
    else this.showSpirits();
    this.endRed();
  }

  /** The player has seen what it called him for. */
  private endRed() {
    // The number is worked out by heartRed, as for the slot in LimitedTimeDrawView, so both speak
    // of the same red point. The message goes out only while that point is there.
    const { act_type, actsub_type } = this.tabInfo, red = heartRed(this._model.getThemeActivityViewByType(act_type, actsub_type));
    if (RedPointModel.ins().getRPByNo(red)) RedPointCtrl.ins().sendDelRPMsg(red);
  }

  /**
   * A new hero of camp 3 stands before an old one of camp 5. Among old ones camp 6, at index 1 of
   * CAMPS, stands before camp 2, at index 3. A hero already tapped stays chosen when the filter
   * changes; before any tap it is the present one.
   */
  private showHeroes(heroes: readonly HeroItemInfo[]) {
    const { newlyheros = [], hero_no = 0 } = this.info, campOf = (no: number) => CAMPS.indexOf(Conf.HeroData[no]?.Camp ?? 0);
    const order = (a: number, b: number) => Number(newlyheros.includes(b)) - Number(newlyheros.includes(a)) || campOf(a) - campOf(b);
    this.showHearts(heroes.map(({ HeroNo }) => HeroNo).sort(order), newlyheros, this._model.getDownNo() || hero_no);
  }

  /** The present one counts as chosen again. */
  private showSpirits() {
    const { einfo = [], newlyelfs = [], elf_no = 0 } = this.info, isNew = (no: number) => Number(newlyelfs.includes(no));
    const spirits = einfo.toSorted((a, b) => isNew(b.elf_no) - isNew(a.elf_no) || a.no - b.no).map((spirit) => spirit.elf_no);
    // Storing the present spirit lets confirm send it without a tap. Heroes differ: unless one is
    // tapped, the number stays 0 and confirm sends nothing.
    if (spirits.includes(elf_no)) this._model.setDownNo(elf_no);
    this.showHearts(spirits, newlyelfs, elf_no);
  }

  /**
   * Fills the list for both tabs, from the top. Numbers without an icon get no row.
   */
  private showHearts(hearts: readonly number[], fresh: readonly number[], chosen: number) {
    const { list, scroll } = this.ui;
    EuiUtils.stopTo0(scroll);
    list.rows.replaceAll(hearts.flatMap((no): Heart[] => {
      const item = heartIcon(no);
      // Only entries of the type item get a look function, which opens the spirit preview; for
      // others the spread of false adds nothing.
      const look = item?.PropType === 'item' && { look: () => void Vopen('SpiritPreview', no) };
      return item ? [{ no, item, isNew: fresh.includes(no), ...look }] : [];
    }));
    list.selectedIndex = hearts.indexOf(chosen);
  }

  /**
   * The number must be read before closeSelf, as close sets it back to 0. With nothing chosen the
   * window just closes.
   */
  private confirm() {
    const { _model, _ctrl, tabInfo } = this, no = _model.getDownNo();
    if (no > 0) _ctrl.requestDrawCardSelectHero(_model.getThemetId(), tabInfo.tab_no, no);
    this.closeSelf();
  }
}
