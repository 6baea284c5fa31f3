/*
 * Lays out the chat: the talk above, the line to write in below, and a column of buttons at the
 * right that stays hidden until setBtn shows it.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

const side = { is: 'IconButton', scale: 1 } as const;

/**
 * The numbers hang together: input leaves 74 for the 64 wide imgEmoji and 158 for the 146 wide
 * btnSend. cdMask has the same edges as input and comes after it, so it covers it exactly; change
 * both together.
 */
export const CmnGuessChatSkin = {
  self: { is: 'Self', width: 660, height: 460 },
  ground: { is: 'Picture', ...full, source: 'kit/ink' },
  gpChat: {
    is: 'Group', left: 20, right: 20, top: 14, bottom: 92, parts: {
      labNone: { is: 'Label', ...onInk.note, midX: 0, midY: 0, text: '还没有人说话，来说第一句吧' },
      scr: { is: 'Scroller', ...full, scrollsX: false, parts: { list: { is: 'List', column: { gap: 8 } } } },
    },
  },
  gpBtn: { is: 'Group', right: 14, top: 14, column: { gap: 6 }, visible: false, parts: { btn1: side, btn2: side, btn3: side } },
  gpBtm: {
    is: 'Group', left: 14, right: 14, bottom: 14, height: 64, parts: {
      input: { is: 'InputBox', left: 74, right: 158, height: 64 },
      cdMask: { is: 'Picture', left: 74, right: 158, height: 64, source: 'kit/input', alpha: 0.01, visible: false },
      imgEmoji: { is: 'Picture', width: 64, height: 64, source: 'icon/chat/emoji/chat_emoji_1.png' },
      btnSend: { is: 'GoldButton', right: 0, width: 146, height: 64, label: '发送' },
      imgEmjArrow: { is: 'Picture', x: 16, width: 32, height: 32, rotation: 90, source: 'kit/arrow-right', visible: false },
    },
  },
} satisfies Parts;
