import type { Button, Label, Point, Scroller, Touch, Visual } from '../../engine';
import { clamp, frames, Group, host, List, Picture, row, storage, Tween } from '../../engine';
import { Conf } from '../config/Conf';
import { Lang } from '../config/Lang';
import { Singleton } from '../event/Singleton';
import { TimerMgr } from '../event/TimerMgr';
import { StageUtils } from '../view/StageUtils';
import { viewHooks } from '../view/viewHooks';
import { Vclose, Vmgr } from '../view/ViewMgr';
import type { WindowRef } from '../view/windows';
import { utilHooks } from './utilHooks';
import { AppVars } from './AppVars';
import { DateUtils } from './DateUtils';
import { Display } from './Display';
import { SNo } from './PathUtil';

type HeroImages = Exclude<keyof (typeof Conf.HeroColor)[number], 'ArrayRound' | 'BorderColor'>;

/** How a window class says which feature it belongs to. */
export interface Featured {
  funcId?: number;
  getFuncId?(arg: unknown): number;
}

/** An integer of 64 bits in two halves. */
export interface Int64 {
  high: number;
  low: number;
  unsigned?: boolean;
}

type Tips = { hear: (touch: Touch) => void; owner: object | undefined };

const tips = new WeakMap<Visual, Tips>();
const ownKey = (key: string) => `${utilHooks.uid()}${key}`;
const imageOf = (rarity: number | undefined, field: HeroImages) => Conf.HeroColor[rarity || 1]?.[field] ?? '';

/** What every screen needs now and then. */
export class CommonUtils extends Singleton {
  // Numbers

  /** "12345", "200万", "1.2亿". Shortened from 10,000 (style 1), 100,000 (2) or 1,000,000 on. */
  static transNum(n: number, style = 3): string {
    if (!(n >= (style === 1 ? 1e4 : style === 2 ? 1e5 : 1e6))) return `${n || 0}`;
    return n < 1e8 ? Math.floor(n / 1e4) + Lang.TEN_THOUSAND : CommonUtils.transHM(n);
  }

  /** A number before a step and after it: both in full where they would look the same. */
  static transStep(before: number, after: number, style = 3): [string, string] {
    const short = [CommonUtils.transNum(before, style), CommonUtils.transNum(after, style)] as [string, string];
    return short[0] === short[1] ? [`${before}`, `${after}`] : short;
  }

  /** A price: shortened only where nothing of it is lost. */
  static transPrice(n: number): string {
    return n % (n < 1e8 ? 1e4 : 1e7) ? `${n}` : CommonUtils.transNum(n, 2);
  }

  /** Hundreds of millions with one decimal in Chinese, else millions. */
  static transHM(n: number): string {
    const count = CommonUtils.getIsCn() ? Math.floor(n / 1e7) / 10 : Math.floor(n / 1e6);
    return count + Lang.HUNDRED_MILLION;
  }

  static transFightNum(n: number): string {
    return CommonUtils.transNum(n);
  }

  /** "二十", up to 99. */
  static transNumToCHN(n: number): string {
    const digits = Lang.NUMBERTOCHINESE;
    if (n <= 10) return digits[n] ?? '';
    if (n >= 100) return CommonUtils.transNum(n);
    const tens = Math.floor(n / 10);
    return (tens > 1 ? digits[tens]! : '') + digits[10] + (n % 10 ? digits[n % 10] : '');
  }

  static NumberStringCompress(n: number, unit: string = Lang.TEN_THOUSAND): number | string {
    return n < 1e5 ? n : Math.floor(n / 1e4) + unit;
  }

  static getIsCn(): boolean {
    return !AppVars.lang || AppVars.lang === 'zh';
  }

  static getLevelStr(level: number, word: string = Lang.LEVEL): string {
    return CommonUtils.getIsCn() ? level + word : word + level;
  }

