/*
 * Puts the pane with the event's tasks into a window frame and starts it once the window's own
 * parts are set up.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 670, title: '军团任务', parts: {
      grpPane: { is: 'Group', ...across, top: 84, bottom: 36, parts: { pane: { is: 'LegionBossTaskPane' } } },
    },
  },
} satisfies Parts;

/** What players can reach while the event runs. */
export class LegionBossTaskView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // The pane comes from the skin, so this call has to follow the inherited set-up.
    this.ui.pane.onAdded();
  }
}
