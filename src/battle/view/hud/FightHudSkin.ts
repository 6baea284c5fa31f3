/*
 * Lays out all that lies over the battlefield: life, names and power at the top, spirits and magic
 * below them, buttons at both edges, the cards at the bottom and the pause box over everything. It
 * is data only. Parts that both sides have are written once as constants and placed twice, with
 * left for one side and right for the other.
 */
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { LIST_WIDTH } from './FightCharacterSkin';

/**
 * No constant down to halo names a side. Each use must add left or right, while a change of size
 * or height here reaches both.
 */
const name = { is: 'Label', ...onPicture.strong, size: 22, top: 10 } as const;
/**
 * Placed by its inner end: the power of side A has its right end fixed, so a longer number grows
 * outwards, away from the clock.
 */
const power = { is: 'Label', ...onPicture.note, bold: true, colour: 0xffe492, top: 12 } as const;
/**
 * From 14 to 298 off its edge, so the halo at 256 lies over the inner end of the bar.
 */
const life = { is: 'FightBar', top: 42, width: 284, height: 20 } as const;
const layers = { is: 'Label', ...onPicture.note, bold: true, top: 40 } as const;
/**
 * Hidden from the start; setHalo shows it once there is an id above 0.
 */
const halo = { is: 'FightHaloIcon', top: 30, width: 52, height: 52, visible: false } as const;
/** Buttons lie 84 apart at both edges. */
const button = { is: 'FightButton' } as const;

/**
 * The wide groups are not touchable themselves, but do not shut out their children, so the buttons
 * in them still work. Spirits end at 76 + 48 = 124, magic runs from 136 to 182, and the first
 * buttons start at 162 + 38 = 200, so none of these cover one another. gpPause is the one
 * full-size group that takes touches itself, and it starts hidden.
 */
export const FightHudSkin = {
  // Behind a notch.
  imgAbove: { is: 'Plate', left: 0, right: 0, top: -140, height: 140, colour: 0x100c22, alpha: 0.72, touchable: false },
  imgTop: { is: 'Picture', left: 0, right: 0, top: 0, height: 150, source: 'kit/hud-shade', touchable: false },
  imgBottom: { is: 'Picture', left: 0, right: 0, bottom: 120, height: 190, source: 'kit/hud-shade-up', touchable: false },

  lifeA: { ...life, left: 14 },
  lifeB: { ...life, right: 14, colours: ['red'] as const },
  labLayers: { ...layers, right: 26, visible: false },
  labName: { ...name, left: 18 },
  labPowerA: { ...power, right: 468 },
  labNameB: { ...name, right: 18 },
  labPowerB: { ...power, left: 468 },
  leftComponent: { ...halo, left: 256 },
  rightComponent: { ...halo, right: 256 },

  imgClock: { is: 'Picture', midX: 0, top: 10, width: 108, height: 56, source: 'kit/tip' },
  lblTimer: { is: 'Label', ...onInk.title, letterGap: 0, size: 30, midX: 0, top: 20 },
  labDes0: { is: 'Label', ...onPicture.note, size: 18, midX: 0, top: 76 },
  hurtLabGroup: { is: 'Group', midX: 0, top: 140, visible: false, column: { gap: 0, alignX: 'middle' }, parts: {
    grpHurtTitle: { is: 'Group', row: { gap: 6, alignY: 'middle' }, parts: {
      imgHurt: { is: 'Picture', width: 30, height: 30, source: 'icon/funcicons/power.png', visible: false, inLayout: false },
      labHurtTitle: { is: 'Label', ...onPicture.note, text: '总伤害' },
    } },
    labHurt: { is: 'Label', ...onPicture.title, size: 40, letterGap: 0 },
  } },

  gpElf: { is: 'Group', left: 0, right: 0, top: 76, touchable: false, parts: {
    comElfA: { is: 'FightSpiritComPlane', left: 12 },
    comElfB: { is: 'FightSpiritComPlane', right: 12 },
  } },
  gpMagic: { is: 'Group', left: 0, right: 0, top: 136, touchable: false, parts: {
    comMagicA: { is: 'FightMagicBar', left: 12 },
    comMagicB: { is: 'FightMagicBar', right: 12, mirrored: true },
  } },

  gpBtn: { is: 'Group', left: 0, right: 0, y: 162, height: 290, touchable: false, parts: {
    btnVeloticy: { ...button, right: 14, y: 38, label: 'x1' },
    btnAuto: { ...button, right: 14, y: 122 },
    btnSkip: { ...button, right: 14, y: 206, label: '跳过' },
    btnPause: { ...button, left: 14, y: 38, label: '暂停' },
    btnBuff: { ...button, left: 14, y: 122, label: '状态' },
    btnChat: { ...button, left: 14, y: 206, label: '聊天' },
  } },

  listChar: { is: 'FightCardList', midX: 0, width: LIST_WIDTH, bottom: 148, height: 150, touchable: false },

  gpPause: { is: 'Group', ...full, visible: false, touchable: true, parts: {
    rectPause: { is: 'Veil' },
    boxPause: { is: 'Ink', midX: 0, midY: -40, width: 380, height: 400, parts: {
      labPause: { is: 'Label', ...onInk.title, midX: 0, top: 30, text: '战斗暂停' },
      imgLine: { is: 'Divider', left: 40, right: 40, top: 86 },
      gpChoices: { is: 'Group', midX: 0, top: 112, column: { gap: 16 }, parts: {
        btnContinue: { is: 'GoldButton', label: '继续战斗' },
        btnAgain: { is: 'BlueButton', label: '重新挑战' },
        btnExit: { is: 'RedButton', label: '退出战斗' },
      } },
    } },
  } },
} satisfies Parts;
