/*
 * Shows one other player and offers what can be done with him. `open` notes the player and asks
 * for him; the answer comes back as an event of `InformationModel`, and `showInfo` fills the
 * window and then asks for friends and blacklists, whose events set the words of two buttons.
 * Until `info` is there, most actions do nothing. `uid` ties it together, since answers for other
 * players raise the same event.
 */
import type { Touch } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ChatModel } from '../chat/ChatModel';
import { chatWith } from '../friend/chatWith';
import { FriendCtrl } from '../friend/FriendCtrl';
import { type Friend, FriendModel, ServerKind } from '../friend/FriendModel';
import { InformationCtrl, type InformationParams } from './InformationCtrl';
import { InformationModel, type PlayerInfo } from './InformationModel';
import { RoleInforSkin } from './InformationSkin';

const FRIENDLY_FIGHT = 49;
/** Players of this battle are no friends. */
const UNFRIENDLY = 9;
const NO_TITLE = 'icon/nameTitle/default_title.png';
/** Room for a name beside the painting. */
const NAME = 250;
/** How far the paintings of some heroes stand beside their place. */
export const InfoPaintOffest: Readonly<Record<number, { x: number; y: number }>> = { 2026: { x: 20, y: 0 } };
const { setVisibleAndLayout } = DisplayUtils;

/** Another player: his heroes in the campaign, his magic and his spirits; and a friend to be, or somebody to be rid of. */
export class InformationView extends BaseWin<typeof RoleInforSkin> {
  static override skin: object = RoleInforSkin;
  static override readonly keepUnderVisible = true;
  /**
   * Null counts as the normal state, with the buttons shown and no challenge.
   */
  params: InformationParams | null = null;
  chatTab = 1;
  serType: number | undefined;
  /**
   * What the blacklist that came last said. It sets the words of the button only; `tapBlack` asks
   * the model itself.
   */
  inBlack = false;
  isFriend = false;
  /** What is known of him, his heroes as they are shown. */
  protected info: PlayerInfo | null = null;
  /**
   * Kept as a number, because answers are compared with it by `===` and a text "12" would not
   * match 12.
   */
  uid = 0;

  override initUI(): void {
    super.initUI();
    const { btnFriend, btnBlack, btnReport, btnSpar, btnChallenge, btnMore, groupMore, listHero } = this.ui;
    const { labMagic, labSpirit, labLineup } = this.ui, players = InformationModel.ins(), friends = FriendModel.ins();
    labLineup.text = this.lineupTitle;
    labMagic.text = Lang.NEW_SETTING_TIP17;
    labSpirit.text = Lang.NEW_SETTING_TIP18;
    btnReport.label = Lang.REPORT;
    btnChallenge.label = Lang.CHALLENGE;
    btnSpar.label = Lang.CHALLENGE_2;
    this.addTouchEvent(btnFriend, () => this.tapFriend());
    this.addTouchEvent(btnBlack, () => this.tapBlack());
    this.addTouchEvent(btnReport, () => this.report());
    this.addTouchEvent(btnSpar, () => this.spar());
    this.addTouchEvent(btnChallenge, () => this.challenge());
    this.addTouchEvent(btnMore, () => (groupMore.visible = true));
    // The index fits because `info` holds the heroes in the same sorted order as the rows.
    this.addTouchList(listHero, ({ index }) => this.info && Vopen('OthersHeroFV', this.info, index));
    players.onEv('ROLE_INFO_MAIN_UI_BACK', this.showInfo, this);
    friends.onEv('FRIEND_INFO_MAIN_UI_BACK', this.showFriend, this);
    friends.onEv('FRIEND_BLACKLIST_BACK', this.showBlack, this);
    // Once he has been put onto the blacklist there is nothing left to do here.
    friends.onEv('FRIEND_TOBACK_SUCCESS', this.closeSelf, this);
  }

  override open(
    params: InformationParams | null, uid: number | string, interfaceType?: number, serverId?: number | string, serverType?: number,
  ): void {
    super.open();
    const { groupBtns, groupMore, btnChallenge, btnFriend, btnBlack } = this.ui, ctrl = InformationCtrl.ins();
    // Has to come before the question goes out, as both the answer and the refusal are checked
    // against `uid`.
    Object.assign(this, { params, uid: Number(uid), serType: serverType, chatTab: params?.chatTab ?? 1 });
    // Forgets the player shown before, so that a tap cannot act on him while the new answer is
    // under way.
    Object.assign(this, { info: null, inBlack: false, isFriend: false });
    groupBtns.visible = !params?.isHideBtnGrp;
    groupMore.visible = false;
    setVisibleAndLayout(btnChallenge, !!params?.challenge);
    // A refusal that comes late, after the window has turned to somebody else, must not close it.
    const refused = () => this.uid === Number(uid) && this.closeSelf();
    // A server without a kind is taken for kind 1, and no server at all for 0, as in
    // `checkIsHasPlay`.
    if (interfaceType) ctrl.sendMainUiMsg(uid, interfaceType, serverId, serverType ?? (serverId ? 1 : 0), refused);
    else ctrl.sendMainUiMsg(uid, undefined, undefined, undefined, refused);
    // Only the lists can tell which words belong here, so those of the last player are taken away.
    btnFriend.label = btnBlack.label = '';
    // Must stay below the question just sent, which sets `fightType`: with an `interfaceType` of 9
    // it is 9 by now and both buttons go.
    const mayBefriend = this.isNormal && InformationModel.ins().fightType !== UNFRIENDLY;
    for (const button of [btnFriend, btnBlack]) setVisibleAndLayout(button, mayBefriend);
  }

