/*
 * Turns a monster's row into a figure with bones, pictures and animations. The kind is settled
 * first, because it decides whether the row is handed to person or drawn by a beast from the
 * merged tables. A beast then gets its colours, its shadow, its own drawing and one hidden strike
 * effect, and last of all its movements, which pose those bones by name. The chance used here
 * comes from Dice made with the row's id, and monsterFigure builds the result of monsterBody.
 */
import { EASE_IN, EASE_OUT } from '../../../src/engine/anim/SkeletonData';
import { type Colour, hsl, lit, mix } from '../colours';
import { Dice } from '../Dice';
import { oval, type Pen } from '../Pen';
import type { Beast } from './beast';
import { beasts } from './beasts';
import { crawling } from './crawling';
import { strike, suffer, together, trail } from './fighting';
import { type Drawing, Figure, type Pose, REST, type Times } from './Figure';
import { furred } from './furred';
import { haunting } from './haunting';
import { heroLook, type HeroLook } from './HeroLook';
import { pawed } from './pawed';
import { person } from './person';
import { swimming } from './swimming';
import { BATTLE_TIMES } from './times';
import { winged } from './winged';

/**
 * The tables share one set of keys: a key that stands in two of them would take its beast from the
 * later spread.
 */
const kinds = { ...beasts, ...pawed, ...furred, ...winged, ...crawling, ...swimming, ...haunting };
const PEOPLE = ['guard', 'bandit', 'chief', 'corpse', 'fiend'] as const;
type PersonKind = (typeof PEOPLE)[number];
export type MonsterKind = keyof typeof kinds | PersonKind;
export const MONSTERS = [...Object.keys(kinds), ...PEOPLE] as MonsterKind[];

/** What a monster's row says that can be seen. */
export interface MonsterRow {
  id: number | string;
  name?: string;
  camp?: number;
  kind?: MonsterKind;
}

/** What a name says of the body. */
const WORDS: readonly (readonly [RegExp, MonsterKind])[] = [
  [/宝箱|[匣箱]/, 'chest'], [/纸/, 'paper'], [/僵尸|尸/, 'corpse'], [/[骨骷髅]/, 'bones'], [/水母/, 'jelly'], [/[蝠蛾]/, 'bat'], [/[熊罴]/, 'bear'], [/[猪豚]/, 'boar'],
  [/[猴猿狒]/, 'ape'], [/[蟾蛙]/, 'toad'], [/[蛇蟒虺]/, 'snake'], [/[蝎]/, 'scorpion'], [/[蜂]/, 'bee'], [/[蟹虾]/, 'crab'], [/[菇菌蘑]/, 'mushroom'], [/[鲨]/, 'shark'], [/[鳗]/, 'snake'], [/[鲸鱼鲤]/, 'whale'],
  [/[狐貂]/, 'fox'], [/[虎豹狮猫麒]/, 'cat'], [/[狼犬狗]/, 'wolf'], [/[凤凰鸾]|朱雀/, 'phoenix'], [/[枭鸮]/, 'owl'], [/[鸟鹰雀鹤雕鸦枭鸡]/, 'bird'], [/[龟贝]/, 'turtle'], [/[蚁蚂]/, 'ant'], [/[蛛虫蜈]/, 'spider'], [/[龙蛟蜥]/, 'dragonling'],
  [/[盗贼匪寇].*[目首王长]/, 'chief'], [/牛头|马面|夜叉|罗刹|修罗|巫|妖道|女妖|妖女/, 'fiend'], [/[盗贼匪寇刺]/, 'bandit'], [/石灵|[岩石傀偶像俑]|冰晶/, 'golem'], [/[树木松柳槐桃]/, 'tree'], [/稻草|草人/, 'straw'], [/[参萝薯]/, 'root'], [/灯笼/, 'lantern'], [/[花草藤荆]/, 'plant'],
  [/[莱滴胶泥团]/, 'slime'], [/[兵卫士甲卒]/, 'guard'], [/[鬼魂灵幽影]$/, 'ghost'], [/[王皇帝魔尊主将]/, 'boss'], [/[鬼魂灵幽影灯]/, 'ghost'],
];
/** The colour that a name speaks of, and the light of such a power: elements come first. */
const TONES: readonly (readonly [RegExp, Colour, Colour?])[] = [
  [/[火炎焰焚熔烈]/, '#dc4f2c', '#ffb83a'], [/[冰雪霜寒]/, '#9fd2f0', '#4ab0ff'], [/[毒腐瘴]/, '#7f9f34', '#c85af0'], [/[雷电]/, '#6f62d8', '#ffe04a'],
  [/[赤红血]/, '#c8392f'], [/金/, '#ecb23c'], [/[黑夜幽冥暗乌]/, '#4a3f62'], [/[白银玉]/, '#e6e8f0'], [/[青碧翠绿]/, '#4aa07a'], [/[紫]/, '#8a58c0'], [/[海水浪]/, '#3f8fc8'], [/[沙黄土]/, '#c99a52'],
];
const POWERS = ['#ffd04a', '#58c8ff', '#ff6a3a', '#8af07a', '#ffb040', '#fff08a', '#c07aff'];

