/*
 * Adds routes for activities whose data other features keep, on top of those entered by the parent
 * constructors. In each pair the key is the type of activity and the value the number of the
 * question that asks for its data.
 */
import { feature } from '../../framework/event/features';
import { ThemeGamesData } from './links/ThemeGamesData';

export type { PassItem, PlotChapter, PlotChat, PlotInfo } from './links/ThemeStoriesData';

/** The theme events that all players have. */
export class ThemeActivityModel extends ThemeGamesData {
  constructor() {
    super();
    // Modes that events open for a while.
    this.hands('DreamLandModel.postUIInfo', { 107: 862 });
    this.hands('CustomGiftModel.postUIInfo', { 115: 1075 });
    this.hands('GuildAdvModel.getShopInfoBack', { 120: 973 });
    this.hands('TimeTreasureModel.postUIInfo', { 123: 1166 });
    this.hands('FortuneCatModel.postUIInfo', { 126: 1215 });
    this.hands('FortuneCatModel.postChongUIInfo', { 127: 1214 });
    this.hands('DawnUnrealModel.updateUIInfo', { 159: 1839 });
    this.hands('NationalDayActModel.postMainUI', { 176: 2454 });
    this.hands('NationalDayActModel.postNationalDayShopUi', { 177: 2459 });
    this.hands('NationalDayActZTModel.postNationalDayShopUi', { 178: 2596 });
    // The feature is looked up when a body arrives, not here; until it exists, the body lands in a
    // throwaway object.
    this.takes((body) => void Object.assign(feature('AbyssModel') ?? {}, { mainUISuc: body }), { 122: 1140 });
  }
}
