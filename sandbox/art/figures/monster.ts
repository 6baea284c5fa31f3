import { EASE_IN, EASE_OUT } from '../../../src/engine/anim/SkeletonData';
import { type Colour, hsl, INK, lit, mix } from '../colours';
import { Dice } from '../Dice';
import { oval, type Pen } from '../Pen';
import { beasts } from './beasts';
import { callingOf } from './callings';
import { type Fall, strike, type Strike, suffer, together, trail } from './fighting';
import { type Drawing, Figure, type Pose, REST, type Times } from './Figure';
import { heroLook, type HeroLook } from './HeroLook';
import { person } from './person';
import { BATTLE_TIMES } from './times';

export const MONSTERS = [
  'wolf', 'slime', 'bat', 'golem', 'plant', 'ghost', 'turtle', 'bird', 'dragonling', 'guard',
  'spider', 'boss', 'jelly', 'whale', 'bandit',
] as const;
export type MonsterKind = (typeof MONSTERS)[number];

/** What a monster's row says that can be seen. */
export interface MonsterRow {
  id: number | string;
  name?: string;
  camp?: number;
  kind?: MonsterKind;
}

/** The colours of a monster. */
export interface Hide {
  main: Colour;
  belly: Colour;
  /** Horns, claws, shells, leaves. */
  second: Colour;
  /** Eyes and powers. */
  power: Colour;
}

/** A kind of monster: its bones and drawings, and how it moves. */
export interface Beast {
  size: readonly [width: number, height: number];
  draw(figure: Figure, hide: Hide): void;
  gait: 'step' | 'hop' | 'fly';
  strike: Strike;
  fall: Fall;
}

/** What a name says of the body. */
const WORDS: readonly (readonly [RegExp, MonsterKind])[] = [
  [/水母/, 'jelly'], [/[鲸鲨鱼]/, 'whale'], [/[盗贼匪寇刺]/, 'bandit'], [/[狼犬狗虎豹狐狮猫]/, 'wolf'], [/[蝠蛾]/, 'bat'],
  [/石灵|[岩傀偶像]/, 'golem'], [/[花草树藤木菇参]/, 'plant'], [/[龟蟹贝]/, 'turtle'], [/[鸟鹰雀凤鹤雕鸦]/, 'bird'],
  [/[龙蛟蜥]/, 'dragonling'], [/[蛛蝎虫蜂蚁]/, 'spider'], [/[兵卫士甲]/, 'guard'], [/[王皇帝魔尊主将]/, 'boss'], [/[鬼魂灵幽影]/, 'ghost'],
  [/[莱滴胶泥]/, 'slime'],
];
const POWERS = ['#ffd04a', '#58c8ff', '#ff6a3a', '#8af07a', '#ffb040', '#fff08a', '#c07aff'];

/** Which body a monster has: the one its name speaks of, else any that follows from its id. */
export function monsterKind({ id, name = '', kind }: MonsterRow): MonsterKind {
  return kind ?? WORDS.find(([word]) => word.test(name))?.[1] ?? new Dice(`monster ${id}`).pick(MONSTERS);
}

/** The figure of a monster, not yet written down. */
export function monsterBody(row: MonsterRow, times: Times = BATTLE_TIMES): Figure {
  const kind = monsterKind(row);
  const dice = new Dice(`monster ${row.id} colours`);
  const power = POWERS[row.camp ?? dice.upTo(7)] ?? POWERS[0]!;
  if (kind === 'guard' || kind === 'bandit') return person(`${kind} ${row.id}`, soldier(kind, row, power), times);
  const beast = beasts[kind];
  const any = mix(hsl(dice.between(0, 360), dice.between(0.32, 0.58), dice.between(0.42, 0.6)), power, row.camp ? 0.2 : 0);
  const main = callingOf(row.name ?? '').cloth ?? any;
  const hide: Hide = { main, belly: mix(lit(main, 0.62), '#ffe9c0', 0.35), second: mix(hsl(dice.between(0, 360), 0.5, 0.5), main, 0.2), power };
  const figure = new Figure(`monster ${row.id}`, beast.size);
  figure.bone('shadow', 'root', 0, 0);
  figure.slot('shadow', 'shadow', figure.pen.flat(oval(0, 0, beast.size[0] * 0.42, 9), '#1b1030', 0.34));
  beast.draw(figure, hide);
  if (beast.strike.flies) {
    figure.bone('shot', 'root', 50, -50);
    figure.slot('shot', 'shot', ball(figure.pen, power), { alpha: 0 });
  } else {
    figure.bone('arc', 'root', 40, -50);
    figure.slot('arc', 'arc', claws(figure.pen, power), { at: [30, 0], alpha: 0 });
  }
  move(figure, beast, { ...BATTLE_TIMES, ...times });
  return figure;
}

