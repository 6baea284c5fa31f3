/*
 * Lays out one chat pane: the list of records fills everything above a strip at the bottom, which
 * holds the input row and a note with a button that starts hidden.
 */
import type { Parts } from '../../engine';
import { full, onPaper } from '../../ui/kit/look';

export const INPUT_HEIGHT = 64;
/** Below the records. */
export const FOOT = INPUT_HEIGHT + 12;

/**
 * With 64 for the input, the list ends 76 above the bottom and the tip floats at 86, over the
 * list's last rows. btnShare would span 60 to 114 while the input begins at 62, so whoever shows
 * it has to move the input's left edge.
 */
export const ChatPaneSkin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: FOOT, parts: { list: { is: 'List', rowClass: 'ChatItem', column: { gap: 6, pad: { top: 6 } } } },
  },
  grpTips: { is: 'PaperButton', midX: 0, bottom: FOOT + 10, width: 240, height: 64, icon: 'kit/arrow-right', visible: false },
  grpNote: { is: 'Group', midX: 0, bottom: 12, visible: false, row: { gap: 20, alignY: 'middle' }, parts: {
    lblNote: { is: 'Label', ...onPaper.note },
    btnNote: { is: 'GoldButton', width: 150, height: INPUT_HEIGHT },
  } },
  grpInput: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: INPUT_HEIGHT, parts: {
      btnEmoji: { is: 'Picture', left: 0, midY: 0, width: 54, height: 54, source: 'icon/chat/emoji/chat_emoji_1.png', touchable: true },
      btnShare: {
        is: 'Picture', left: 60, midY: 0, width: 54, height: 54, source: 'icon/funcicons/share.png', touchable: true, visible: false,
      },
      input: { is: 'InputBox', left: 62, right: 134, height: INPUT_HEIGHT },
      btnSend: { is: 'GoldButton', right: 0, width: 126, height: INPUT_HEIGHT },
    },
  },
} satisfies Parts;
