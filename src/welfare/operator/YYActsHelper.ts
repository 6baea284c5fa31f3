import { assets } from '../../engine';
import { alternateArt } from '../../framework/res/alternateArt';
import { webAddress } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { GameSceneModel } from '../../role/GameSceneModel';
import { measures } from './measures';
import { isFilled, isIn, isOut, numberOf } from './settings';
import { YYActsModel } from './YYActsModel';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** For those who have bought much: from how many diamonds on there is what, and its pictures. */
    superVip?: {
      level1?: number | string;
      level2?: number | string;
      level3?: number | string;
      level4?: number | string;
      img_bg3_url?: string;
      img_bg4_url?: string;
      vipEnterCdt?: { grade?: number; createDay?: number; onlineTime?: number; loginIp?: string[] };
    };
    /** 2: always the alternate art; nothing or 0: where the conditions hold; else never. */
    forceHexie?: number | string;
  }
}

const ALTERNATE = 2;
const ALTERNATES = 'sexyUrl_json';

const hasBought = (diamonds: unknown) => measures.bought >= numberOf(diamonds);

/** Answers what the operator allows this player to see. */
export class YYActsHelper {
  /** Is there a super VIP at all? */
  static hasAppVars(): boolean {
    return Number(AppVars.isMiniGmAudit) !== 1 && isFilled(AppVars.superVip);
  }

  static isActOpen(): boolean {
    const { superVip } = AppVars;
    if (!YYActsHelper.hasAppVars() || !YYActsHelper.isShowSvipEnter()) return false;
    return hasBought(superVip!.level1) || YYActsHelper.isJumpVip3View();
  }

  /** May this player see it, whatever he has bought? */
  static isShowSvipEnter(): boolean {
    const rule = AppVars.superVip?.vipEnterCdt;
    if (!isFilled(rule)) return true;
    const { loginIp, grade, onlineTime, createDay } = rule;
    if (Array.isArray(loginIp) && loginIp.includes(AppVars.login_ip ?? '')) return false;
    return measures.grade >= numberOf(grade) && measures.online >= numberOf(onlineTime) && measures.days >= numberOf(createDay);
  }

  static isJumpVip3View(): boolean {
    const { superVip } = AppVars;
    return YYActsHelper.hasAppVars() && !!webAddress(superVip!.img_bg3_url) && hasBought(superVip!.level3);
  }

  static isJumpVip4View(): boolean {
    const { superVip } = AppVars;
    return YYActsHelper.hasAppVars() && !!webAddress(superVip!.img_bg4_url) && hasBought(superVip!.level4);
  }

  static isShowJumpBtn(): boolean {
    return YYActsHelper.hasAppVars() && hasBought(AppVars.superVip!.level2);
  }

  /** Do the conditions hold under which the alternate art is shown? */
  static getIsOpenSexy(): boolean {
    const { hexieCdt } = YYActsModel.ins();
    if (!hexieCdt) return false;
    const { isAnd, roleGrade, payMoney, openDay, onlineTime } = hexieCdt;
    const { grade, recharged, online } = measures, { serverOpenDay } = GameSceneModel.ins();
    const holds = isAnd ? isOut : isIn;
    const isAny = holds(roleGrade, grade) || holds(payMoney, recharged) || holds(openDay, serverOpenDay) || holds(onlineTime, online);
    return isAny !== isAnd;
  }

  /** Chooses the art for this player. What is on the screen already stays. */
  static judgeOpenSexy(): void {
    const forced = Number(AppVars.forceHexie || 0);
    const isAlternate = forced === ALTERNATE || (forced === 0 && YYActsHelper.getIsOpenSexy());
    AppVars.isHexie = isAlternate ? 0 : 1;
    alternateArt.sexyUrlDir = isAlternate ? 'sexy/' : '';
    if (isAlternate && !alternateArt.sexyUrlAry) void YYActsHelper.readAlternates();
  }

  /** May the player be led to where money is spent? */
  static isShowEnterCtrl(): boolean {
    return YYActsModel.ins().isShowEnterIcon;
  }

  /** Are the places shown where money is spent? */
  static isShowEnter(): boolean {
    return !AppVars.isMiniGmAudit && YYActsModel.ins().isShowEnterIcon;
  }

  static get isRegionAsia(): boolean {
    return AppVars.regionNo === 1;
  }

  private static async readAlternates() {
    const paths = await assets.get<unknown>(ALTERNATES).catch(() => null);
    if (Array.isArray(paths)) alternateArt.sexyUrlAry = paths;
    assets.release(ALTERNATES);
  }
}
