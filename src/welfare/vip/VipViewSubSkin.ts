import type { Parts } from '../../engine';
import { across, full, onPaper, onPicture } from '../../ui/kit/look';

const moreWords = { is: 'Label', ...onPicture.body, size: 22 } as const;
const nextWords = { is: 'Label', ...onPicture.strong, size: 26, colour: 0xffe492 } as const;
const next = { is: 'Group', left: 190, top: 82, row: { gap: 6, alignY: 'middle' } } as const;
const strip = { is: 'RunningStrip', left: 16, top: 50, width: 338, height: 98, isCentred: false } as const;
const items = { is: 'List', rowClass: 'BasePropItem', row: { gap: 10 } } as const;
const taken = { is: 'Badge', right: 46, top: 80, scale: 1.3, colour: 'green' } as const;

export const VipViewSubSkin = {
  self: { is: 'Self', ...full },
  gpTop: {
    is: 'Group', left: 12, right: 12, top: 8, height: 204, parts: {
      actImg: { is: 'Picture', ...full, source: 'vip_hall_png' },
      imgMedal: { is: 'Picture', left: 16, midY: 0, width: 164, height: 164 },
      vipLvLabel: { is: 'Label', ...onPicture.title, size: 40, left: 190, top: 22 },
      vipTopGroup: { ...next, parts: { moneyBitLabel: moreWords, nextVipLabel: nextWords } },
      vipTopDnyGp: { ...next, parts: { moneyDnyLbl: moreWords, nextVipDnyLbl: nextWords } },
      labTop: { ...nextWords, left: 190, top: 84 },
      progress: { is: 'Bar', left: 188, bottom: 34, width: 290, height: 30, colour: 'gold' },
      buyBtn: { is: 'GoldButton', right: 20, bottom: 20, width: 164, height: 72, label: '充 值' },
      btnHelp: { is: 'HelpButton', right: 16, top: 16 },
    },
  },
  grpBelow: {
    is: 'Group', ...full, top: 222, bottom: 8, parts: {
      scrBtn: { is: 'ListBox', left: 8, top: 0, bottom: 0, width: 136, parts: {
        listBtn: { is: 'List', rowClass: 'VipBtnItemRenderer', column: { gap: 8, pad: { left: 4, top: 4, bottom: 8 } } },
      } },
      paper: {
        is: 'Paper', left: 148, right: 12, top: 0, bottom: 0, parts: {
          vipTitleLabel: { is: 'Label', ...onPaper.heading, left: 28, top: 20 },
          labPassLevel: { is: 'Label', ...onPaper.strong, colour: onPaper.note.colour, right: 28, top: 24 },
          imgLine: { is: 'Picture', ...across, top: 62, height: 12, source: 'kit/line' },
          listType: { is: 'TabBar', left: 22, top: 80, rowClass: 'VipTypeItemRenderer', row: { gap: 8 } },
          grpTeQuan: {
            is: 'Group', left: 18, right: 18, top: 80, bottom: 18, parts: {
              imgMark: { is: 'Picture', right: 4, bottom: 356, width: 270, height: 270, alpha: 0.16, touchable: false },
              scrContext: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 352, parts: {
                listContext: { is: 'List', rowClass: 'VipContextItemRenderer', column: { gap: 4 } },
              } },
              gpGift: { is: 'Inset', left: 0, right: 0, bottom: 176, height: 164, parts: {
                labGift: { is: 'Label', ...onPaper.strong, left: 20, top: 14, text: '贵族礼包' },
                scrGift: { ...strip, parts: { listGift0: items } },
                group: { is: 'Group', right: 16, top: 66, width: 150, height: 68, parts: {
                  btn: { is: 'GoldButton', ...full },
                } },
                gotImg: taken,
              } },
              gpCard: { is: 'Inset', left: 0, right: 0, bottom: 0, height: 164, parts: {
                labCard: { is: 'Label', ...onPaper.strong, colour: 0x8a3cc0, left: 20, top: 14, text: '超级月卡专享' },
                scrSuper: { ...strip, parts: { listSuper: items } },
                superBtn: { is: 'GreenButton', right: 16, top: 66, width: 150, height: 68 },
                gotImg0: taken,
              } },
            },
          },
          grpLiBao: {
            is: 'Group', left: 18, right: 18, top: 154, bottom: 18, parts: {
              scrLiBao: { is: 'ListBox', ...full, parts: {
                listGift: { is: 'List', rowClass: 'VipGuiZuItem', column: { gap: 12, pad: { top: 4 } } },
              } },
            },
          },
        },
      },
    },
  },
} satisfies Parts;
