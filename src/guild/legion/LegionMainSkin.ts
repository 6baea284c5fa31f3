/*
 * Lays out the legion's page from top to bottom: the guild's own sheet, the doors to its battles
 * and shop, and the list of members. `LegionMainView` fills the labels without text and ties the
 * buttons to their ways by these part names, so a part renamed here must be renamed there.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/**
 * `as const` keeps 'IconButton' a literal type, which the check against Parts needs once this is
 * spread into a door.
 */
const door = { is: 'IconButton', width: 84, height: 112 } as const;
const line = { is: 'Label', ...onPaper.body } as const;

/**
 * The tops depend on each other: the sheet ends at 100 + 248 = 348 and the doors at 372 + 112 =
 * 484, each 24 above the next block.
 */
export const LegionMainSkin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/legion_deck.jpg' },
  comTopView: { is: 'TopStrip', title: '军团', moneys: [46, 2] },
  grpDoors: {
    is: 'Group', midX: 0, top: 372, row: { gap: 66 }, parts: {
      btnBoss: { ...door, icon: 'icon/funcicons/boss.png', label: '军团首领' },
      btnWar: { ...door, icon: 'icon/funcicons/arena.png', label: '军团战' },
      btnLightWar: { ...door, icon: 'icon/funcicons/ship.png', label: '跨服战场' },
      btnShop: { ...door, icon: 'icon/funcicons/shop.png', label: '军团商店' },
    },
  },
  groupOwn: {
    is: 'Paper', left: 16, right: 16, top: 100, height: 248, parts: {
      flag: { is: 'LegionFlagItem', left: 30, top: 28 },
      labName: { is: 'Label', ...onPaper.title, left: 176, top: 28 },
      labLeader: { ...line, left: 176, top: 76 },
      labMembers: { ...line, left: 176, top: 110 },
      labPower: { ...line, left: 176, top: 144 },
      btnName: { is: 'PaperButton', width: 110, height: 64, right: 26, top: 28, label: '改名' },
      labNotice: { is: 'Label', ...onPaper.strong, colour: 0x8f4c00, left: 176, bottom: 26 },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 508, bottom: 118, parts: {
      labMember: { is: 'Label', ...onPaper.note, left: 48, top: 20, text: '成员' },
      labActive: { is: 'Label', ...onPaper.note, right: 56, top: 20 },
      scroll: { is: 'ListBox', left: 24, right: 24, top: 54, bottom: 24, parts: { list: { is: 'List', rowClass: 'LegionMemberRend', column: { gap: 10 } } } },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
