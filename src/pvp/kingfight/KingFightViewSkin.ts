/*
 * Describes the layout of the king fight's main screen as plain data, without behaviour. A
 * sideways scroller holds the seats of a room, and a grid of six boxes lies hidden in the same
 * area. The throne and the icon columns stand above, the room's details and the room tabs below.
 * Seats, boxes and some buttons start hidden, so the code that uses the skin has to show them.
 */
import type { Parts } from '../../engine';
import { full, onInk } from '../../ui/kit/look';

/**
 * The foot panel is placed from this height too: its bottom lies at 136 + 8 = 144, clear of the
 * bar.
 */
const BAR = 136;
const WIDTH = 1440;
const icon = { is: 'IconButton', scale: 0.92 } as const;
/**
 * touchable is set here because these are plain pictures that serve as buttons.
 */
const arrow = { is: 'Picture', width: 54, height: 72, midY: 20, touchable: true } as const;

/** The officer stands in the middle, the highest seats beside him. */
const MIDDLE = WIDTH / 2 - 90;
/**
 * A seat is 262 high, so a front row at 268 leaves 6 below the back row and ends at 530, inside
 * the group's 540.
 */
const [BACK, FRONT] = [0, 268];
/**
 * MIDDLE is 720 less half a seat, or 630. Column 0 gives x 630, column 2 gives 816 and column -1
 * gives 537. Neighbours in a row are two columns apart, 186 for a seat 180 wide; even columns
 * belong to the back row and odd ones to the front, so the rows are staggered.
 */
const place = (columns: number, y: number) => ({ is: 'KingFightSeat', x: MIDDLE + 93 * columns, y, visible: false }) as const;

/**
 * All six box slots share this one object, so a change to it reaches each of them.
 */
const box = { is: 'KingFightBox' } as const;

/**
 * Besides seat 0 in the middle, odd seat numbers stand on the left and even ones on the right.
 * Seats 1 and 2, for example, take columns -2 and 2 in the back row, and 3 and 4 take -1 and 1 in
 * front.
 */
export const KingFightViewSkin = {
  imgBg: { is: 'Picture', x: 0, top: 0, bottom: 0, width: 1080, source: 'kf_hall_jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x140e26, alpha: 0.18 },
  scene: {
    is: 'Scroller', left: 0, right: 0, midY: 110, height: 540, scrollsY: false, parts: {
      view: {
        is: 'Group', parts: {
          grpSeats: {
            is: 'Group', width: WIDTH, height: 540, parts: {
              slotSeat1: place(-2, BACK), slotSeat2: place(2, BACK), slotSeat5: place(-4, BACK), slotSeat6: place(4, BACK),
              slotSeat9: place(-6, BACK), slotSeat10: place(6, BACK), slotSeat0: place(0, BACK),
              slotSeat3: place(-1, FRONT), slotSeat4: place(1, FRONT), slotSeat7: place(-3, FRONT), slotSeat8: place(3, FRONT),
              slotSeat11: place(-5, FRONT), slotSeat12: place(5, FRONT), slotSeat13: place(-7, FRONT), slotSeat14: place(7, FRONT),
            },
          },
        },
      },
    },
  },
  grpBox: {
    is: 'Group', midX: 0, midY: 92, grid: { columns: 3, gap: 12, gapY: 12 }, visible: false, parts: {
      boxSeat1: box, boxSeat2: box, boxSeat3: box, boxSeat4: box, boxSeat5: box, boxSeat6: box,
    },
  },
  btnPrev: { ...arrow, left: 4, source: 'kit/arrow-left' },
  btnNext: { ...arrow, right: 4, source: 'kit/arrow-right' },
  slotKing: { is: 'KingFightThrone', midX: 0, top: 84 },
  btnKingDef: { is: 'InkButton', midX: 0, top: 376, width: 150, height: 52, label: '王座防守', visible: false },
  grpLeft: {
    is: 'Group', left: 14, top: 96, column: { gap: 4 }, parts: {
      btnReward: { ...icon, icon: 'icon/funcicons/gift.png', label: '奖励' },
      btnRecord: { ...icon, icon: 'icon/funcicons/battle.png', label: '战报' },
      btnFloor: { ...icon, icon: 'icon/funcicons/tower.png', label: '楼层', visible: false },
    },
  },
  grpRight: {
    is: 'Group', right: 14, top: 96, column: { gap: 4 }, parts: {
      btnShop: { ...icon, icon: 'icon/funcicons/shop.png', label: '商店' },
      btnFriend: { ...icon, icon: 'icon/funcicons/friends.png', label: '支援' },
      btnTrophy: { ...icon, icon: 'kit/chest', label: '战利品' },
    },
  },
  barTrophy: { is: 'Bar', right: 12, top: 414, width: 92, height: 26, colour: 'gold' },
  foot: {
    is: 'Ink', left: 12, right: 12, bottom: BAR + 8, height: 122, parts: {
      labRoom: { is: 'Label', ...onInk.heading, left: 18, top: 12 },
      labSeason: { is: 'Label', ...onInk.note, left: 150, top: 18 },
      labTime: { is: 'Label', ...onInk.good, size: 22, left: 270, top: 17 },
      grpCnt: {
        is: 'Group', left: 18, bottom: 14, row: { gap: 10, alignY: 'middle' }, parts: {
          labCnt: { is: 'Label', ...onInk.body, size: 22 }, btnAddCnt: { is: 'PlusButton', scale: 0.72 },
        },
      },
      btnOneKill: { is: 'GoldButton', right: 172, midY: 0, width: 132, height: 72, label: '一键扫荡', visible: false },
      btnRoomDef: { is: 'BlueButton', right: 14, midY: 0, width: 150, height: 72, label: '席位防守' },
    },
  },
  comTopView: { is: 'TopStrip', moneys: [44, 2] },
  imgBar: { is: 'BottomStrip', height: BAR },
  scrTabs: {
    is: 'Scroller', left: 112, right: 8, bottom: 2, height: 132, scrollsY: false, parts: {
      tabs: { is: 'TabBar', rowClass: 'KingFightRoomTab', row: { gap: 2 } },
    },
  },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;
