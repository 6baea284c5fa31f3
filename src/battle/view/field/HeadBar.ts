import { Group, Shape } from '../../../engine';
import { Attr } from '../../sim/attributes';
import type { FightBody } from './FightBody';

const WIDTH = 76;
const HEIGHT = 8;
const ABOVE = 14;

/** The hit points over a fighter's head. */
export class HeadBar extends Group {
  /** He winds up a rage skill whose looks leave no room for it. */
  isHidden = false;
  private readonly fill: Shape;

  constructor(private readonly body: FightBody) {
    super();
    Object.assign(this, { width: 0, height: 0, childrenTouchable: false });
    const area = { x: -WIDTH / 2, y: 0, width: WIDTH, height: HEIGHT };
    this.add(new Shape()).rect({ x: area.x - 2, y: -2, width: WIDTH + 4, height: HEIGHT + 4 }, 0x1b1420, 0.8, 4);
    this.fill = this.add(new Shape()).rect({ ...area, x: 0 }, body.entity.info._isMonster ? 0xe8483c : 0x62c94a, 1, 3);
    this.fill.x = area.x;
  }

  draw(): void {
    const { body, fill } = this, { info, _isHidden } = body.entity;
    this.visible = !_isHidden && !this.isHidden && !info._isHideBar && !info._isDied && info._twinSign !== 2;
    if (!this.visible) return;
    this.x = body.drawnX;
    this.y = body.drawnY - body.tall - ABOVE;
    fill.scaleX = Math.max(0, info._com._curHp) / info.getAttribute_f(Attr.MaxHp);
  }
}
