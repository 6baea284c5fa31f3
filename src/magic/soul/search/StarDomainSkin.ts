/*
 * Lays out the window of the star domain: the sky with its lights and the list of domains above,
 * the panel with finds, price and buttons below it, and the foot at the bottom. `StarDomainView`
 * fills the parts and moves `found` between sky and panel.
 */
import type { Parts } from '../../../engine';
import { CommonSelectBarInkSkin } from '../../../ui/select/selectSkins';
import { full, onInk, onPicture } from '../../../ui/kit/look';

/**
 * Sky and panel are both measured from the foot: the sky ends at 136 + 316 = 452, and the panel,
 * 310 high from 142 on, reaches the same height.
 */
const FOOT = 136;
/** What lies below the stars. */
const PANEL = 316;
const side = { width: 250, height: 76, top: 206 } as const;

/**
 * `found` is a part of the window itself, not of a group, because it flies from the sky into the
 * strip. The rows of `listPool` take no touches, since the selection there tells where the player
 * is.
 */
export const StarDomainSkin = {
  rect: { is: 'Plate', ...full, colour: 0x141238 },
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'bg_shenpo_xingkong_jpg' },
  grpSky: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: FOOT + PANEL, parts: {
      grpPool: { is: 'Group', midX: 84, midY: 24, touchable: false },
      imgPool: { is: 'Picture', midX: 84, top: 24 },
      listPool: { is: 'List', rowClass: 'StarDomainItem', left: 14, midY: 20, childrenTouchable: false, column: { gap: 22 } },
      rewardBtn: { is: 'IconButton', right: 16, top: 24, icon: 'icon/funcicons/gift.png', label: '奖励预览' },
    },
  },
  grpPanel: {
    is: 'Ink', left: 12, right: 12, bottom: FOOT + 6, height: PANEL - 6, parts: {
      labFound: { is: 'Label', ...onInk.note, left: 24, top: 16, text: '最近获得' },
      labTimes: { is: 'Label', ...onInk.body, right: 24, top: 15 },
      strip: {
        is: 'Scroller', left: 20, right: 20, top: 52, height: 76, scrollsY: false, parts: {
          listShow: { is: 'List', rowClass: 'StarDomainShowItem', row: {} },
        },
      },
      grpCost: {
        is: 'Group', midX: -150, top: 154, height: 40, row: { gap: 8, alignY: 'middle' }, parts: {
          imgCost: { is: 'Picture', width: 38, height: 38 },
          labCost: { is: 'Label', ...onPicture.strong },
        },
      },
      exploreBtn: { is: 'GoldButton', ...side, midX: -150, label: '探 索' },
      selRare: { is: 'CommonSelectBar3', midX: 150, top: 152, width: 250, skin: CommonSelectBarInkSkin },
      KeyBtn: { is: 'BlueButton', ...side, midX: 150 },
    },
  },
  found: { is: 'BasePropItemBig', visible: false, touchable: false, childrenTouchable: false },
  comTopView: { is: 'TopStrip', title: '星域探索' },
  foot: { is: 'BottomStrip', height: FOOT, parts: { backBtn: { is: 'BackButton', left: 20, midY: 0 } } },
} satisfies Parts;
