/*
 * Draws one line of a contest's chat in one of two ways: a centred note, or a player's words
 * beside his guess level. A player's message that is an emoji becomes his name with a picture
 * below it. Each part is switched on or off whenever the data changes, so nothing stays from the
 * line shown before.
 */
import type { Parts } from '../../engine';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ChatHelper } from '../../social/chat/ChatHelper';
import type { ChatItemInfo } from '../../social/chat/ChatItemInfo';
import { ChatModel } from '../../social/chat/ChatModel';
import { Lang } from '../../framework/config/Lang';
import { full, onInk } from '../../ui/kit/look';
import { CH } from './CH';

/**
 * Compared with ChatType, while PLAYER and FRAMED are compared with MsgType.
 */
const TIME = 1;
const PLAYER = 2;
const FRAMED = 4;
const DASHES = '-'.repeat(28);
const BESIDE_LEVEL = 76;

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBg: { is: 'Picture', ...full, height: 0, source: 'kit/row-ink' },
  lblSys: { is: 'Label', ...onInk.note, left: 10, right: 10, top: 4, alignX: 'middle' },
  grpLv: { is: 'Badge', left: 0, top: 3, width: 66, height: 28, colour: 'blue' },
  lblTalk: { is: 'Label', ...onInk.body, size: 22, left: BESIDE_LEVEL, right: 0, top: 2, lineGap: 4 },
  imgEmoji: { is: 'Picture', left: BESIDE_LEVEL, top: 34, width: 64, height: 64 },
} satisfies Parts;

/** A line in the chat of a contest. */
export class ChampionChatItemView extends BaseItemRender<ChatItemInfo, typeof skin> {
  static override skin: object = skin;
  /**
   * ChatItemNoGuess turns this off; the badge then goes and the words start at the left edge.
   */
  protected readonly hasLevel: boolean = true;

  protected override dataChanged(): void {
    const { imgBg, lblSys, grpLv, lblTalk, imgEmoji } = this.ui;
    const { data } = this;
    const { ChatType, MsgType, Message, guessGrade = 0 } = data;
    // A time line is a note even if its MsgType is that of a player.
    const isPlayer = MsgType === PLAYER && ChatType !== TIME;
    const face = isPlayer ? ChatHelper.checkIsEmoji(Message) : null;
    // A hidden part must leave the layout too, or it would still take up room in the row.
    const show = (part: typeof lblSys | typeof grpLv | typeof imgEmoji, on: boolean) => (part.visible = part.inLayout = on);
    imgBg.visible = MsgType === FRAMED;
    show(lblSys, !isPlayer);
    show(grpLv, isPlayer && this.hasLevel);
    lblTalk.left = imgEmoji.left = this.hasLevel ? BESIDE_LEVEL : 0;
    show(lblTalk, isPlayer);
    show(imgEmoji, !!face);
    imgEmoji.source = face;
    if (!isPlayer) lblSys.runs = TextFlow(ChatType === TIME ? DASHES + Message + DASHES : Message);
    else lblTalk.runs = face ? TextFlow(ChatModel.getNameAndSer(data, !data.isPaiwei)) : ChatHelper.flowOf(data);
    // Set for notes as well, where the badge is hidden. Level 3 gives step 1, so blue; a missing
    // level counts as 0 and looks like level 1.
    grpLv.colour = CH.getLevelBg(guessGrade);
    grpLv.ui.label.colour = CH.getTagColor(guessGrade);
    grpLv.text = StringUtils.format(Lang.CHAMPION_GUESS_LV_2, guessGrade);
  }
}
