/*
 * Describes one row of a chat as plain data: a centred strip for short notes, a column at the left
 * with the head and the VIP grade, and beside it a line of names above the message. `BESIDE` is
 * shared by that line and the message, so both start at the same edge; 98 leaves 10 free next to
 * the head's width of 88. `satisfies Parts` checks the tree yet keeps its own exact type, so the
 * names of the parts stay known to the compiler.
 */
import type { Parts } from '../../engine';
import { full, onPaper } from '../../ui/kit/look';

/** Beside the head. */
export const BESIDE = 98;

/** Some move, and do so in their own size. */
const title = { is: 'BaseHeadCom', width: 206, height: 50, scale: 0.6 } as const;

/**
 * The names start at y 0 and the message at 34, so nothing in the line of names may grow much
 * taller. A title of 206 by 50 at scale 0.6 is drawn about 124 by 30.
 */
export const WorldChatItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 128 },
  tipsGroup: {
    is: 'Group', midX: 0, y: 4, height: 32, touchable: false, parts: {
      imgTips: { is: 'Picture', ...full, source: 'kit/badge-blue', alpha: 0.35 },
      lblTips: { is: 'Label', ...onPaper.note, size: 18, left: 18, right: 18, midY: 0 },
    },
  },
  headGroup: {
    is: 'Group', left: 0, y: 0, width: 88, parts: {
      comHead: { is: 'ChatHeadView' },
      vipGroup: { is: 'Group', midX: 0, y: 92, row: { gap: 4, alignY: 'middle' }, touchable: false, parts: {
        imgVip: { is: 'Picture', width: 26, height: 26, source: 'icon/funcicons/vip.png' },
        lblVip: { is: 'Label', ...onPaper.strong, size: 18, colour: 0xa85a00 },
      } },
    },
  },
  nameGroup: {
    is: 'Group', left: BESIDE, y: 0, touchable: false, row: { gap: 10, alignY: 'middle' }, parts: {
      imgSex: { is: 'Picture', width: 24, height: 24 },
      comTitle2: title,
      comTitle: title,
      lblPro: { is: 'Label', ...onPaper.note, size: 18 },
      lblName: { is: 'Label', ...onPaper.note, size: 20, bold: true },
      lblServer: { is: 'Label', ...onPaper.note, size: 18 },
      armyGroup: { is: 'Group', width: 33, height: 33, parts: {
        imgArmyFlag: { is: 'Picture', ...full }, imgArmyIcon: { is: 'Picture', midX: 0, midY: -2, width: 20, height: 20 },
      } },
    },
  },
  msgGroup: {
    is: 'Group', left: BESIDE, y: 34, parts: {
      imgFrame: { is: 'Picture', left: 0, top: 0, source: 'kit/chat-left', touchable: true },
      lblMsg: { is: 'Label', ...onPaper.body, x: 0, y: 0, maxWidth: 360, lineGap: 4, touchable: true },
      imgEmoji: { is: 'Picture', x: 0, y: 0, width: 84, height: 84 },
      btnTranslate: { is: 'PaperButton', width: 46, height: 46, y: 5, label: '译', visible: false },
    },
  },
} satisfies Parts;
