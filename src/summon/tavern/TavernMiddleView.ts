/*
 * Pictures one kind of draw with its name, a note and three of its heroes, and turns a swipe into
 * an event. setData stores the kind and fills the labels; it builds the heroes only when the view
 * is on stage, and otherwise addEvents does so. A long enough swipe is dispatched on TavernModel
 * as TAVERN_TOUCH_MOVE, and the view itself changes nothing.
 */
import { type Parts, type Touch, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { type Take, takeLooks } from './takes';
import { TakeType } from './TavernConst';
import { TavernModel } from './TavernModel';

const WIDTH = 720;
/** The best hero stands in the middle, two others behind him. */
const STANDS = [{ x: 178, y: 490, size: 1.5 }, { x: 542, y: 490, size: 1.5 }, { x: 360, y: 566, size: 2.1 }] as const;
const SWIPE = 50;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 620, touchable: true, childrenTouchable: false },
  grpLight: { is: 'Group', x: WIDTH / 2, y: 540 },
  grpHeroes: { is: 'Group' },
  plate: { is: 'Picture', midX: 0, top: -2, width: 420, height: 108, source: 'kit/glow', alpha: 0.5 },
  labName: { is: 'Label', ...onPicture.title, size: 50, midX: 0, top: 4 },
  labNote: { is: 'Label', ...onPicture.body, midX: 0, top: 70 },
} satisfies Parts;

/** A kind of draw, with the best heroes whom it brings. */
export class TavernMiddleView extends BaseView<typeof skin> {
  static override skin: object = skin;
  private shown: Take | null = null;
  private downAt = 0;

  setData(take: Take): void {
    this.shown = take;
    const { name = '', note = '' } = takeLooks[take.takeType] ?? {};
    this.ui.labName.text = name;
    this.ui.labNote.text = note;
    if (this.stage) this.showHeroes();
  }

  removeMoveTwn(): void {
    Tween.stop(this);
  }

  protected override addEvents(): void {
    this.addEUIEvent(this, 'down', ({ stageX }) => void (this.downAt = stageX));
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, (touch) => this.swiped(touch as Touch));
    this.showHeroes();
  }

  private showHeroes() {
    const { grpHeroes, grpLight } = this.ui;
    grpHeroes.clear();
    grpLight.clear();
    if (!this.shown) return;
    createDB({ dbName: 'zhenfabeijing', aniName: 'loop' }, 0, 0, grpLight, 0.98, 0.3);
    const heroes = bestOf(this.shown.takeType);
    STANDS.forEach(({ x, y, size }, i) => {
      // The best hero goes to the last stand, which is added last and so lies in front: stands 0,
      // 1 and 2 take heroes 1, 2 and 0. A number without a HeroData row leaves its stand empty.
      const row = Conf.HeroData[heroes[(i + 1) % STANDS.length] ?? 0];
      // The negative scale mirrors the hero on the right.
      if (row) createDB(row.Qmod, x, y, grpHeroes, i === 1 ? -size : size, size);
    });
  }

  private swiped({ stageX }: Touch) {
    // Positive to the right. From 300 to 350 is exactly 50 and already counts; from 300 to 349
    // does not.
    const way = stageX - this.downAt;
    if (Math.abs(way) >= SWIPE) TavernModel.ins().dispatch('TAVERN_TOUCH_MOVE', [way > 0]);
  }
}

/** The three whom players hope for: those that it is known for, or the rarest. */
function bestOf(takeType: number): number[] {
  // The wishing draw borrows the advanced draw's row, but not its praised heroes.
  const model = TavernModel.ins(), known = takeType === TakeType.WISHING ? TakeType.ADVANCED : takeType;
  const { cnf, lotteryId } = model.getTypeConfig(known) ?? {};
  if (!cnf || !lotteryId) return [];
  const praised = takeType === TakeType.WISHING ? [] : model.getLimitUpHeroList(lotteryId);
  const pool = praised.length ? praised : model.getShowHero(cnf.RarityNum).sort(model.heroSort);
  // Praised heroes are taken in order; otherwise the step grows with the kind. For takeType 1 it
  // is 2, so places 0, 2 and 4 of the sorted pool are taken, and in a pool of three the 4 wraps to
  // 1. An empty pool gives NaN as the index and so hero number 0.
  const step = praised.length ? 1 : takeType + 1;
  return [0, 1, 2].map((i) => pool[(i * step) % pool.length]?.HeroNo ?? 0);
}
