import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

const RING = 168;

const at = (left: number) => ({ left, top: 196 }) as const;

/** The map is drawn for a screen of this size, and stands in its middle. */
const MAP = { width: 720, height: 1280 } as const;

const skinWith = (bg: string, title: string) =>
  ({
    self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
    imgBg: { is: 'Picture', left: 0, right: 0, top: -84, bottom: -136, source: bg },
    grpBgEff: { is: 'Group', midX: 0, midY: 0, width: 720, height: 1560, childrenTouchable: false },
    scroller: {
      is: 'Group', midX: 0, midY: -18, ...MAP, touchable: true, parts: {
        grpMap: { is: 'Group', ...full, byDepth: true },
      },
    },
    imgTitle: { is: 'Picture', left: 26, top: 24, source: title },
    imgTime: { is: 'Picture', left: 0, top: 104, width: 380, height: 44, source: 'kit/name-plate' },
    labTime: { is: 'Label', ...onPicture.note, left: 28, top: 112, text: '剩余时间' },
    labCountDown: { is: 'Label', ...onPicture.good, left: 130, top: 111 },
    btnRecord: { is: 'IconButton', ...at(22), icon: 'icon/funcicons/book.png', label: '挑战记录' },
    btnIntroduce: { is: 'IconButton', ...at(122), icon: 'icon/funcicons/hero.png', label: '英雄介绍' },
    btnChat: { is: 'IconButton', ...at(222), icon: 'icon/funcicons/chat.png', label: '英雄来信' },
    btnOther: { is: 'IconButton', left: 22, top: 320, icon: 'icon/funcicons/refresh.png', label: '另一故事', visible: false },
    btnHelp: { is: 'HelpButton', left: 316, top: 26, visible: false },
    grpReward: {
      is: 'Group', right: 24, top: 22, width: 216, height: 270, touchable: true, childrenTouchable: false, parts: {
        imgTipsBg: { is: 'Picture', ...full, source: 'img_xyxzthd_yuanjindudi2_png' },
        grpRing: {
          is: 'Group', midX: 0, top: 14, width: RING, height: RING, parts: {
            imgRingBase: { is: 'Picture', ...full, source: 'img_xyxzthd_yuanjindudi_png' },
            imgRing: { is: 'Picture', ...full, source: 'img_xyxzthd_yuanjindu_png' },
            imgBox: { is: 'Picture', midX: 0, midY: 0, source: 'kit/chest' },
            grpBox: { is: 'Group', midX: 0, midY: 0, width: 84, height: 80 },
            imgRed: { is: 'RedDot', right: 24, top: 20, visible: false },
          },
        },
        imgLine: { is: 'Picture', midX: 0, top: 188, source: 'img_xyxzthd_xian_png' },
        labChapter: { is: 'Label', ...onInk.strong, midX: 0, top: 196 },
        labTips: { is: 'Label', ...onInk.strong, size: 22, midX: 0, top: 230 },
        imgAllGet: { is: 'Picture', midX: 0, top: 74, source: 'com1_alr_get_png', visible: false },
      },
    },
  }) satisfies Parts;

export const PlotMainViewSkin = skinWith('plot_base_bg_jpg', 'plot_title_png');
export const StormPlotMainViewSkin = skinWith('plot2_base_bg_jpg', 'plot2_title_png');