/** Which body a monster has: the one its name speaks of, else any that follows from its id. */
export function monsterKind({ id, name = '', kind }: MonsterRow): MonsterKind {
  // An explicit kind wins, then the first row of WORDS that matches, so the order of that list is
  // a rule: 虎王 becomes a cat because the cat row stands before the boss row, and 盗王 a chief
  // because that row stands before the bandit's. An empty name matches no row and goes on to the
  // dice.
  return kind ?? WORDS.find(([word]) => word.test(name))?.[1] ?? new Dice(`monster ${id}`).pick(MONSTERS);
}

/** The figure of a monster, not yet written down. */
export function monsterBody(row: MonsterRow, times: Times = BATTLE_TIMES): Figure {
  const kind = monsterKind(row);
  // The order of the calls on these dice matters: upTo is called only when neither the name nor
  // the camp gives a power, and adding or moving a call can change the colours of monsters that
  // exist already.
  const dice = new Dice(`monster ${row.id} colours`);
  const { name = '' } = row;
  // Only the first four rows of TONES carry a light. A name with 金 is told its body colour but
  // still takes its power from the camp or the dice.
  const [, told, light] = TONES.find(([word]) => word.test(name)) ?? [];
  // Camp 4 gives '#ffb040'. A camp past the end of the list, such as 9, falls back to the first
  // power.
  const power = light ?? POWERS[row.camp ?? dice.upTo(7)] ?? POWERS[0]!;
  // People must leave before the lookup below, since kinds has no entry for them; the test also
  // narrows the type so that the lookup compiles.
  if (isPerson(kind)) return person(`${kind} ${row.id}`, peopleLook(kind, row, power), times);
  const beast: Beast = kinds[kind];
  // A beast with a coat of its own is only tinged with a random hue, by 0.12, so it stays
  // recognisable; one without takes a wholly random colour of middling strength and lightness.
  const any = beast.coat ? mix(beast.coat, hsl(dice.between(0, 360), 0.5, 0.5), 0.12) : hsl(dice.between(0, 360), dice.between(0.32, 0.58), dice.between(0.42, 0.6));
  // A colour told by the name is used unmixed. Otherwise the power tints the body by 0.16, but not
  // for camp 0 or a missing camp.
  const main = told ?? mix(any, power, row.camp ? 0.16 : 0);
  const second = mix(mix(hsl(dice.between(0, 360), 0.5, 0.5), power, 0.45), main, 0.2);
  const figure = new Figure(`monster ${row.id}`, beast.size);
  figure.face = beast.face;
  // The shadow hangs from the root and not from the hip, so it stays on the ground when a gait
  // lifts the body. For a beast 124 wide its half width is 124 * 0.42, about 52.
  figure.bone('shadow', 'root', 0, 0);
  figure.slot('shadow', 'shadow', figure.pen.flat(oval(0, 0, beast.size[0] * 0.42, 9), '#1b1030', 0.34));
  beast.draw(figure, { main, belly: mix(lit(main, 0.62), '#ffe9c0', 0.35), second, power, name });
  // A beast gets either a shot or an arc, never both, and it starts invisible at alpha 0. The same
  // flag decides in move whether the trail is played, so the two tests must agree.
  if (beast.strike.flies) {
    figure.bone('shot', 'root', 50, -50);
    figure.slot('shot', 'shot', ball(figure.pen, power), { alpha: 0 });
  } else {
    figure.bone('arc', 'root', 40, -50);
    figure.slot('arc', 'arc', claws(figure.pen, power), { at: [30, 0], alpha: 0 });
  }
  // Times passed in replace the battle times of the same name and leave the others, so a partial
  // table still yields the battle animations.
  move(figure, beast, { ...BATTLE_TIMES, ...times });
  return figure;
}

