import type { FashionData, HeroData } from '../../build/types/tables';
import { type Group, Picture } from '../engine';
import type { BaseUIEntity } from '../framework/anim/BaseUIEntity';
import { createDB } from '../framework/anim/createDB';
import { Conf } from '../framework/config/Conf';
import { Log } from '../framework/util/Log';
import { PathUtil } from '../framework/util/PathUtil';
import { RES_DIR_ICON_SKIN_BG } from '../framework/util/resDirs';
import { PHPReportAPI } from '../login/web/PHPReportAPI';
import { HeroConfigsHelper } from '../records/HeroConfigsHelper';
import { Pose } from '../records/Pose';

/** A view that shows the full drawing of a hero. */
export interface heroicPainting {
  /** The moving parts of the present drawing. */
  dbBody: BaseUIEntity[];
  /** The still one, once there was one. */
  img_draw: Picture | null;
}

type Pairs = readonly (readonly [number, number])[] | undefined;

/** Where the tables say it. */
const poses = [
  ['MoveStage', 'MoveScale'], ['MoveStage2', 'MoveScale2'], ['MoveStage3', 'MoveScale3'],
  ['FashionUiPos', 'FashionUiScale'], ['FashionUiPosToC', 'FashionUiScaleToC'],
] as const;
const CARD_WIDTH = 1000;
const CARD_HEIGHT = 1210;
const NO_FASHION = 1055;
const NO_DRAWING = 1118;
/** Loads a skeleton without playing it. */
const AT_REST = -2;

/** The camps as the handbook has them, the last one first. */
const CAMP_ORDER = [4, 3, 2, 1, 6, 5];

const fashionOf = (heroNo: number, fashionNo: number) => Conf.FashionData[heroNo]?.[fashionNo];

/** Draws heroes at full size, and knows what lies behind them. */
export class HeroHelper {
  /** Draws a hero, or how he looks in a fashion or as a god, into a group. `pose` says how he stands there. */
  static heroDrawing(
    heroNo: number, fashionNo: number, group: Group, host: heroicPainting, pose = 0, x = 0, y = 0, isGod = false,
  ): void {
    HeroHelper.dropParts(host);
    host.dbBody = [];
    const row = Conf.HeroData[heroNo];
    if (!row) {
      PHPReportAPI.ins().error(`不存在的英雄编号：${heroNo}, 调用类名: ${host.constructor.name}`);
      return;
    }
    group.visible = true;
    if (host.img_draw && (fashionNo || row.MoveUI)) host.img_draw.source = null;
    if (isGod && row.GodMoveUI) HeroHelper.drawParts(row.GodMoveUI, row, group, host, pose, x, y);
    else if (isGod && row.GodStateUI) HeroHelper.drawImage(row, row.GodStateUI, group, host, pose, x, y);
    else if (fashionNo) HeroHelper.drawFashion(heroNo, fashionNo, group, host, Math.max(Pose.SKIN, pose), x, y);
    else if (row.MoveUI) {
      if (pose === Pose.CARD) group.width = group.height = 0;
      HeroHelper.drawParts(row.MoveUI, row, group, host, pose, x, y);
    } else if (row.HeroImg) HeroHelper.drawImage(row, row.HeroImg, group, host, pose, x, y);
    else console.error(Log.LangLog[NO_DRAWING], heroNo);
  }

  static removeHeroDrawing(host: heroicPainting): void {
    HeroHelper.dropParts(host);
    if (host.img_draw) host.img_draw.source = null;
  }

  /** A hero in a fashion answers a touch. */
  static playEffectAction(heroNo: number, fashionNo: number, _group: Group, { dbBody }: heroicPainting, _pose = 0): void {
    if (!Conf.HeroData[heroNo]?.MoveUI || !fashionNo || !fashionOf(heroNo, fashionNo)?.TouchShow) return;
    let shown = 0;
    const goOn = () => {
      if (++shown === dbBody.length - 1) for (const part of dbBody) part.onLoop().play('effect');
    };
    for (const part of dbBody) part.onLoop(goOn).play('show', 1);
  }

