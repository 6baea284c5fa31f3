import { column, type Group, grid, type Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RedPointModel } from '../../role/RedPointModel';
import { CommonIconsHelp } from './CommonIconsHelp';
import { fillIcons, From, iconsIn } from './fillIcons';

/** The groups of the table. */
const RIGHT = 1;
const LEFT = 2;
/** So many have room below each other. More are smaller, and stand in columns of the same length. */
const MOST = 7;
const SMALL = { scale: 0.8, most: 8 } as const;
/** More than these would cover the city: the others come when the player wants to see them. */
const UNFOLDED = 14;
const GAP = 8;

const skin = {
  groupTopBtn: {
    is: 'Group', right: 8, top: 136, parts: { btnMore: { is: 'IconButton', icon: 'icon/funcicons/more.png', visible: false, inLayout: false } },
  },
  groupBottomBtn: { is: 'Group', left: 8, top: 136 },
} satisfies Parts;

/** The icons at both sides of the city. */
export class UiIcons extends BaseView<typeof skin> {
  static override skin: object = skin;

  private areAllShown = false;

  protected override addEvents(): void {
    const points = RedPointModel.ins();
    this.addTouchEvent(this.ui.btnMore, () => {
      this.areAllShown = !this.areAllShown;
      this.updateIcons();
    });
    this.refreshOn(this.markMore, points.postServerRPUpdate, points.postNewFuncRPUpdate);
  }

  /** Makes the icons that show now. */
  updateIcons(): void {
    const types = CommonIconsHelp.getCnfsType();
    this.fill(this.ui.groupTopBtn, types[RIGHT], From.right);
    this.fill(this.ui.groupBottomBtn, types[LEFT], From.above);
  }

  updateRP(): void {
    for (const group of [this.ui.groupTopBtn, this.ui.groupBottomBtn]) for (const icon of iconsIn(group)) icon.updateRP();
    this.markMore();
  }

  private markMore() {
    const { groupTopBtn, btnMore } = this.ui;
    btnMore.red = iconsIn(groupTopBtn).some((icon) => icon.isShown && !icon.inLayout && icon.isShowRP);
  }

  /** Leaves as many as fit beside the city, and a button for the rest. */
  private fold() {
    const { groupTopBtn, btnMore } = this.ui;
    const shown = iconsIn(groupTopBtn).filter(({ inLayout }) => inLayout), areMany = shown.length > UNFOLDED;
    if (areMany && !this.areAllShown) for (const icon of shown.slice(UNFOLDED - 1)) icon.visible = icon.inLayout = false;
    btnMore.visible = btnMore.inLayout = areMany;
    btnMore.label = this.areAllShown ? '收起' : '更多';
    groupTopBtn.add(btnMore);
    this.markMore();
  }

  private fill(group: Group, ids: readonly number[] = [], from: number) {
    fillIcons(group, ids.map((id) => CommonIconsHelp.getCnf(id)!).filter((row) => CommonIconsHelp.getIconIsOpen(row)), from);
    if (group === this.ui.groupTopBtn) this.fold();
    const count = Array.from({ length: group.count }, (_, i) => group.at(i)).filter((one) => one?.inLayout).length, areMany = count > MOST;
    group.scale = areMany ? SMALL.scale : 1;
    group.arrange = areMany ? grid({ gap: GAP, rows: Math.ceil(count / Math.ceil(count / SMALL.most)) }) : column({ gap: GAP });
  }
}
