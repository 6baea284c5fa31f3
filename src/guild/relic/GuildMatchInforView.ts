/*
 * Adapts the general player window to the war by making room for a second row of heroes and giving
 * the line-up its own title. The player is taken from InformationModel, so mainUiInfo has to be
 * filled before the window opens.
 */
import { grid } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { InterfaceType } from '../../social/information/InformationCtrl';
import { InformationModel } from '../../social/information/InformationModel';
import { InformationView } from '../../social/information/InformationView';

const ROW = 104;

/** A player of the war, with both teams that he sends there. */
export class GuildMatchInforView extends InformationView {
  override initUI(): void {
    super.initUI();
    const { groupBg, listHero, labMagic, listMagic, labNoMagic, groupSpirit } = this.ui;
    listHero.arrange = grid({ columns: 6, gap: 8 });
    listHero.height += ROW;
    groupBg.height += ROW;
    // Everything below the heroes moves down by as much as the list grew, or the taller list would
    // cover it.
    for (const part of [labMagic, listMagic, labNoMagic, groupSpirit]) part.top! += ROW;
  }

  /** He has been asked for already. */
  override open(): void {
    const { Uid = 0, ServerId } = InformationModel.ins().mainUiInfo ?? {};
    super.open({ currentState: 'normal' }, Uid, InterfaceType.GUILD_MATCH, ServerId);
  }

  protected override get lineupTitle(): string {
    return Lang.RELIC_WAR_LINEUP;
  }
}
