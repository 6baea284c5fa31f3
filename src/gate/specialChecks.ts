import { genv } from '../framework/res/genv';
import { AppVars } from '../framework/util/AppVars';
import { CommonUtils } from '../framework/util/CommonUtils';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { platform } from '../login/host/WebPlatform';
import { RoleAttr } from '../role/RoleAttr';
import { RoleModel } from '../role/RoleModel';
import { GameSceneModel } from '../role/GameSceneModel';
import { call, feature } from '../framework/event/features';
import type { ArgsOf, Known } from '../framework/event/names';
import { ActivateModel } from './ActivateModel';
import { Func } from './Func';

declare module '../framework/util/AppVars' {
  interface LaunchData {
    /** Which entry to small games there is; 0 for none. */
    smallGameEntry?: number | string;
    gameInformation?: unknown[];
  }
}

type Checks = Record<number, () => unknown>;

/** A tip of activities that lights small games. */
const SMALL_GAME_TIP = 10007;
const SHOP_SEEN = 'LEGIONSHOP_SHOP_STATE';
/** The gifts of a server's first days, and how long the last of them must still be there. */
const FIRST_GIFTS = 4;
const LEAST_LEFT = 1000;

const has = (attribute: number) => !!RoleModel.ins().getAttrValue(attribute);

/** What a feature says of itself. One that is still to come has nothing against it. */
const ask = <W extends string>(what: Known<W>, ...args: ArgsOf<W>): unknown => call(what, ...args) ?? true;
const isLimited = (type: number, theme?: string) => ask('LimitActivateModel.getLimitActiveIsOpen', type, theme);
/** `part` where an activity has several that take turns. */
const isJade = (act: number, part?: number) =>
  ask('JadeActivateModel.IsOpenByActNo', act) &&
  (!part || (call('JadeActivateModel.getActData', act)?.subActNo ?? part) === part);

/** Makes a check of each function from what is written beside it. */
const each = <T>(values: Record<number, T>, check: (value: T) => unknown): Checks =>
  Object.fromEntries(Object.entries(values).map(([id, value]) => [id, () => check(value)]));

/** The same for what features say of themselves. */
const eachAsked = <const N extends Record<number, string>>(
  names: { [K in keyof N]: Known<N[K] & string> },
  check: (what: string) => unknown,
) => each<string>(names, check);

/** Once the guild has been on an expedition its shop stays. */
function hasExpeditionShop(): boolean {
  const wasSeen = CommonUtils.getCheckBState(SHOP_SEEN);
  if (!wasSeen && has(RoleAttr.ClubExped)) CommonUtils.saveCheckBState(SHOP_SEEN, true);
  return wasSeen || has(RoleAttr.ClubExped);
}

/** Is one of the limited activities open that are shown? One that the tables or the server do not know shuts them all. */
function isAnyLimited(): boolean {
  const shown = feature('LimitActivateModel')?.getShowViewLimitActive();
  if (!shown) return true;
  for (const { id, theme_id, type } of shown) {
    const row = call('LimitActivateHelper.getDataCnfsById', id, theme_id)?.allCnf;
    if (!row || (row.ActivateId && !ActivateModel.ins().openFuncMap[row.ActivateId])) return false;
    if (call('LimitActivateModel.getLimitActiveIsOpen', type, theme_id)) return true;
  }
  return shown.length > 0;
}

function hasFriendsGift(): boolean {
  const { shFriendCnf: gift, isMiniGmAudit } = AppVars;
  const { grade = 0 } = gift ?? {};
  return !!gift && grade >= 0 && Number(isMiniGmAudit) !== 1 && RoleModel.ins().lv >= grade;
}

function hasTimedGift(): unknown {
  const end = call('LimitTimeGiftModel.getLeastLeftTime');
  return end === undefined || (call('LimitTimeGiftModel.iconIsOpen') && end > GameSceneModel.ins().serverTime &&
    call('LimitTimeGiftModel.getHaveNoOneCanGet'));
}

function hasFirstGifts(): boolean {
  const [gift] = call('ActLimitGiftsHelp.getLimitCnfsByType', FIRST_GIFTS) ?? [];
  return !gift || call('ActLimitGiftsModel.getEndTimeCdMs', gift.Id) > LEAST_LEFT;
}

