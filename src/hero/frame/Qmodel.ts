import { type Parts, random, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';

const skin = {
  self: { is: 'Self', width: 0, height: 0 },
  imgStand: { is: 'Picture', midX: 0, y: -40, touchable: false },
  grpModel: { is: 'Group' },
  grpTouch: { is: 'Group', x: -130, y: -400, width: 260, height: 410, touchable: true },
} satisfies Parts;

/** How large a hero stands on low screens, and on high ones. */
const SMALL = 2.25;
const LARGE = 2.8;
/** What he does when he is touched, or when nobody has touched him for a while. */
const SHOWS = ['attack', 'singleattack', 'bigskill', 'jump'];
const PATIENCE = 11000;
const BELOW = 260;

/** The model of a hero on his ground: it breathes, shows what it can do, and answers a touch. */
export class Qmodel extends BaseView<typeof skin> {
  static override skin: object = skin;
  private db: BaseUIEntity | null = null;
  private heroNo = 0;
  private fashionNo = 0;

  /** How far above the lower edge of the window he stands. */
  get _highPos() {
    return this.bottom;
  }
  set _highPos(value: number) {
    this.bottom = value;
  }

  /** Shows a hero. `animate` lets him come up; a new one jumps in. `stand` is a picture below his feet. */
  initModel(heroNo: number, fashionNo = 0, animate = false, stand = ''): void {
    const { grpModel, imgStand } = this.ui;
    const name = CommonUtils.getHeroModelByNo(heroNo, fashionNo);
    const isNew = name !== this.db?.dbName;
    Object.assign(this, { heroNo, fashionNo, visible: !!name });
    imgStand.source = stand || null;
    if (!name) return;
    if (!this.db) {
      this.db = createDB({ dbName: name, aniName: STAND, onLoop: (done) => done !== STAND && this.db?.play(STAND) }, 0, 0, grpModel);
    } else if (isNew) this.db.refresh({ dbName: name, aniName: STAND, loopTime: 0 });
    this.db.scale = CommonUtils.resizeHandler(LARGE, SMALL);
    if (!isNew && !animate) return;
    Tween.stop(grpModel);
    Object.assign(grpModel, { offsetY: animate ? BELOW : -70, alpha: 0 });
    Tween.of(grpModel).to({ offsetY: 0, alpha: 1 }, animate ? 360 : 260, animate ? 'backOut' : 'sineOut');
  }

  /** Goes down out of sight. */
  moveToDown(done: () => void): void {
    const { grpModel } = this.ui;
    Tween.stop(grpModel);
    Tween.of(grpModel).to({ offsetY: BELOW, alpha: 0 }, 220, 'sineIn').call(() => {
      this.visible = false;
      done();
    });
  }

  /** Shows one of his movements. */
  show(name = random.pick(SHOWS.filter((one) => this.db?.getAnimationNames().includes(one)))): void {
    if (name && this.db?.isReady && this.db.aniName === STAND) this.db.play(name, 1);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.grpTouch, () => {
      this.show();
      SoundMgr.ins().playHeroRandomSound(this.heroNo, this.fashionNo, this, true);
    });
    TimerMgr.ins().doTimer(PATIENCE, 0, () => this.show(), this);
  }
}
