/*
 * Points four numbers, 136, 151, 161 and 162, at one shared panel entry.
 */
import type { Panel, Panels } from '../theme/ThemePanels';

const story: Panel = ['PlotMainView', 'book', { 2: 'StormPlotMainView' }];

export default { 136: story, 151: story, 161: story, 162: story } satisfies Panels;