/** What functions want besides being opened, by their numbers. The others want nothing. */
export const specialChecks: Checks = {
  ...eachAsked({
    1022: 'SignInGiftModel.isOpen', 1075: 'ActFirstPayModel.isOpen', 1112: 'TaskModel.getOyuanStatus',
    1139: 'QueenRewardModel.isOpen', 1150: 'ThemeActivityModel.getThemetStatus', 1170: 'DirectBuyModel.isOpen',
    1192: 'ActLimitGiftsModel.isGiftPopUpOpen', 1193: 'YYActsHelper.isActOpen', 1203: 'AnswerModel.isOpen',
    1208: 'GuildBountyModel.isShowNoticeIcon', 1226: 'ActDaBiaoModel.isOpen', 1257: 'FashionModel.isOpenAct',
    1260: 'ThemeActivity2Model.getThemetStatus', 1263: 'GiftBag328Model.isOpen', 1289: 'HeroTrialModel.isOpen',
    1307: 'CustomerServiceHelper.isShowCustomService', 1311: 'AddGroupView.checkAddGroupOpen', 1312: 'TwVipHelper.isActOpen',
    1324: 'WxSubscribeCtrl.isOpen', 1334: 'VipAuthModel.getIsShowVipAuthBtn', 1336: 'ImmortalGiftCtr.isOpen',
    1338: 'YYActsModel.isShowFoucsIcon', 1339: 'YYActsModel.isShowShareIcon', 1346: 'YYActsModel.getSmallGameEnter',
    1355: 'YYActsModel.isSingleRechargeOpen', 1372: 'AnswerGiftModel.isOpen', 1373: 'LegionWarModel.isOpen',
    1375: 'LinkThemeActivityModel.getThemetStatus', 1376: 'YYActsModel.checkMixTureEnter', 1392: 'DirectBuyModel.isOpen',
    1395: 'WorldTeamModel.isChange', 1401: 'GameClubModel.isOpen', 1422: 'YYActsModel.isShowSingelRebate', 1532: 'FindModel.isOpen',
  }, ask),
  // These are over when the feature says yes.
  ...eachAsked({
    1039: 'DailyFirstModel.getDailyFirstIsGetAll', 1148: 'GuardianModel.isMaxLv', 1164: 'BattleModel.customRewadIsGet',
    1189: 'WorldTeamModel.isChange',
  }, (what) => !call(what)),
  ...each({
    1102: 10, 1106: 3, 1109: 23, 1199: 21, 1239: 24, 1384: 27, 1386: 28, 1387: 29, 1402: 30, 1403: 30, 1407: 34, 1408: 35, 1409: 36,
    1531: 12,
  }, isLimited),
  ...each({ 1204: 101, 1207: 103, 1227: 105, 1333: 107 }, isJade),
  ...each({ 1205: [104, 1], 1228: [104, 2], 1206: [102, 1], 1229: [102, 2] }, ([act, part]) => isJade(act!, part)),
  ...each({ 1308: 2, 1366: 3, 1374: 4 }, (entry) => Number(AppVars.smallGameEntry) === entry),
  1101: isAnyLimited,
  1103: () => isLimited(11, 'RISK_1') || isLimited(11, 'RISK_3'),
  1104: () => isLimited(11, 'DEMON_2') || isLimited(11, 'DEMON_4'),
  1135: () => genv.isNative && ask('DownloadGiftModel.downloadGiftStatus'),
  1191: () => RoleModel.ins().questionSurveyData?.is_open,
  1209: () => has(RoleAttr.ClubId) && ask('AuctionModel.canShowIcon'),
  1215: () => ask('CustomHeroModel.isOpen', 1),
  1216: () => ask('CustomHeroModel.isOpen', 2),
  [Func.THEMES]: () => [Func.THEME_SECOND, Func.THEME].some((id) => ActivateUtils.checkIsOpen(id)),
  1303: () => !!AppVars.gameInformation?.length && call('YYActsModel.checkCanShowList', AppVars.gameInformation)?.length,
  1304: () => Number(AppVars.smallGameEntry) === 1 && ActivateModel.ins().actTip[SMALL_GAME_TIP],
  1305: hasFriendsGift,
  1341: () => (call('GuildModel.enterCrossGuildType') ?? 2) === 2,
  [Func.EXPEDITION_SHOP]: hasExpeditionShop,
  1368: () => platform().isShowRecord,
  [Func.LEGION_BOSS]: () => has(RoleAttr.ClubExped),
  [Func.TIMED_GIFT]: hasTimedGift,
  1431: () => has(RoleAttr.ClubId) && ask('AuctionModel.checkCrossIconIsOpen'),
  [Func.OPENING_GIFTS]: hasFirstGifts,
};
