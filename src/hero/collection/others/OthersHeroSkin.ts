/*
 * Lays out, as plain data, a window that shows one hero: scenery and painting at the back, signs
 * at the upper left, owner or trial mark at the upper right, item lists beside him, a paper of
 * skills below and a strip of tabs at the bottom. Many heights are sums from GROUND or BAR, so the
 * parts move together when those change. Fragments above the skin are spread into several parts.
 * What applies only to some heroes starts with visible: false, and the view that uses the skin has
 * to turn it on.
 */
import type { Parts } from '../../../engine';
import { SoundId } from '../../../framework/sound/SoundId';
import { full, onPaper, onPicture } from '../../../ui/kit/look';
import { GROUND } from '../../frame/HeroFrameSkin';
import { BAR, ROUNDS } from '../../state/gradeSkin';

/**
 * Not touchable, so that a tap on the picture counts for the button around it. Without as const
 * the is field would widen to string and no longer satisfy Parts.
 */
const arrow = { is: 'Picture', width: 40, height: 44, midY: 0, touchable: false, source: 'btn_public_jiantou_1_png' } as const;
/**
 * The area for the finger, 84 by 90, is about twice as wide and high as the arrow of 40 by 44
 * within it.
 */
const arrowButton = { is: 'Group', bottom: GROUND - 2, width: 84, height: 90, touchable: true, childrenTouchable: false } as const;
/**
 * Picture and word answer as one button, because the children take no touches themselves. The
 * height of 64 leaves 10 above and below a picture of 44.
 */
const sign = { is: 'Group', height: 64, row: { gap: 4, alignY: 'middle' }, touchable: true, childrenTouchable: false } as const;
/**
 * The camp and career signs hold this very object and not a copy, so a change here alters both.
 */
const word = { is: 'Label', ...onPicture.strong } as const;
/** To both sides of the hero. */
const sides = { midX: 0, bottom: 800, width: 688, height: 276 } as const;
/** At his feet. */
const own = { is: 'IconButton', bottom: BAR + 558, scale: 0.86, visible: false } as const;

/**
 * The two side lists share one rectangle, so their rows would lie on each other if both were
 * filled and shown. A place is 84 wide: 84 + 520 + 84 gives the width of 688, and three rows with
 * two gaps, 3 * 84 + 2 * 12, give the height of 276. Both mirrored arrows, and grpOwner and
 * grpTry, keep to the edges. In the same way grpUsual and grpCanon both fill the paper, and btnAct
 * stays out of the row's layout until it is wanted, which leaves btnGuide centred alone.
 */
export const OthersHeroSkin = {
  bgImg: { is: 'Scenery', bottom: 0 },
  air: { is: 'HeroAir', left: 0, right: 0, top: 0, bottom: GROUND - 40 },
  effect: { is: 'HeroPainting', midX: 0, bottom: GROUND },
  imgSoul: { is: 'Scenery', bottom: 0, source: 'bg_shenpo_xingkong_jpg', visible: false },
  comSoul: { is: 'OtherHeroShenPoCom', midX: 0, midY: 60, visible: false },
  rareItem: { is: 'HeroRareItem', left: 20, top: 16 },
  grpRound: {
    is: 'Group', left: ROUNDS.left - 5, top: 118, row: { gap: 16, alignY: 'middle' }, parts: {
      voiceTag: { is: 'HeroVoiceTag' },
      grpCamp: { ...sign, parts: { imgCamp: { is: 'Picture', width: 44, height: 44 }, labCamp: word } },
      grpCareer: { ...sign, parts: { imgCareer: { is: 'Picture', width: 44, height: 44 }, labCareer: word } },
    },
  },
  btnDiscuss: { is: 'IconButton', right: 124, top: 14, scale: 0.86, icon: 'icon/funcicons/chat.png', label: '评论' },
  grpOwner: { is: 'Group', right: 20, top: 14, width: 88, parts: { comHead: { is: 'BaseHeadView' }, labOwner: { is: 'Label', ...onPicture.note, right: 0, top: 94 } } },
  grpTry: {
    is: 'Group', right: 20, top: 20, column: { gap: 8, alignX: 'end' }, visible: false, parts: {
      imgTry: { is: 'Badge', colour: 'purple', text: '试 用', scale: 1.2 }, timeLeft: { is: 'Countdown', colour: 0xfff9ec, edge: 4 },
    },
  },
  gpRank: {
    is: 'Group', x: 550, top: 146, visible: false, parts: {
      imgRank: { is: 'Picture', width: 150, height: 44, source: 'kit/badge-gold' }, labRank: { is: 'Label', ...onPicture.strong, midX: 0, midY: 0 },
    },
  },
  placeList: { is: 'List', ...sides, rowClass: 'OthersPlace', reuse: false, grid: { columns: 2, gap: 520, gapY: 12 } },
  artList: { is: 'List', ...sides, rowClass: 'OthersPoItem', reuse: false, grid: { columns: 2, gap: 520, gapY: 12 } },
  lifeRuneItem: { ...own, left: 197, icon: 'icon/funcicons/runes.png', label: '本命神通' },
  gameGirdItem: { ...own, left: 430, icon: 'icon/funcicons/magic.png', label: '法身' },
  leftBtn: { ...arrowButton, left: 0, parts: { imgLeft: { ...arrow, left: 14 } } },
  rightBtn: { ...arrowButton, right: 0, parts: { imgRight: { ...arrow, right: 14, mirrored: true } } },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 498, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          grpUsual: {
            is: 'Group', ...full, parts: {
              heroAttr: { is: 'HeroAttrCom', midX: 0, top: 44 },
              skillList: { is: 'List', rowClass: 'OthersHeroDetailSkillItem', reuse: false, midX: 0, top: 182, row: { gap: 14 } },
            },
          },
          grpCanon: {
            is: 'Group', ...full, visible: false, parts: {
              labCanon: { is: 'Heading', midX: 0, top: 56, text: '天书神技' },
              canonList: { is: 'List', rowClass: 'OthersHeroDetailSkillItem', reuse: false, midX: 0, top: 150, row: { gap: 26 } },
            },
          },
          line: { is: 'Divider', left: 30, right: 30, top: 322 },
          labInfo: { is: 'Label', ...onPaper.note, midX: 0, top: 346, maxWidth: 620 },
          grpWays: {
            is: 'Group', midX: 0, bottom: 30, row: { gap: 20 }, parts: {
              btnGuide: { is: 'PaperButton', width: 200, height: 64, label: '英雄定位' },
              btnAct: { is: 'BlueButton', width: 200, height: 64, visible: false, inLayout: false },
            },
          },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
  bottomGroup1: {
    is: 'BottomStrip', height: BAR, parts: {
      goBackBtn: { is: 'BackButton', left: 14, midY: 2 },
      listTab: { is: 'List', tapSound: SoundId.TAP, rowClass: 'OtherHeroDetailsTab', right: 4, top: 4, reuse: false, row: {} },
    },
  },
} satisfies Parts<'selected'>;
