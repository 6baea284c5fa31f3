/*
 * A tab with the matches of the hall above a chat. When it is added it starts the chat, observes
 * the model and asks for the matches, whose arrival fills the list. Its heights depend on each
 * other in one direction: the stage sets the list, the list sets the paper, and the paper sets
 * where the chat begins.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper } from '../../ui/kit/look';
import { ChatItemNoGuess } from '../guess/ChatItemNoGuess';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Hall } from './AppointFightModel';

const CHAT = 28;
const LIST = { height: 667, top: 62 };
const DESIGNED = 1440;
const AROUND = 18;
const LOTS = 41603;
const SMALL = 0.8;

const skin = {
  self: { is: 'Self', ...full },
  paper: {
    is: 'Paper', left: 14, right: 14, top: 12, parts: {
      labNote: { is: 'Label', ...onPaper.note, midX: 0, top: 20 },
      scroll: {
        is: 'ListBox', left: 14, right: 14, top: LIST.top, parts: { list: { is: 'List', rowClass: 'AppointFightDetailItem', column: { gap: 10 } } },
      },
    },
  },
  chat: { is: 'CmnGuessChat', left: 14, right: 14, bottom: 10 },
} satisfies Parts;

/** The matches that were published last, and what players say of them. */
export class AppointFightHall extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  protected override built(): void {
    this.ui.scroll.empty = Lang.APPOINT_FIGHT_TIPS13;
    this.ui.labNote.text = Lang.APPOINT_FIGHT_TIPS22;
    this.ui.chat.chatItemRenderer = ChatItemNoGuess;
  }

  override onAdded(): void {
    const { chat } = this.ui, model = AppointFightModel.ins();
    chat.initChat(CHAT);
    // The second button stays without effect until the main info has arrived.
    chat.setBtn([
      { source: 'btn_tianxuanzhizhan_liaotian_png', scale: SMALL, cbFun: () => Vopen('ChatView') },
      { source: 'btn_tianxuanzhizhan_jaingli_png', scale: SMALL, rpArr: [LOTS], cbFun: () => model.mainInfo && Vopen('AppointFightLotteryPanel') },
    ]);
    this.observe(model.hallInfoFinish, this.showMatches);
    AppointFightCtrl.ins().getHallInfo(Hall.HALL);
  }

  protected override resized(): void {
    const { paper, scroll, chat } = this.ui;
    super.resized();
    // The list gives up only a tenth of the missing height, and the chat bears the rest. At a root
    // height of 1440 the list is 667 high; at 1240 it is 647, the paper 727, and the chat starts
    // at 745. As the paper itself starts at 12, 6 remain between them.
    scroll.height = LIST.height - (DESIGNED - StageUtils.ins().uiRootHeight) / 10;
    paper.height = LIST.top + scroll.height + AROUND;
    chat.top = paper.height + AROUND;
  }

  private showMatches() {
    const matches = AppointFightModel.ins().getHallInfoByType(Hall.HALL);
    // toSorted returns a copy, so the model's own order stays; the smallest suc_time comes first.
    this.fillList(this.ui.list, matches.toSorted((a, b) => a.OtherHall.suc_time - b.OtherHall.suc_time));
  }
}
