import { Group, Plate, Tween } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { TakeCardActionView } from './TakeCardActionView';
import { lightOf, TavernConst } from './TavernConst';

const FADE = 420;

/** The sky opens, and a star in the colour of the best hero falls out of it. */
export class TakeCardMovie extends Group {
  viewName = '';
  /** Only the end of the latest showing counts. */
  private shown = 0;
  private readonly light = new Plate();

  constructor() {
    super();
    this.touchable = this.childrenTouchable = false;
    Object.assign(this.light, { colour: 0xfffaf0, percentWidth: 100, percentHeight: 100 });
  }

  removeAllDB(): void {
    this.shown++;
    Tween.stop(this);
    this.light.removeSelf();
    for (const entity of BaseUIEntity.getUIEntities(this)) entity.release();
  }

  /** `done` is called once, at the end; at once for players who want to see none of it. */
  starPlay(done: () => void): void {
    const { type, maxRare = 0 } = TakeCardActionView.getViewParam(this.viewName) ?? {};
    if (RoleModel.ins().getAttrValue(RoleAttr.ShowDrawCT) === 1) return done();
    const { tone } = lightOf(maxRare), x = this.width / 2, y = this.height / 2, showing = ++this.shown;
    const others = type === TavernConst.TEN_TAKE_CARD ? [2, 3, 4, 5].map((no) => `chouka3_liuxing${no}`) : [];
    this.alpha = 1;
    for (const dbName of ['chouka3_bg', 'chouka1', 'chouka2_yun', ...others, `chouka3_liuxing1_${tone}`, `chouka2_liuxing_${tone}`]) {
      createDB({ dbName, loopTime: 1, invisibleClean: false }, x, y, this);
    }
    playOnce(this, { dbName: 'chouka2_guangzhu', x, y, endsByTouch: true, done: () => showing === this.shown && this.end(done) });
  }

  /** What comes next is seen through the last light. */
  private end(done: () => void) {
    this.removeAllDB();
    this.add(this.light);
    done();
    Tween.of(this).to({ alpha: 0 }, FADE).call(() => this.removeAllDB());
  }
}
