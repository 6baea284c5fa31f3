/*
 * Lays out a screen about the player himself as plain data: his figure at the upper right, an ink
 * panel of details at the upper left, a paper with experience, power and collections below them,
 * and a strip of icon buttons at the foot. The heights build on one another: FOOT lifts the paper,
 * and FOOT with PAPER lifts the figure, so changing one constant moves what stands above it. The
 * small constants are spread into the parts, where keys written after the spread override them.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPaper, onPicture } from '../../ui/kit/look';

/** Where the panel stands once it is in. */
export const INFO_X = 12;
/** The bar of experience when it is full. */
export const EXP_WIDTH = 490;

const FOOT = 136;
/**
 * The list inside ends at 294 + 108 = 402, which leaves 40 for the version label at the bottom
 * edge.
 */
const PAPER = 442;
const ROW = 74;
/** The room for the player himself, above the paper. */
const above = { top: 14, bottom: FOOT + PAPER + 20 } as const;

/**
 * Places count from 0: row(0) starts at 164 and row(4) at 164 + 74 * 4 = 460, ending at 534, six
 * short of the panel's height of 540. A sixth row needs the 5 in that height raised too.
 */
const row = (place: number) => ({ is: 'Group', left: 0, right: 0, top: 164 + ROW * place, height: ROW }) as const;
const line = { is: 'Picture', left: 16, right: 16, top: 0, source: 'kit/line-ink' } as const;
const caption = { is: 'Label', ...onInk.note, left: 22, midY: 0 } as const;
/**
 * Leaves 82 for the caption, which starts at 22. The row with a picture moves this to 142, clear
 * of the picture that spans 100 to 134.
 */
const value = { is: 'Label', ...onInk.body, left: 104, midY: 0 } as const;
/**
 * Centred in its row by midY. btnName stands by its top instead, so it has to override midY with
 * NaN, as the spread would keep the 0.
 */
const change = { is: 'InkButton', right: 12, midY: 0, width: 100, height: 64 } as const;
/**
 * Two of these and their gap make 124 + 12 + 124 = 260, just the width of grpFigure.
 */
const figure = { is: 'InkButton', width: 124, height: 64 } as const;
const way = { is: 'IconButton', width: 76, height: 104 } as const;

/**
 * The fill of the experience bar has no width here. The track is 490 + 6 = 496 wide and the fill
 * starts 3 in, so at EXP_WIDTH it leaves 3 free at either end.
 */
export const SettingView1Skin = {
  self: { is: 'Self', ...full },
  grpFigure: {
    is: 'Group', right: 8, ...above, width: 260, parts: {
      grpPaint: { is: 'HeroPainting', midX: 0, bottom: 130, scale: 0.86, touchable: false },
      model: { is: 'Qmodel', midX: 0, bottom: 130, scale: 0.84 },
      grpFigureBtns: {
        is: 'Group', midX: 0, bottom: 0, row: { gap: 12 }, parts: {
          btnFigure: { ...figure, label: '形 象' },
          chkModel: { ...figure, label: '立 绘' },
        },
      },
    },
  },
  info: {
    is: 'Ink', x: INFO_X, top: above.top, width: 424, height: 164 + 5 * ROW + 6, parts: {
      comHead: { is: 'BaseHeadView', left: 18, top: 24, scale: 1.2, touchable: true, childrenTouchable: false },
      labName: { is: 'Label', ...onInk.heading, left: 144, top: 28 },
      btnName: { ...change, top: 12, midY: NaN, label: '改名' },
      comTitle: { is: 'BaseHeadCom', left: 138, top: 88, width: 206, height: 60, touchable: true, childrenTouchable: false },
      grpUid: { ...row(0), parts: { line1: line, labUidCap: caption, labUid: value, btnCopy: { ...change, label: '复制' } } },
      grpSex: {
        ...row(1), parts: {
          line2: line, labSexCap: caption, imgSex: { is: 'Picture', left: 100, midY: 0, width: 34, height: 34 },
          labSex: { ...value, left: 142 }, btnSex: { ...change, label: '更换' },
        },
      },
      grpGuild: { ...row(2), parts: { line3: line, labGuildCap: caption, labGuild: value } },
      grpLegion: { ...row(3), parts: { line4: line, labLegionCap: caption, labLegion: value } },
      grpPro: { ...row(4), parts: { line5: line, labProCap: caption, labPro: value, btnPro: { ...change, label: '设置' } } },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: FOOT + 6, height: PAPER, parts: {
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
      labVersion: { is: 'Label', ...onPaper.note, size: 18, midX: 0, bottom: 12 },
    },
  },
  foot: {
    is: 'BottomStrip', height: FOOT, parts: {
      grpWays: {
        is: 'Group', right: 22, midY: 0, row: { gap: 26 }, parts: {
          btnHead: { ...way, icon: 'icon/funcicons/skins.png', label: '装扮' },
          btnSet: { ...way, icon: 'icon/funcicons/settings.png', label: '设置' },
          btnNotice: { ...way, icon: 'icon/funcicons/notice.png', label: '公告' },
          btnCity: { ...way, icon: 'icon/funcicons/city.png', label: '主城' },
        },
      },
    },
  },
} satisfies Parts;
