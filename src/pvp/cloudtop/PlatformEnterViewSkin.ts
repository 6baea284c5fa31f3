/*
 * Lays out the entrance: the world with its picture, four touch areas and four name plates, then
 * the countdown, the top strip and the buttons at the foot. Areas and plates are both placed from
 * the same point in ISLES, so moving an isle there moves the two together.
 */
import type { Parts } from '../../engine';
import { colours, onInk } from '../../ui/kit/look';
import { ISLES, WORLD } from './isles';

const FOOT = 64;

/** Its size comes from the table. It stands on the isle. */
const place = (no: keyof typeof ISLES) => {
  // Isle 101 lies at 190, 614, so its area stands at 190, 678. The view sets the anchor to the
  // lower edge, which makes this the point of its foot.
  const [x, y] = ISLES[no];
  return { is: 'Group', x, y: y + FOOT, touchable: true } as const;
};

const plate = (no: keyof typeof ISLES) => {
  // For isle 101 this gives 60, 628: the plate begins left of the isle's middle.
  const [x, y] = ISLES[no];
  return { is: 'PlatformEnterNameItem', x: x - 130, y: y + 14 } as const;
};

const button = { is: 'IconButton' } as const;

/**
 * `PlatformEnterView` builds the names `gp…` and `name…` from its place numbers, so a new place
 * needs both parts here.
 */
export const PlatformEnterViewSkin = {
  grpWorld: {
    is: 'Group', midX: 0, midY: -26, ...WORLD, parts: {
      imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'platform_world_jpg', touchable: false },
      gp101: place(101), gp102: place(102), gp103: place(103), gp104: place(104),
      name101: plate(101), name102: plate(102), name103: plate(103), name104: plate(104),
    },
  },
  grpTime: {
    is: 'Ink', midX: 0, top: 100, width: 460, height: 52, alpha: 0.92,
    parts: { labCountDown: { is: 'Label', ...onInk.note, colour: colours.ink.word, midX: 0, midY: 0 } },
  },
  btnChat: { is: 'PlatformChatBtn', right: 22, bottom: 156 },
  comTopView: { is: 'TopStrip', title: '跨平台竞技', moneys: [0, 2] },
  foot: {
    is: 'BottomStrip', parts: {
      btnClose: { is: 'BackButton', left: 20, midY: 0 },
      grpButtons: {
        is: 'Group', right: 24, midY: 0, row: { gap: 26 }, parts: {
          btnAppoint: { ...button, icon: 'icon/funcicons/arena.png', label: '约战' },
          btnGift: { ...button, icon: 'icon/funcicons/gift.png', label: '战令' },
          btnShop: { ...button, icon: 'icon/funcicons/shop.png', label: '商店' },
        },
      },
    },
  },
} satisfies Parts;
