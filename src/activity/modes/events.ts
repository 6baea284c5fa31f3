/*
 * Lists battle modes by number, with how each is asked for and the names of the views that serve
 * it. Callers pass their parameters by position, and the small functions here give them the field
 * names of the question, so the order in an array pattern is what callers must keep to. Two
 * numbers given to each share one entry, so a change there touches both modes.
 */
import { call, feature } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import type { Modes, Params } from '../../battle/flow/Mode';
import { display, each } from '../../battle/flow/pieces';

/** The house of food says only what was tapped; the rest it knows. */
const food = ([type, index]: Params) => ({
  themeact_no: call('ThemeActivityModel.getThemetId') ?? 0,
  tab_no: feature('FoodManorModel')?.tabNo ?? 0,
  type,
  index,
});

/**
 * Differs from duel only in the name of the third value: 5, 2, 7 becomes pass_no 7 here and
 * chapter_no 7 there.
 */
const plot = ([themeact_no, tab_no, pass_no]: Params) => ({ themeact_no, tab_no, pass_no });
const duel = ([themeact_no, tab_no, chapter_no]: Params) => ({ themeact_no, tab_no, chapter_no });

/** What comes for a time, and what is only tried. */
export default {
  31: {
    ask: display(866, ([themeact_no, tab_no, boss_no]) => ({ themeact_no, tab_no, boss_no })), start: 'ThemeActBossFightView',
  },
  33: {
    ask: display(925, ([{ difficulty }]) => ({ difficulty })),
    start: 'BraveFightView',
    section: { show: 'BraveFightRecordView' },
  },
  39: { ask: display(1058, ([bossId]) => ({ bossId })), start: 'GodComeFightView' },
  42: {
    ask: display(1159, ([themeact_no, tab_no, chapter_no, pass_no]) => ({ themeact_no, tab_no, chapter_no, pass_no })),
    start: 'AbyssFightView',
    // Wrapped in a function, so that the view opens when home is called and not while this table
    // is being built.
    home: () => Vopen('ThemeActivityView', 122),
  },
  ...each([70, 81], { ask: display(1473, duel), start: 'FateDuelFightView' }),
  ...each([71, 82], { ask: display(1486, plot), array: 'PlotArrayView', start: 'PlotFightView' }),
  73: { ask: display(1552, food, food), start: 'FoodEventFightView' },
  100: { ask: (_, [one, two]) => void Vopen('RoleDemoFightView', one, two) },
  109: { ask: display(1917, plot), array: 'PlotArrayView', start: 'PlotFightView' },
  110: { ask: display(1917, plot), array: 'PlotArrayBView', start: 'PlotFightBView' },
  132: { ask: () => call('JadeThroneCtrl.trainDummyStartReq'), array: 'TrainArray', start: 'TrainFightView' },
  133: { ask: display(2172, duel), start: 'LinkageDuelFightView' },
  134: { ask: display(2189, plot), array: 'PlotArrayView', start: 'LinkPlotFightView' },
  143: { ask: display(2588), section: { show: 'TidalTrialFightView' } },
} satisfies Modes;
