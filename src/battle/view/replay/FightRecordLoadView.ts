import type { Parts } from '../../../engine';
import { BaseEuiView } from '../../../framework/view/BaseEuiView';
import { onInk } from '../../../ui/kit/look';

/** For what the player waits: the end of a battle that he skips, or what comes next in it. */
const words = { fight: '战斗即将结束，请稍候…', fight2: '战况传来中，请稍候…' } as const;

const FightRecordLoadSkin = {
  rectBg: { is: 'Veil' },
  box: { is: 'Ink', midX: 0, midY: -40, width: 460, height: 240, parts: {
    labWait: { is: 'Label', ...onInk.title, size: 28, midX: 0, top: 56 },
    imgLine: { is: 'Divider', left: 40, right: 40, top: 116 },
    btnLeave: { is: 'BlueButton', midX: 0, bottom: 26, label: '离开战斗' },
  } },
} satisfies Parts;

/** Covers a battle while the rest of it is on its way. Who does not want to wait can leave. */
export class FightRecordLoadView extends BaseEuiView<typeof FightRecordLoadSkin> {
  static override skin = FightRecordLoadSkin;
  static override readonly keepUnderVisible = true;
  static override readonly openLevel = 3;
  private leave: (() => void) | undefined;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnLeave, () => this.leave?.());
  }

  override open(what: keyof typeof words, leave?: () => void): void {
    super.open();
    this.ui.labWait.text = words[what];
    this.leave = leave;
  }
}
