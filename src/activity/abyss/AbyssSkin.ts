/*
 * Lays out the abyss page from top to bottom: the bar of bosses, the title with the time, the way
 * with its passes, the chests and the chosen pass. AbyssView fills the parts through their names
 * here, so a name has to change in both places.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPaper, onPicture } from '../../ui/kit/look';

const pass = (x: number, y: number) => ({ is: 'JingJieTBSectionItem', x, y }) as const;
/**
 * The steps between the passes are mere decoration and take no taps.
 */
const step = (x: number, y: number) => ({ is: 'Picture', x, y, source: 'kit/page-on', touchable: false }) as const;

/**
 * The heights of the two lower panels, from which the parts above them are placed. The pass panel
 * ends 8 + 242 = 250 from the bottom, the chests begin at 258 and end at 386, and the way begins
 * at 394. Changing a height here moves all that stands above it.
 */
const CHESTS = 128;
const PASS = 242;
const GAP = 8;

export const AbyssSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', left: 0, right: 0, top: -84, bottom: -112 },
  bossBar: { is: 'AbyssBossBarView', midX: 0, top: 12 },
  imgTitle: { is: 'Picture', midX: 0, top: 142, width: 380, height: 48, source: 'kit/name-plate' },
  labChapter: { is: 'Label', ...onPicture.heading, midX: 0, top: 149 },
  grpTime: {
    is: 'Group', midX: 0, top: 194, row: { alignY: 'middle' }, parts: {
      labTime: { is: 'Label', ...onPicture.note, size: 20 },
      labCountDown: { is: 'Label', ...onPicture.good, size: 20 },
    },
  },
  grpWay: {
    is: 'Group', left: 0, right: 0, top: 216, bottom: CHESTS + PASS + 3 * GAP, parts: {
      grpPasses: {
        is: 'Group', midX: 0, midY: 0, width: 720, height: 430, parts: {
          step1: step(156, 290), step2: step(310, 344), step3: step(390, 344), step4: step(544, 290),
          boss: { is: 'AbyssBossItem', x: 360, y: 0 },
          pass1: pass(52, 196), pass2: pass(184, 306), pass3: pass(440, 306), pass4: pass(572, 196),
        },
      },
    },
  },
  grpChests: {
    is: 'Card', left: 14, right: 14, bottom: PASS + 2 * GAP, height: CHESTS, parts: {
      labStars: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 20, width: 130, lineGap: 8 },
      chests: { is: 'ChestBar', left: 166, right: 20, top: 8 },
    },
  },
  grpPass: {
    is: 'Ink', left: 14, right: 14, bottom: GAP, height: PASS, parts: {
      labPass: { is: 'Label', ...onInk.title, size: 30, left: 24, top: 16 },
      stars: { is: 'Stars', right: 22, top: 16, size: 36, max: 3 },
      labRules: { is: 'Label', ...onInk.note, size: 20, left: 24, top: 62 },
      line: { is: 'Picture', left: 20, right: 20, top: 94, source: 'kit/line-ink' },
      labReward: { is: 'Label', ...onInk.note, size: 20, left: 24, top: 104, text: '首次通关奖励' },
      listReward: { is: 'List', rowClass: 'RewardOrderBasePropItem', left: 24, top: 142, scale: 0.88, row: { gap: 16 } },
      labTries: { is: 'Label', ...onInk.body, size: 20, right: 24, top: 104 },
      btnFight: { is: 'GoldButton', right: 24, bottom: 20 },
    },
  },
} satisfies Parts;
