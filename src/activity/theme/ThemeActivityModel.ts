import { feature } from '../../framework/event/features';
import { ThemeGamesData } from './links/ThemeGamesData';

export type { PassItem, PlotChapter, PlotChat, PlotInfo } from './links/ThemeStoriesData';

/** The theme events that all players have. */
export class ThemeActivityModel extends ThemeGamesData {
  constructor() {
    super();
    // Modes that events open for a while.
    this.hands('DreamLandModel.postUIInfo', 107);
    this.hands('CustomGiftModel.postUIInfo', 115);
    this.hands('GuildAdvModel.getShopInfoBack', 120);
    this.hands('TimeTreasureModel.postUIInfo', 123);
    this.hands('FortuneCatModel.postUIInfo', 126);
    this.hands('FortuneCatModel.postChongUIInfo', 127);
    this.hands('DawnUnrealModel.updateUIInfo', 159);
    this.hands('NationalDayActModel.postMainUI', 176);
    this.hands('NationalDayActModel.postNationalDayShopUi', 177);
    this.hands('NationalDayActZTModel.postNationalDayShopUi', 178);
    this.takes((body) => void Object.assign(feature('AbyssModel') ?? {}, { mainUISuc: body }), 122);
  }
}