  /** A tap anywhere else puts away what else can be done. */
  override onTouchTap(touch: Touch): void {
    super.onTouchTap(touch);
    const { btnMore, btnReport, groupMore } = this.ui;
    // `btnMore` is left out because its own tap opens the menu, and `btnReport` because `report`
    // decides whether the menu closes.
    if (![btnMore, btnReport].some((button) => button.holds(touch.hit))) groupMore.visible = false;
  }

  /**
   * A subclass can give its line-up another heading. It is read once in `initUI`, not again for
   * each player.
   */
  protected get lineupTitle(): string {
    return Lang.NEW_SETTING_TIP7;
  }

  private get isNormal(): boolean {
    return (this.params?.currentState ?? 'normal') === 'normal';
  }

  // Who he is

  /** The answer for somebody else may be under way when this window opens. */
  private showInfo(info: PlayerInfo) {
    if (info.Uid !== this.uid) return;
    // Works on a copy, so the model keeps the order of the server. Scores of 300, 500 and 400 are
    // shown as 500, 400, 300.
    this.info = { ...info, Heros: InformationModel.ins().sortHeros(info.Heros) };
    this.showPerson(this.info);
    this.showLineup(this.info);
    this.showSpirits(this.info);
    // Comes last, because `showFriend` does nothing while `info` is null.
    this.askLists(this.info);
  }

  protected showPerson(info: PlayerInfo): void {
    const { comHead, labName, groupVip, badgeVip, groupServer, labServer, comTitle, labGuild, labRank, labPower, imgPaint } = this.ui;
    const { Photo, Grade, HeadFrame, Name, Vip = 0, VipState, ServerId, ServerName, ClubName, ArenaScore = 0, ArenaRank = 0 } = info;
    const { TotalScore = 0, Title, adventureHeroNo, adventureFishonNo } = info;
    comHead.setPlayerInfo(Photo, Grade, HeadFrame);
    labName.text = Name;
    fitWords(labName, onPaper.heading.size, NAME);
    badgeVip.text = StringUtils.format(Lang.VIP_NUM, Vip);
    setVisibleAndLayout(groupVip, !!VipState);
    // Without a name server 2 reads "s2"; with a `ServerId` of 0 or none the next line hides the
    // tag.
    labServer.text = ServerName || `s${ServerId}`;
    setVisibleAndLayout(groupServer, !!ServerId);
    const guild = StringUtils.format(Lang.CLUBBOUNTY_CLUBNAME, asText(ClubName || Lang.NOT_JOIN_GUILD3));
    labGuild.runs = TextFlow(this.isNormal ? guild : StringUtils.format(Lang.INFORMATION_ARENA_SCORE, ArenaScore));
    // A rank of 3 is shown as 3; 0 or none gives the words for not being listed.
    const rank = StringUtils.format(Lang.STRING_FORMAT2, 0x887358, ArenaRank > 0 ? ArenaRank : Lang.NOT_LISTED);
    labRank.runs = TextFlow(`${Lang.COMPETRANK}： ${rank}`);
    labPower.runs = TextFlow(StringUtils.format(Lang.INFORMATION_POWER, CommonUtils.transFightNum(TotalScore)));
    comTitle.refreshNameTitle(Title, NO_TITLE);
    // Null takes away the painting of the player shown before.
    imgPaint.source = adventureHeroNo ? PathUtil.getHeroPhotoImgPath(adventureHeroNo, adventureFishonNo) : null;
    // Heroes without an entry get 0 and 0 written, so that a shift of 20 for hero 2026 does not
    // stay for the next player.
    const { x: offsetX, y: offsetY } = InfoPaintOffest[adventureHeroNo ?? 0] ?? { x: 0, y: 0 };
    Object.assign(imgPaint, { offsetX, offsetY });
  }

  private showLineup({ Heros, magicFormationInfo: magics = [] }: PlayerInfo) {
    const { listHero, labNoHero, listMagic, labNoMagic } = this.ui;
    labNoHero.visible = !Heros.length;
    listHero.rows.replaceAll(Heros);
    labNoMagic.visible = !magics.length;
    // `toSorted` leaves the array of the answer as it came.
    listMagic.rows.replaceAll(magics.toSorted((a, b) => a.pos - b.pos).flatMap((magic) => {
      const { Star = 1, highRare = 0, subHighRare = 0, MagicNo } = magic;
      const icon = PropItemInfo.createCfgItem(Conf.MagicData[MagicNo]?.ItemNo ?? 0, 1);
      // Magic for which no item record is made is left out of the row. The others carry their
      // stars and rarity on the record that the row draws.
      return icon ? Object.assign(icon, { Star, MagicInfo: magic, highRare, subHighRare }) : [];
    }));
  }

