/*
 * Lays out the hero window as plain data: which parts it has, where they sit and what changes in
 * each named state. HeroFrameView builds its ui from this table and sets its state when the tab
 * changes; the entries under `in` then apply, so that soulDisk fades out the hero and his air.
 * GROUND is the shared height from which the drawing, the model, the air and the arrows are
 * placed, so they move together when it changes.
 */
import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { full, onPicture } from '../../ui/kit/look';
import { BAR, round, ROUNDS } from '../state/gradeSkin';

/** Where the hero stands in the picture of his home, from the lower edge. */
export const GROUND = 712;

/** The soul disk takes the place of the hero. */
const away = { alpha: 0, touchable: false } as const;
/**
 * Both backgrounds share one placement, so that a cross-fade between bgLast and bgImg does not
 * shift the picture.
 */
const back = { is: 'Scenery', bottom: 0 } as const;
const button = { is: 'IconButton', scale: 0.86 } as const;
/**
 * The picture takes no touch itself; the larger group around it does, so a finger beside the 40 by
 * 44 arrow still counts.
 */
const arrow = { is: 'Picture', width: 40, height: 44, touchable: false } as const;
const arrowButton = { is: 'Group', bottom: GROUND - 2, width: 84, height: 90, touchable: true, childrenTouchable: false } as const;

/**
 * The order of the parts matters: rectMask comes after the hero and so can dim him, and
 * bottomGroup1 stands just before grpPanel, a neighbourhood that onShowMagicCanon swaps and
 * restores.
 */
export const HeroFrameSkin = {
  bgLast: back,
  bgImg: back,
  air: { is: 'HeroAir', left: 0, right: 0, top: 0, bottom: GROUND - 40, in: { soulDisk: away } },
  effect: { is: 'HeroPainting', midX: 0, bottom: GROUND, in: { soulDisk: away } },
  Qmodel: {
    is: 'Qmodel', midX: 0, bottom: GROUND, in: { heroState: { visible: true }, soulJade: { visible: true }, holyDress: { visible: true }, soulDisk: away },
  },
  rareItem: { is: 'HeroRareItem', left: 20, top: 16 },
  grpChecks: {
    is: 'Group', ...ROUNDS, row: { gap: 10 }, in: { soulDisk: away }, parts: {
      lockCheckBtn: { is: 'Button', skin: round('hero_round_unlock_png', 'hero_round_lock_png') },
      changeCheck: { is: 'CheckBox', skin: round('hero_round_card_png', 'hero_round_model_png') },
    },
  },
  gpRank: {
    is: 'Group', midX: 0, top: 150, visible: false, parts: {
      imgRank: { is: 'Picture', midX: 0, midY: 0, width: 150, height: 44, source: 'kit/badge-gold' },
      grpWords: {
        is: 'Group', midX: 0, midY: 0, row: { gap: 8 }, parts: {
          labWord: { is: 'Label', ...onPicture.strong, text: '排名' }, labRank: { is: 'Label', ...onPicture.strong },
        },
      },
    },
  },
  grpTopBtn: {
    is: 'Group', right: 14, top: 14, row: { gap: 4 }, parts: {
      btnFashion: { ...button, icon: 'icon/funcicons/skins.png', label: '时装', visible: false, inLayout: false },
      btnRank: { ...button, icon: 'icon/funcicons/ranking.png', label: '排行' },
      btnDiscuss: { ...button, icon: 'icon/funcicons/chat.png', label: '评论' },
      btnFenXiang: { ...button, icon: 'icon/funcicons/share.png', label: '分享' },
    },
  },
  leftBtn: { ...arrowButton, left: 0, parts: { imgLeft: { ...arrow, left: 14, midY: 0 } } },
  rightBtn: { ...arrowButton, right: 0, parts: { imgRight: { ...arrow, right: 14, midY: 0, mirrored: true } } },
  rectMask: { is: 'Plate', ...full, colour: 0x0d0a1c, alpha: 0, visible: false },
  bottomGroup1: {
    is: 'BottomStrip', height: BAR, parts: {
      goBackBtn: { is: 'BackButton', left: 14, midY: 2 },
      listTab: { is: 'List', tapSound: SoundId.TAP, rowClass: 'HeroDetailsTab', right: 4, top: 4, reuse: false, row: {} },
    },
  },
  grpPanel: { is: 'Group', ...full },
} satisfies Parts<'heroState' | 'soulJade' | 'holyDress' | 'soulDisk' | 'selected'>;
