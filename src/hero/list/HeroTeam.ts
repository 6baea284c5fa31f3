/*
 * Places the heroes of the main line-up as animated figures, at most six of them. A refresh
 * compares the model names it needs with those that stand there, and rebuilds all figures if they
 * differ in any way, order included. A timer lets a random figure play a show, after which the
 * figure returns to standing by itself. The figures belong to this view, which releases them on a
 * rebuild and on leaving the stage.
 */
import { type Parts, random } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { FightModel } from '../../battle/flow/FightModel';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

const skin = {
  self: { is: 'Self', width: 720, height: 0 },
} satisfies Parts;

const SIZE = 0.78;
/** Where they stand, between the ways on both sides: the first in the middle, in front. */
const PLACES = [[384, 0], [296, -10], [472, -10], [214, -24], [554, -24], [604, -6]] as const;
const SHOWS = ['attack', 'singleattack', 'jump'];
const PATIENCE = 6000;

/** The main line-up stands together. One of them shows something now and then; a tap opens his window. */
export class HeroTeam extends BaseView<typeof skin> {
  static override skin: object = skin;
  private team: BaseUIEntity[] = [];

  /** Only another team is made anew. */
  refresh(): void {
    const heroes = HeroModel.ins().lineUp.slice(0, PLACES.length);
    const names = heroes.map(({ HeroNo, FashionNo }) => CommonUtils.getHeroModelByNo(HeroNo, FashionNo));
    // Line-up events also come when nothing visible changed; leaving here keeps the running
    // animations from starting over.
    if (names.join() === this.team.map(({ dbName }) => dbName).join()) return;
    for (const one of this.team) one.release();
    this.team = names.map((dbName, i) => {
      const [x, y] = PLACES[i]!;
      const one = createDB({ dbName, aniName: STAND, onLoop: (done) => done !== STAND && one.play(STAND) }, x, y, this, SIZE, SIZE);
      // A larger y is nearer: the first place at 0 covers the second at -10, which covers those at
      // -24.
      one.depth = y;
      one.on('tap', () => this.openHero(i), this);
      return one;
    });
  }

  private openHero(index: number) {
    const { lineUp } = HeroModel.ins();
    // The line-up is read at the moment of the tap and may have become shorter since the figure
    // was made.
    const hero = lineUp[index];
    if (hero) HeroCtrl.ins().showFrameViewMaybeTrial(index, hero, lineUp);
  }

  protected override addEvents(): void {
    this.byDepth = true;
    this.refreshOn(this.refresh, ...FightModel.ins().on('EVENT_GET_ON_HERO'), ...HeroModel.ins().on('HERO_FRAME_BAKC'));
    // Figures that are not ready yet are passed over; if none is ready, this round shows nothing.
    TimerMgr.ins().doTimer(PATIENCE, 0, () => random.pick(this.team.filter(({ isReady }) => isReady))?.play(random.pick(SHOWS)!, 1), this);
  }

  protected override leftStage(): void {
    super.leftStage();
    for (const one of this.team) one.release();
    // Emptied as well, so that the next refresh does not take released figures for a standing
    // team.
    this.team = [];
  }
}