  private showSpirits({ Elfs: spirits = [], TreesGrade = 0 }: PlayerInfo) {
    const { groupSpirit, listSpirit, labNoSpirit, labTree } = this.ui;
    // Where spirits are not open the whole section is hidden and the rest of the method is
    // skipped.
    groupSpirit.visible = !!call('SpiritHelper.checkAirShipOpen');
    if (!groupSpirit.visible) return;
    labTree.runs = TextFlow(StringUtils.format(Lang.SPIRIT_TREE_GARDE, TreesGrade, feature('SpiritHelper')?.getRareInfo(TreesGrade).rare ?? 0));
    labNoSpirit.visible = !spirits.length;
    // Sorted by `Pos`, as the answer need not list them in the order of their places.
    const inOrder = spirits.toSorted((a, b) => a.Pos - b.Pos);
    listSpirit.rows.replaceAll(inOrder.flatMap(({ ItemNo }) => PropItemInfo.createCfgItem(ItemNo, 1) ?? []));
  }

  // Friends and others

  /** Each list says alone whether he is on it, and the last one is believed: that of his own kind of server. */
  private askLists({ ServerId }: PlayerInfo) {
    const ctrl = FriendCtrl.ins(), asks = [() => ctrl.crossBlack(), () => ctrl.friendBlack()];
    // For a player of server 2, seen from server 1, the own blacklist is asked first and the other
    // one last. A missing `ServerId` counts as the own server.
    if (ServerId && ServerId !== Number(AppVars.serverid)) asks.reverse();
    for (const ask of asks) ask();
    ctrl.friendMain();
    ctrl.crossMain();
  }

  private showFriend() {
    // The friend lists may change before this player is known; `askLists` asks for them again
    // after that.
    if (!this.info) return;
    this.isFriend = FriendModel.ins().getIsInFriendList(this.uid, ServerKind.ALL);
    // The text for adding has one character in front that the button leaves out, so it reads
    // "加好友".
    this.ui.btnFriend.label = this.isFriend ? Lang.FRIENDPRIVATECHAT : Lang.ADDFRIEND.slice(1);
  }

  private showBlack(list: readonly Friend[] = []) {
    // Looks at the list that came with the event alone. If he is on the list of other servers and
    // the own one came last, he would seem not to be blocked, hence the order in `askLists`.
    this.inBlack = list.some(({ uid }) => uid === this.uid);
    this.ui.btnBlack.label = this.inBlack ? Lang.FRIENDREMOVEFROMBLACKLIST : Lang.FRIENDTOBLACKLIST;
  }

  private tapFriend() {
    const { info, uid } = this;
    if (!info) return;
    // The chat needs the record of a friend, not that of this window, and finding none means that
    // he is not one yet. The window then stays open, and the button changes when the friend list
    // does.
    const friend = FriendModel.ins().friendList.find((one) => one.uid === uid);
    if (!friend) return FriendCtrl.ins().friendAdd([uid]);
    chatWith(friend);
    this.closeSelf();
  }

  private tapBlack() {
    const { info, uid } = this, friends = FriendModel.ins(), ctrl = FriendCtrl.ins();
    if (!info) return;
    // A blocked player is freed through the list on which he stands. Only then is friendship
    // looked at: a stranger is blocked at once, a friend after a question.
    if (friends.getIsInBlackList(uid, ServerKind.CROSS)) return ctrl.crossCancelBlack(uid);
    if (friends.getIsInBlackList(uid, ServerKind.OWN)) return ctrl.friendCancelBlack(uid);
    if (!friends.checkIsFriend(uid)) return ctrl.friendToBlack(uid);
    ConfirmWin.showTips(Lang.ISNOTFRIENDTOBLACKLABEL1, () => {
      // Looked up when the question is answered, as he may have moved between the lists; `uid` is
      // still the player who was tapped, even if the window shows another by then.
      if (friends.getIsInFriendList(uid, ServerKind.CROSS)) ctrl.crossToBlack(uid);
      else ctrl.friendToBlack(uid);
    });
  }

  // What else can be done with him

  private report() {
    const { info, uid } = this;
    if (!info || !ActivateUtils.checkIdAndTip(Func.REPORT)) return;
    // Leaves before the menu is hidden, so he can still choose something else there.
    if (ChatModel.ins().getIsReport(uid)) return Toast.popTip(Lang.CHATREPORTLIM);
    this.ui.groupMore.visible = false;
    Vopen('ChatReportWin', info);
  }

  private spar() {
    const { info } = this;
    // Needs the answer, because the fight is opened with his server and name.
    if (info) FightCtrl.ins().openFight(FRIENDLY_FIGHT, info.Uid, info.ServerId, info.Name, false);
  }

  private challenge() {
    const { challengeFun, challengeFunObj } = this.params ?? {};
    // Runs with `challengeFunObj` as its `this`, before the window closes. It needs no `info`, so
    // a challenge works even before the answer has come.
    challengeFun?.call(challengeFunObj);
    this.closeSelf();
  }
}
