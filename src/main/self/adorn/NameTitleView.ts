/*
 * Shows the player's titles in four groups and keeps that order as titles are put on, end or
 * arrive. AdornModel holds the titles, and `sortTitleList` is the one path to the screen: it
 * filters and groups them through `getListData`, hands the result to the model as `shownTitles`,
 * fills the list and scrolls to a worn title. Signals for new data, a changed choice and an ended
 * title all finish in that method. A separate button adds up the attributes of all owned titles.
 */
import type { role } from '../../../../build/types/messages';
import type { Parts, RowTap } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { Attrs } from '../../../records/HeroItemInfo';
import { full } from '../../../ui/kit/look';
import { isShopShown } from '../../../ui/money/isShopShown';
import { Toast } from '../../../ui/toast/Toast';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { AdornCtrl } from './AdornCtrl';
import { AdornModel } from './AdornModel';
import { mayActivate } from './mayActivate';
import type { NameTitle } from './NameTitle';
import { reveal } from './reveal';

const skin = {
  self: { is: 'Self', ...full },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 92, empty: '还没有称号\n在竞技与活动中可以赢得称号', parts: {
    list: { is: 'List', rowClass: 'NameTitleItem', column: { gap: 12, pad: { top: 2, bottom: 8 } } },
  } },
  btnLookAttr: { is: 'BlueButton', midX: 0, bottom: 4, width: 260 },
} satisfies Parts;

/** The titles of the player: what he could unlock, what he wears, what he has, and the others. */
export class NameTitleView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private _nameTitleList: NameTitle[] = [];
  /**
   * A worn title among those listed, or null. `getListData` sets it anew each time and
   * `sortTitleList` then scrolls to it.
   */
  private curUseItem: NameTitle | null = null;
  private _selectIndex = 0;

  override onAdded(): void {
    const { list, btnLookAttr } = this.ui;
    const model = AdornModel.ins();
    btnLookAttr.label = Lang.TITLE_LOOK_ATTR;
    this.addTouchEvent(btnLookAttr, this.onBtnLookAttr);
    this.addEUIEvent(list, 'rowTap', ({ data }: { data: RowTap<NameTitle> }) => this.onTouchHeroItem(data.index));
    this.refreshOn(this.refreshView, ...model.on('REFRESH_NAME_TITLE_VIEW'));
    model.onEv('PAST_NAME_TITLE', this.pastNamteTitle, this);
    this.observe(RoleModel.ins().postUpdateTitleSet, this.updateSet);
    // Asked for after all listeners are set, so that the answer finds them.
    AdornCtrl.ins().requestGetNameTitle();
  }

  override onRemoved(): void {
    super.onRemoved();
    // `sortTitleList` gave the model this list; it is taken back here because the pane no longer
    // shows it.
    AdornModel.ins().shownTitles = null;
  }

  refreshView(): void {
    this._nameTitleList = [];
    this.sortTitleList();
  }

  /** The player wears others now. */
  updateSet({ title1, title2 }: role.S2c_Title_Info): void {
    // Either of two titles can be worn, so both numbers are compared, and every other title loses
    // its mark.
    for (const title of this._nameTitleList) title.IsAdorn = title.TitleNo === title1 || title.TitleNo === title2;
    this.sortTitleList();
  }

  /** A title has ended; `index` is its place in the list. */
  pastNamteTitle(index: number | null): void {
    // The index counts in the list as it is shown, so it must be used before the sort below moves
    // the rows. Null or an index outside the list is ignored.
    const title = index === null ? undefined : this._nameTitleList[index];
    if (!title) return;
    title.IsActivate = title.IsAdorn = false;
    this.sortTitleList();
  }

  sortTitleList(): void {
    const { scroll, list } = this.ui;
    // Must come first: the call also sets `curUseItem`, which the last line needs.
    this._nameTitleList = this.getListData();
    AdornModel.ins().shownTitles = this._nameTitleList;
    list.rows.replaceAll(this._nameTitleList);
    list.selectedIndex = -1;
    // With no worn title the list stays where it is.
    if (this.curUseItem) reveal(scroll, list, this._nameTitleList.indexOf(this.curUseItem));
  }

  /** What can be unlocked, what is worn, what the player has, and the rest. */
  getListData(): NameTitle[] {
    const role = RoleModel.ins();
    // Turned into numbers because `includes` compares strictly with TitleNo.
    const worn = [RoleAttr.Title, RoleAttr.Title2].map((attr) => Number(role.getAttrValue(attr)));
    const groups: NameTitle[][] = [[], [], [], []];
    this.curUseItem = null;
    for (const title of AdornModel.ins().nameTitleList) {
      const { TitleNo, IsActivate, IsAcShow, IsHideCtrl } = title;
      const isReady = !IsActivate && mayActivate(Conf.NameTitleListCnf[TitleNo]);
      // Two reasons to leave a title out: IsHideCtrl while the shop is not shown, and IsAcShow
      // while the title is neither owned nor ready to unlock. A title skipped here can't become
      // `curUseItem` either.
      if ((IsHideCtrl && !isShopShown()) || (IsAcShow && !IsActivate && !isReady)) continue;
      const isWorn = worn.includes(TitleNo);
      // When two titles are worn, the later one in the model's list is kept for scrolling.
      if (isWorn) this.curUseItem = title;
      // Worn is tested before owned, so a worn title lands in group 1 and not in 2. The groups are
      // joined as 0 ready, 1 worn, 2 owned, 3 the rest.
      groups[isWorn ? 1 : IsActivate ? 2 : isReady ? 0 : 3]!.push(title);
    }
    return groups.flatMap(this.sort);
  }

  sort(titles: readonly NameTitle[]): NameTitle[] {
    // Works on a copy, with the lowest id first. It is handed to `flatMap` without its object, so
    // it must not use `this`.
    return [...titles].sort((a, b) => a.id - b.id);
  }

  onTouchHeroItem(index: number): void {
    const { rows } = this.ui.list;
    const [last, next] = [this._nameTitleList[this._selectIndex], this._nameTitleList[index]];
    // Nothing happens for a second tap on the same title, or when either index has no title, as in
    // an empty list.
    if (!last || !next || last === next) return;
    last.IsChoose = false;
    next.IsChoose = true;
    // The flags were changed inside objects that the list already holds, so it must be told about
    // both rows.
    rows.touched(last);
    rows.touched(next);
    this._selectIndex = index;
  }

  /** What all titles of the player add together. */
  onBtnLookAttr(): void {
    const sum: Attrs = {};
    // Goes through the model's titles and not the shown ones, so an owned title that the list
    // leaves out still counts.
    for (const { IsActivate, AttrNo } of AdornModel.ins().nameTitleList) {
      if (!IsActivate) continue;
      // Adds up key by key and skips values of 0 or less: {1: 10} and {1: 5, 2: 0} give {1: 15}.
      // With no key left, the tip is shown in place of the window.
      for (const [key, value] of Object.entries(Conf.NameTitleAttrCnf[AttrNo] ?? {})) if (value > 0) sum[key] = (sum[key] ?? 0) + value;
    }
    if (Object.keys(sum).length) Vopen('Queen3AttrView', sum, Lang.TITLE_ATTRI);
    else Toast.popTip(Lang.TITLE_NO_ATTRI);
  }
}
