/*
 * Shows one of three badges for how long a privilege lasts: for ever, 30 days or every week.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

const skin = {
  self: { is: 'Self', width: 80, height: 34 },
  imgForever: { is: 'Badge', right: 0, text: '永久', colour: 'gold', visible: false, in: { type1: { visible: true } } },
  imgMonth: { is: 'Badge', right: 0, text: '30天', colour: 'blue', visible: false, in: { type2: { visible: true } } },
  imgWeek: { is: 'Badge', right: 0, text: '每周', colour: 'purple', visible: false, in: { type3: { visible: true } } },
} satisfies Parts<'type1' | 'type2' | 'type3'>;

/** Says how long a privilege lasts. */
export class PrivilegeShopTag extends BaseItemRender<1 | 2 | 3, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The number picks the state by name: 3 gives type3, the weekly badge. Since each badge is
    // hidden outside its own state, no two are seen together.
    this.state = `type${this.data}`;
  }
}