const isPerson = (kind: MonsterKind): kind is PersonKind => (PEOPLE as readonly string[]).includes(kind);

/** Those of the monsters who are people. */
function peopleLook(kind: PersonKind, { id, name = '', camp }: MonsterRow, power: Colour): HeroLook {
  const dice = new Dice(`${kind} ${id}`);
  // Only a fiend lets its name and a free choice of sex shape the look. A camp of 0 is left out
  // just like a missing one, because spreading 0 adds nothing.
  const look = heroLook({ id: `${kind} ${id}`, name: kind === 'fiend' ? name : '', career: 1, rarity: 2, ...(camp && { camp }), ...(kind !== 'fiend' && { female: false }) });
  const weapon = dice.pick(['spear', 'sword', 'hammer'] as const);
  // Spread after look, these clear what the hero's look brought along; each case then sets its own
  // fields last, as the bandit's 'ready' replaces 'steady'. The fiend skips them and keeps its
  // weapon, cape and stance.
  const common = { power, weapon, own: undefined, back: undefined, cape: false, stance: 'steady' } as const;
  switch (kind) {
    case 'guard':
      return { ...look, ...common, build: 'broad', dress: 'armour', hat: 'visor', hairStyle: 'bob', beard: 'none', shield: true };
    case 'bandit':
      return { ...look, ...common, build: dice.pick(['plain', 'broad']), stance: 'ready', dress: dice.pick(['jacket', 'furs']), hat: 'patch', hairStyle: 'spiky', beard: dice.pick(['none', 'full', 'chin']), face: 4, shield: false };
    case 'chief':
      return { ...look, ...common, build: 'broad', dress: 'coat', hat: 'captain', hairStyle: 'long', beard: 'full', face: 4, shield: false, cape: true, weapon: 'sword', own: 'sabre', twin: true };
    case 'corpse':
      return { ...look, ...common, build: 'slender', skin: '#a9c6a4', hair: '#2c2a38', hat: 'official', dress: 'royal', cloth: '#34426a', hairStyle: 'ponytail', beard: 'none', face: 4, shield: false, weapon: 'hammer', own: 'gauntlet' };
    case 'fiend':
      return { ...look, power, skin: mix(look.skin, mix(power, '#5a3a5a', 0.5), 0.5), hat: look.hat ?? 'horns', shield: false, face: 4 };
  }
}

/** The skeleton of a monster. */
export const monsterFigure = (row: MonsterRow, times?: Times): Drawing => monsterBody(row, times).build();

/**
 * The far point of the idle movement, reached at half time from REST. It is shared by gait, so it
 * also names parts that some bodies do not have: the four-pawed ones step without jaw or arms.
 */
const STANDING: Record<Beast['gait'], Pose> = {
  step: { hip: { y: 2, scaleY: 0.975 }, head: { turn: 3, y: 2 }, jaw: 4, armFar: 5, armNear: -5 },
  hop: { hip: { scaleX: 1.07, scaleY: 0.91 }, head: { y: 3 }, armFar: 8, armNear: -8 },
  fly: { hip: { y: -9, turn: 2 }, head: -3, wingFar: { turn: 42, scaleY: 0.8 }, wingNear: { turn: -42, scaleY: 0.8 }, armFar: 10, armNear: -10, shadow: { scaleX: 0.86 } },
};

/**
 * Keys are frame, pose and an optional easing. The first and last poses are equal so that the run
 * loops without a jump.
 */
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
  // Diagonal legs swing together, legFar with hindNear, and m = -1 at half time mirrors the
  // stride. Over 20 frames the keys fall on 0, 5, 10, 15 and 20, with the body raised on 5 and 15.
  const step = (m: number): Pose => ({ hip: { y: 2, turn: 3 * m }, head: -4 * m, legFar: 34 * m, legNear: -34 * m, hindFar: -34 * m, hindNear: 34 * m, armFar: -24 * m, armNear: 24 * m });
  const high: Pose = { hip: { y: -6, turn: 0 }, head: 3 };
  return [[0, step(1)], [d / 4, high], [d / 2, step(-1)], [(d * 3) / 4, high], [d, step(1)]];
}

