/*
 * Lays out the line-up editor as data: a tree of parts, each with its kind, its place and, for
 * groups, its children. The editor class takes this object as its skin and reads nested parts by
 * name straight from `ui`, so `field` inside `middle` is simply `ui.field`.
 */
import type { Parts } from '../../../engine';
import { full, onInk, small } from '../../../ui/kit/look';

/**
 * Spread into both buttons of `grpWays`. `as const` keeps `is` as the literal 'IconButton' instead
 * of a plain string.
 */
const way = { is: 'IconButton', scale: 0.86 } as const;

/**
 * The editor's code looks parts up by these names, so renaming one breaks its `ui` lookup. Where a
 * style is spread in, the keys written after it win: `ground` takes `full`, but its own `bottom:
 * -126` holds.
 */
export const ArraySystemFormationSkin = {
  imgFar: { is: 'Picture', midX: 0, midY: -610 },
  clouds: { is: 'ArrayClouds' },
  imgField: { is: 'Picture', midX: 0, midY: 50 },
  middle: { is: 'Group', ...full, parts: {
    field: { is: 'ArrayField', midX: 0, midY: -169 },
  } },
  grpTop: { is: 'Ink', left: 8, right: 8, top: 6, height: 80, touchable: true },
  comHalo: { is: 'ArrayHaloButton', left: 14, top: 10 },
  grpPower: { is: 'Group', x: 98, y: 24, height: 44, row: { gap: 8, alignY: 'middle' }, parts: {
    imgPower: { is: 'Picture', width: 36, height: 36, source: 'icon/funcicons/power.png' },
    labFight: { is: 'Label', ...onInk.heading },
  } },
  labMode: { is: 'Label', ...onInk.strong, right: 30, top: 32 },
  tabTeam: { is: 'TabBar', left: 12, top: 104, rowClass: 'ArrayQueueTabRenderer', row: { gap: 6 } },
  spirt: { is: 'ArraySpirtItemCon', left: 12, y: 168, scale: 0.82 },
  magic: { is: 'ArrayMagicItemCon', left: 206, y: 168, scale: 0.82 },
  assist: { is: 'ArrayAssistItemCon', left: 12, y: 168 },
  grpWays: { is: 'Group', right: 10, top: 100, column: { gap: 2 }, parts: {
    btnStrength: { ...way, icon: 'ui2/uiPanel/strength.png', label: '变强' },
    btnOneKeySync: { ...way, icon: 'ui2/uiPanel/lineup.png', label: '同步' },
  } },
  grpLow: { is: 'Group', left: 0, right: 0, top: 372, bottom: 0, parts: {
    down: { is: 'Group', left: 0, right: 0, bottom: -14, touchable: true, parts: {
      ground: { is: 'Ink', ...full, bottom: -126 },
      scroller: { is: 'ListBox', left: 0, right: 0, top: 6, bottom: 194, empty: '没有可上阵的英雄', parts: {
        listHero: {
          is: 'List', rowClass: 'ArrayHeroItem', grid: { columns: 6, gap: 14, gapY: 14, pad: { left: 32, top: 14, bottom: 14 } },
        },
      } },
      campTab: { is: 'ComCampCarRarTab', right: 12, bottom: 120 },
      btnUp: { is: 'BlueButton', ...small, width: 220, height: 76, left: 128, bottom: 30, label: '一键上阵' },
      btnSave: { is: 'GoldButton', right: 30, bottom: 30, width: 300, label: '保 存' },
    } },
  } },
} satisfies Parts;
