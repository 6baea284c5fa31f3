/*
 * Draws one task of a hero with its progress, reward button or tick, and plays its part in the
 * ascension. dataChanged sets the look from the task, while ImmorTalTaskView calls playActive,
 * gather and comeBack in that order. gather leaves the container invisible, so a comeBack has to
 * follow.
 */
import type { immortal } from '../../../build/types/messages';
import { type Parts, type Point, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper, small } from '../../ui/kit/look';
import { HeroModel } from '../HeroModel';
import { ImmortalCtrl } from './ImmortalCtrl';
import { ImmortalHelper } from './ImmortalHelper';

const [WIDTH, HEIGHT] = [342, 122];

/**
 * The anchor of container is its middle, 171 by 61, and x and y name the same point. So it scales
 * about its centre, and gather can aim that centre at a target.
 */
const skin = {
  self: { is: 'Self', width: WIDTH, height: HEIGHT },
  container: {
    is: 'Group', width: WIDTH, height: HEIGHT, anchorX: WIDTH / 2, anchorY: HEIGHT / 2, x: WIDTH / 2, y: HEIGHT / 2, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/row' },
      imgIcon: { is: 'Picture', left: 14, midY: 0, width: 72, height: 72 },
      labName: { is: 'Label', ...onPaper.strong, size: 22, left: 98, top: 18 },
      bar: { is: 'Bar', left: 98, bottom: 24, width: 120 },
      btnTake: { is: 'GreenButton', ...small, right: 10, bottom: 10, width: 104, height: 54, label: '领 取', red: true },
      imgDone: { is: 'Picture', right: 26, bottom: 12, width: 52, height: 52, source: 'kit/check-on', touchable: false },
    },
  },
  grpEff: { is: 'Group', midX: 0, midY: 0 },
} satisfies Parts;

const GATHER = 333;

/** A task of a hero before he ascends. */
export class ImmorTalTaskItem extends BaseItemRender<immortal.ImmortalTask, typeof skin> {
  static override skin: object = skin;

  /** Light comes over it before a hero ascends. */
  playActive(done: () => void): void {
    playOnce(this.ui.grpEff, { dbName: 'feisheng_renwu', scale: 1.6, endsByTouch: true, done });
  }

  /** It was done. */
  playFinished(): void {
    playOnce(this.ui.grpEff, { dbName: 'feisheng_renwu', scale: 1.6 });
  }

  /** It shrinks to a point of the stage, and is gone. */
  gather(at: Point): void {
    // The target comes in stage coordinates and is turned into this item's own. At the end the
    // container is back in the middle at full size, but with alpha 0, ready for comeBack to fade
    // it in.
    const { container } = this.ui, { x, y } = this.fromStage(at.x, at.y);
    Tween.stop(container);
    Tween.of(container).to({ x, y, scale: 0.4 }, GATHER, 'sineIn').set({ ...this.middle, scale: 1, alpha: 0 });
  }

  /** It is there again; at once without a time. */
  comeBack(wait = 0, ms = 0): void {
    // Stopping comes first: a gather still under way would go on moving the container and end by
    // hiding it. The fade starts from whatever alpha it has now.
    const { container } = this.ui;
    Tween.stop(container);
    Object.assign(container, { ...this.middle, scale: 1 });
    if (ms) Tween.of(container).wait(wait).to({ alpha: 1 }, ms);
    else container.alpha = 1;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnTake, () => ImmortalCtrl.ins().sendTakeTReward(HeroModel.ins().currentHeroId, this.data.id));
  }

  /**
   * An open task shows the bar, a done one the button, a taken one the bar and the tick. With a
   * TValue of 10, a value of 13 is drawn as 10 of 10. An id without config gets an empty name and
   * a goal of 1.
   */
  protected override dataChanged(): void {
    const { imgIcon, labName, bar, btnTake, imgDone } = this.ui, { id, value, taked } = this.data;
    const { Name = '', Icon = '', TValue = 1 } = Conf.ImmortalTask[id] ?? {}, isDone = ImmortalHelper.isTaskDone(this.data);
    imgIcon.source = `icon/funcicons/${Icon}.png`;
    labName.text = Name;
    Object.assign(bar, { max: TValue, value: Math.min(value, TValue), visible: !isDone || !!taked });
    btnTake.visible = isDone && !taked;
    imgDone.visible = !!taked;
  }

  private get middle() {
    return { x: WIDTH / 2, y: HEIGHT / 2 };
  }
}
