/*
 * Describes the reveal of a draw as data: the sky, ten cards, a movie that fills the screen, and
 * the buttons for going back or drawing again. TakeCardActionView takes the column of each card
 * from here and adds its own list of rows, so both lists must match index by index.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/** Where each of ten cards lies from left to right: four columns. The rows are the window's own. */
export const COLUMNS = [96, 272, 448, 624, 272, 448, 96, 272, 448, 624] as const;
/**
 * Each card begins hidden, and the view shows it once it has its hero.
 */
const card = { is: 'TavernCardItem', visible: false } as const;

/**
 * The middle group sorts by depth, which lets the view lift a turning card above its neighbours.
 */
export const TakeCardActionSkin = {
  rect: { is: 'Plate', ...full, colour: 0x17153f },
  imgSky: { is: 'Scenery', midY: 0, source: 'img_zhaohuan_sky_jpg' },
  middle: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1280, byDepth: true, parts: {
      imgFloor: { is: 'Picture', midX: 0, y: 1130, width: 680, height: 90, source: 'kit/glow', alpha: 0.4 },
      comHero0: card, comHero1: card, comHero2: card, comHero3: card, comHero4: card, comHero5: card, comHero6: card, comHero7: card,
      comHero8: card, comHero9: card,
    },
  },
  comMovie: { is: 'TakeCardMovie', ...full },
  down: {
    is: 'Group', ...full, parts: {
      closeBtn2: { is: 'CloseButton', right: 18, top: 24 },
      grpBtns: {
        is: 'Group', midX: 0, bottom: 12, width: 520, height: 112, parts: {
          btnClose: { is: 'BlueButton', left: 0, bottom: 0, label: '返 回' },
          comPropItem: { is: 'TakeCardCost', midX: 145, top: 0 },
          btnAgain: { is: 'GoldButton', right: 0, bottom: 0 },
        },
      },
    },
  },
} satisfies Parts;
