/*
 * Lays out the pane of a hero's skins as plain data, with parts named as `FashionView` reads them.
 * Later parts lie above earlier ones: background, painting, the `up` area for taps, then `down`
 * with texts and carousel. `down` covers everything but isn't touchable itself, so a tap between
 * its parts still reaches `up`.
 */
import type { Parts } from '../../engine';
import { full, onInk, small } from '../../ui/kit/look';
import { GROUND } from '../frame/HeroFrameSkin';
import { BAR } from '../state/gradeSkin';
import { ITEM } from './FashionAvatarItem';

/** From one skin of the carousel to the next. */
export const GAP = 15;
/**
 * The list is padded by half of what a skin leaves free, so the first and last can stand in the
 * middle too. With `scrollX` at 0 the first one does, and each `ITEM.width + GAP` brings the next.
 */
const WIDTH = 720;
const button = { is: 'IconButton', scale: 0.86 } as const;
/**
 * Goes on the group around `btnApply`, not on the button: `showApply` sets the button's own
 * `visible`, which would undo the hiding.
 */
const notHere = { hide: { visible: false } } as const;

export const FashionViewSkin = {
  self: { is: 'Self', ...full },
  bgImg: { is: 'Scenery', bottom: 0, touchable: true },
  middle: { is: 'HeroPainting', midX: 0, bottom: GROUND - 60, touchable: false, childrenTouchable: false },
  up: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: GROUND - 60, touchable: true, parts: {
      rareItem: { is: 'HeroRareItem', left: 20, top: 16, touchable: false, childrenTouchable: false },
    },
  },
  down: {
    is: 'Group', ...full, touchable: false, parts: {
      Qmodel: { is: 'HeroQModelPanel', left: 0, bottom: GROUND - 120 },
      grpBtns: {
        is: 'Group', right: 14, top: 20, column: { gap: 10 }, parts: {
          btnStroy: { ...button, icon: 'icon/funcicons/book.png', label: '故事' },
          btnPlay: { ...button, icon: 'icon/funcicons/play.png', label: '试玩' },
          btnShop: { ...button, icon: 'icon/funcicons/skins.png', label: '鉴赏' },
        },
      },
      grpInfo: {
        is: 'Ink', left: 10, right: 10, bottom: BAR + ITEM.height + 30, height: 158, parts: {
          lblAttr: { is: 'Label', ...onInk.strong, left: 24, right: 210, top: 20 },
          imgTime: { is: 'Picture', left: 22, top: 60, width: 30, height: 30, source: 'icon/funcicons/time.png' },
          lblValid: { is: 'Label', ...onInk.body, left: 60, top: 62 },
          txtDesc: { is: 'Label', ...onInk.note, size: 20, left: 24, right: 24, bottom: 18 },
          grpApply: {
            is: 'Group', right: 20, top: 22, in: notHere, parts: { btnApply: { is: 'GoldButton', ...small, width: 170 } },
          },
        },
      },
      scroller: {
        is: 'Scroller', midX: 0, bottom: BAR + 6, width: WIDTH, height: ITEM.height + 16, scrollsY: false, parts: {
          list: {
            is: 'List', tapSound: 0, rowClass: 'FashionAvatarItem',
            row: { gap: GAP, pad: { top: 8, left: (WIDTH - ITEM.width) / 2, right: (WIDTH - ITEM.width) / 2 } },
          },
        },
      },
    },
  },
  btnHide: { ...button, icon: 'icon/funcicons/eye.png', label: '隐藏', right: 14, top: 330 },
  comCloseTips: { is: 'ComClickBlankCloseView', midX: 0, bottom: BAR + 30, visible: false },
} satisfies Parts<'hide'>;
