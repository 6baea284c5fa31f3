/*
 * Lays out the ladder: the sky and the list of steps, the door of the entrance, and two dark bars,
 * above for the season and the challenges, below for the player. Door and arrow start hidden, so
 * code has to show them when they are wanted.
 */
import type { Parts } from '../../engine';
import { colours, full, onInk } from '../../ui/kit/look';
import { FOOT, OVERLAP } from './steps';

/**
 * The four buttons of the lower bar spread this and add icon and label. Without as const the kind
 * would widen to string and no longer fit Parts.
 */
const button = { is: 'IconButton' } as const;

/**
 * The gap of the list is negative, so each step covers part of its neighbour by OVERLAP, and FOOT
 * keeps room below the last. labTier and grpTime share the lower left corner of the head and would
 * cover each other if both were shown. The arrow's anchor, 38 of 76, is its middle, so it can turn
 * in place.
 */
export const CloudTopMainViewSkin = {
  self: { is: 'Self', ...full },
  imgSky: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'cloud_heights_jpg', touchable: false },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 12, bottom: 14, parts: {
      list: { is: 'List', rowClass: 'CloudListItem', column: { gap: -OVERLAP, alignX: 'middle', pad: { bottom: FOOT } } },
    },
  },
  imgDoor: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'cloud_door_jpg', visible: false },
  grpEffect: { is: 'Group', midX: 0, midY: 0 },
  grpHead: {
    is: 'Ink', left: 16, right: 16, top: 10, height: 92, parts: {
      labEnd: { is: 'Label', ...onInk.note, colour: colours.ink.word, left: 20, top: 14 },
      labTier: { is: 'Label', ...onInk.note, size: 20, left: 20, bottom: 14 },
      grpTime: {
        is: 'Group', left: 20, bottom: 8, height: 36, row: { gap: 12, alignY: 'middle' }, parts: {
          labCount: { is: 'Label', ...onInk.body, size: 22 }, btnBuy: { is: 'PlusButton', width: 40, height: 40 },
        },
      },
      btnRefresh: { is: 'BlueButton', right: 16, midY: 0, width: 150, height: 64 },
    },
  },
  grpArrow: {
    is: 'Group', right: 20, width: 76, height: 76, touchable: true, visible: false, parts: {
      imgArrow: { is: 'Picture', x: 38, y: 38, anchorX: 38, anchorY: 38, width: 76, height: 76, source: 'kit/back' },
    },
  },
  grpScore: {
    is: 'Ink', left: 16, right: 16, bottom: 12, height: 134, parts: {
      head: { is: 'BaseHeadView', left: 16, midY: 0 },
      imgTierName: { is: 'Picture', left: 118, top: 22, scale: 0.8 },
      grpCups: {
        is: 'Group', left: 118, top: 76, row: { gap: 8, alignY: 'middle' }, parts: {
          imgCup: { is: 'Picture', width: 32, height: 32, source: 'icon_swjjc_jifen_png' }, labScore: { is: 'Label', ...onInk.strong },
        },
      },
      grpButtons: {
        is: 'Group', right: 16, midY: 4, row: { gap: 12 }, parts: {
          btnDefence: { ...button, icon: 'icon/funcicons/lineup.png', label: '防守' },
          btnRecord: { ...button, icon: 'icon/funcicons/book.png', label: '战报' },
          btnReward: { ...button, icon: 'icon/funcicons/gift.png', label: '奖励' },
          btnRank: { ...button, icon: 'icon/funcicons/rank.png', label: '排行' },
        },
      },
    },
  },
} satisfies Parts;
