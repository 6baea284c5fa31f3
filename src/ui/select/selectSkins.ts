/*
 * Builds the skins of the select bar and of its rows from two makers, `bar` and `row`, so that
 * paper and ink differ only in pictures and colours. The bar and the renderers find the parts by
 * name, so a part renamed here must be renamed there. What stands under `in` replaces single
 * fields of a part while that state is on: the bar's states say where the list lies and whether it
 * is open, the row's whether it is chosen.
 */
import type { Parts } from '../../engine';
import { colours, full } from '../kit/look';

/** The chosen row with the rows that slide out of it, below or above. One ground holds both while it is open. */
const bar = (source: string, colour: number) =>
  ({
    self: { is: 'Self', width: 220, height: 44 },
    imgBg: { is: 'Picture', left: 0, right: 0, height: 44, source, in: { open: { visible: false } } },
    imgBg1: { is: 'Picture', left: 0, right: 0, top: 0, source, visible: false, in: { topShowState: { top: NaN, bottom: 0 }, open: { visible: true } } },
    chooseMask: {
      is: 'Group', left: 0, right: 0, top: 44, clip: 'box', visible: false, in: { topShowState: { top: NaN, bottom: 44 }, botShowState: { top: 44 } }, parts: {
        chooseGp: {
          is: 'Group', left: 0, right: 0, parts: {
            chooseScroller: {
              is: 'Scroller', percentWidth: 100, percentHeight: 100, scrollsX: false, parts: {
                chooseList: { is: 'List', column: { pad: { top: 4, bottom: 4 } } },
              },
            },
          },
        },
      },
    },
    groupSelect: {
      is: 'Group', left: 16, right: 44, height: 44, row: { gap: 8, alignY: 'middle' }, parts: {
        imgIcon: { is: 'Picture', width: 30, height: 30, visible: false, inLayout: false },
        nameLabel: { is: 'Label', size: 22, bold: true, colour },
      },
    },
    btnChoose: {
      is: 'Button', right: 0, top: 0, width: 48, height: 44, in: { open: { scaleY: -1 } },
      skin: { icon: { is: 'Picture', midX: 0, midY: 0, width: 24, height: 26, rotation: 90, source: 'kit/arrow-right' } },
    },
  }) satisfies Parts<'topShowState' | 'botShowState' | 'open'>;

export const CommonSelectBarSkin = bar('kit/input', colours.paper.word);
/** The same over a scene, for `CommonSelectBarRenderer3`. */
export const CommonSelectBarInkSkin = bar('kit/ink', colours.ink.word);

/**
 * Without `ground` the picture is hidden until the row is selected; with it the picture is there
 * from the start, and selecting swaps in `chosen`. The height of 64 must agree with `ROW` in
 * `CommonSelectBar`, which sizes the list by it: 3 rows take 3 * 64 + 8 = 200.
 */
const row = (chosen: string, colour: number, ground?: string) =>
  ({
    self: { is: 'Self', percentWidth: 100, height: 64 },
    imgBack: {
      is: 'Picture', left: 5, right: 5, top: 1, bottom: 1, source: ground ?? chosen, visible: !!ground, in: { selected: { source: chosen, visible: true } },
    },
    grpText: {
      is: 'Group', ...full, left: 16, right: 12, row: { gap: 8, alignY: 'middle' }, parts: {
        imgIcon: { is: 'Picture', width: 28, height: 28, visible: false, inLayout: false },
        label: { is: 'Label', size: 22, colour },
      },
    },
  }) satisfies Parts<'selected'>;

export const CommonSelectBarRendererSkin = row('kit/row-own', colours.paper.word);
/**
 * Ground and chosen picture are the same here, so only the text colour tells the chosen row.
 */
export const CommonSelectBarRendererSkin3 = row('kit/row-ink', colours.ink.word, 'kit/row-ink');
