/*
 * Shows the guild's page with another kind of row, which gives actGrade in place of the
 * contribution, and a column title to match.
 */
import { Lang } from '../../framework/config/Lang';
import { GuildMemberArmyRend } from './GuildMemberArmyRend';
import { GuildMessageView } from './GuildMessageView';

/** The same as the legion shows it. */
export class GuildMessageArmyView extends GuildMessageView {
  protected override readonly rowClass = GuildMemberArmyRend;

  protected override partsReady(): void {
    super.partsReady();
    this.ui.eArmyLab.text = Lang.ARMY_ACT_LV1;
  }
}