  /** For labels that are read downwards: a new line for each blank. */
  static getWordStr(text: string): string {
    return text.replaceAll(' ', '\n');
  }

  static changeDayHour2dh(text: string): string {
    return text.replace('天', 'd').replace('小时', 'h');
  }

  // What the device remembers for each role

  static getLocalStorage(key: string): string | null {
    return storage.read(ownKey(key));
  }

  static saveLocalStorage(key: string, value: string | number): void {
    storage.write(ownKey(key), `${value}`);
  }

  static removeLocalStorage(key: string): void {
    storage.remove(ownKey(key));
  }

  static getCheckBState(key: string): boolean {
    return parseInt(CommonUtils.getLocalStorage(key) ?? '', 10) === 1;
  }

  static saveCheckBState(key: string, on: boolean): void {
    CommonUtils.saveLocalStorage(key, on ? '1' : '0');
  }

  /** Names the day, for what holds once a day. A day lasts until that hour of the next one. */
  static getDailyKey(hour = 5): string {
    const now = utilHooks.serverTime();
    return DateUtils.getFormatByTimeStamp4(DateUtils.parseTime2Date(now).h >= hour ? now : DateUtils.daysFrom(now, -1));
  }

  // Touches and the clipboard

  /** No touch reaches anything, until the next `unlock` by whomever. */
  static lock(): void {
    StageUtils.ins().setTouchChildren(false);
  }

  static unlock(): void {
    StageUtils.ins().setTouchChildren(true);
  }

  /** No touch reaches anything for so long. What waits for an end takes `lockUntil`. */
  static lock_delayUnlock(ms: number): void {
    CommonUtils.lock();
    frames.after(ms, CommonUtils.unlock);
  }

  /** Says so when it is done. */
  static async copyText(text: string): Promise<void> {
    if (await (AppVars.isMiniGame ? copyInMiniGame(text) : host.copy(text))) viewHooks.toast(Lang.HAD_COPY);
  }

  // Buttons and labels

  /** Puts the icon of a cost before the label of a button, and answers it. */
  static addBtnCostImg(button: Button, source: string, gap = 0): Picture {
    const label = button.part<Label>('label')!;
    const parent = label.parent!;
    const line = new Group();
    line.arrange = row({ gap, alignX: 'middle', alignY: 'middle' });
    line.midX = label.midX || 0;
    line.midY = label.midY || 0;
    parent.add(line, parent.indexOf(label));
    const image = line.add(new Picture(source));
    line.take(label);
    return image;
  }

  static addLableStrokeColor(label: Label, colour: number, width: number): void {
    label.edgeColour = colour;
    label.edge = width;
  }

  // Tips

  /** A tap on the target shows a tip, see `showTips`. A target has one; a later one replaces it. */
  static addTips(target: Visual, type: number, data: any, owner?: object, extra1?: unknown, extra2?: unknown): void {
    const old = tips.get(target);
    if (old) target.off('tap', old.hear, old.owner);
    const hear = (touch: Touch) => CommonUtils.showTips(touch, type, data, extra1, extra2);
    tips.set(target, { hear, owner });
    target.on('tap', hear, owner);
  }

  /** 0 a text, 1 a currency by its money type or key, 2 an item, 3 an item by its number. */
  static showTips(touch: Touch, type: number, data: any, extra1?: unknown, extra2?: unknown): void {
    const at = { x: touch.stageX, y: touch.stageY };
    if (type === 0) void Vmgr.openNamed('PropItemTipsView', [0, at, data, undefined, extra2]);
    if (type === 1) utilHooks.showVirtualTips(data);
    if (type === 2) void Vmgr.openNamed('PropItemTipsView', [2, at, data, extra1, extra2]);
    if (type === 3) utilHooks.showItemTipsByNo(data);
  }

  // Images of a rarity

  static getStarByRare(rarity?: number): string {
    return imageOf(rarity, 'HeroBagStar');
  }

