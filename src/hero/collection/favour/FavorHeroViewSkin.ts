/*
 * Describes where each part of the favour pane stands; FavorHeroView reads the parts by these
 * names, nested ones included. The gift paper and the dialog paper share the same lower edge, and
 * the view shows one of them at a time.
 */
import type { Parts } from '../../../engine';
import { onPaper } from '../../../ui/kit/look';
import { BAR } from '../../state/gradeSkin';

/**
 * GROUND is built on this, so a higher paper lifts the hero with it. The paper's upper edge lies
 * at BAR + 8 + 372 = BAR + 380 and GROUND at BAR + 392, which leaves a gap of 12.
 */
const PAPER = 372;
/** Where the hero's feet are. */
const GROUND = BAR + PAPER + 20;
/**
 * Used in both papers, so the name keeps its distance from the left and upper edges when they
 * change places. The const assertion keeps 'Label' a literal, as the Parts check needs.
 */
const name = { is: 'Label', ...onPaper.heading, left: 30, top: 24 } as const;

/**
 * gpGod and gpDialog start hidden: refreshGod decides on the first, showDialog on the second.
 */
export const FavorHeroViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBg: { is: 'Scenery', bottom: 0 },
  gpHero: { is: 'HeroPainting', midX: 0, bottom: GROUND + 100 },
  gpFlow: { is: 'Group', midX: 0, bottom: GROUND + 240 },
  /** A touch lets the hero speak. */
  gpTouch: { is: 'Group', left: 120, right: 120, top: 220, bottom: GROUND, touchable: true },
  comHeart: { is: 'FavorHeartCom', left: 18, top: 100 },
  gpGod: {
    is: 'Group', right: 18, top: 226, visible: false, parts: { btnGod: { is: 'IconButton', icon: 'icon/funcicons/wings.png', label: '神身' } },
  },
  btnLook: { is: 'IconButton', right: 18, top: 100, icon: 'icon/funcicons/gift.png', label: '好感奖励' },
  imgBubble: { is: 'Picture', left: 160, top: 108, width: 330, height: 84, source: 'kit/chat-left', touchable: false, anchorX: 20, anchorY: 42 },
  comTips: { is: 'ComShowTips', left: 190, top: 116, width: 276, touchable: false },
  gpGift: {
    is: 'Paper', left: 12, right: 12, bottom: BAR + 8, height: PAPER, parts: {
      labName: name,
      labGrade: { is: 'Label', ...onPaper.strong, right: 30, top: 28 },
      barExp: { is: 'Bar', left: 28, right: 28, top: 72, height: 32, colour: 'red' },
      scroll: {
        is: 'Scroller', left: 22, right: 22, top: 118, height: 130, scrollsY: false, parts: {
          listGift: { is: 'List', rowClass: 'FavorPropItem', row: { gap: 8, pad: { left: 8, top: 10 } } },
        },
      },
      cBoxOne: { is: 'Check', left: 30, bottom: 30, label: '一键赠满' },
      btnGive: { is: 'GoldButton', midX: 0, bottom: 24, label: '赠 送' },
    },
  },
  gpDialog: {
    is: 'Paper', left: 12, right: 12, bottom: BAR + 8, height: 220, touchable: true, visible: false, parts: {
      labName2: name,
      labWords: { is: 'Label', ...onPaper.body, left: 30, right: 30, top: 76, lineGap: 10 },
      labNext: { is: 'Label', ...onPaper.note, right: 30, bottom: 20, in: { cn: { text: '点击返回' }, en: { text: 'Back' } } },
    },
  },
} satisfies Parts<'cn' | 'en'>;