/** Those of the monsters who are people. */
function soldier(kind: 'guard' | 'bandit', { id }: MonsterRow, power: Colour): HeroLook {
  const dice = new Dice(`${kind} ${id}`);
  const look = heroLook({ id: `${kind} ${id}`, career: 1, rarity: 2, female: false });
  const weapon = dice.pick(['spear', 'sword', 'hammer'] as const);
  if (kind === 'guard') return { ...look, dress: 1, hat: 10, hairStyle: 7, beard: 0, shield: true, weapon, power };
  return { ...look, dress: dice.pick([3, 5]), hat: 11, hairStyle: 6, beard: dice.pick([0, 2, 3]), face: 4, shield: false, weapon, power };
}

/** The skeleton of a monster. */
export const monsterFigure = (row: MonsterRow, times?: Times): Drawing => monsterBody(row, times).build();

const STANDING: Record<Beast['gait'], Pose> = {
  step: { hip: { y: 2, scaleY: 0.975 }, head: { turn: 3, y: 2 }, jaw: 4, armFar: 5, armNear: -5 },
  hop: { hip: { scaleX: 1.07, scaleY: 0.91 }, head: { y: 3 }, armFar: 8, armNear: -8 },
  fly: { hip: { y: -9, turn: 2 }, head: -3, wingFar: { turn: 42, scaleY: 0.8 }, wingNear: { turn: -42, scaleY: 0.8 }, armFar: 10, armNear: -10, shadow: { scaleX: 0.86 } },
};

function gait(d: number, kind: Beast['gait']): readonly (readonly [number, Pose, number?])[] {
  if (kind === 'hop') {
    const flat: Pose = { hip: { y: 0, scaleX: 1.16, scaleY: 0.82 }, shadow: { scaleX: 1.1 } };
    return [[0, flat, EASE_OUT], [d * 0.45, { hip: { y: -30, scaleX: 0.92, scaleY: 1.1 }, shadow: { scaleX: 0.7 } }, EASE_IN], [d * 0.85, { hip: { y: 0, scaleX: 0.96, scaleY: 1.05 } }, EASE_OUT], [d, flat]];
  }
  if (kind === 'fly') {
    const up: Pose = { hip: { y: 2, turn: 12 }, wingFar: { turn: -12, scaleY: 1 }, wingNear: { turn: 12, scaleY: 1 } };
    const down: Pose = { hip: { y: -6, turn: 12 }, wingFar: { turn: 52, scaleY: 0.75 }, wingNear: { turn: -52, scaleY: 0.75 } };
    return [[0, up], [d / 4, down], [d / 2, up], [(d * 3) / 4, down], [d, up]];
  }
  const step = (m: number): Pose => ({ hip: { y: 2, turn: 3 * m }, head: -4 * m, legFar: 34 * m, legNear: -34 * m, hindFar: -34 * m, hindNear: 34 * m, armFar: -24 * m, armNear: 24 * m });
  const high: Pose = { hip: { y: -6, turn: 0 }, head: 3 };
  return [[0, step(1)], [d / 4, high], [d / 2, step(-1)], [(d * 3) / 4, high], [d, step(1)]];
}