  static getRarityImg(rarity?: number): string {
    return imageOf(rarity, 'HeroBag');
  }

  static getBgImgByRare(rarity?: number, first = false): string {
    return `${imageOf(rarity, 'HeroBg')}${first ? '_1_png' : '_2_png'}`;
  }

  static getCirCleBgImgByRare(rarity?: number): string {
    return `${imageOf(rarity, 'HeroCircleBg')}_png`;
  }

  static getCirCleBgImgByRare_1(rarity?: number): string {
    return imageOf(rarity, 'HeroCircleBg_1');
  }

  static getBgImgByRare1(rarity?: number): string {
    return imageOf(rarity, 'HeroBg1');
  }

  static getBgBoxImgByRare(rarity?: number): string {
    return imageOf(rarity, 'HeroBgBox');
  }

  static getBgBoxImgByRare1(rarity?: number): string {
    return imageOf(rarity, 'HeroBgBox').replace('1_png', '2_png');
  }

  static getArrayRound(rarity: number): number | undefined {
    return Conf.HeroColor[rarity]?.ArrayRound;
  }

  // Hero models

  /** The small model of a hero or monster; empty where it has none. */
  static getHeroModelByNo(heroNo: number, skin = 0): string {
    const model = Conf.HeroData[heroNo]?.Qmod || Conf.MonsterData[heroNo]?.Modle_Q;
    return model ? model + SNo(skin) : '';
  }

  /** The model of an adventure figure, or only its hero number with the skin. */
  static getHeroModel(figure: string, full = true): string {
    const { heroNo, skin } = utilHooks.heroOfFigure(figure);
    return full ? CommonUtils.getHeroModelByNo(heroNo, skin) : `${heroNo}${SNo(skin)}`;
  }

  // Places and scrolling

  /** Where a point of one object lies in another. */
  static getObjLocalPos(from: Visual, x: number, y: number, to: Visual): Point {
    const at = from.toStage(x, y);
    return to.fromStage(at.x, at.y);
  }

  /** Puts a pop-up above a point, within that width (else its parent's). */
  static judgePosView(view: Visual, point: Point, width = view.parent?.width ?? 0): void {
    const half = view.width / 2;
    view.x = point.x + half > width ? width - view.width - 10 : Math.max(10, point.x - half);
    view.y = point.y - view.height - 40;
  }

  /** Keeps the selected item of a list that lies sideways in view, with two more on its side. */
  static judgeCurrentPos(scroller: Scroller): void {
    const list = scroller.view;
    if (!(list instanceof List) || list.selectedIndex < 0) return;
    const { selectedIndex: index, scrollX } = list;
    const step = list.placeOf(index + 1) - list.placeOf(index);
    const x = list.placeOf(index) - scrollX;
    const { width } = scroller;
    if (x < step) slide(scroller, 'scrollX', list.placeOf(index - 2), 200, 50);
    else if (width - x < 2 * step) slide(scroller, 'scrollX', list.placeOf(index + 3) - width, 200, 50);
  }

  /** A size between two, as high as the screen is between the lowest and the designed one. */
  static resizeHandler(max: number, min: number): number {
    const { height, miniHeight } = Display;
    const share = (StageUtils.ins().uiRootHeight - miniHeight) / (height - miniHeight);
    return min + (max - min) * clamp(share, 0, 1);
  }

  /** Scrolls to an item in three frames, less the offset; direction 0 is down, any other sideways. */
  static moveSrc(scroller: Scroller, direction: number, offset: number, itemSize: number, index: number): void {
    const go = () => slide(scroller, direction ? 'scrollX' : 'scrollY', index * itemSize - offset, 20 * index, 10);
    TimerMgr.ins().setDelayFrame(3, go, scroller, []);
  }

  // Data

