/*
 * Shows the guilds that GuildModel holds and passes the player's wishes on. Requests go out
 * through GuildCtrl and return nothing here; the answers to a search and to a refresh both fill
 * guildList, and GUILD_LIST_CHANGE then redraws the rows. The buttons at the bottom depend on
 * whether the player has a guild.
 */
import type { Parts } from '../../engine';
import { PlaceWin } from '../../framework/view/PlaceWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { hasGuild } from './joining';

const LONGEST = 12;
/**
 * btnRefresh spreads this too, but its own width of 150 comes later and wins.
 */
const button = { width: 200, height: 70 } as const;

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/guild_harbour.jpg' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 138, bottom: 152, parts: {
      boxWord: { is: 'InputBox', left: 26, right: 196, top: 26, height: 66, prompt: '输入帮派名称或编号', limit: LONGEST },
      btnSearch: { is: 'BlueButton', width: 150, height: 66, right: 26, top: 26, label: '搜 索' },
      scroll: { is: 'ListBox', left: 26, right: 26, top: 108, bottom: 106, empty: '没有找到这样的帮派', parts: {
        list: { is: 'List', rowClass: 'GuildListItem', column: { gap: 12, pad: { top: 4 } } },
      } },
      groupBtns: {
        is: 'Group', midX: 0, bottom: 20, row: { gap: 18 }, parts: {
          btnRefresh: { is: 'PaperButton', ...button, width: 150, label: '刷 新' },
          btnQuick: { is: 'GoldButton', ...button, label: '快速加入' },
          btnFound: { is: 'GreenButton', ...button, label: '创建帮派' },
          btnBack: { is: 'GoldButton', ...button, label: '返回帮派' },
        },
      },
    },
  },
} satisfies Parts;

/** The guilds of the server: to look at, to join, or to found one's own. */
export class GuildListView extends PlaceWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    const { btnSearch, btnRefresh, btnQuick, btnFound, btnBack, boxWord } = this.ui, ctrl = GuildCtrl.ins();
    // The word goes out as it was typed; the box takes a name or a number, and nothing here tells
    // them apart.
    this.addTouchEvent(btnSearch, () => ctrl.sendSearchGuild(boxWord.text));
    this.addTouchEvent(btnRefresh, () => ctrl.sendRefreshGuild());
    this.addTouchEvent(btnQuick, () => ctrl.sendQuicklJoin());
    this.addTouchEvent(btnFound, () => Vopen('GuildCreateView'));
    this.addTouchEvent(btnBack, () => Vopen('GuildView'));
    this.refreshOn(this.showGuilds, ...GuildModel.ins().on('GUILD_LIST_CHANGE'));
    // Gaining or losing a guild arrives as an attribute of the role, so the buttons follow the
    // role and not the list.
    this.refreshOn(this.showButtons, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // After a break in the connection the list on the screen may be out of date, so it is asked
    // for again.
    this.refreshOn(() => ctrl.sendRefreshGuild(), ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  private showGuilds() {
    // An empty result clears the rows as well, which lets the box show its words for finding
    // nothing.
    this.ui.list.rows.replaceAll(GuildModel.ins().guildList);
  }

  private showButtons() {
    const { btnQuick, btnFound, btnBack } = this.ui;
    // visible alone would leave a hole in the row. With inLayout the hidden buttons give up their
    // place and the rest stays centred: without a guild that is 150 + 18 + 200 + 18 + 200 = 586
    // wide.
    for (const one of [btnQuick, btnFound]) one.visible = one.inLayout = !hasGuild();
    btnBack.visible = btnBack.inLayout = hasGuild();
  }
}
