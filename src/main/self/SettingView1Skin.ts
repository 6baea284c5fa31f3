import type { Parts } from '../../engine';
import { full, onInk, onPaper, onPicture } from '../../ui/kit/look';

/** Where the rows stand once they are in. */
export const ROW_X = 6;
/** The bar of experience when it is full. */
export const EXP_WIDTH = 490;

const row = { x: ROW_X, width: 440, height: 54 } as const;
const caption = { is: 'Label', ...onInk.note, left: 22, midY: 0 } as const;
const value = { is: 'Label', ...onInk.body, left: 112, midY: 0 } as const;
const change = { is: 'InkButton', right: 8, midY: 0, width: 84, height: 42 } as const;
const way = { is: 'IconButton', scale: 0.9 } as const;

export const SettingView1Skin = {
  self: { is: 'Self', ...full },
  grpFigure: {
    is: 'Group', right: 0, top: 0, width: 290, height: 440, parts: {
      grpPaint: { is: 'Group', midX: 0, bottom: 62, scale: 0.74, touchable: false },
      model: { is: 'Qmodel', midX: 0, bottom: 70, scale: 0.72 },
      grpFigureBtns: {
        is: 'Group', midX: 0, bottom: 0, row: { gap: 12 }, parts: {
          btnFigure: { is: 'InkButton', width: 116, height: 52, label: '形 象' },
          chkModel: { is: 'InkButton', width: 116, height: 52, label: '立 绘' },
        },
      },
    },
  },
  gr1: {
    is: 'Ink', ...row, y: 14, height: 146, parts: {
      comHead: { is: 'BaseHeadView', left: 16, top: 18, scale: 1.2, touchable: true, childrenTouchable: false },
      labName: { is: 'Label', ...onInk.heading, left: 140, top: 18 },
      btnName: { ...change, right: 14, top: 14, midY: NaN, label: '改名' },
      comTitle: { is: 'BaseHeadCom', left: 136, bottom: 16, width: 206, height: 60, touchable: true, childrenTouchable: false },
    },
  },
  gr2: {
    is: 'Ink', ...row, y: 168, parts: { labUidCap: caption, labUid: value, btnCopy: { ...change, label: '复制' } },
  },
  gr3: {
    is: 'Ink', ...row, y: 228, parts: {
      labSexCap: caption, imgSex: { is: 'Picture', left: 108, midY: 0, width: 34, height: 34 },
      labSex: { ...value, left: 150 }, btnSex: { ...change, label: '更换' },
    },
  },
  gr4: { is: 'Ink', ...row, y: 288, parts: { labGuildCap: caption, labGuild: value } },
  gr5: { is: 'Ink', ...row, y: 348, parts: { labLegionCap: caption, labLegion: value } },
  gr6: { is: 'Ink', ...row, y: 408, parts: { labProCap: caption, labPro: value, btnPro: { ...change, label: '设置' } } },
  paper: {
    is: 'Paper', left: 12, right: 12, top: 478, bottom: 8, parts: {
      labGrade: { is: 'Label', ...onPaper.heading, left: 30, top: 22 },
      expBar: {
        is: 'Group', right: 30, top: 24, width: EXP_WIDTH + 6, height: 30, parts: {
          imgTrack: { is: 'Picture', ...full, source: 'kit/track' },
          imgExp: { is: 'Picture', left: 3, midY: 0, height: 24, source: 'kit/fill-green' },
          labExp: { is: 'Label', ...onPicture.note, size: 20, bold: true, midX: 0, midY: -1 },
        },
      },
      labPowerCap: { is: 'Label', ...onPaper.note, left: 30, top: 72 },
      labPower: { is: 'Label', ...onPaper.strong, left: 92, top: 70 },
      labServer: { is: 'Label', ...onPaper.note, right: 30, top: 72 },
      tit1: { is: 'Heading', top: 106 },
      sector1: { is: 'CollectionSector', left: 24, top: 152 },
      sector2: { is: 'CollectionSector', right: 24, top: 152 },
      tit2: { is: 'Heading', top: 248 },
      scroll: { is: 'ListBox', left: 30, right: 30, top: 294, height: 108, empty: '还没有英雄上阵', scrollsX: true, scrollsY: false, parts: {
        list: { is: 'List', rowClass: 'AvatarItemViewPullDown', row: { gap: 12, pad: { top: 6 } } },
      } },
      grpWays: {
        is: 'Group', midX: 0, top: 416, row: { gap: 34 }, parts: {
          btnHead: { ...way, icon: 'icon/funcicons/skins.png', label: '装扮' },
          btnSet: { ...way, icon: 'icon/funcicons/settings.png', label: '设置' },
          btnNotice: { ...way, icon: 'icon/funcicons/notice.png', label: '公告' },
          btnCity: { ...way, icon: 'icon/funcicons/city.png', label: '主城' },
        },
      },
      labVersion: { is: 'Label', ...onPaper.note, size: 18, midX: 0, bottom: 14 },
    },
  },
} satisfies Parts;