  /** Makes skeletons that begin together, once all of them are there. */
  static createMulitDB(
    names: readonly string[],
    actions: readonly string[],
    xs: readonly number[],
    ys: readonly number[],
    parents: readonly Group[],
    ready?: () => void,
    owner?: object,
  ): BaseUIEntity[] {
    const parts: BaseUIEntity[] = [];
    const onLoad = () => {
      if (parts.length < names.length || !parts.every(({ isReady }) => isReady)) return;
      // One that is loaded again begins again, alone.
      parts.forEach((part, i) => part.onLoad().play(actions[i] ?? part.aniName));
      ready?.call(owner);
    };
    names.forEach((dbName, i) =>
      parts.push(createDB({ dbName, loopTime: AT_REST, onLoad }, xs[i] ?? 0, ys[i] ?? 0, parents[i] ?? parents[0])),
    );
    return parts;
  }

  /** What lies behind a hero in his window. */
  static getHeroBg(heroNo: number, fashionNo = 0): string {
    const row = Conf.HeroData[heroNo];
    // hero_details_back_{1,2,3,4,5,6,8,9}_jpg
    return row ? HeroHelper.fashionBg(heroNo, fashionNo) || `hero_details_back_${row.Camp}_jpg` : '';
  }

  /** What lies behind his story. */
  static getStoryBg(heroNo: number, fashionNo = 0): string {
    const row = Conf.HeroData[heroNo];
    if (!row) return '';
    return HeroHelper.fashionBg(heroNo, fashionNo) || (row.BgUrl ? `${row.BgUrl}_jpg` : 'bg_yxhg_beijing_jpg');
  }

  /** 0 for heroes that lists and the handbook leave out. */
  static getHeroListDisplay(heroNo: number): number {
    return HeroConfigsHelper.judgeIsHide(heroNo) ? 0 : 1;
  }

  /** The order of hero numbers in the handbook. */
  static sortIllustration(this: void, a: number, b: number): number {
    const [one, other] = [Conf.HeroData[a], Conf.HeroData[b]];
    const place = (camp = 0) => CAMP_ORDER.indexOf(camp);
    return place(other?.Camp) - place(one?.Camp) || (one?.IllustrSort ?? 0) - (other?.IllustrSort ?? 0) || a - b;
  }

  private static dropParts({ dbBody }: heroicPainting) {
    for (const part of dbBody) part.removeSelf();
  }

  private static fashionBg(heroNo: number, fashionNo: number) {
    const file = fashionNo && fashionOf(heroNo, fashionNo)?.BgUrl;
    return file && `${RES_DIR_ICON_SKIN_BG}${file}.jpg`;
  }

  private static drawFashion(heroNo: number, fashionNo: number, group: Group, host: heroicPainting, pose: number, x: number, y: number) {
    const row = fashionOf(heroNo, fashionNo);
    if (row?.FashionUi) HeroHelper.drawParts(row.FashionUi, row, group, host, pose, x, y);
    else console.error(Log.LangLog[NO_FASHION], heroNo, 'FashionNo:', fashionNo);
  }

  /** The group shows when the last part is there, unless another drawing has taken its place by then. */
  private static drawParts(names: readonly string[], row: object, group: Group, host: heroicPainting, pose: number, x: number, y: number) {
    group.visible = false;
    const parts = HeroHelper.createMulitDB(names, [], [], [], [group], () => {
      if (host.dbBody !== parts) return;
      group.visible = true;
      parts.forEach((part, i) => HeroHelper.place(part, row, pose, x, y, i));
    });
    host.dbBody = parts;
  }

  private static drawImage(row: HeroData, image: string, group: Group, host: heroicPainting, pose: number, x: number, y: number) {
    const picture = (host.img_draw ??= new Picture());
    picture.source = PathUtil.getHeroCardImgPath(image, 0);
    if (picture.parent !== group) group.add(picture);
    if (pose === Pose.CARD) Object.assign(group, { width: CARD_WIDTH, height: CARD_HEIGHT });
    HeroHelper.place(picture, row, pose, x, y);
  }

  private static place(part: BaseUIEntity | Picture, row: object, pose: number, x: number, y: number, index = 0) {
    const [at, size] = poses[pose] ?? poses[0];
    const table = row as Record<keyof (HeroData & FashionData), Pairs>;
    const [left, top] = table[at]?.[index] ?? [0, 0];
    const [scaleX, scaleY] = table[size]?.[index] ?? [1, 1];
    Object.assign(part, { x: left + x, y: top + y, scaleX, scaleY });
  }
}
