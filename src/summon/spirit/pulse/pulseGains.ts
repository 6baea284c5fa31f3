/*
 * Lays out and fills the two lists of gains, attributes over skills, for windows that use this
 * body. Each list box grows with its rows up to a limit and gives up its place in the column when
 * it has none.
 */
import type { Ui } from '../../../engine';
import type { ListBox } from '../../../ui/kit/ListBox';
import { across } from '../../../ui/kit/look';
import type { PulseAttr } from './SoulSpulseHelper';

/** What points give: attributes, and skills of spirits. */
export const gains = {
  is: 'Group', ...across, top: 84, column: { gap: 16 }, parts: {
    scrAttrs: { is: 'ListBox', percentWidth: 100, parts: {
      listAttrs: { is: 'List', rowClass: 'SoulAttrRow', grid: { columns: 2, gap: 12, gapY: 10 } },
    } },
    scrSkills: { is: 'ListBox', percentWidth: 100, parts: { listSkills: { is: 'List', rowClass: 'SoulSkillRow', column: { gap: 10 } } } },
  },
} as const;

/** More of them are scrolled. */
const MOST_LINES = 4;
const MOST_SKILLS = 2;

export function showGains(ui: Ui<{ body: typeof gains }>, attrs: readonly PulseAttr[], skills: readonly number[]): void {
  ui.listAttrs.rows.replaceAll(attrs);
  ui.listSkills.rows.replaceAll(skills);
  // Attributes stand in two columns, so 5 of them need 3 lines and a height of 3 * (70 + 10) - 10
  // = 230. From 7 on the height stays at 310.
  fit(ui.scrAttrs, Math.min(MOST_LINES, Math.ceil(attrs.length / 2)), 70);
  fit(ui.scrSkills, Math.min(MOST_SKILLS, skills.length), 116);
}

/** Where there is none, no room is kept. */
function fit(box: ListBox, lines: number, height: number) {
  box.visible = box.inLayout = lines > 0;
  // The last line has no gap after it, hence the 10 taken off.
  box.height = lines * (height + 10) - 10;
}
