import { frames } from '../engine';
import { BaseModel } from '../framework/event/BaseModel';
import { call, feature } from '../framework/event/features';
import { post } from '../framework/event/marks';
import { PathUtil } from '../framework/util/PathUtil';
import { NativeJSBridge } from '../login/host/NativeJSBridge';
import { Reporter } from '../login/host/Reporter';
import { AdjustEvent, PageEvent, RoleAction } from './hostEvents';
import { MoneyType } from './MoneyType';
import { RoleAttr } from './RoleAttr';
import { RoleHelper } from './RoleHelper';

export type Value = number | string;
type IntInfo = { key: string; value: number | null };
type StringInfo = { key: string; value: string | null };

/** What is announced when an attribute comes. */
const HOOKS = {
  [RoleAttr.Vip]: 'postVIP',
  [RoleAttr.Cash]: 'postCash',
  [RoleAttr.Grade]: 'postGrade',
  [RoleAttr.HeroExp]: 'postHeroExp',
  [RoleAttr.RealYuanBao]: 'postRealYuanBao',
  [RoleAttr.CamAttackScore]: 'postCampScore',
  [RoleAttr.HeroGridCnt]: 'postHeroGridCnt',
  [RoleAttr.TotalRealYBAmount]: 'postTotalRealYuanBao',
  [RoleAttr.TodayRealYBAmount]: 'postTotalRealYuanBao',
  [RoleAttr.MaxSourceCnt]: 'postSourceMaxCnt',
  [RoleAttr.SourceCubeGrade]: 'postSourceCubeGrade',
  [RoleAttr.SourceChipGrade]: 'postSourceRecyle',
  [RoleAttr.SoulPower]: 'postSoulPowerAtt',
  [RoleAttr.EatSoulPower]: 'postSoulPowerAtt',
  [RoleAttr.TransRareCnt]: 'postTransRareCnt',
  [RoleAttr.CloudTopArenaRank]: 'postCloudTopChange',
} as const satisfies Record<number, keyof RoleAttributes>;

/** Moneys that an activity keeps: its model, the record there, the field. */
const KEPT_ELSEWHERE: Record<number, [model: string, record: string, field: string]> = {
  [MoneyType.chasm_coin]: ['ThemeActivityModel', 'CollectShopInfo', 'risk_cash'],
  [MoneyType.CapsuleCash]: ['ThemeActivityModel', 'CollectShopInfo', 'risk_cash'],
  [MoneyType.timestone]: ['TimeTreasureModel', 'uiInfo', 'timestone'],
  [MoneyType.newyearcoupon]: ['TimeTreasureModel', 'uiInfo', 'timestone'],
  [MoneyType.picturecard]: ['ThemeActivity2Model', 'picture_uiInfo', 'picturecard'],
  [MoneyType.NHcoin]: ['NationalDayActModel', 'nationalDayShopInfo', 'nhcoin'],
  [MoneyType.FIREWORKS_COIN]: ['NationalDayActZTModel', 'nationalDayShopInfo', 'nhcoin'],
};

/** Limited exchanges have a money for each of their kinds. */
export const EXCHANGE_MONEYS: Readonly<Record<number, string>> = { 1: 'limitwind', 2: 'limitwater', 3: 'limitfire' };

/**
 * What the player has by number and name: his level, his moneys. Raises "EVENT_ATTR_UPDATE" with {id, value} for each
 * attribute that comes, and "ATTRS_CHANGED" once a frame after any did: screens that show several of them draw themselves then.
 */
export abstract class RoleAttributes extends BaseModel {
  private readonly info = new Map<string, Value>();

  /** He has reached another VIP level. */
  protected abstract showVip(old: number, vip: number): void;
  /** Tells others than the client what they must know of it. */
  protected abstract report(id: number, value: Value): void;

  // Attributes

  pushRoleInfoInt({ key, value }: IntInfo): void {
    const next = value ?? 0;
    const old = this.info.get(key) as number | undefined;
    this.info.set(key, next);
    const id = RoleHelper.getAttrId(key);
    this.announce(id, next);
    if (id === undefined) return;
    const hook = HOOKS[id as keyof typeof HOOKS];
    if (hook) this[hook](old);
    if (old === undefined) this.firstKnown(id);
    else if (old !== next) this.changed(id, old, next);
    this.report(id, next);
  }

  pushRoleInfoString({ key, value }: StringInfo): void {
    const next = value ?? '';
    this.info.set(key, next);
    const id = RoleHelper.getAttrId(key);
    this.announce(id, next);
    if (id !== undefined) this.report(id, next);
  }

  pushRoleInfoIntRepeat({ info = [] }: { info?: IntInfo[] }): void {
    for (const one of info) this.pushRoleInfoInt(one);
  }

