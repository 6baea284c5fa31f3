/*
 * Shows a centred row of bosses on an ink ground, handing each entry given to setData to an
 * AbyssBossBarItemView.
 */
import type { Parts } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseView } from '../../framework/view/BaseView';
import { type AbyssBoss, AbyssBossBarItemView } from './AbyssBossBarItemView';

/**
 * Five items of 88 with gaps of 40 take 600 of the 688 in width; a sixth would need 728.
 */
const skin = {
  self: { is: 'Self', width: 688, height: 120 },
  imgBack: { is: 'Ink', left: 0, right: 0, top: 0, bottom: 0 },
  list: { is: 'List', midX: 0, midY: 0, row: { gap: 40 } },
} satisfies Parts;

/** The bosses of the abyss. */
export class AbyssBossBarView extends BaseView<typeof skin> {
  static override skin: object = skin;

  setData(bosses: readonly AbyssBoss[]): void {
    EuiUtils.setList(this.ui.list, bosses, AbyssBossBarItemView);
  }
}
