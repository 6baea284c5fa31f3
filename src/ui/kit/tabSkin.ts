/*
 * Describes three looks of a tab as plain data: unselected values stand in each part, and
 * `in.selected` replaces just those it names. The lock starts hidden in all of them. `imgBack` and
 * `label` carry the selected state on paper, box and ink, while the bar's tab turns on `imgLight`
 * behind an icon and recolours its word.
 */
import type { Parts } from '../../engine';
import { colours, full } from './look';

/** On paper the chosen tab hangs from the upper edge. */
export const paperTab = {
  self: { is: 'Self', width: 158, height: 62 },
  imgBack: { is: 'Picture', ...full, source: 'kit/tab-off', alpha: 0, in: { selected: { source: 'kit/tab-on', alpha: 1 } } },
  label: {
    is: 'Label',
    midX: 0,
    midY: -1,
    size: 26,
    bold: true,
    colour: colours.paper.weak,
    in: { selected: { colour: 0x5a2c0c } },
  },
  imgLock: { is: 'Locked', right: -2, top: -21, visible: false },
  imgRed: { is: 'RedDot', right: 2, top: -6 },
} satisfies Parts<'selected'>;

/**
 * Both callers share the golden ground and the brown word of the selected state, so `source` and
 * `colour` set the unselected look alone. A change here reaches both.
 */
const plainTab = (source: string, colour: number) =>
  ({
    self: { is: 'Self', width: 158, height: 60 },
    imgBack: { is: 'Picture', ...full, source, in: { selected: { source: 'kit/tab-ink-on' } } },
    label: { is: 'Label', midX: 0, midY: 0, size: 26, bold: true, colour, in: { selected: { colour: 0x5a2c0c } } },
    imgLock: { is: 'Locked', right: -2, top: -21, visible: false },
    imgRed: { is: 'RedDot' },
  }) satisfies Parts<'selected'>;

/**
 * The weak brown is from the colours for paper.
 */
export const boxTab = plainTab('kit/slot', colours.paper.weak);
/**
 * The near-white word is from the colours for ink. `startKit` registers this one as
 * `BottomTabBtnSkin`, so it also dresses whatever asks for that name.
 */
export const inkTab = plainTab('kit/tab-ink-off', colours.ink.word);

/** A picture over its word, on the wooden bar below. */
export const navTab = {
  self: { is: 'Self', width: 103, height: 132 },
  imgLight: { is: 'Picture', ...full, source: 'kit/nav-on', visible: false, in: { selected: { visible: true } } },
  icon: { is: 'Picture', midX: 0, top: 10, width: 76, height: 76 },
  label: {
    is: 'Label',
    midX: 0,
    bottom: 10,
    size: 24,
    bold: true,
    colour: 0xe8dcc8,
    in: { selected: { colour: colours.wood } },
  },
  imgLock: { is: 'Locked', midX: 0, top: 60, visible: false },
  imgRed: { is: 'RedDot', right: 10, top: 4 },
} satisfies Parts<'selected'>;
