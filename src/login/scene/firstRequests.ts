import { calls, members } from '../../framework/event/names';

/** What the features ask for when the player comes in, in this order. */
export const firstRequests = calls(
  ['RoleCtrl.requestAllRoleInfo'],
  ['RoleCtrl.requestOpenGm'],
  ['FightCtrl.requestFightSetting'],
  ['ChatCtrl.sendChannelOpenState'],
  ['ChatCtrl.requestReceiveMsg'],
  ['PHPReportAPI.requestEnterIconCnf'],
  ['LimitActivateCtrl.requestAllLimitActInfo'],
  ['ActFirstPayCtrl.requestFirstPayUI'],
  ['ActLimitGiftsCtrl.requestGetInfo'],
  ['FriendCtrl.friendMain'],
  ['FriendCtrl.crossMain', false],
  ['RoleCtrl.requestAllHeadFrame'],
  ['MapAdventureCtrl.requestChepter', 1],
  ['OnlineGiftCtrl.requestGetInfo'],
  ['AnswerCtrl.requestMainInfo', 1],
  ['TowerCtrl.getTowerIsFirst'],
  ['DirectBuyCtrl.requeseGetInfo'],
  ['HeroIllustrationCtrl.heroManualInfo'],
  ['GuildAdvCtrl.sendFightResult'],
  ['GivingCtrl.sendOpenUI'],
  ['FashionCtrl.sendGetFashionRed'],
  ['GiftBag328Ctrl.sendGetActInfo'],
  ['AdornCtrl.requestHeroList'],
  ['AdornCtrl.requestGetNameTitle'],
  ['RoleCtrl.sendBubbleMsg'],
  ['PrivilegeShopCtrl.sendPrivilegeMsg'],
  ['OreCtrl.sendMainInfo'],
  ['GameSceneCtrl.sendOnlineTime'],
  ['BattleCtrl.requestBattleInfo'],
);

/** Those that a lost connection does not make them ask again. */
export const askedOnce = members('ChatCtrl.requestReceiveMsg', 'PHPReportAPI.requestEnterIconCnf');
