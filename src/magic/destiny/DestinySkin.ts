/*
 * Lays out the destiny scene: background, the piece with its name and stars, a panel area, and the
 * strips at top and bottom. The piece takes no touches.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

/** The foot of the scene: what lies below is the paper of the tabs. */
const SCENE = 136 + 578;

/**
 * SCENE is 714, so the piece's group ends 714 above the bottom edge and reaches up to 1194. The
 * panel area ends at 136, which leaves 578 between its lower edge and the piece.
 */
export const DestinySkin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/destiny.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.35 },
  grpPiece: {
    is: 'Group', left: 0, right: 0, bottom: SCENE, height: 480, touchable: false, childrenTouchable: false, parts: {
      imgStand: { is: 'Picture', midX: 0, y: 304, width: 320, height: 100, source: 'img_biaoti_taizi_png' },
      grpAni: { is: 'Group', midX: 0, y: 236 },
      labName: { is: 'Label', ...onPicture.title, midX: 0, y: 14 },
      listStar: { is: 'List', rowClass: 'CommonStar', midX: 0, y: 62, row: { gap: 2 } },
    },
  },
  grpPanel: { is: 'Group', left: 0, right: 0, top: 84, bottom: 136 },
  comTopView: { is: 'TopStrip', title: '命格', moneys: [0, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;
