import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';

const TianMingAddSkin = { backRect: { is: 'Veil' }, groupBg: { is: 'WinFrame', midX: 0, midY: 0, height: 400 } } satisfies Parts;

/** The frame of a window that has nothing to show. */
export class TianMingAdd extends BaseWin<typeof TianMingAddSkin> {
  static override skin: object = TianMingAddSkin;
}
