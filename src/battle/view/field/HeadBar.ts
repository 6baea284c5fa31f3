import { Group, Shape } from '../../../engine';
import { Attr } from '../../sim/attributes';
import type { FightBody } from './FightBody';

const ABOVE = 12;
const HEIGHT = 8;
const RAGE_HEIGHT = 4;
const GAP = 2;
const WIDTH = 70;
const BOSS_WIDTH = 150;

const OWN = 0x62d94a;
const FOE = 0xf0483c;
const SHIELD = 0x9fdcff;
/** What he has just lost stays for a moment, and runs out. */
const LOST = 0xffe9c0;
const LOST_MS = 260;
const RAGE = 0xffb52e;
const FULL_RAGE = 0xfff3a0;
/** So much of the others' bars is left while somebody winds up a rage skill. */
const IN_DARK = 0.35;

/** The bars over a fighter's head: hit points, what shields add to them, and rage. */
export class HeadBar extends Group {
  /** He winds up a rage skill whose looks leave no room for it. */
  isHidden = false;
  private readonly wide: number;
  private readonly lost: Shape;
  private readonly hp: Shape;
  private readonly shield: Shape;
  private readonly rage: Shape | null;
  private readonly fullRage: Shape | null;
  /** The part that was there a moment ago. */
  private before = 1;

  constructor(private readonly body: FightBody) {
    super();
    Object.assign(this, { width: 0, height: 0, childrenTouchable: false });
    const { _isMonster: isFoe, _isBoss: isBoss, _needRageValue: needRage } = body.entity.info;
    const isTall = needRage > 0, height = isTall ? HEIGHT + GAP + RAGE_HEIGHT : HEIGHT;
    this.wide = isBoss ? BOSS_WIDTH : WIDTH;
    const plate = { x: -this.wide / 2 - 2, y: -2, width: this.wide + 4, height: height + 4 };
    this.add(new Shape()).rect(plate, 0x1b1420, 0.85, 4);
    this.lost = this.part(0, HEIGHT, LOST);
    this.hp = this.part(0, HEIGHT, isFoe ? FOE : OWN);
    this.shield = this.part(0, HEIGHT, SHIELD);
    this.rage = isTall ? this.part(HEIGHT + GAP, RAGE_HEIGHT, RAGE) : null;
    this.fullRage = isTall ? this.part(HEIGHT + GAP, RAGE_HEIGHT, FULL_RAGE) : null;
  }

  private part(y: number, height: number, colour: number): Shape {
    const one = this.add(new Shape()).rect({ x: 0, y, width: this.wide, height }, colour);
    one.x = -this.wide / 2;
    return one;
  }

  /** `dark`: how dark the field is around those who wind up. */
  draw(ms: number, dark: number): void {
    const { body } = this, { info, _isHidden } = body.entity;
    this.visible = !_isHidden && !this.isHidden && !info._isHideBar && !info._isDied && info._twinSign !== 2;
    if (!this.visible) return;
    this.x = body.drawnX;
    this.y = body.drawnY - body.tall - ABOVE;
    this.alpha = body.isBright ? 1 : 1 - dark * (1 - IN_DARK);
    this.fill(ms);
  }

  private fill(ms: number) {
    const { hp, shield, lost, rage, fullRage, wide } = this, { _com: com, _needRageValue: need } = this.body.entity.info;
    const maxHp = this.body.entity.info.getAttribute_f(Attr.MaxHp), left = Math.max(0, com._curHp);
    const whole = Math.max(maxHp, left + com._lShieldHp), part = left / whole;
    this.before = Math.max(part, part + (this.before - part) * Math.exp(-ms / LOST_MS));
    hp.scaleX = part;
    lost.scaleX = this.before;
    shield.x = wide * (part - 0.5);
    shield.scaleX = com._lShieldHp / whole;
    if (!rage || !fullRage) return;
    rage.scaleX = Math.min(1, com._curRage / need);
    fullRage.visible = com._curRage >= need;
  }
}
