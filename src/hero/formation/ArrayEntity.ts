import { Group, Picture } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { HeroModel } from '../HeroModel';
import { FightConst } from '../../battle/sim/FightConst';
import { ArrayEntityInfo } from './ArrayEntityInfo';

/** What a figure is made of. */
export interface FigureOptions {
  /** The hero's id, on the own side. */
  readonly objId?: number;
  /** The number of the hero or monster. */
  readonly heroId: number;
  readonly dbName: string;
  /** `dbName` is a small figure. */
  readonly isQmod: boolean;
  readonly camp: number;
  readonly grade: number;
  readonly rare: number;
  readonly scale?: number;
  /** He stands on the enemy's side, and looks to the left. */
  readonly isFlip?: boolean;
  readonly isAssist?: boolean;
  /** Told the name of the skeleton when all of it is there, or cannot be had. */
  readonly onLoad?: (dbName: string) => void;
}

const FIGURE = 1;
const HALF_GOD = 21;

/** Somebody on the field of a line-up screen. */
export class ArrayEntity extends Group {
  private readonly plate = this.add(new ArrayEntityInfo());
  private assistMark: Picture | null = null;
  private restraintMark: Picture | null = null;

  constructor(readonly info: FigureOptions) {
    super();
    this.childrenTouchable = false;
    this.plate.show(info.rare, info.camp, info.grade, info.scale ?? 1);
    this.addBodies();
    if (info.rare === HALF_GOD) createDB('banshen_buzhen', 0, -45, this.plate.ui.grpBody);
    this.showAssist(!!info.isAssist);
  }

  get isMonster(): boolean {
    return !!this.info.isFlip;
  }

  /** Shows or hides the ring of his rank. */
  imgRareCtrl(on: boolean): void {
    this.plate.showRing(on);
  }

  /** Marks an assist. */
  showAssist(on: boolean): void {
    if (on) this.assistMark ??= this.mark('img_zhandhoubuzheng_zhuzhan_ysz_png', { anchorX: 32, scale: 0.8, y: -150 });
    if (this.assistMark) this.assistMark.visible = on;
  }

  /** Marks a camp that is weak against the hero under the finger. */
  showRes(on: boolean): void {
    if (on) this.restraintMark ??= this.mark('img_yingxiongpeiyang_kezhi_ysz_png', { x: -30, y: -64 });
    if (this.restraintMark) this.restraintMark.visible = on;
  }

  private mark(source: string, place: Partial<Picture>) {
    return this.add(Object.assign(new Picture(source), place));
  }

  /** Some fight with two bodies, the second one behind. */
  private addBodies() {
    const { heroId, dbName, isQmod, isFlip = false, scale = 1, onLoad } = this.info, twin = Conf.HeroTwin[heroId]?.Modle;
    const aniName = twin ? FightConst.ACTION_STAND1 : FightConst.ACTION_STAND;
    const size = isQmod ? scale * Conf.arraySystemCnf.ARRAY_SCALE : scale;
    let missing = twin ? 2 : 1;
    const loaded = () => --missing || onLoad?.(dbName);
    const show = (name: string, dbType: number) => {
      createDB({ dbName: name, dbType, aniName, isFlip, onLoad: loaded, onMissing: loaded }, 0, 0, this.plate.ui.grpBody, size, size);
    };
    if (twin) show(twin, FIGURE);
    show(dbName, isQmod ? 0 : FIGURE);
  }

  protected override enteredStage(): void {
    const { objId } = this.info;
    if (objId !== undefined) HeroModel.ins().onEv('HERO_GRADE_CHANGE', this.gradeChanged, this);
  }

  protected override leftStage(): void {
    HeroModel.ins().offEv('HERO_GRADE_CHANGE', this.gradeChanged, this);
  }

  private gradeChanged(id: number) {
    const hero = HeroModel.ins().getHeroInfoById(id);
    if (id === this.info.objId && hero) this.plate.showLevel(hero.Grade);
  }
}
