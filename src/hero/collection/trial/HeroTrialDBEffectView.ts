import { type Fits, type Group, type Picture, Tween } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';

const FOLDER = 'ui2/heroTryInfo/';
const FROM = 1440;
const SLIDE = 200;
const STILL = 50;

/** The parts in which heroes are shown. */
interface Stage {
  grpEffect: Group;
  grpTwo: Group;
  imgHero1: Picture;
  imgHero2: Picture;
  imgBanner: Picture;
  imgTitle: Picture;
  imgTitleLeft: Picture;
  imgBg: Picture;
}

/** Presents the heroes of a trial: pictures of them, and one of several sets of moving drawings. */
export class HeroTrialDBEffectView<S extends Fits<S> = any> extends BaseWin<S> {
  /** By set: those who move, once it was shown. */
  private readonly effectEntitys = new Map<number, readonly BaseUIEntity[]>();

  private get stageParts(): Stage {
    return this.ui as unknown as Stage;
  }

  /** The pictures that belong to a set. One hero has the window for himself. */
  protected udpateHeroView(index: number): void {
    const { grpTwo, imgHero1, imgHero2, imgBanner, imgTitle, imgTitleLeft, imgBg } = this.stageParts;
    const { HeroNos, TitleLeft, DBEffectHeroArr } = Conf.HeroTrialCnf, [first, ...others] = HeroNos, isAlone = !others.length;
    grpTwo.visible = !isAlone;
    [imgHero1, imgHero2].forEach((image, i) => (image.source = isAlone ? null : `${FOLDER}htrial_bname${HeroNos[i]}.png`));
    imgBanner.source = isAlone ? `${FOLDER}img_heroTryBanner_${first}.png` : null;
    imgTitle.source = imgTitleLeft.source = `${FOLDER}img_heroTryTitle_${first}.png`;
    imgTitle.visible = isAlone && !TitleLeft;
    imgTitleLeft.visible = isAlone && !!TitleLeft;
    imgBg.source = (isAlone && column('ShowBgImg', DBEffectHeroArr[index])) || null;
  }

  /** The set slides in; the one before has left. */
  protected showEffectDB(index: number): void {
    const { grpEffect } = this.stageParts, set = Conf.HeroTrialCnf.DBEffectHeroArr[index]!;
    let entities = this.effectEntitys.get(set);
    if (!entities) this.effectEntitys.set(set, (entities = makeSet(set)));
    grpEffect.clear();
    for (const entity of entities) grpEffect.add(entity);
    Tween.stop(grpEffect);
    Tween.of(grpEffect).set({ x: FROM }).to({ x: 0 }, SLIDE).wait(STILL);
  }
}

/** Each set has columns of its own. */
function column<K extends 'ShowBgImg' | 'DBEffectHero'>(name: K, set = 0) {
  return Conf.HeroTrialCnf[`${name}${set}` as `${K}1`];
}

const makeSet = (set: number): BaseUIEntity[] =>
  column('DBEffectHero', set).flatMap(({ dbName, pos: [x, y], scale: [scaleX, scaleY] = [1, 1] }) =>
    dbName.map((name) => createDB(name, x, y, null, scaleX, scaleY)));