  /** Copies lists and records through and through; the top record is made of `kind` where one is given. */
  static deepCopy<T>(value: T, kind?: new () => object): T {
    if (Array.isArray(value)) return value.map((item) => CommonUtils.deepCopy(item)) as T;
    if (!value || typeof value !== 'object') return value;
    const fields = Object.entries(value).map(([key, field]) => [key, CommonUtils.deepCopy(field)]);
    return Object.assign(kind ? new kind() : {}, Object.fromEntries(fields)) as T;
  }

  static int64ToNumber1(value: unknown): number {
    return parseInt(String(value), 10);
  }

  static int64ToNumber2(value: number | Int64): number {
    if (typeof value === 'number') return value;
    return 4294967296 * (value.unsigned ? value.high >>> 0 : value.high) + (value.low >>> 0);
  }

  static floatToNumber<T>(value: T): T | number {
    return typeof value === 'number' ? Math.round(value * 100) / 100 : value;
  }

  /** Reads "1,2;3,4;"; what follows the last ";" is left out. */
  static strDataAryToAry(text: string): string[][];
  static strDataAryToAry(text: string, toNumbers: true): number[][];
  static strDataAryToAry(text: string, toNumbers = false) {
    const groups = text.split(';').slice(0, -1).map((group) => group.split(','));
    return toNumbers ? groups.map((group) => group.map(Number)) : groups;
  }

  static findIndex<T>(list: readonly T[] | null | undefined, test: (item: T) => boolean): number {
    return list?.findIndex(test) ?? -1;
  }

  static find<T>(list: readonly T[] | null | undefined, test: (item: T) => boolean): T | undefined {
    return list?.find(test);
  }

  static getObjectLength(record: object): number {
    return Object.keys(record).length;
  }

  /** The values under 1, 2 and so on. */
  static converToArray<T>(record: { readonly [key: number]: T }): T[] {
    return Object.keys(record).map((_, i) => record[i + 1]!);
  }

  static objToArr<T>(record: { readonly [key: string]: T }): T[] {
    return Object.values(record);
  }

  // Features

  /** The feature that a window belongs to; for some their first argument tells. */
  static getViewFuncId(view: Featured, args: readonly unknown[] = []): number | undefined {
    return view.getFuncId ? view.getFuncId(args[0]) : view.funcId;
  }

  /** Asks, then opens a window and closes another. */
  static okAndGoView(view: WindowRef, content: string, button: string, toClose?: WindowRef): void {
    utilHooks.ask(content, button, () => {
      void Vmgr.openNamed(view);
      if (toClose) Vclose(toClose);
    });
  }

  static southeast(funcId: number): boolean {
    return !!Conf.FunctionShieldingData[funcId]?.IsShow;
  }

  /** Is this the small iOS package under review abroad? */
  static get IsIosSmallAu(): boolean {
    return !!(AppVars.isIOSSmall && AppVars.isSeaAuditing);
  }

  /** Is this a mini game under review that must hide some features? */
  static get IsMiniGameShield(): boolean {
    return !!(AppVars.isMiniGmAudit && AppVars.isShield);
  }
}

interface MiniGame {
  copyClipboard(request: { data: string; success: () => void; fail: () => void }): void;
}

function copyInMiniGame(text: string): Promise<boolean> {
  const platform = host.page['platform'] as MiniGame | undefined;
  return new Promise((done) => {
    platform?.copyClipboard({ data: text, success: () => done(true), fail: () => done(false) });
  });
}

/** Moves the content to a position, or as near as it can get. */
function slide(scroller: Scroller, way: 'scrollX' | 'scrollY', position: number, ms: number, wait: number) {
  const { view } = scroller;
  if (!view) return;
  const across = way === 'scrollX';
  const most = across ? view.contentWidth - scroller.width : view.contentHeight - scroller.height;
  const to = clamp(position, 0, most);
  Tween.stop(view);
  const tween = Tween.of(view).wait(wait);
  if (across) tween.to({ scrollX: to }, ms);
  else tween.to({ scrollY: to }, ms);
}
