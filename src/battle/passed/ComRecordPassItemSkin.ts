/*
 * Lays out the row for its two states. With data the head, the name, the tag and the button are
 * present; without it they give way to one line of text, while the background stays in both.
 */
import type { Parts } from '../../engine';
import { full, onPaper, small } from '../../ui/kit/look';

/**
 * Shared by the parts that need a row. `labNone` carries the reverse, so a new part that shows
 * data must take this too, or it stands beside that text.
 */
const there = { notData: { absent: true } } as const;

export const ComRecordPassItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  comHead: { is: 'BaseHeadView', x: 18, midY: 0, in: there },
  grpName: {
    is: 'Group', x: 122, midY: 0, column: { gap: 8 }, in: there, parts: {
      lblName: { is: 'Label', ...onPaper.strong },
      grpFight: {
        is: 'Group', row: { gap: 8, alignY: 'middle' }, parts: {
          imgFight: { is: 'Picture', width: 26, height: 26, source: 'img_yingxiong_zhanli_png' },
          lblFightNum: { is: 'Label', ...onPaper.note, bold: true }, tagFriend: { is: 'Badge', colour: 'green', height: 28, visible: false },
        },
      },
    },
  },
  grpTag: {
    is: 'Group', right: 146, midY: 0, width: 116, height: 38, in: there, parts: {
      tag: { is: 'Badge', ...full }
    },
  },
  btnRecord: { is: 'PaperButton', ...small, width: 110, right: 20, midY: 0, label: '录像', in: there },
  labNone: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '还没有人通过', in: { haveData: { absent: true } } },
} satisfies Parts<'haveData' | 'notData'>;
