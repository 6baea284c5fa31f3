/*
 * Puts together the figure of a person from a look: build, stance, dress, hair, hat and arms. The
 * parts are drawn in common body coordinates, and a Fitting moves them onto the chosen build.
 * Bones are then laid from the hip outwards, slots hang the art on them from back to front, and
 * move poses the bones over time. Bones, slots and poses meet only through names such as armFar or
 * back0, so a name must change everywhere at once. The ground is y 0 and y grows downwards, so a
 * lift is negative.
 */
import { EASE_IN, EASE_OUT, HOLD, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { lit } from '../colours';
import { oval, type Pen } from '../Pen';
import { drawShield, drawWeapon } from './arms';
import { drawBack } from './backs';
import { BUILDS, Fitting, heightOf, STANCES } from './builds';
import { drawDress } from './dress';
import { drawBeard, drawEyes, drawFace } from './face';
import { type Fall, personFall, strike, type Strike, suffer, together, trail } from './fighting';
import { Figure, type Pose, REST, type Times } from './Figure';
import { drawHair } from './hair';
import { drawHat } from './hats';
import type { HeroLook, WeaponKind } from './HeroLook';
import { BATTLE_TIMES } from './times';

const BACK_SIZE = 0.92;

/** How each weapon rests in the hand. */
const HELD: Record<WeaponKind, number> = { sword: 30, spear: 16, bow: 6, staff: 10, fan: 24, hammer: 26 };

/**
 * For each weapon, back is the pose that gathers force and hit the one that lets it go. Turns are
 * in degrees about the bone. With flies set, move leaves out the trail of the blade. The big skill
 * compares poses with hit by identity, so these objects must be passed on and not copied.
 */
const STRIKES: Record<WeaponKind, Strike> = {
  sword: {
    back: { hip: { x: -9 }, chest: -14, head: 9, armFar: -96, weapon: 52, armNear: 26, legFar: -8, legNear: 6 },
    hit: { hip: { x: 22, y: 3 }, chest: 17, head: -10, armFar: 22, weapon: 46, armNear: 42, legFar: -26, legNear: 24 },
  },
  spear: {
    back: { hip: { x: -14 }, chest: -12, head: 8, armFar: 34, weapon: 46, armNear: -34, legFar: -6, legNear: 12 },
    hit: { hip: { x: 30, y: 4 }, chest: 14, head: -10, armFar: -24, weapon: 86, armNear: 44, legFar: -34, legNear: 30 },
  },
  bow: {
    back: { hip: { x: -5 }, chest: -6, head: 3, armFar: -34, weapon: 36, armNear: -62 },
    hit: { hip: { x: -10 }, chest: -11, head: 5, armFar: -38, weapon: 42, armNear: 12 },
    flies: true,
  },
  staff: {
    back: { hip: { y: 3 }, chest: -9, head: 4, armFar: -62, weapon: 30, armNear: 40 },
    hit: { hip: { x: 10 }, chest: 11, head: -6, armFar: -26, weapon: 62, armNear: -40 },
    flies: true,
  },
  fan: {
    back: { hip: { x: -5 }, chest: -13, head: 8, armFar: 52, weapon: -60, armNear: 30 },
    hit: { hip: { x: 10 }, chest: 12, head: -7, armFar: -42, weapon: 56, armNear: 44 },
    flies: true,
  },
  hammer: {
    back: { hip: { x: -8, y: 4 }, chest: -20, head: 12, armFar: -108, weapon: 58, armNear: -96, legFar: -10, legNear: 6 },
    hit: { hip: { x: 20, y: 8 }, chest: 24, head: -14, armFar: 18, weapon: 62, armNear: -26, legFar: -30, legNear: 26 },
  },
};

/**
 * Shoulders before fitting. Each pair serves both as the pivot of the arm bone and as the point
 * the sleeve is fitted about; two different values would let the arm come away from its joint.
 */
const SHOULDERS = { far: [18, -71], near: [-15, -70] } as const;
/**
 * Where the far hand closes round the weapon, before fitting. The near hand has no such constant,
 * because its place comes from the dress.
 */
const GRIP = [35, -49] as const;

/** Anybody with a head, two arms and two legs. */
export function person(name: string, look: HeroLook, times: Times = BATTLE_TIMES): Figure {
  const build = BUILDS[look.build];
  const [wide] = build.trunk;
  const stance: Pose = STANCES[look.stance];
  // A stance without a hip, or whose hip has no y, counts as standing on the ground.
  const { y: lift = 0 } = (stance.hip ?? {}) as { y?: number };
  // A floating stance has a negative lift, and subtracting it makes the figure taller: a lift of
  // -10 adds 10. A hat asks for more room above the head than bare hair, 20 against 4.
  const figure = new Figure(name, [Math.round(78 * wide), Math.round(heightOf(build, look.hat ? 20 : 4) - lift)]);
  const { pen } = figure;
  const fit = new Fitting(pen, build);
  const dress = drawDress(pen, look);
  const hair = drawHair(pen, look);
  const { far, near } = SHOULDERS;
  // The fitted grip is used three times below, for the weapon's bone, the weapon's slot and the
  // far hand, so that all three stay together on any build.
  const grip = fit.arm(far, ...GRIP);
  const other = fit.arm(near, ...dress.hand);
  const weapon = pen.at(0, 0, drawWeapon(pen, look), 0, build.weapon);
  const hand = ([x, y]: readonly [number, number]) => pen.solid(oval(x, y, 5.2 * build.arms, 4.9 * build.arms), look.skin, { line: 2, edge: 1.6 });
  const middle = fit.trunk(2, -68);

  // Shadow and aura hang on the root and not on the hip, so they stay on the ground when a pose
  // lifts the body.
  figure.bone('shadow', 'root', 0, 0);
  figure.bone('aura', 'root', 0, 0);
  figure.bone('hip', 'root', ...fit.legs(0, -42));
  // Legs and chest are children of the hip, and arms and head children of the chest, so a lean of
  // the chest takes the weapon and the hair along. Parents are laid before their children.
  figure.bone('legFar', 'hip', ...fit.legs(12, -32));
  figure.bone('legNear', 'hip', ...fit.legs(-12, -31));
  figure.bone('skirt', 'hip', ...fit.legs(0, -48));
  figure.bone('sash', 'hip', ...fit.legs(-7, -45), 0.5);
  figure.bone('chest', 'hip', ...fit.trunk(0, -46));
  figure.bone('cape', 'chest', ...fit.trunk(0, -77), 0.4);
  figure.bone('armFar', 'chest', ...fit.trunk(...far));
  figure.bone('weapon', 'armFar', ...grip);
  figure.bone('armNear', 'chest', ...fit.trunk(...near));
  figure.bone('head', 'chest', ...fit.head(2, -78));
  // Tail bones are numbered by their place in hair.tails, and the slots further down count the
  // same list, so both loops must keep its order.
  hair.tails?.forEach((tail, i) => figure.bone(`tail${i}`, 'head', ...fit.head(tail.x, tail.y), 0.55));
  figure.bone('arc', 'root', 30, middle[1] + 6);
  figure.bone('shot', 'root', 46, middle[1] + 6);

  figure.slot('aura', 'aura', ring(pen, look), { alpha: 0 });
  figure.slot('shadow', 'shadow', pen.flat(oval(0, 0, 38 * wide, 9 * wide), '#1b1030', 0.34));
  const risings = drawBack(pen, look);
  // A part whose moves is a string gets a bone of that name, which poses can address, as wingFar
  // in the breathing pose. Any other part gets back0, back1 and so on, with the number passed on
  // to the bone.
  risings.forEach(({ art, x = 0, y = 0, moves = 0.02 }, i) => {
    const bone = typeof moves === 'string' ? moves : `back${i}`;
    // The root softens the effect of a wide trunk: a width of 1.44 enlarges the back by 1.2 only,
    // giving 0.92 * 1.2 = 1.104.
    const size = BACK_SIZE * Math.sqrt(wide);
    figure.bone(bone, 'chest', middle[0] + x * size, middle[1] + y * size, typeof moves === 'string' ? 0 : moves);
    figure.slot(`back${i}`, bone, pen.at(0, 0, art, 0, size), { at: middle });
  });
  if (dress.cape) figure.slot('cape', 'cape', fit.onBack(dress.cape));
  hair.tails?.forEach((tail, i) => figure.slot(`tail${i}`, `tail${i}`, fit.onHead(tail.art)));
  if (hair.back) figure.slot('back', 'head', fit.onHead(hair.back));
  figure.slot('legFar', 'legFar', fit.onLegs(dress.legs[0]));
  figure.slot('armFar', 'armFar', fit.onArm(far, dress.sleeves[0]));
  figure.slot('weapon', 'weapon', weapon, { at: grip, turn: HELD[look.weapon] });
  // The hand comes after the weapon so that the fingers cover the shaft.
  figure.slot('handFar', 'armFar', hand(grip));
  figure.slot('legNear', 'legNear', fit.onLegs(dress.legs[1]));
  figure.slot('skirt', 'skirt', fit.onLegs(dress.skirt));
  if (dress.sash) figure.slot('sash', 'sash', fit.onLegs(dress.sash));
  figure.slot('torso', 'chest', fit.onTrunk(dress.torso));
  // Hair that falls behind the face shares the head's slot and is put before the face in it. The
  // eyes have a slot of their own because poses swap their drawings, and beard, front hair and hat
  // follow above them.
  figure.slot('head', 'head', fit.onHead((hair.behind ?? '') + drawFace(pen, look)));
  figure.slot('eyes', 'head', drawEyes(pen, look).map(fit.onHead));
  figure.slot('hair', 'head', fit.onHead(drawBeard(pen, look) + hair.front + drawHat(pen, look)));
  if (hair.lock) figure.slot('lock', 'head', fit.onHead(hair.lock));
  // The second weapon is the same art in the near hand, turned the other way and 12 degrees
  // further: a sword held at 30 gets -42 here.
  if (look.twin) figure.slot('second', 'armNear', weapon, { at: other, turn: -HELD[look.weapon] - 12 });
  figure.slot('armNear', 'armNear', hand(other) + fit.onArm(near, dress.sleeves[1] + (look.shield ? pen.at(-30, -44, drawShield(pen, look)) : '')));
  // What flies and what is cut out of the air is as large as the arm.
  const reach = build.arms / BUILDS.plain.arms;
  // Scales about the point (30, -62), which lands on (30, middle[1] + 6) for any reach. With a
  // reach of 1.2 the shift in x is 30 - 36 = -6, and 30 * 1.2 - 6 is 30 again. The arc and shot
  // drawings must therefore keep -62 as their middle height.
  const before = (art: string) => pen.at(30 - 30 * reach, middle[1] + 6 + 62 * reach, art, 0, reach);
  figure.slot('arc', 'arc', before(arc(pen, look)), { at: [24, 0], alpha: 0 });
  figure.slot('shot', 'shot', before(shot(pen, look)), { alpha: 0 });
  figure.stand(stance);
  const [x, y] = fit.head(3, -108);
  figure.isPerson = true;
  figure.face = [x, y + lift, 122 * build.head];
  // The first number is the height of the hip above the ground: a fitted hip at -42 with a lift of
  // -10 gives 52.
  const fallen = personFall(-fit.legs(0, -42)[1] - lift, 21 * wide);
  // Back parts with numbered bones are faded out in the fallen pose. Those with a named bone are
  // left to the poses of the fall itself. Returning an empty list inside flatMap keeps i equal to
  // the number used for the bone.
  const gone = Object.fromEntries(risings.flatMap(({ moves }, i) => (typeof moves === 'string' ? [] : [[`back${i}`, { alpha: 0 }]])));
  // Times given by the caller win over the battle times action by action, and an action they don't
  // name keeps its battle time.
  move(figure, look, { ...BATTLE_TIMES, ...times }, { ...fallen, fallen: { ...fallen.fallen, ...gone } });
  return figure;
}

/**
 * Chooses a movement by the action's name, mostly by its beginning, and the first branch that fits
 * wins. A name that fits none gets no pose here, but suffer still receives the whole table.
 */
function move(figure: Figure, look: HeroLook, times: Times, falls: Fall) {
  const hitting = STRIKES[look.weapon];
  const arcs = hitting.flies ? () => [] : trail;
  for (const [name, time] of Object.entries(times)) {
    const d = time.duration;
    if (name.startsWith('loading') || name === 'effect') {
      const full: Pose = { hip: { y: 2.5 }, chest: { turn: 1.5, scaleY: 0.98 }, head: { turn: -2, y: 1 }, armFar: 5, weapon: -4, armNear: -5, skirt: { scaleX: 1.03 }, wingFar: 7, wingNear: -7 };
      // One breath, fullest at half time. The eyes swap to their second drawing at 0.76 and back
      // at 0.84, so an action 100 long has them changed from 76 to 84. Ending on REST lets it
      // repeat without a jerk.
      figure.act(name, time, [[0, REST], [d / 2, full], [d * 0.72, { eyes: { show: 0 } }], [d * 0.76, { eyes: { show: 1 } }], [d * 0.84, { eyes: { show: 0 } }], [d, REST]]);
    } else if (name.startsWith('run')) {
      const lean: Pose = { chest: 9, head: -5, armFar: 14, weapon: 12 };
      // The sign of m chooses the leading leg: 1 turns the far leg by 38 and the near one by -38,
      // and -1 mirrors them. The near arm swings against the near leg.
      const step = (m: number): Pose => ({ ...lean, hip: { y: 3, turn: 2 * m }, legFar: 38 * m, legNear: -38 * m, armNear: 40 * m, skirt: 4 * m });
      const high: Pose = { ...lean, hip: { y: -7 }, legFar: 0, legNear: 0, armNear: 0, skirt: 0 };
      // Two strides with the body highest between them. First and last pose are the same, which
      // closes the loop.
      figure.act(name, time, [[0, step(1)], [d / 4, high], [d / 2, step(-1)], [(d * 3) / 4, high], [d, step(1)]]);
    } else if (name.startsWith('singleattack') || name.startsWith('attack')) {
      figure.act(name, time, together(strike(time, hitting), arcs(time)));
    } else if (name.startsWith('bigskill') || name === 'show') {
      // The crouch and the leap are timed from the first hit event, or from 60% of the action if
      // there is none. With a hit at 40 the crouch comes at 10, the second swell of the aura at
      // 20.8 and the leap at 29.6.
      const first = time.events?.find((e) => e.name.startsWith('hit'))?.frame ?? d * 0.6;
      const crouch: Pose = { hip: { y: 9, x: -4 }, chest: -6, head: 6, armFar: -40, weapon: -12, armNear: 30, legFar: 10, legNear: -10, eyes: { show: 1 }, aura: { alpha: 1, scaleX: 1, scaleY: 1 } };
      const leap: Pose = { ...hitting.back, hip: { x: 4, y: -46 }, legFar: 26, legNear: -30, eyes: { show: 0 }, shadow: { scaleX: 0.6, scaleY: 0.6 } };
      // The strike takes over where the leap ends. Its poses get the shadow back to full size, and
      // the hit also sets hip y to 0 before its own hip is spread over it. Without that the bow,
      // whose hit names only x, would not clear the leap's -46. The hit also widens the aura to
      // 1.7 and fades it out. REST passes through untouched.
      figure.act(
        name,
        time,
        together(
          [
            [0, { ...REST, aura: { alpha: 0, scaleX: 0.3, scaleY: 0.3 } }, EASE_OUT],
            [first * 0.25, crouch, SMOOTH],
            [first * 0.52, { ...crouch, aura: { alpha: 1, scaleX: 1.12, scaleY: 1.12 } }, EASE_OUT],
            [first * 0.74, leap, EASE_IN],
          ],
          strike(time, hitting, first * 0.74).map(([frame, pose, way]) => [frame, pose === REST ? REST : { shadow: { scaleX: 1, scaleY: 1 }, ...pose, ...(pose === hitting.hit ? { hip: { y: 0, ...(pose.hip as object) }, aura: { alpha: 0, scaleX: 1.7, scaleY: 1.7 } } : {}) }, way] as const),
          arcs(time),
        ),
      );
    } else if (name === 'jump') {
      // The landing names both legs as 0 because the flight has spread them to 34 and -26.
      figure.act(name, time, [
        [0, REST, EASE_IN],
        [d * 0.2, { hip: { y: 12 }, chest: 10, armFar: 30, armNear: -30 }, EASE_OUT],
        [d * 0.55, { hip: { y: -34 }, chest: 4, legFar: 34, legNear: -26, armFar: -50, armNear: 56 }, EASE_IN],
        [d * 0.85, { hip: { y: 9 }, chest: 8, legFar: 0, legNear: 0 }, HOLD],
        [d, REST],
      ]);
    }
  }
  suffer(figure, times, falls);
}

function ring(pen: Pen, { power }: HeroLook): string {
  // Twelve sparks, 30 degrees apart, on an ellipse a quarter as high as wide, so the ring seems to
  // lie on the ground. Large and small take turns: number 0 has size 7 at (52, 0), number 3 size 4
  // at (0, 13).
  const rays = Array.from({ length: 12 }, (_, i) => {
    const a = (i / 12) * Math.PI * 2;
    return pen.spark(Math.cos(a) * 52, Math.sin(a) * 13, i % 2 ? 4 : 7, lit(power, 0.6));
  });
  return (
    pen.at(0, 0, pen.halo(0, 0, 64, power, 0.8), 0, [1, 0.3]) +
    pen.stroke(oval(0, 0, 52, 13), lit(power, 0.3), 3.4, 0.95) +
    pen.stroke(oval(0, 0, 38, 9), '#ffffff', 1.6, 0.8) +
    rays.join('')
  );
}

function arc(pen: Pen, { power, weapon }: HeroLook): string {
  // A thrust leaves a narrow streak and the other weapons a crescent. The part after the slash in
  // a colour is its opacity, so the streak starts clear at the rear and is white at the point.
  if (weapon === 'spear') return pen.flat('M-30 -62Q40 -78 88 -60Q40 -48 -30 -62Z', pen.blend(0, `${power}/0`, `${power}/0.8`, '#ffffff/1')) + pen.spark(86, -60, 18);
  return (
    pen.flat('M-6 -150C84 -148 132 -66 62 4C92 -62 62 -126 -6 -150Z', pen.blend(70, `${power}/0.1`, `${lit(power, 0.35)}/0.95`, `${power}/0.8`)) +
    pen.flat('M30 -136C88 -118 108 -62 70 -6C90 -62 74 -112 30 -136Z', '#ffffff', 0.9)
  );
}

function shot(pen: Pen, { power, weapon }: HeroLook): string {
  if (weapon === 'bow') {
    return (
      pen.flat('M-20 -62L46 -65L46 -59Z', pen.blend(0, `${power}/0`, `${lit(power, 0.5)}/0.9`)) +
      pen.tube('M24 -62L62 -62', '#a8713c', 3, 1.8) +
      pen.solid('M78 -62L62 -69L66 -62L62 -55Z', '#dfeaf6', { line: 1.8, edge: 1.2 })
    );
  }
  if (weapon === 'fan') {
    const wave = (x: number, a: number) => pen.flat(`M${x} -88Q${x + 30} -62 ${x} -36Q${x + 14} -62 ${x} -88Z`, lit(power, 0.3), a);
    return wave(36, 0.5) + wave(48, 0.8) + wave(60, 1) + pen.spark(70, -62, 10);
  }
  // Whatever is neither bow nor fan gets a ball with a tail. Weapons that don't fly get this
  // drawing too, since the slot is made for everybody, but it starts with alpha 0.
  return pen.flat('M-4 -62Q40 -80 58 -72L58 -52Q40 -44 -4 -62Z', pen.blend(0, `${power}/0`, `${power}/0.7`)) + pen.halo(58, -62, 26, power, 1) + pen.ball(58, -62, 10, lit(power, 0.3), 0) + pen.spark(58, -62, 16);
}
