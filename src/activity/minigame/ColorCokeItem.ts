/*
 * Sets up a cup of 96 by 260 whose one picture fills it; its data are a list of numbers, typed
 * read-only.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 96, height: 260 },
  imgCup: { is: 'Picture', ...full, source: 'kit/slot' },
} satisfies Parts;

/** A cup with colours, the lowest first. */
export class ColorCokeItem extends BaseItemRender<readonly number[], typeof skin> {
  static override skin: object = skin;
}