function move(figure: Figure, beast: Beast, times: Times) {
  for (const [name, time] of Object.entries(times)) {
    const d = time.duration;
    if (name.startsWith('loading')) {
      const full = STANDING[beast.gait];
      // Wings come back to level at one and three quarters, so they beat while the body rises and
      // sinks just once.
      const again = beast.gait === 'fly' ? [d / 4, (d * 3) / 4].map((at) => [at, { wingFar: { turn: 0, scaleY: 1 }, wingNear: { turn: 0, scaleY: 1 } }] as const) : [];
      figure.act(name, time, together(again, [[0, REST], [d / 2, full], [d * 0.72, { eyes: { show: 0 } }], [d * 0.76, { eyes: { show: 1 } }], [d * 0.84, { eyes: { show: 0 } }], [d, REST]]));
    } else if (name.startsWith('run')) {
      figure.act(name, time, gait(d, beast.gait));
    } else if (name.startsWith('singleattack') || name.startsWith('attack')) {
      figure.act(name, time, together(strike(time, beast.strike), beast.strike.flies ? [] : trail(time)));
    } else if (name.startsWith('bigskill')) {
      // The build-up is timed backwards from the first hit. With 60 frames and no hit event it is
      // 36: the crouch falls on 10.8, the growth on 18, and the strike takes over at 21.6.
      const first = time.events?.find((e) => e.name.startsWith('hit'))?.frame ?? d * 0.6;
      const grow: Pose = { hip: { scaleX: 1.2, scaleY: 1.2, turn: 0, x: -6 }, head: -12, jaw: 16, armFar: -50, armNear: 40 };
      // The strike's poses keep the enlarged scale unless they set their own. REST is recognised
      // by identity and passed through, which lets the beast shrink back. A hip must be an object
      // here, as spreading a plain number would lose it.
      figure.act(name, time, together(
        [[0, REST], [first * 0.3, { hip: { scaleX: 1.12, scaleY: 0.86 } }], [first * 0.5, grow], [first * 0.6, { ...grow, hip: { ...(grow.hip as object), x: -10 } }]],
        strike(time, beast.strike, first * 0.6).map(([frame, pose, way]) => [frame, pose === REST ? REST : { ...pose, hip: { scaleX: 1.2, scaleY: 1.2, ...(pose.hip as object) } }, way] as const),
        beast.strike.flies ? [] : trail(time),
      ));
    } else if (name === 'show') {
      figure.act(name, time, [[0, { hip: { y: -90, scaleX: 0.2, scaleY: 0.2 } }, EASE_OUT], [d * 0.35, { hip: { y: -60, scaleX: 1.06, scaleY: 1.12 } }, EASE_IN], [d * 0.6, { hip: { y: 0, scaleX: 1.14, scaleY: 0.82 } }, EASE_OUT], [d, REST]]);
    } else if (name === 'jump') {
      figure.act(name, time, [[0, REST, EASE_IN], [d * 0.2, { hip: { scaleY: 0.84, scaleX: 1.1 } }, EASE_OUT], [d * 0.55, { hip: { y: -40, scaleY: 1.08, scaleX: 0.95 } }, EASE_IN], [d * 0.85, { hip: { y: 0, scaleY: 0.88, scaleX: 1.08 } }], [d, REST]]);
    }
  }
  suffer(figure, times, beast.fall);
}

function ball(pen: Pen, power: Colour): string {
  // Joined from back to front: a tail that fades in towards the head at 56, -50, then the glow,
  // the ball and its spark.
  return pen.flat('M-6 -50Q40 -66 56 -60L56 -40Q40 -34 -6 -50Z', pen.blend(0, `${power}/0`, `${power}/0.7`)) + pen.halo(56, -50, 26, power, 1) + pen.ball(56, -50, 11, lit(power, 0.3), 0) + pen.spark(56, -50, 15);
}

function claws(pen: Pen, power: Colour): string {
  return [0, 20, 40]
    .map((x) => pen.flat(`M${40 + x} -104Q${84 + x} -62 ${52 + x} -4Q${68 + x} -60 ${40 + x} -104Z`, '#ffffff') + pen.stroke(`M${40 + x} -104Q${84 + x} -62 ${52 + x} -4`, power, 3, 0.8))
    .join('');
}
