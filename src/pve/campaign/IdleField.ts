import { type Group, type KindClass, type Parts, Picture, type Point, Tween, type Visual } from '../../engine';
import { FightModel } from '../../battle/flow/FightModel';
import { Pooled } from '../../framework/anim/Pooled';
import { BaseView } from '../../framework/view/BaseView';
import { tellFailure } from '../../framework/view/loadResource';
import { viewCode } from '../../framework/view/ViewCode';
import { full } from '../../ui/kit/look';
import type { IdleFightView } from './fight/IdleFightView';

const COIN = { source: 'icon/currency/currency_100001.png', width: 34, height: 34, anchorX: 17, anchorY: 17 };
/** So many fly from each foe. */
const COINS = 3;
const APART = 26;

const skin = {
  self: { is: 'Self', childrenTouchable: false },
  grpFight: { is: 'Group', ...full, clip: 'box' },
  imgEdge: { is: 'Plate', left: 0, right: 0, top: -5, height: 7, colour: 0x3a2418 },
  imgShine: { is: 'Plate', left: 0, right: 0, top: -3, height: 2, colour: 0xe9c27a },
} satisfies Parts;

/** Where the heroes fight while nobody plays. Its battle comes when the screen stands, and goes with it. */
export class IdleField extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** Where the coins fly, and what they lie on, in front of it. */
  purse!: Visual;
  grpCoins!: Group;
  private fight: IdleFightView | null = null;
  private readonly coins = new Pooled(() => Object.assign(new Picture(), COIN));

  protected override addEvents(): void {
    const model = FightModel.ins();
    model.onEv('EVENT_IDLE_SHOW_AWARD', this.pay, this);
    void viewCode.load('IdleFightView').then((type) => type && this.begin(type), tellFailure);
  }

  private begin(type: KindClass) {
    if (!this.stage || this.fight) return;
    const { grpFight } = this.ui, fight = (this.fight = new type() as IdleFightView);
    fight.loadResource(() => {
      if (this.fight !== fight) return;
      grpFight.add(fight);
      fight.initUI();
      fight.initData();
      fight.open();
    });
  }

  /** A foe has fallen there, as the battle sees it. */
  private pay(x: number, y: number) {
    const { fight, purse, grpCoins } = this;
    if (!fight?.isSeen) return;
    const at = fight.toStage(x, y), to = purse.toStage(purse.width / 2, purse.height / 2);
    const from = grpCoins.fromStage(at.x, at.y), end = grpCoins.fromStage(to.x, to.y);
    for (let i = 0; i < COINS; i++) this.throw({ x: from.x + (i - (COINS - 1) / 2) * APART, y: from.y }, end, i);
  }

  /** It hops out of the foe, falls, and flies off. */
  private throw({ x, y }: Point, to: Point, i: number) {
    const coin = this.coins.show(this.grpCoins);
    Tween.of(coin).set({ x, y, scale: 0.5, alpha: 1 })
      .to({ y: y - 34 - 10 * (i % 2), scale: 1 }, 180, 'sineOut').to({ y: y + 34 }, 200, 'sineIn').wait(160 + 70 * i)
      .to({ x: to.x, y: to.y, scale: 0.7 }, 460, 'sineIn').call(() => this.coins.hide(coin));
  }

  protected override leftStage(): void {
    const { fight } = this;
    this.fight = null;
    FightModel.ins().removeAll(this);
    fight?.removeSelf();
    fight?.close();
    fight?.destroy();
    super.leftStage();
  }
}
