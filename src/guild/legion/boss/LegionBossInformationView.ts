import { TextFlow } from '../../../framework/util/TextFlowMaker';
import type { PlayerInfo } from '../../../social/information/InformationModel';
import { InformationView } from '../../../social/information/InformationView';

/** Another player as the rankings of the legion's event show him: with his points and the stars of his maps. */
export class LegionBossInformationView extends InformationView {
  protected override showPerson(info: PlayerInfo): void {
    const { army_integral = 0, army_star = 0 } = info;
    super.showPerson(info);
    this.ui.labRank.runs = TextFlow(`首领积分：${army_integral}　星级：${army_star}`);
  }
}
