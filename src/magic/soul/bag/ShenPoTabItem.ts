/*
 * Gives the shared `Tab` a skin of its own, with a 44 by 44 icon centred on the box back, and
 * changes nothing else.
 */
import type { Parts } from '../../../engine';
import { Tab } from '../../../ui/kit/Tab';
import { boxTab } from '../../../ui/kit/tabSkin';

const skin = {
  self: { is: 'Self', width: 110, height: 58 },
  imgBack: boxTab.imgBack,
  icon: { is: 'Picture', midX: 0, midY: 0, width: 44, height: 44 },
} satisfies Parts<'selected'>;

/** An element to choose: a picture without words. */
export class ShenPoTabItem extends Tab {
  static override skin: object = skin;
}
