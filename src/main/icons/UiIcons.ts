import { type Group, type Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { CommonIconBtn } from './CommonIconBtn';
import { CommonIconsHelp } from './CommonIconsHelp';

/** The groups of the table, and from where their icons come in. */
const RIGHT = 1;
const LEFT = 2;
const ONE_BY_ONE = 50;

const skin = {
  groupTopBtn: { is: 'Group', right: 8, top: 136, column: { gap: 8 } },
  groupBottomBtn: { is: 'Group', left: 8, top: 136, column: { gap: 8 } },
} satisfies Parts;

/** The icons at both sides of the city. */
export class UiIcons extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Makes the icons that show now. Those that are there already stay. */
  updateIcons(): void {
    const types = CommonIconsHelp.getCnfsType();
    this.fill(this.ui.groupTopBtn, types[RIGHT]);
    this.fill(this.ui.groupBottomBtn, types[LEFT]);
  }

  updateRP(): void {
    for (const icon of this.icons()) icon.updateRP();
  }

  private icons(): CommonIconBtn[] {
    return [this.ui.groupTopBtn, this.ui.groupBottomBtn].flatMap(iconsIn);
  }

  private fill(group: Group, ids: readonly number[] = []) {
    const rows = ids.map((id) => CommonIconsHelp.getCnf(id)!).filter((row) => CommonIconsHelp.getIconIsOpen(row));
    const old = iconsIn(group);
    const shown = rows.map((row, i) => {
      const there = old.find(({ data }) => data.id === row.id);
      if (there) return there;
      const icon = new (CommonIconsHelp.getIconCls(row))();
      icon.data = row;
      group.add(icon);
      icon.playTween(group === this.ui.groupTopBtn ? RIGHT + 1 : LEFT - 1, i * ONE_BY_ONE);
      return icon;
    });
    for (const icon of old) if (!shown.includes(icon)) icon.removeSelf();
    shown.filter(({ innerVisible }) => innerVisible).forEach((icon, i) => group.add(icon, i));
    for (const icon of shown) icon.visible = icon.inLayout = icon.innerVisible;
  }
}

const iconsIn = (group: Group): CommonIconBtn[] =>
  Array.from({ length: group.count }, (_, i) => group.at(i)).filter((one): one is CommonIconBtn => one instanceof CommonIconBtn);
