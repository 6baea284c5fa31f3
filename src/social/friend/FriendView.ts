/*
 * Shows four lists of players in one window, one behind each upper tab, and splits each by server
 * with the two lower tabs. A turn of the upper tabs runs `showTab`, which sets up layout and row
 * class and ends in `showList`; the model's four news events run `showList` too. `showList`
 * fetches its rows through `listOf`, so the window keeps no list of its own. The only state held
 * here is `isChosen`, which decides whether the server tab may still move by itself.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { FriendCtrl } from './FriendCtrl';
import { type Friend, FriendModel, ServerKind } from './FriendModel';

/**
 * These numbers are positions. `ROWS`, `Lang.FRIEND_EMPTY`, the titles in `initUI` and the lists
 * in `listOf` all follow the same order, so a new tab has to be put into each of them.
 */
const Tab = { FRIENDS: 0, REQUESTS: 1, SEARCH: 2, BLACKS: 3 } as const;
const ROWS = ['FriendItem', 'FriendApplyItem', 'FriendFindItem', 'FriendBlackItem'] as const;
const REQUESTS_RED = 301;
/**
 * Serves the words of the count alone; no row is held back by it here.
 */
const MOST = 50;
const LONGEST = 12;
const UNDER_TABS = 156;
/**
 * The search box begins at 156 and is 72 high, so the list starts at 238 and leaves 10 between
 * them.
 */
const UNDER_SEARCH = 238;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '好 友', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      groupSearch: {
        is: 'Group', ...across, top: 156, height: 72, parts: {
          boxWord: { is: 'InputBox', left: 0, right: 170, height: 68, prompt: '输入玩家名字或编号', limit: LONGEST },
          btnSearch: { is: 'GoldButton', width: 150, height: 68, right: 0, label: '搜 索' },
        },
      },
      scroll: {
        is: 'ListBox', ...across, bottom: 130, parts: { list: { is: 'List', column: { gap: 12, pad: { top: 4 } } } },
      },
      tabsServer: { is: 'BoxTabs', left: 30, right: 370, bottom: 38, items: '本服|跨服' },
      labCount: { is: 'Label', ...onPaper.body, right: 34, bottom: 58 },
      groupAnswer: {
        is: 'Group', right: 30, bottom: 38, row: { gap: 12 }, parts: {
          btnRefuse: { is: 'RedButton', width: 142, height: 64, label: '全部拒绝' }, btnAgree: { is: 'GreenButton', width: 142, height: 64, label: '全部同意' },
        },
      },
    },
  },
} satisfies Parts;

/** Friends, requests, the search for new ones and the blacklist, for this server and for others. */
export class FriendView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** The player has turned to a server himself: he stays there, even if it has nobody. */
  private isChosen = false;

  override initUI(): void {
    super.initUI();
    const { tabs, tabsServer, btnSearch, boxWord, btnRefuse, btnAgree } = this.ui, ctrl = FriendCtrl.ins();
    tabs.rows.replaceAll(['好友', { title: '申请', redNo: REQUESTS_RED }, '搜索', '黑名单']);
    this.addEUIEvent(tabs, 'selected', () => this.showTab());
    this.addEUIEvent(tabsServer, 'selected', () => {
      // Has to be set first, or `showList` could turn him back from a server that has nobody.
      this.isChosen = true;
      this.showList();
    });
    this.addTouchEvent(btnSearch, () => {
      // A new search drops the earlier choice, so that a find on the other server alone may turn
      // the tab.
      this.isChosen = false;
      ctrl.search(boxWord.text);
    });
    this.addTouchEvent(btnRefuse, () => ctrl.answerApply(false));
    this.addTouchEvent(btnAgree, () => ctrl.answerApply(true));
    const news = FriendModel.ins().on('FRIEND_INFO_MAIN_UI_BACK', 'FRIEND_BLACKLIST_BACK', 'FRIEND_APPLY_UPDATE', 'FRIEND_FIND_UPDATE');
    this.refreshOn(this.showList, ...news);
    this.refreshOn(this.ask, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  override open(tab: number = Tab.FRIENDS): void {
    super.open();
    this.ui.tabs.selectedIndex = tab;
    this.ui.tabsServer.selectedIndex = 0;
    // Comes after both indexes are set, as it reads them, and it clears `isChosen` for the new
    // visit.
    this.showTab();
  }

  /**
   * Own and other servers are asked separately. Nothing is returned here; the rows follow with the
   * events that `initUI` listens to.
   */
  private ask() {
    const ctrl = FriendCtrl.ins();
    ctrl.friendMain();
    ctrl.crossMain();
    ctrl.requestApplyList();
    ctrl.friendBlack();
    ctrl.crossBlack();
    ctrl.search('');
  }

  private showTab() {
    const { tabs, scroll, list, groupSearch, groupAnswer, labCount } = this.ui, tab = tabs.selectedIndex;
    groupSearch.visible = tab === Tab.SEARCH;
    groupAnswer.visible = tab === Tab.REQUESTS;
    labCount.visible = tab === Tab.FRIENDS;
    scroll.top = tab === Tab.SEARCH ? UNDER_SEARCH : UNDER_TABS;
    scroll.empty = Lang.FRIEND_EMPTY[tab]!;
    // The old rows go before the row class changes, so that no record of one tab is drawn by the
    // row of another.
    list.rows.replaceAll([]);
    list.rowClass = ROWS[tab]!;
    this.isChosen = false;
    this.showList();
  }

  /** What the chosen tab has of this server, or with 1 of the others. */
  private listOf(server: number): readonly Friend[] {
    const model = FriendModel.ins(), { applyList, findList } = model, kind = server ? ServerKind.CROSS : ServerKind.OWN;
    // A `server_id` of 0 or none counts as this server, and 7 as another one.
    const here = (all: readonly Friend[]) => all.filter(({ server_id }) => !!server_id === !!server);
    // Wrapped in functions, so that only the list of the chosen tab is put together.
    const lists = [() => model.listFriends(kind), () => here(applyList), () => here(findList), () => model.listBlacks(kind)];
    return lists[this.ui.tabs.selectedIndex]?.() ?? [];
  }

  private showList() {
    const { tabsServer, list, labCount, btnRefuse, btnAgree } = this.ui, model = FriendModel.ins(), { applyList } = model;
    // Nobody reads that there is none while one waits on the other side.
    const there = tabsServer.selectedIndex, other = 1 - there;
    // With nobody at 0 and three players at 1 the tab moves to 1; with both sides empty it stays.
    if (!this.isChosen && !this.listOf(there).length && this.listOf(other).length) tabsServer.selectedIndex = other;
    // Reads the index again, since the line above may have moved it.
    list.rows.replaceAll(this.listOf(tabsServer.selectedIndex));
    labCount.text = StringUtils.format(Lang.FRIEND_COUNT, model.friendList.length, MOST);
    // Looks at the requests of both sides together, because an answer goes out without naming a
    // player or a server.
    btnRefuse.enabled = btnAgree.enabled = applyList.length > 0;
  }
}
