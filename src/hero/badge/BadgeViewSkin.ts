/*
 * Lays out BadgeView: walls behind, the score at the top left, the panes in the middle and the tab
 * bar at the bottom. BadgeView takes these parts by name from its ui, so a renamed part must be
 * renamed there as well.
 */
import type { Parts } from '../../engine';
import { onInk } from '../../ui/kit/look';

/**
 * Used twice: as the height of the bottom strip and as the lower edge of the panes, so that they
 * end where the strip begins.
 */
const BAR = 136;
/**
 * Untouchable, so the walls take no taps.
 */
const wall = { is: 'Picture', midX: 0, touchable: false } as const;

export const BadgeViewSkin = {
  imgWall0: { ...wall, top: 84, source: 'bg_bowuzhi_beijing4_jpg' },
  imgWall1: { ...wall, top: 984, source: 'bg_bowuzhi_beijing2_jpg' },
  imgWall2: { ...wall, top: 1434, source: 'bg_bowuzhi_beijing2_jpg' },
  tabView: { is: 'Group', left: 0, right: 0, top: 84, bottom: BAR },
  grpScore: {
    is: 'Ink', left: 14, top: 96, width: 330, height: 56, parts: {
      gpClick: { is: 'Group', left: 0, right: 0, top: 0, bottom: 0, touchable: true },
      powerLab: { is: 'Label', ...onInk.strong, left: 20, midY: 0 },
      detailBtn: { is: 'Button', right: 4, midY: 0, width: 64, height: 56, skin: { icon: { is: 'Picture', midX: 0, midY: 0, width: 40, height: 40, source: 'icon/funcicons/search.png' } } },
    },
  },
  cmnTop: { is: 'TopStrip', moneys: [0, 2] },
  grpOd: {
    is: 'Group', right: 16, top: 0, visible: false, parts: {
      orderBtn: { is: 'IconButton', scale: 0.76, icon: 'icon/funcicons/medal.png', label: '战令' },
    },
  },
  imgBar: { is: 'BottomStrip', height: BAR },
  tabBtn: { is: 'NavTabs', rowClass: 'BadgeTabItem', left: 116, right: 8, bottom: 2, height: 132 },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;
