/*
 * Lays out the window of a hero: scenery and painting at the back, the page and the paper with his
 * skills over them, and the strip with the tabs at the foot. The window's code moves some of these
 * parts, so their order and starting values matter beyond their looks. The paper starts at bottom
 * BAR, the same height to which its animation brings it back.
 */
import type { Parts } from '../../../engine';
import { SoundId } from '../../../framework/sound/SoundId';
import { GROUND } from '../../../hero/frame/HeroFrameSkin';
import { BAR, ROUNDS } from '../../../hero/state/gradeSkin';
import { full, onPaper } from '../../../ui/kit/look';

/**
 * Not touchable itself, so that a tap falls to the larger group around it. One picture serves both
 * sides, mirrored on the right.
 */
const arrow = { is: 'Picture', width: 40, height: 44, midY: 0, touchable: false, source: 'btn_public_jiantou_1_png' } as const;
/**
 * The area that takes the tap, 84 by 90 around an arrow of 40 by 44.
 */
const arrowButton = { is: 'Group', bottom: GROUND - 2, width: 84, height: 90, touchable: true, childrenTouchable: false } as const;

/**
 * Later parts lie over earlier ones. The mask stands between tabView and down, so at rest it would
 * cover the page but not the paper; trading those two puts the page above the mask and the paper
 * below it. Keep the mask between them, and hidden at first, since the window takes a visible mask
 * to mean that a canon is open. The rareSkill also starts hidden and out of the layout until a
 * hero who has one is shown.
 */
export const DUHeroMainViewSkin = {
  bgImg: { is: 'Scenery', bottom: 0 },
  air: { is: 'HeroAir', left: 0, right: 0, top: 0, bottom: GROUND - 40 },
  effect: { is: 'HeroPainting', midX: 0, bottom: GROUND },
  rareItem: { is: 'HeroRareItem', left: 20, top: 16 },
  voiceTag: { is: 'HeroVoiceTag', left: ROUNDS.left, top: ROUNDS.top },
  btnLeft: { ...arrowButton, left: 0, parts: { imgLeft: { ...arrow, left: 14 } } },
  btnRight: { ...arrowButton, right: 0, parts: { imgRight: { ...arrow, right: 14, mirrored: true } } },
  tabView: { is: 'Group', ...full },
  imgMask: { is: 'Plate', ...full, colour: 0x0d0a1c, alpha: 0, visible: false },
  down: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 498, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          heroAttr: { is: 'HeroAttrCom', midX: 0, top: 44 },
          grpSkills: {
            is: 'Group', midX: 0, top: 182, row: { gap: 14 }, parts: {
              listSkill: { is: 'List', rowClass: 'DUHeroSKillItem', reuse: false, row: { gap: 14 } },
              rareSkill: { is: 'DUHeroSKillItem', visible: false, inLayout: false, touchable: true },
            },
          },
          line: { is: 'Divider', left: 30, right: 30, top: 322 },
          labInfo: { is: 'Label', ...onPaper.note, midX: 0, top: 346, maxWidth: 620 },
          btnGuide: { is: 'PaperButton', midX: 0, bottom: 30, width: 200, height: 64, label: '英雄定位' },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
  grpFoot: {
    is: 'BottomStrip', height: BAR, parts: {
      btnClose: { is: 'BackButton', left: 14, midY: 2 },
      listTab: { is: 'List', tapSound: SoundId.TAP, rowClass: 'OtherHeroDetailsTab', right: 4, top: 4, reuse: false, row: {} },
    },
  },
} satisfies Parts<'selected'>;
