/*
 * Shows a hero at the spring with the usual head and bars, and adds a check mark that appears only
 * while the row is selected.
 */
import type { Parts } from '../../engine';
import { headWithBars } from '../../ui/head/headSkins';
import { MonsterHeadWithRageItem } from '../../ui/head/MonsterHeadWithRageItem';

const skin = {
  ...headWithBars,
  imgChosen: { is: 'Picture', midX: 0, y: 24, width: 48, height: 48, source: 'kit/check-on', visible: false, in: { selected: { visible: true } } },
} satisfies Parts<'selected'>;

/** A wounded hero at a spring. */
export class MazeCampItem extends MonsterHeadWithRageItem {
  static override skin: object = skin;
}