  pushRoleInfoStringRepeat({ info = [] }: { info?: StringInfo[] }): void {
    for (const one of info) this.pushRoleInfoString(one);
  }

  /** 0 where there is none, also for texts. */
  getAttrValue<T extends Value = number>(id: number): T {
    return this.getAttrValue1<T>(RoleHelper.getAttrKey(id) ?? '');
  }

  getAttrValue1<T extends Value = number>(name: string): T {
    return (this.info.get(name) || 0) as T;
  }

  /** For what the client knows before the server tells it. */
  setAttrValue(id: number, value: Value): void {
    this.info.set(RoleHelper.getAttrKey(id) ?? '', value);
    this.announce(id, value);
  }

  /** All attributes by name. */
  getRoleInfo(): Readonly<Record<string, Value>> {
    return Object.fromEntries(this.info);
  }

  get lv(): number {
    return this.getAttrValue(RoleAttr.Grade);
  }

  private announce(id: number | undefined, value: Value) {
    this.dispatch('EVENT_ATTR_UPDATE', { id, value });
    frames.beforeDraw(this.settled, this);
  }

  private settled() {
    if (!this.cleared) this.dispatch('ATTRS_CHANGED');
  }

  private firstKnown(id: number) {
    if (id === RoleAttr.MagicElfProgress || id === RoleAttr.MagicElfGrade) call('MagicModel.refrehBoxAttr');
  }

  private changed(id: number, old: number, value: number) {
    if (id === RoleAttr.Grade) {
      NativeJSBridge.sunUserInfo(RoleAction.LEVEL);
      Reporter.reportDataToH5(PageEvent.LEVEL, { oldValue: old });
      NativeJSBridge.adjustEvent(AdjustEvent.LEVEL, { v: value });
      this.dispatch('EVENT_LEVEL_CHANGE');
    }
    if (id === RoleAttr.Vip) {
      this.showVip(old, value);
      NativeJSBridge.adjustEvent(AdjustEvent.VIP, { v: value });
    }
    if (id === RoleAttr.CamMaxScore) NativeJSBridge.sunUserInfo(RoleAction.POWER);
  }

  // What is announced of single attributes: the value before, where there was one

  @post
  postVIP(old?: number) {
    return old;
  }

  @post
  postGrade(old?: number) {
    return old;
  }

  @post
  postCash(old?: number) {
    return old;
  }

  @post
  postRealYuanBao(old?: number) {
    return old;
  }

  @post
  postTotalRealYuanBao(old?: number) {
    return old;
  }

  @post
  postCampScore(old?: number) {
    return old;
  }

  @post
  postHeroGridCnt(old?: number) {
    return old;
  }

  @post
  postHeroExp(_old?: number) {}

  @post
  postSourceMaxCnt(_old?: number) {}

  @post
  postSoulPowerAtt(_old?: number) {}

  @post
  postTransRareCnt(_old?: number) {}

  @post
  postCloudTopChange(_old?: number) {}

  /** Only a rise is announced. */
  @post
  postSourceCubeGrade(old?: number) {
    call('SourceWareModel.postCubeUpGradeRed');
    return old !== undefined && this.getAttrValue(RoleAttr.SourceCubeGrade) > old;
  }

  @post
  postSourceRecyle(old?: number) {
    return old !== undefined && this.getAttrValue(RoleAttr.SourceChipGrade) > old;
  }

  // Moneys

  /** How much the player has of a money. */
  getMoneyValue(money: number): number {
    if (money === MoneyType.FEAST_COIN) return feature('NationalDayActKFModel')?.nfeast_coin || 0;
    const elsewhere = KEPT_ELSEWHERE[money];
    if (!elsewhere) return this.moneyNamed(RoleHelper.getMoneyAttrKey(money) ?? '');
    const [model, record, field] = elsewhere;
    return feature(model)?.[record]?.[field] || 0;
  }

  /** Some moneys are written otherwise than the number that holds them: "JetPower" and "jetpower". */
  private moneyNamed(name: string): number {
    return this.getAttrValue1(name) || this.getAttrValue(RoleHelper.getAttrId(name.toLowerCase()) ?? -1);
  }

  /** The icon of a money; the kind matters only for limited exchanges. */
  getRoleImgByAttr(money = 0, kind = 1): string | undefined {
    const isExchange = money === MoneyType.LimitExchangeMoney;
    const name = isExchange ? EXCHANGE_MONEYS[kind] : RoleHelper.getMoneyAttrKey(money)?.toLowerCase();
    if (name) return PathUtil.getVirtualPath(name);
    console.warn('[getRoleImgByAttr]找不到对应货币映射>>', money);
    return undefined;
  }
}
