/*
 * Draws one entry of a chat as a row and answers taps on its head, words and links. For a time
 * line dataChanged ends in showTime; otherwise showSystem or showName fills the name line and
 * answers its height, which places the message before showMessage sizes the bubble and the row.
 * That order matters, as the row's height is built on msgGroup.y. A translation arrives later and
 * makes bubble and row larger once more.
 */
import { Label, type Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { SoundId } from '../../framework/sound/SoundId';
import { AppVars } from '../../framework/util/AppVars';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { viewHooks } from '../../framework/view/viewHooks';
import { NativeJSBridge } from '../../login/host/NativeJSBridge';
import { BubbleHelper } from '../../ui/bubble/BubbleHelper';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { Channel, ChatConst, SpecialPrivilegeChannel } from './ChatConst';
import { ChatHelper } from './ChatHelper';
import type { ChatItemInfo } from './ChatItemInfo';
import { BESIDE, WorldChatItemSkin } from './ChatItemSkin';
import { ChatTranslateItem } from './ChatTranslateItem';
import { followLink } from './links';

const { TIME, SYSTEM } = ChatConst.CHAT_TYPE;
const SPACE_HEIGHT = 16;
const DEFAULT_HEIGHT = 112;
const NAME_GAP = 10;
const FLAG_HEIGHT = 33;
const TITLE_HEIGHT = 30;
/** The bubble around words and around a face: the tail and the edges. */
const STRUT_RECT = { left: 32, width: 52, top: 15, height: 30 } as const;
/**
 * Left and top are the near edges, width and height the sums of both: a face has 14 on either
 * side, 6 above and 7 below.
 */
const STRUT_EMOJI_RECT = { left: 14, width: 28, top: 6, height: 13 } as const;
const ASIA = 1;
const LEGION_MAP = 12;

/** What was said: by a player with his head and name, or by the system, or the time between. */
export class ChatItem extends BaseItemRender<ChatItemInfo, typeof WorldChatItemSkin> {
  static override skin: object = WorldChatItemSkin;
  /**
   * What BubbleHelper made for the present message. It is the row's only hold on these images, so
   * they must be removed before it is overwritten.
   */
  private bubbleImg: Visual[] = [];
  /**
   * This label and the mark below are made for the first translation and then kept; for later
   * messages they are hidden or filled anew.
   */
  private lblTranslate: Label | null = null;
  private comTranslate: ChatTranslateItem | null = null;

  protected override addEvents(): void {
    const { headGroup, imgFrame, lblMsg, btnTranslate } = this.ui;
    this.addTouchEvent(headGroup, this.onHead);
    this.addTouchEvent(imgFrame, () => {
      // Takes the link from the runs that flowOf lets through, not from the raw message, so a
      // player's link of a kind that SAFE_LINK does not name is not followed. With several links,
      // the first one counts.
      const link = ChatHelper.flowOf(this.data).find((run) => run.link)?.link;
      if (link) followLink(link, this.data);
    });
    this.addEUIEvent(lblMsg, 'link', ({ data: link }) => followLink(link, this.data));
    this.addTouchEvent(lblMsg, this.openShared);
    this.addTouchEvent(btnTranslate, this.askTranslation);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.dropBubble();
  }

  protected override dataChanged(): void {
    const { tipsGroup, headGroup, nameGroup, msgGroup, vipGroup, comHead } = this.ui, { data } = this, { ChatType } = data;
    // A system message is not compared with the player's Uid and so stands on the left, like those
    // of others.
    const isTime = ChatType === TIME, isSystem = ChatType === SYSTEM, isOwn = !isSystem && RoleModel.checkSelfUid(data.Uid);
    tipsGroup.visible = isTime;
    headGroup.visible = nameGroup.visible = msgGroup.visible = !isTime;
    if (isTime) return this.showTime();
    for (const [part, edge] of [[headGroup, 0], [nameGroup, BESIDE], [msgGroup, BESIDE]] as const) {
      // The opposite edge is set to null each time: a row that showed the player's own words
      // before would otherwise be held at both sides.
      Object.assign(part, isOwn ? { left: null, right: edge } : { left: edge, right: null });
    }
    comHead.setData(data);
    vipGroup.visible = !isSystem && !!data.vip_state && !!data.VipGrade;
    const nameHeight = isSystem ? this.showSystem() : this.showName(isOwn);
    msgGroup.y = nameHeight + NAME_GAP;
    this.showMessage(isOwn);
  }

  private showTime() {
    const { lblTips, tipsGroup } = this.ui;
    lblTips.runs = TextFlow(this.data.Message);
    this.height = tipsGroup.height + SPACE_HEIGHT;
  }

  // Who says it

  private showSystem(): number {
    const { nameGroup, lblName } = this.ui;
    // Hides all parts first, as the row may still show the sex, title or flag of a player, then
    // brings back the name alone.
    for (let i = 0; i < nameGroup.count; i++) show(nameGroup.at(i)!, false);
    show(lblName, true);
    // Without a name of its own the message takes the last label in CHAT_TAB.
    lblName.text = this.data.Name || Lang.CHAT_TAB.at(-1)!;
    lblName.colour = ColorUtil.NEW_TIPS_COLOR;
    return lblName.size;
  }

  /** Answers how high the row is. */
  private showName(isOwn: boolean): number {
    const { nameGroup, imgSex, comTitle, comTitle2, lblPro, lblName, lblServer, armyGroup, imgVip, lblVip } = this.ui, { data } = this;
    const { Channel: channel = 0, Sex, NameTitle = 0, NameTitle2 = 0, VipGrade = 0, ArmyPhoto = 0, ArmyIcon = 0, priv_title } = data;
    const isSpecial = SpecialPrivilegeChannel.includes(channel), hasFlag = channel === Channel.CROSS && ArmyPhoto > 0;
    imgVip.visible = imgVip.inLayout = VipGrade >= ChatConst.SHOW_VIP_CION_GRADE;
    lblVip.text = `V${VipGrade}`;
    show(imgSex, Sex !== undefined);
    if (Sex !== undefined) imgSex.source = PathUtil.getSexSource(Sex);
    // The second title counts in the special channels; elsewhere its number is taken as 0, which
    // hides it.
    for (const [title, no] of [[comTitle, NameTitle], [comTitle2, isSpecial ? NameTitle2 : 0]] as const) {
      title.removeDb();
      show(title, no > 0);
      if (no) title.refreshNameTitle(no);
    }
    show(armyGroup, hasFlag);
    if (hasFlag) {
      this.ui.imgArmyFlag.source = PathUtil.getLegionFlagImg(ArmyPhoto) ?? null;
      this.ui.imgArmyIcon.source = PathUtil.getLegionIconImg(ArmyIcon) ?? null;
    }
    lblName.text = nameOf(data, isOwn);
    lblName.colour = priv_title && isSpecial ? Conf.ChatData.PrivatNameColor : ColorUtil.NEW_COMMON_GRAY1;
    lblServer.text = serverOf(data);
    lblPro.text = channel === Channel.PROVINCE ? placeOf(data) : '';
    // Empty labels leave the layout too, so that they make no gap between their neighbours.
    for (const label of [lblServer, lblPro]) show(label, !!label.text);
    const parts = [imgSex, comTitle2, comTitle, lblPro, lblName, lblServer, armyGroup];
    // The player's own line runs from sex to flag, that of others from flag to sex, as a mirror
    // image. Parts that already stand at their index are not moved.
    (isOwn ? parts : parts.toReversed()).forEach((part, i) => nameGroup.indexOf(part) !== i && nameGroup.add(part, i));
    // The tallest part decides: a name of size 20 with a title and no flag gives max(20, 0, 30) =
    // 30, and the message then starts at 30 + NAME_GAP = 40.
    return Math.max(lblName.size, hasFlag ? FLAG_HEIGHT : 0, NameTitle || (isSpecial && NameTitle2) ? TITLE_HEIGHT : 0);
  }

  // What he says

  private showMessage(isOwn: boolean) {
    const { msgGroup, imgFrame, lblMsg, imgEmoji } = this.ui, { data } = this, { ChatType, Message, bubble = 0 } = data;
    const face = ChatHelper.checkIsEmoji(Message), strut = face ? STRUT_EMOJI_RECT : STRUT_RECT, said = face ? imgEmoji : lblMsg;
    this.dropBubble();
    show(imgEmoji, !!face);
    show(lblMsg, !face);
    imgFrame.visible = !face;
    if (face) imgEmoji.source = face;
    else {
      lblMsg.runs = ChatHelper.flowOf(data);
      lblMsg.colour = ColorUtil.NEW_COMMON_DARK;
    }
    // Words 200 wide make a bubble of 252; for a face the picture's own size is taken, with the
    // narrower edges.
    const width = (face ? imgEmoji.width : lblMsg.textWidth) + strut.width;
    const height = (face ? imgEmoji.height : lblMsg.textHeight) + strut.height;
    // On the player's own side the edges change places: words start at 52 - 32 = 20, which leaves
    // 32 on the right. A face starts at 14 either way.
    Object.assign(said, { x: isOwn ? strut.width - strut.left : strut.left, y: strut.top });
    Object.assign(imgFrame, { width, height });
    Object.assign(msgGroup, { width, height });
    // Source, slice and mirroring are all set, so that nothing of a player's bubble stays on the
    // frame of a reused row.
    if (ChatType === SYSTEM) Object.assign(imgFrame, { source: 'kit/chat-left', slice: null, mirrored: false });
    else if (!face) {
      this.bubbleImg = BubbleHelper.creatBubble(msgGroup, imgFrame, bubble, isOwn);
      BubbleHelper.setBubbleLblColor(lblMsg, bubble, isOwn);
    }
    const tall = height + msgGroup.y + SPACE_HEIGHT;
    // Words 30 tall give a bubble of 60; with the message at 40 that is 60 + 40 + 16 = 116, raised
    // to the least height of 112 + 16 = 128. A face has no least height.
    this.height = face ? tall : Math.max(tall, DEFAULT_HEIGHT + SPACE_HEIGHT);
    // Comes last, because the button stands beside the finished frame and a translation sets the
    // height again.
    this.showTranslation(isOwn, !!face);
  }

  private dropBubble() {
    for (const image of this.bubbleImg) image.removeSelf();
    this.bubbleImg = [];
  }

  /** The battles that were shared. */
  private openShared() {
    const { Message } = this.data;
    // Other words are tapped too, and nothing happens then. For "H=fids:12,34" the ids 12 and 34
    // are asked for; if getLinkParam gives nothing back, because the link has another form than it
    // accepts, the player gets a tip.
    if (!Message.includes('H=fids:')) return;
    const fids = ChatHelper.getLinkParam(Message, 'fids');
    if (fids) call('FightCtrl.sendQueueRecord', fids.split(','), 0, false);
    else Toast.popTip(Lang.NO_FIGHT_REPORT);
  }

  // What it means

  private showTranslation(isOwn: boolean, isFace: boolean) {
    const { btnTranslate, imgFrame } = this.ui, { ChatType, IsTranslate = false } = this.data;
    const can = AppVars.regionNo === ASIA && ChatType !== SYSTEM && !isFace;
    btnTranslate.visible = can && !IsTranslate;
    // The button stands outside the bubble: left of the player's own, and 8 to the right of
    // others', so at 260 for a frame of 252.
    btnTranslate.x = isOwn ? -btnTranslate.width - 5 : imgFrame.width + 8;
    // Hides what an earlier message left in the row. The data keeps just the mark that a
    // translation was wanted, not its text, so a marked message has to be asked for again.
    for (const part of [this.lblTranslate, this.comTranslate]) if (part) part.visible = false;
    if (can && IsTranslate) this.askTranslation();
  }

  private askTranslation() {
    const { data } = this;
    // Tags for colours and links are taken off first, so the host is given the words alone.
    NativeJSBridge.translateText(ChatHelper.delFlowStyleText(data.Message).text, (text: string) => {
      // Set even if the row has moved on, so the message shows its translation when it is next
      // drawn.
      data.IsTranslate = true;
      // The row may show something else by now.
      if (this.stage && this.data === data) this.addTranslation(text);
    }, this);
  }

  /** The translation stands below the words, in the same bubble. */
  private addTranslation(text: string) {
    const { msgGroup, imgFrame, lblMsg, btnTranslate } = this.ui;
    const label = (this.lblTranslate ??= msgGroup.add(Object.assign(new Label(), onPaper.note, { touchable: false })));
    const mark = (this.comTranslate ??= msgGroup.add(new ChatTranslateItem()));
    btnTranslate.visible = false;
    label.visible = mark.visible = true;
    // Wraps at the same width as the words and starts below them: with words 30 tall at y 15, it
    // begins at 15 + 30 + 10 = 55.
    Object.assign(label, { text, maxWidth: lblMsg.maxWidth, x: lblMsg.x, y: lblMsg.y + lblMsg.textHeight + NAME_GAP });
    const width = Math.max(lblMsg.textWidth, label.textWidth) + STRUT_RECT.width;
    // A translation 20 tall at 55 ends the bubble at 55 + 20 + 15 = 90; the mark then stands at
    // 94, outside the bubble.
    const height = label.y + label.textHeight + STRUT_RECT.top;
    Object.assign(imgFrame, { width, height });
    Object.assign(msgGroup, { width, height });
    Object.assign(mark, { x: lblMsg.x, y: height + 4 });
    // The images were placed for the smaller bubble, so this has to follow the new size of
    // msgGroup.
    BubbleHelper.refreshBubblePos(this.bubbleImg, this.data.bubble ?? 0, msgGroup);
    this.height = Math.max(msgGroup.y + mark.y + mark.height + SPACE_HEIGHT, DEFAULT_HEIGHT + SPACE_HEIGHT);
  }

  // Who he is

  private onHead() {
    const { data, ui: { headGroup, comHead } } = this, { ChatType, Uid = 0, Channel: channel = 0, ServerId } = data;
    if (ChatType === SYSTEM || RoleModel.checkSelfUid(Uid) || comHead._isShowSignPlayer) return;
    const chat = ChatHelper.ChatChannelToType[channel];
    viewHooks.playSound(SoundId.TAP);
    if (channel === Channel.PROVINCE) {
      // The point is turned into one of the stage, because ChatIconReportWin turns it back into
      // its own coordinates.
      return void Vopen('ChatIconReportWin', data, headGroup.toStage(headGroup.width * 0.6, headGroup.height / 2), false);
    }
    if (channel === Channel.CROSS || channel === Channel.LEGION) {
      const from = channel === Channel.LEGION ? LEGION_MAP : 1;
      call('InformationCtrl.openCrossChatInformationView', Uid, true, chat, ServerId, from);
    } else call('InformationCtrl.openInformationView', Uid, channel !== Channel.PRIVATE, chat, 1, ServerId, 1);
  }
}

/**
 * Sets both together: a part that was merely invisible would still take up room in its group.
 */
function show(part: Visual, on: boolean) {
  part.visible = part.inLayout = on;
}

/** The name with what he is in his legion or in the match. */
function nameOf({ Name = '', Channel: channel, ArmyPost = 0, PlatformRank, PlatformDan }: ChatItemInfo, isOwn: boolean): string {
  // Stays empty where no rank applies. In the match a PlatformRank goes before a PlatformDan, and
  // a tier missing from the table adds nothing.
  let rank = '';
  if (channel === Channel.LEGION) rank = `[${Lang.ARMY_JOB_LIST[ArmyPost] ?? ''}]`;
  else if (channel === Channel.MATCH && PlatformRank) rank = StringUtils.format(Lang.CHAT_PLATFORM_RANK_NAME, PlatformRank);
  else if (channel === Channel.MATCH && PlatformDan) rank = Conf.PlatformLeagueTier[PlatformDan]?.TierName ?? '';
  // The rank stands after the player's own name and before that of others, mirrored like the parts
  // of the line.
  return isOwn ? Name + rank : rank + Name;
}

function serverOf({ Channel: channel, ServerId = 0, ServerName }: ChatItemInfo): string {
  if (!ServerId) return '';
  if (channel === Channel.CROSS) return RoleHelper.serAndName(ServerName || ServerId);
  return channel === Channel.GUILD ? (call('GuildScopeHelper.getServerName', ServerName) ?? '') : '';
}

function placeOf({ proNo = 0, cityNo = 0 }: ChatItemInfo): string {
  // Both numbers count from 1 and the tables from 0: province 3, city 2 reads ProvinciaInfo[2] and
  // its CityNo[1]. A 0 leads to index -1, where nothing is found.
  const city = Conf.ProvinciaInfo[proNo - 1]?.CityNo[cityNo - 1]?.CityName;
  // Without a province the text comes from the table; a province whose city is not found leaves
  // two spaces, which still count as text for showName.
  return proNo ? ` ${city ?? ''} ` : Conf.ChatData.sameProDec;
}

