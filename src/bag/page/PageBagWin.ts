import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import type { PageFilter, PageLook } from './PageStacks';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 980, parts: {
      stacks: { is: 'PageStacks', ...across, top: 84, bottom: 34 },
    },
  },
} satisfies Parts;

/** The bag of a feature: one page in a window of its own. Windows derive from it, and say which page. */
export abstract class PageBagWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  protected abstract readonly page: number;
  protected readonly look: PageLook = {};

  override initUI(): void {
    super.initUI();
    this.setTitle(this.winName);
  }

  override open(filter = 0): void {
    super.open();
    this.ui.stacks.offer(this.page, this.filters(), this.look, filter);
  }

  protected abstract filters(): readonly PageFilter[];
}
