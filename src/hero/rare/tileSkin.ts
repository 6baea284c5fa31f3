/*
 * Describes how a tile for star ranks looks in each of its states, once as a bare square and once
 * with a name below. Whoever draws the tile sets one state, and the "in" entries of the parts then
 * show, fade or grey them. The second skin spreads the first and replaces only the height, so a
 * change to the square reaches both.
 */
import type { Parts } from '../../engine';
import { onPaper, ticked } from '../../ui/kit/look';

/** How much room a tile takes in a row. */
export const TILE = 100;
/** The names of neighbours do not touch. */
export const NAME_WIDTH = 112;

/**
 * The badges made from this share one spot. They don't cover each other, because each is shown in
 * a single state that no other badge uses.
 */
const mark = { is: 'Badge', midX: 0, top: 50, height: 28, visible: false } as const;
/**
 * Parts that use this are hidden by default, so leaving the state hides them again.
 */
const shown = { visible: true } as const;

/** A hero or a card among the material for star ranks, and what can be done with it now. */
export const HeroRareRendererSkin = {
  self: { is: 'Self', width: TILE, height: TILE, childrenTouchable: false },
  imgGod: { is: 'Picture', midX: 0, midY: 0, width: 130, height: 130, source: 'kit/glow', visible: false, in: { God: shown } },
  icon: {
    is: 'AvatarItemView', x: 2, y: 2,
    in: {
      normalState: { alpha: 1 }, nullState: { visible: false }, otherSelectState: { alpha: 0.5 },
      lockState: { greyed: true, alpha: 0.55 }, maxRareState: { greyed: true, alpha: 0.8 },
    },
  },
  imgNone: { is: 'Picture', x: 2, y: 2, width: 96, height: 96, source: 'kit/slot', visible: false, in: { nullState: shown } },
  imgMore: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus', visible: false, in: { nullState: shown } },
  imgFight: { is: 'Badge', left: -4, top: -6, height: 28, text: '阵', colour: 'green', visible: false },
  grpEff: { is: 'Group', midX: 0, midY: 0 },
  imgSelect: {
    is: 'Picture', x: -4, y: -4, width: 108, height: 108, source: 'kit/chosen', visible: false,
    in: { canSelectState: shown, mainSelectState: shown },
  },
  imgTick: { ...ticked, bottom: 0, visible: false, in: { otherSelectState: shown } },
  imgLock: { is: 'Picture', right: 6, bottom: 24, width: 26, height: 32, source: 'kit/lock', visible: false },
  labMax: { ...mark, text: '满 阶', colour: 'gold', in: { maxRareState: shown } },
  labLimit: { ...mark, text: '未达条件', colour: 'purple', in: { levelLimit: shown } },
  labCanUp: { ...mark, text: '可升阶', colour: 'green', in: { noSCanUp: shown } },
  labMain: { ...mark, text: '升阶中', colour: 'red', in: { mainSelectState: shown } },
} satisfies Parts<TileState>;

/**
 * The states exclude one another. imgLock and imgFight depend on none of them: even lockState only
 * greys the icon, and the lock itself has to be made visible by code.
 */
export type TileState =
  | 'nullState' | 'maxRareState' | 'levelLimit' | 'noSCanUp' | 'God' | 'normalState' | 'mainSelectState' | 'otherSelectState'
  | 'canSelectState' | 'lockState';

/** With his name below, which may take two lines. */
export const HeroRareRendererWithNameSkin = {
  ...HeroRareRendererSkin,
  self: { ...HeroRareRendererSkin.self, height: 152 },
  labName: { is: 'Label', ...onPaper.note, midX: 0, top: 102 },
} satisfies Parts<TileState>;
