import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { InformationModel } from '../../social/information/InformationModel';
import { MazeMercenaryItemBtn } from '../maze/MazeMercenaryItemBtn';

/** A hero who helps on the map; a tap tells more. */
export class MapAdventureHelpRenderer extends MazeMercenaryItemBtn {
  protected override onTouch(): void {
    const { hero, showBtn } = this.data;
    Vclose('MapAdventureHelpHeroView');
    Object.assign(InformationModel.ins(), { selectedIndex: 0, currentAllHeroInfo: [hero] });
    Vopen('MapAdventureHelpHeroInfoView', hero, showBtn);
  }
}
