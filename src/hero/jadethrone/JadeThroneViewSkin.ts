/*
 * Lays out the hall: the standing heroes and the level plate above, a panel for the slots or the
 * increase below. The panel reaches 4 + 548 = 552 from the bottom and the hall begins at 556,
 * which leaves a gap of 4. JadeThroneView decides which of the overlapping parts are visible.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

const top = { is: 'JadeThroneTopItem' } as const;
/**
 * Both side buttons use this same corner, so only one of them may be visible at a time.
 */
const side = { is: 'IconButton', right: 20, top: 14 } as const;

/**
 * The places mirror each other for items 150 wide: 16 and 554, 128 and 442, with topItem0 in the
 * middle at 285. img_line has no vertical anchor, since the view sets it for each face, and
 * grpIncrease stays empty until the view fills it.
 */
export const JadeThroneViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpHall: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 556, parts: {
      grpTop: {
        is: 'Group', midX: 0, midY: 74, width: 720, height: 350, parts: {
          topItem4: { ...top, x: 128, y: 0 },
          topItem3: { ...top, x: 442, y: 0 },
          topItem2: { ...top, x: 16, y: 92 },
          topItem1: { ...top, x: 554, y: 92 },
          topItem0: { ...top, x: 285, y: 132 },
        },
      },
      plate: {
        is: 'Ink', midX: 0, top: 14, width: 396, height: 84, parts: {
          labHall: { is: 'Label', ...onInk.body, left: 22, midY: 0, text: '大厅等级' },
          labGrade: { is: 'Label', ...onInk.title, size: 36, left: 128, midY: 0 },
          btnRise: { is: 'GoldButton', ...small, width: 136, right: 12, midY: 0, label: '突 破' },
        },
      },
      labGradeTips: { is: 'Label', ...onPicture.note, midX: 0, top: 110 },
    },
  },
  btntrain: { ...side, icon: 'icon/funcicons/weapon.png', label: '训练木桩' },
  btnInject: { ...side, icon: 'icon/funcicons/magic.png', label: '提炼结晶' },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 4, height: 548, touchable: true, parts: {
      img_line: { is: 'Divider', left: 16, right: 16 },
      grpSlotList: {
        is: 'Group', ...full, parts: {
          labSlots: { is: 'Label', ...onInk.heading, left: 26, top: 26, text: '共鸣槽位' },
          labSlotsCount: { is: 'Label', ...onInk.strong, size: 28, left: 156, top: 26 },
          btnAddSlot: { is: 'BlueButton', ...small, right: 18, top: 12, label: '解锁槽位' },
          scroll: {
            is: 'ListBox', left: 16, right: 16, top: 88, bottom: 8, parts: {
              slotsList: { is: 'List', rowClass: 'JadeThroneSlotRenderer', grid: { columns: 5, gap: 16, gapY: 4, alignX: 'middle', pad: { top: 4, bottom: 2 } } },
            },
          },
        },
      },
      grpIncrease: { is: 'Group', ...full },
    },
  },
} satisfies Parts;
