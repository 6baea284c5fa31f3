/*
 * Lays out the map adventure screen: a plain ground, the map, and around it the top strip, the
 * stage information, the help button and the foot strip.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';
import { MAP } from '../campaign/chapterMaps';

/**
 * The map group, its picture and the layer for the places spread the same MAP values, so all three
 * keep one size. Changing one alone would shift places against the picture.
 */
export const MapAdventureSkin = {
  imgBg: { is: 'Plate', ...full, colour: 0x1b2047 },
  grpMap: { is: 'Group', midX: 0, midY: -44, ...MAP, parts: {
    imgMap: { is: 'Picture', ...MAP, touchable: false },
    grpPlaces: { is: 'Group', ...MAP },
    party: { is: 'BattleMyInfoItem', touchable: false, childrenTouchable: false },
  } },
  comTopView: { is: 'TopStrip', title: '地图冒险', moneys: [2] },
  grpInfo: {
    is: 'Ink', left: 14, top: 98, width: 360, height: 84, touchable: false, childrenTouchable: false, parts: {
      labStage: { is: 'Label', ...onInk.strong, left: 18, top: 12 },
      labFound: { is: 'Label', ...onInk.note, left: 18, top: 46 },
    },
  },
  btnHelp1: { is: 'IconButton', right: 14, top: 98, icon: 'icon/funcicons/heroes.png', label: '助战' },
  grpFoot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 18, midY: 0 },
      btnReset: { is: 'BlueButton', midX: -70, midY: 0, label: '重 置' },
      btnNext: { is: 'GoldButton', right: 24, midY: 0, label: '下一章' },
    },
  },
} satisfies Parts;
