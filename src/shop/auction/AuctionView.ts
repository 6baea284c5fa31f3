/*
 * Shows the listings of one auction at a time and keeps them current while the window is open. A
 * tab, or a change of the player's guild, leads to showKind, which tells AuctionModel what is
 * shown and asks the server; the answer comes back as AUCTION_ITEMS and fills the list. A timer
 * lets each row that is there count down. Closing sets the shown auction to none and tells the
 * server that the player has left.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { colours, onPaper } from '../../ui/kit/look';
import { AuctionCtrl } from './AuctionCtrl';
import { AuctionHelp } from './AuctionHelp';
import type { AuctionListItem } from './AuctionListItem';
import { AuctionModel } from './AuctionModel';
import { AuctionKind } from './auctionRules';

/**
 * In the order of the tabs and of Lang.AUCTION_EMPTY, since one index serves all three.
 */
const KINDS = [AuctionKind.GUILD, AuctionKind.ALL];

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/auction_hall.jpg' },
  comTopView: { is: 'TopStrip', title: '拍卖行', moneys: [MoneyType.RealYuanBao] },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 100, bottom: 128, parts: {
      tabs: { is: 'Tabs', items: '帮派拍卖|全服拍卖' },
      scroll: { is: 'ListBox', left: 20, right: 20, top: 84, bottom: 72, parts: {
        list: { is: 'List', rowClass: 'AuctionListItem', column: { gap: 12, pad: { top: 4 } } },
      } },
      labNeed: { is: 'Label', ...onPaper.note, midX: 0, bottom: 26 },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 22 },
  btnLog: { is: 'BlueButton', right: 24, bottom: 28, label: '拍卖记录' },
} satisfies Parts;

/** What is for sale in the player's guild (nothing), or on all servers (1). */
export class AuctionView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  /**
   * Whether this kind has already shown a listing; later changes then come without movement.
   */
  private isShown = false;

  override initUI(): void {
    super.initUI();
    const { tabs, btnLog } = this.ui, model = AuctionModel.ins();
    this.addEUIEvent(tabs, 'selected', () => this.showKind());
    this.addTouchEvent(btnLog, () => Vopen('AuctionRecordsView', model.curAuction));
    this.refreshOn(this.showItems, ...model.on('AUCTION_ITEMS'));
    this.refreshOn(this.showNeed, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // Who joins or leaves a guild has other listings to see, so they are asked again.
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', ({ id }: { id: number }) => id === RoleAttr.ClubId && this.showKind(), this);
    TimerMgr.ins().doTimer(SECOND, 0, this.tick, this);
    // Whoever opens the window has come: this also refreshes the mark on AuctionIconBtn.
    model.postInvited(false);
  }

  override open(isOfAll?: number): void {
    super.open();
    this.ui.tabs.selectedIndex = isOfAll ? 1 : 0;
    this.showKind();
  }

  override close(): void {
    super.close();
    // With 0 shown, an answer that is still under way matches no kind and is dropped by the model.
    AuctionModel.ins().show(0);
    AuctionCtrl.ins().sendLeave();
  }

  private showKind() {
    const { tabs, scroll } = this.ui, kind = KINDS[tabs.selectedIndex]!;
    scroll.empty = Lang.AUCTION_EMPTY[tabs.selectedIndex]!;
    this.isShown = false;
    // show must come before the question, because setItems drops an answer whose type is not the
    // current one. It also empties the list at once, and as an empty list leaves isShown false,
    // the movement is kept for the real listings.
    AuctionModel.ins().show(kind);
    AuctionModel.ins().updateCurItems(kind);
  }

  /** Only the first ones come in with a movement. */
  private showItems() {
    const { curItems } = AuctionModel.ins();
    EuiUtils.setListPlayRun(this.ui.list, curItems, !this.isShown && curItems.length > 0);
    this.isShown ||= curItems.length > 0;
  }

  private showNeed() {
    const need = AuctionHelp.getFightNeed(), isMet = RoleModel.ins().getAttrValue(RoleAttr.CamMaxScore) >= need;
    const colour = isMet ? colours.paper.good : colours.paper.bad;
    this.ui.labNeed.runs = TextFlow(StringUtils.format(Lang.AUCTION_NEED, colour, CommonUtils.transNum(need, 1)));
  }

  private tick() {
    const { list } = this.ui;
    // rowAt may give null, and such a row is passed over.
    for (let i = 0; i < list.rows.length; i++) (list.rowAt(i) as AuctionListItem | null)?.updateTimeTick();
  }
}
