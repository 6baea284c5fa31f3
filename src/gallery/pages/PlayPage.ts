/*
 * Brings together a guess with its chat, a wheel, a speaking figure and the two endings of a
 * battle. Page switches the tabs; addEvents creates the contents of the first two in code, since
 * the skin leaves those groups empty. The chat reads from the shared ChatModel, which talk fills
 * with sample lines before the chat is started.
 */
import { type Parts, Picture } from '../../engine';
import { CmnGuess } from '../../pvp/guess/CmnGuess';
import { CmnGuessChat } from '../../pvp/guess/CmnGuessChat';
import { onPaper, small } from '../../ui/kit/look';
import { ComShowTips } from '../../ui/tips/ComShowTips';
import { Vopen } from '../../framework/view/ViewMgr';
import { ChatModel } from '../../social/chat/ChatModel';
import { Page } from './Page';
import { SampleWheel } from './SampleWheel';
import { room, sheet } from './sheet';

const CHAT = 8;
const CHANNEL = 9;

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '竞猜|转盘|说话' },
      tab0: { is: 'Group', ...room, left: 14, right: 14 },
      tab1: { is: 'Group', ...room },
      tab2: {
        is: 'Group', ...room, parts: {
          imgFace: { is: 'Picture', x: 30, y: 40, source: 'icon/npc/1002.png', width: 300, height: 372 },
          speech: { is: 'Group', x: 300, y: 70, width: 330, height: 100 },
          labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 440, text: '点一下，再说一句' },
          buttons: {
            is: 'Group', midX: 0, top: 520, row: { gap: 20 }, parts: {
              btnWin: { is: 'GoldButton', ...small, label: '胜 利' }, btnLose: { is: 'BlueButton', ...small, label: '失 败' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** Guesses, a wheel, somebody who speaks, and the end of a battle. */
export class PlayPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { tab0, tab1, speech, btnWin, btnLose } = this.ui;
    const guess = tab0.add(new CmnGuess());
    const info = { lName: '云中客', rName: '山中魔将', lVote: 30, rVote: 10, iconType: 'cash', iconNum: 1200 };
    // A vote shows the same data again with the chosen side. This time no fun is passed, so the
    // new data brings no handler for another vote.
    guess.setData({ ...info, fun: (side) => guess.setData({ ...info, isVote: side }) });
    const chat = Object.assign(tab0.add(new CmnGuessChat()), { y: 220, height: 706 });
    // The model outlives the page, so lines are added just when it has none to give for CHAT. This
    // comes before initChat, which then finds them there.
    if (!ChatModel.ins().getChatRecords(CHAT).length) talk();
    chat.initChat(CHAT);
    chat.setBtn([{ source: 'icon/funcicons/task.png', scale: 0.8 }, { source: 'icon/funcicons/gift.png', scale: 0.8 }]);
    Object.assign(tab1.add(new SampleWheel()), { midX: 0, top: 40 });
    // The anchor at half the height, with y at 50 to match, leaves the bubble at 0 to 100 and lets
    // it scale around its middle line.
    const bubble = speech.add(Object.assign(new Picture('kit/chat-left'), { width: 330, height: 100, anchorY: 50, y: 50 }));
    // Lies inside the bubble: 34 to 310 of its 330 in width and 14 to 86 of its 100 in height.
    const tips = Object.assign(speech.add(new ComShowTips()), { x: 34, y: 14, width: 276, height: 72 });
    tips.setTextBtmImg(bubble);
    tips.setTips(1);
    // Counts run from 3 to 8, so the rewards can be told apart.
    const rew = [10001, 10003, 10005, 10007, 10010, 10013].map((no, i) => ({ tagtype: 'item', no, count: 3 + i }));
    this.addTouchEvent(btnWin, () => Vopen('CmnCutOutView', { state: 1, fName: '圣神试炼  3-7', rew, fIds: ['7'], showNext: true }));
    // Another state, and neither rewards nor a next stage: the window has to do without those
    // fields.
    this.addTouchEvent(btnLose, () => Vopen('CmnCutOutView', { state: 2, fName: '战役 3-7' }));
  }
}

function talk() {
  // Short and long lines, one code that begins with a slash, and one name with colour marks, so
  // that the chat meets each kind of text.
  const lines = ['这一场我押左边！', '右边的星象师有二十级的命格，我看好他，而且速度也快得多。', '/:003', '祝各位都能猜中～', '我叫“|C=1&T=红|”，请多关照', '好精彩的对决！'];
  const names = ['听风', '云中客', '阿星', '小舟', '无名'];
  for (let i = 0; i < 24; i++) {
    // Six lines against five names: a pair would come again after 30 messages, so these 24 differ.
    // is_system is 4 for messages 8 and 17 and 2 for the rest.
    const said = { chat_msg: lines[i % lines.length]!, channel: CHANNEL, time: 1, is_system: i % 9 === 8 ? 4 : 2 };
    // uid and name follow the same remainder, so a speaker keeps one uid throughout. guness_grade
    // goes from 1 to 9 and begins again.
    ChatModel.ins().addChatInfo({ ...said, uid: i % 5, name: names[i % 5]!, servername: '云海', guness_grade: 1 + (i % 9) });
  }
}
