import { column, type Group, grid, type Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { CommonIconsHelp } from './CommonIconsHelp';
import { fillIcons, From, iconsIn } from './fillIcons';

/** The groups of the table. */
const RIGHT = 1;
const LEFT = 2;
/** So many have room below each other. More are smaller, and stand in columns of the same length. */
const MOST = 7;
const SMALL = { scale: 0.8, most: 8 } as const;
const GAP = 8;

const skin = {
  groupTopBtn: { is: 'Group', right: 8, top: 136 },
  groupBottomBtn: { is: 'Group', left: 8, top: 136 },
} satisfies Parts;

/** The icons at both sides of the city. */
export class UiIcons extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Makes the icons that show now. */
  updateIcons(): void {
    const types = CommonIconsHelp.getCnfsType();
    this.fill(this.ui.groupTopBtn, types[RIGHT], From.right);
    this.fill(this.ui.groupBottomBtn, types[LEFT], From.above);
  }

  updateRP(): void {
    for (const group of [this.ui.groupTopBtn, this.ui.groupBottomBtn]) for (const icon of iconsIn(group)) icon.updateRP();
  }

  private fill(group: Group, ids: readonly number[] = [], from: number) {
    fillIcons(group, ids.map((id) => CommonIconsHelp.getCnf(id)!).filter((row) => CommonIconsHelp.getIconIsOpen(row)), from);
    const count = iconsIn(group).filter(({ inLayout }) => inLayout).length, areMany = count > MOST;
    group.scale = areMany ? SMALL.scale : 1;
    group.arrange = areMany ? grid({ gap: GAP, rows: Math.ceil(count / Math.ceil(count / SMALL.most)) }) : column({ gap: GAP });
  }
}
