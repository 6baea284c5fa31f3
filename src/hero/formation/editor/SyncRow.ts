/*
 * Shows one fight type by name with a tick that follows `isChosen`; a row changes its look only
 * when its data is set or announced again.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../../ui/kit/look';

/** A fight type that can take over the line-up. */
export interface SyncTarget {
  readonly type: number;
  isChosen: boolean;
}

/**
 * The row itself takes the touch and its children take none, so a tap on the label or tick counts
 * for the whole row.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 76, touchable: true, childrenTouchable: false },
  imgBack: rowBack,
  label: { is: 'Label', ...onPaper.strong, left: 26, midY: 0 },
  imgTick: { is: 'Picture', right: 22, midY: 0, width: 46, height: 46, source: 'kit/check-off' },
} satisfies Parts;

export class SyncRow extends BaseItemRender<SyncTarget, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { type, isChosen } = this.data;
    // A type without an entry in the table gets an empty label.
    this.ui.label.text = Conf.HeroArrayName[type]?.Name ?? '';
    this.ui.imgTick.source = isChosen ? 'kit/check-on' : 'kit/check-off';
  }
}
