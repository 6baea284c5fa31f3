import { members } from '../../framework/event/names';

/** What single icons depend on, besides functions that open. */
export const ICON_NEWS = members(
  'WxSubscribeModel.updateWxSubscribeState', 'WxLiveModel.updateStatus', 'ImmortalGiftModel.postOpenImmortalGift',
  'GuildModel.clubCrossAdvanceInfo', 'LimitTimeGiftModel.getLimitTimeGiftInfo', 'ArenaPreviewModel.postUpdArenaPrevIcon',
  'GuildAdvModel.seasonCame', 'GuildDishModel.postTime', 'GuildDishKFModel.postTime', 'AuctionModel.postAuctionState',
  'OreModel.postUpdateMainInfo',
);
