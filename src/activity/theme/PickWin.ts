import type { ClientKinds, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import type { Pick } from './PickRow';
import { ThemeActBaseWin } from './ThemeActBaseWin';

/** Things to choose from, three in a row, and what confirms the choice. */
export const pickSkin = (title: string, height = 860, rowClass: keyof ClientKinds = 'PickRow') =>
  ({
    backRect: { is: 'Veil' },
    groupBg: {
      is: 'WinFrame', midX: 0, midY: 0, height, title, parts: {
        labNote: { is: 'Label', ...onPaper.note, midX: 0, top: 72 },
        scroll: { is: 'ListBox', ...across, top: 112, bottom: 134, parts: {
          list: { is: 'List', rowClass, grid: { columns: 3, gap: 14, gapY: 14, pad: { top: 6, bottom: 6 } } },
        } },
        btnNo: { is: 'BlueButton', left: 70, bottom: 34 },
        btnOk: { is: 'GoldButton', right: 70, bottom: 34 },
      },
    },
  }) satisfies Parts;

/** Lets the player choose one of several. Nothing is sent before he confirms it. */
export abstract class PickWin<P extends Pick = Pick> extends ThemeActBaseWin<ReturnType<typeof pickSkin>> {
  static override readonly keepUnderVisible: boolean = true;
  override showStyle = 3;
  /** What the player hears who confirms nothing. */
  protected readonly missing: string = '';

  /** Asks the server for what the player has confirmed. */
  protected abstract confirm(pick: P): void;

  override initUI(): void {
    super.initUI();
    const { list, btnNo, btnOk } = this.ui;
    btnNo.label = Lang.CANCEL;
    btnOk.label = Lang.CONFIRM;
    this.addTouchEvent(btnNo, () => this.closeSelf());
    this.addTouchEvent(btnOk, () => this.finish());
    this.addEUIEvent(list, 'selecting', (signal) => {
      if (!this.mayPick(list.rows.items[signal.data] as P)) signal.refuse();
    });
  }

  /** May it be chosen? If not, the player hears why. */
  protected mayPick({ lockedUntil, used = 0, most = 0 }: P): boolean {
    if (lockedUntil) Toast.popTip(StringUtils.format(Lang.LUCKYBAG_ROUND_SELECT, lockedUntil));
    return !lockedUntil && !(most && used >= most);
  }

  /** Shows them; what was chosen before is marked. */
  protected showPicks(picks: readonly P[]): void {
    const { list } = this.ui;
    list.rows.replaceAll(picks);
    list.selectedIndex = picks.findIndex(({ isChosen }) => isChosen);
  }

  private finish() {
    const pick = this.ui.list.selectedItem as P | undefined;
    if (!pick && this.missing) return Toast.popTip(this.missing);
    this.closeSelf();
    if (pick && !pick.isChosen) this.confirm(pick);
  }
}
