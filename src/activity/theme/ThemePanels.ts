import type { TabRow } from './ThemeActivityBaseModel';

/** By type of activity, and by sub-type where it says more: the panel of its tab. */
const panels: Readonly<Record<number, Readonly<Record<number, string>>>> = {
  ...each([136, 151, 161, 162], { 0: 'PlotMainView', 2: 'StormPlotMainView' }),
  ...each([137, 150], { 0: 'FatefulDuelEnterView' }),
};

function each(types: readonly number[], names: Readonly<Record<number, string>>) {
  return Object.fromEntries(types.map((type) => [type, names]));
}

/** The class of a tab's panel; nothing while it is still to come. */
export const panelOf = ({ act_type, actsub_type }: TabRow): string | undefined => panels[act_type]?.[actsub_type] ?? panels[act_type]?.[0];
