/*
 * Draws the number of a floor and compares it with the model's `curLayer` to choose one of three
 * states. The skin does the rest: size, picture and colour hang on the state.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onInk } from '../../ui/kit/look';
import { StellarTowerModel } from './StellarTowerModel';

const StellarTowerLevelItemSkin = {
  self: { is: 'Self', width: 110, height: 74 },
  imgLine: { is: 'Picture', midX: 0, top: 64, width: 6, height: 30, source: 'kit/fill-gold' },
  imgBack: {
    is: 'Picture', midX: 0, midY: 0, width: 92, height: 62, source: 'kit/row-ink',
    in: { current: { source: 'kit/tab-ink-on', width: 108, height: 74 }, next: { alpha: 0.75 } },
  },
  labLevel: {
    is: 'Label', ...onInk.heading, midX: 0, midY: 0,
    in: { next: { colour: colours.ink.weak }, current: { size: 34, colour: colours.paper.strong }, pass: { colour: colours.ink.gold } },
  },
} satisfies Parts<'next' | 'current' | 'pass'>;

/** A floor in the column: one that is still to come, the one that is next, or one that is won. */
export class StellarTowerLevelItem extends BaseItemRender<number, typeof StellarTowerLevelItemSkin> {
  static override skin: object = StellarTowerLevelItemSkin;

  protected override dataChanged(): void {
    const { data: floor, ui: { labLevel, imgLine } } = this, { curLayer } = StellarTowerModel.ins();
    // With `curLayer` 5, floor 6 is 'next', 5 is 'current' and 4 is 'pass'; so 'next' means every
    // floor still to come.
    this.state = curLayer < floor ? 'next' : curLayer === floor ? 'current' : 'pass';
    labLevel.text = `${floor}`;
    // The line starts at 64 and is 30 long, so it reaches 20 below the row of 74, towards the
    // floor beneath. Floor 1 has none beneath it.
    imgLine.visible = this.state !== 'next' && floor !== 1;
  }
}