function move(figure: Figure, beast: Beast, times: Times) {
  for (const [name, time] of Object.entries(times)) {
    const d = time.duration;
    if (name.startsWith('loading')) {
      const full = STANDING[beast.gait];
      const again = beast.gait === 'fly' ? [d / 4, (d * 3) / 4].map((at) => [at, { wingFar: { turn: 0, scaleY: 1 }, wingNear: { turn: 0, scaleY: 1 } }] as const) : [];
      figure.act(name, time, together(again, [[0, REST], [d / 2, full], [d * 0.72, { eyes: { show: 0 } }], [d * 0.76, { eyes: { show: 1 } }], [d * 0.84, { eyes: { show: 0 } }], [d, REST]]));
    } else if (name.startsWith('run')) {
      figure.act(name, time, gait(d, beast.gait));
    } else if (name.startsWith('singleattack') || name.startsWith('attack')) {
      figure.act(name, time, together(strike(time, beast.strike), beast.strike.flies ? [] : trail(time)));
    } else if (name.startsWith('bigskill')) {
      const first = time.events?.find((e) => e.name.startsWith('hit'))?.frame ?? d * 0.6;
      const grow: Pose = { hip: { scaleX: 1.2, scaleY: 1.2, turn: 0, x: -6 }, head: -12, jaw: 16, armFar: -50, armNear: 40 };
      figure.act(name, time, together(
        [[0, REST], [first * 0.3, { hip: { scaleX: 1.12, scaleY: 0.86 } }], [first * 0.5, grow], [first * 0.6, { ...grow, hip: { ...(grow.hip as object), x: -10 } }]],
        strike(time, beast.strike, first * 0.6).map(([frame, pose, way]) => [frame, pose === REST ? REST : { ...pose, hip: { scaleX: 1.2, scaleY: 1.2, ...(pose.hip as object) } }, way] as const),
        beast.strike.flies ? [] : trail(time),
      ));
    } else if (name === 'jump') {
      figure.act(name, time, [[0, REST, EASE_IN], [d * 0.2, { hip: { scaleY: 0.84, scaleX: 1.1 } }, EASE_OUT], [d * 0.55, { hip: { y: -40, scaleY: 1.08, scaleX: 0.95 } }, EASE_IN], [d * 0.85, { hip: { y: 0, scaleY: 0.88, scaleX: 1.08 } }], [d, REST]]);
    }
  }
  suffer(figure, times, beast.fall);
}

function ball(pen: Pen, power: Colour): string {
  return pen.flat('M-6 -50Q40 -66 56 -60L56 -40Q40 -34 -6 -50Z', pen.blend(0, `${power}/0`, `${power}/0.7`)) + pen.halo(56, -50, 26, power, 1) + pen.ball(56, -50, 11, lit(power, 0.3), 0) + pen.spark(56, -50, 15);
}

function claws(pen: Pen, power: Colour): string {
  return [0, 20, 40]
    .map((x) => pen.flat(`M${40 + x} -104Q${84 + x} -62 ${52 + x} -4Q${68 + x} -60 ${40 + x} -104Z`, '#ffffff') + pen.stroke(`M${40 + x} -104Q${84 + x} -62 ${52 + x} -4`, power, 3, 0.8))
    .join('');
}

/** Eyes for monsters, each with its place and size: open, shut, and pressed shut by a blow. */
export function eyes(pen: Pen, colour: Colour, ...places: readonly (readonly [x: number, y: number, r: number])[]): string[] {
  const each = (draw: (x: number, y: number, r: number, i: number) => string) => places.map(([x, y, r], i) => draw(x, y, r, i)).join('');
  return [
    each((x, y, r) =>
      pen.flat(oval(x, y, r + 1.8, r * 1.15 + 1.8), INK) + pen.flat(oval(x, y, r, r * 1.15), lit(colour, 0.85)) + pen.flat(oval(x + r * 0.25, y, r * 0.72, r * 0.95), colour) +
      pen.flat(oval(x + r * 0.35, y, r * 0.34, r * 0.7), INK) + pen.flat(oval(x - r * 0.1, y - r * 0.5, r * 0.28, r * 0.28), '#ffffff'),
    ),
    each((x, y, r) => pen.stroke(`M${x - r} ${y}Q${x} ${y + r} ${x + r} ${y}`, INK, 2.8)),
    each((x, y, r, i) => pen.stroke(i % 2 ? `M${x + r} ${y - r}L${x - r * 0.6} ${y}L${x + r} ${y + r}` : `M${x - r} ${y - r}L${x + r * 0.6} ${y}L${x - r} ${y + r}`, INK, 2.9)),
  ];
}
