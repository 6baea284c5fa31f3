import type { Group } from '../../engine';
import { CommonIconBtn } from './CommonIconBtn';
import { CommonIconsHelp, type IconRow } from './CommonIconsHelp';

/** From where icons come in. */
export const From = { above: 1, right: 2 } as const;
const ONE_BY_ONE = 50;

/** Makes the icons of those rows in a group, in their order. Those that are there already stay. */
export function fillIcons(group: Group, rows: readonly IconRow[], from: number): void {
  const old = iconsIn(group);
  const shown = rows.map((row, i) => {
    const there = old.find(({ data }) => data.id === row.id);
    if (there) return there;
    const icon = new (CommonIconsHelp.getIconCls(row))();
    icon.data = row;
    group.add(icon);
    icon.playTween(from, i * ONE_BY_ONE);
    return icon;
  });
  for (const icon of old) if (!shown.includes(icon)) icon.removeSelf();
  shown.filter(({ innerVisible }) => innerVisible).forEach((icon, i) => group.add(icon, i));
  for (const icon of shown) icon.isShown = icon.visible = icon.inLayout = icon.innerVisible;
}

export const iconsIn = (group: Group): CommonIconBtn[] =>
  Array.from({ length: group.count }, (_, i) => group.at(i)).filter((one): one is CommonIconBtn => one instanceof CommonIconBtn);
