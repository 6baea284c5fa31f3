import type { Parts } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import type { Locked } from '../kit/Locked';
import { ComTabItem } from './ComTabItem';
import type { TabEntry } from './TabEntry';
import { ComBottomTabItemSkin } from './tabSkins';

const { lineLift: _, lineRight: __, ...pictures } = ComBottomTabItemSkin;

const skin = {
  ...pictures,
  self: { is: 'Self', width: 168, height: 132 },
  imgLock: { is: 'Locked', midX: 0, top: 44, visible: false },
} satisfies Parts<'selected'>;

/** The same on the wooden bar, with a lock while its function is closed. */
export class ComTabItem1<T extends TabEntry = TabEntry> extends ComTabItem<T> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { fundId } = this.data;
    super.dataChanged();
    this.part<Locked>('imgLock')!.show(fundId);
    this.greyed = !!fundId && !ActivateUtils.checkIsOpen(fundId);
  }
}
