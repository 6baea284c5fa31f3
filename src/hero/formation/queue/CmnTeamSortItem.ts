/*
 * Shows one team as a list row, with its name at the left and a line of hero avatars at the right.
 * Setting the row's data writes the label and refills the inner list.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../../ui/kit/look';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';

/** A team that can be put before others. */
export interface SortedTeam {
  name: string;
  heros: readonly HeroItemInfo[];
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 20, midY: 0 },
  list: { is: 'List', right: 16, midY: 0, rowClass: 'AvatarItemView', row: { gap: 8 } },
} satisfies Parts;

/** A team among those that are put in order. */
export class CmnTeamSortItem extends BaseItemRender<SortedTeam, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.labName.text = this.data.name;
    // The rows are replaced as a whole, so no avatar of the team shown before stays behind.
    this.ui.list.rows.replaceAll(this.data.heros);
  }
}
