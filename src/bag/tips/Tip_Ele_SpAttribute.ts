import { type Parts, Widget } from '../../engine';
import type { SpAttribute } from './Tip_Ele_SpAttItem';

const skin = {
  self: { is: 'Self', width: 560 },
  list: { is: 'List', rowClass: 'Tip_Ele_SpAttItem', column: { gap: 6 } },
} satisfies Parts;

/** How the pieces of a soul disk lift each other. */
export class Tip_Ele_SpAttribute extends Widget<typeof skin> {
  static override skin = skin;

  constructor(lines: readonly SpAttribute[]) {
    super();
    this.ui.list.rows.replaceAll(lines);
  }
}
