/*
 * Builds the layout of a skin for sale, which `SkinDisplay` fills and animates. `above` and
 * `below` push the parts in from the edges: with `below` at 50 the ink panel spans 50 to 386 from
 * the bottom, the name starts at 396 and the painting at 474. The painting stands outside
 * `grpContent`, so it stays when that fades and the skin is looked at alone. `grpContent` is
 * touchable for the same purpose: with its children shut off, a tap hits the group itself, which
 * `endsAloneAt` checks for.
 */
import type { ClientKinds, Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Shared by the four buttons at the side, which add icon and label. `as const` keeps `is` a
 * literal, so that the check against `Parts` can tell the kind.
 */
const button = { is: 'IconButton', scale: 0.86 } as const;
/**
 * For `grpTw`, whose alpha `SkinDisplay` takes from 0 to 1 whenever another skin comes in; the
 * side buttons are outside it and stay steady. It covers the whole area, so it must not be
 * touchable itself, or it would take the taps meant for `grpContent`.
 */
const fades = { is: 'Group', ...full, touchable: false } as const;

/** A skin for sale, with all that is said of it. `tab` is the row of its tabs; so much of the edges is covered by other things. */
export const skinSale = (tab: keyof ClientKinds, above: number, below: number) =>
  ({
    grpModel: { is: 'HeroPainting', midX: 0, bottom: 424 + below, touchable: false, childrenTouchable: false },
    grpTitleEff: { is: 'Group', left: 0, top: above - 644, touchable: false, childrenTouchable: false },
    grpContent: {
      is: 'Group', ...full, touchable: true, parts: {
        grpTw: {
          ...fades, parts: {
            imgTit: { is: 'Picture', midX: 0, top: 26 + above },
            grpLimit: {
              is: 'Group', left: -60, top: above, width: 360, height: 100, touchable: false, childrenTouchable: false, parts: {
                imgLimitBg: { is: 'Picture', left: 66, top: 44, width: 248, height: 52 },
                imgLimit: { is: 'Badge', left: 76, top: 2, colour: 'red', text: '限定' },
              },
            },
            grpTab: {
              is: 'Group', left: 14, top: 126 + above, parts: { listTab: { is: 'List', rowClass: tab, column: { gap: 14 } } },
            },
            grpName: {
              is: 'Group', midX: 0, bottom: 346 + below, width: 460, height: 60, touchable: false, parts: {
                imgNameBg: { is: 'Picture', ...full }, txtName: { is: 'Label', ...onPicture.title, midX: 0, midY: 0 },
              },
            },
            grpBtm: {
              is: 'Ink', left: 10, right: 10, bottom: below, height: 336, parts: {
                listAttr: { is: 'List', rowClass: 'FashionActSkinAttrItem', left: 24, top: 22, row: { gap: 24 } },
                txtPoinit: { is: 'Label', ...onInk.strong, right: 24, top: 26 },
                labRewards: { is: 'Label', ...onInk.note, left: 24, top: 74, text: '购买即得' },
                listReward: { is: 'List', rowClass: 'BasePropItem', left: 24, top: 108, row: { gap: 16 } },
                grpFree: {
                  is: 'Group', right: 28, top: 74, width: 112, height: 150, touchable: true, childrenTouchable: false, parts: {
                    labFree: { is: 'Label', ...onInk.note, midX: 0, top: 0, text: '免费领取' },
                    reward: { is: 'BasePropItem', midX: 0, top: 34, scale: 0.8 },
                    redImg: { is: 'RedDot', right: 6, top: 28, visible: true },
                  },
                },
                lblTime: { is: 'Label', ...onInk.strong, left: 62, bottom: 42 },
                imgTime: { is: 'Picture', left: 24, bottom: 40, width: 30, height: 30, source: 'icon/funcicons/time.png' },
                btnCharge: { is: 'GoldButton', right: 24, bottom: 20 },
                imgOwned: { is: 'Badge', right: 84, bottom: 40, colour: 'green', text: '已拥有' },
              },
            },
          },
        },
        grpBtns: {
          is: 'Group', right: 14, top: above, column: { gap: 10 }, parts: {
            btnStroy: { ...button, icon: 'icon/funcicons/book.png', label: '故事' },
            btnPlay: { ...button, icon: 'icon/funcicons/play.png', label: '试玩' },
            btnPreview: { ...button, icon: 'icon/funcicons/eye.png', label: '鉴赏' },
            btnDetail: { ...button, icon: 'icon/funcicons/skins.png', label: '图鉴' },
          },
        },
      },
    },
    comCloseTips: { is: 'ComClickBlankCloseView', midX: 0, bottom: 50, alpha: 0 },
  }) satisfies Parts;
