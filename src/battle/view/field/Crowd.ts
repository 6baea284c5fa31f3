import { clamp } from '../../../engine';
import { FightConst } from '../../sim/FightConst';
import type { FightBody } from './FightBody';

/** Nearer than this nobody is drawn to another one: pixels to the side, and in depth. */
const WIDE = 112;
const DEEP = 74;
/** They part mostly in depth. */
const SIDEWAYS = 0.7;
const FARTHEST = 90;
/** Where there is so much more room than they need, they return to their places. */
const ROOM = 0.35;
/** In rows that are nearer it is all the same who stands in front. */
const SAME_ROW = 12;
const PART_MS = 160;
const RETURN_MS = 400;
/** The rows in which feet may stand, and how near they may come to the edge. */
const TOP = 690;
const BOTTOM = 1080;
const EDGE = 50;

/**
 * The rules of battle lead many fighters to the same spot. They are drawn beside their places, so that each can be seen:
 * who is too near to another one glides aside, and back when there is room.
 */
export class Crowd {
  /** Moves all by what so many milliseconds bring. */
  part(bodies: readonly FightBody[], ms: number, cameraX: number): void {
    if (ms <= 0) return;
    for (let i = 0; i < bodies.length; i++) bodies[i]!.room = 1;
    const share = 1 - Math.exp(-ms / PART_MS);
    for (let i = 0; i < bodies.length; i++) {
      if (!bodies[i]!.isStanding) continue;
      for (let k = i + 1; k < bodies.length; k++) if (bodies[k]!.isStanding) keepApart(bodies[i]!, bodies[k]!, share);
    }
    for (let i = 0; i < bodies.length; i++) settle(bodies[i]!, ms, cameraX);
  }
}

function keepApart(one: FightBody, other: FightBody, share: number) {
  const size = (one.wide + other.wide) / 2;
  const x = (other.entity._x + other.asideX - one.entity._x - one.asideX) / (WIDE * size);
  const y = (other.entity._ry + other.asideY - one.entity._ry - one.asideY) / (DEEP * size);
  const far = Math.sqrt(x * x + y * y), rows = other.entity._ry - one.entity._ry;
  // Who has come to the wrong side of another one walks past him.
  if (far >= 1 + ROOM || (Math.abs(rows) > SAME_ROW && rows * y < 0)) return;
  // Who stand on the very same spot part by their sides.
  const isSame = far < 0.01, side = one.entity.info._isMonster ? -1 : 1;
  const toX = isSame ? side * 0.4 : x / far, toY = isSame ? 0.9 : y / far, near = Math.min(1, (1 + ROOM - far) / ROOM);
  bar(one, near, toX, toY);
  bar(other, near, -toX, -toY);
  if (far >= 1) return;
  const push = (1 - far) * share * size, byX = toX * push * WIDE * SIDEWAYS, byY = toY * push * DEEP;
  one.asideX -= byX;
  one.asideY -= byY;
  other.asideX += byX;
  other.asideY += byY;
}

/** Somebody is that near, in that direction: who would return through him has less room. */
function bar(body: FightBody, near: number, toX: number, toY: number) {
  const x = -body.asideX / WIDE, y = -body.asideY / DEEP, way = x * toX + y * toY;
  if (way > 0) body.room = Math.min(body.room, 1 - (near * way) / Math.sqrt(x * x + y * y));
}

function settle(body: FightBody, ms: number, cameraX: number) {
  const { entity: { _x: x, _ry: row } } = body;
  if (body.room > 0) {
    const left = Math.exp((-ms * body.room) / RETURN_MS);
    body.asideX *= left;
    body.asideY *= left;
  }
  // Nobody is pushed out of the picture; who walks in from outside is where he is.
  const least = Math.min(x, cameraX + EDGE), most = Math.max(x, cameraX + FightConst.STAGE_WIDTH - EDGE);
  body.asideX = clamp(x + clamp(body.asideX, -FARTHEST, FARTHEST), least, most) - x;
  body.asideY = clamp(row + body.asideY, Math.min(row, TOP), Math.max(row, BOTTOM)) - row;
}
