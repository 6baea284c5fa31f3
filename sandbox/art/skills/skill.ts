/*
 * Draws the tile of a skill: a tinted ground with rays, a frame that tells its kind, and a sign
 * for its effect. A number or icon leads to a row, and the row to its whole family, whose signs
 * are shared out together so that they differ while free ones last. The result is kept, and
 * `drawSkill` reads from it. A name without a row is matched by its own words, or guessed.
 */
import { type Colour, dim, GOLD, INK, lit, mix } from '../colours';
import { Dice } from '../Dice';
import { fit } from '../fit';
import { box, oval, type Pen, range, star } from '../Pen';
import { rowsOf } from '../rows';
import { type Effect, effects, spare } from './effects';

/** Hero's skills look apart by what they are: one that takes all rage, one that is used, one that is simply there. */
type Kind = 'great' | 'plain' | 'passive';

interface Skill {
  text: string;
  kind: Kind;
  effect: Effect;
}

/** When something happens is not what happens: "暴击时", "友方倒下后". */
const OCCASION = /(?:^|。)[^，。]*?(?:时|后|低于\d+%时)，?/g;
/**
 * Also the order of choosing: the great skill gets the first pick of signs, and passive ones take
 * what is left.
 */
const ORDER: readonly Kind[] = ['great', 'plain', 'passive'];

/**
 * A row among the passive skills decides first. A skill found in neither table counts as plain.
 */
const kindOf = (id: string): Kind => (rowsOf('PassiveSkillData')[id] ? 'passive' : rowsOf('HeroSkillData')[id]?.NeedRage ? 'great' : 'plain');

/**
 * Kept for the life of the process. Signs depend on what the rest of the family took, so they are
 * settled once for all of its members.
 */
const families = new Map<string, Map<string, Skill>>();

/** All skills of somebody by their numbers, no two with the same sign. */
function familyOf(id: string): Map<string, Skill> {
  const family = id.slice(0, -2);
  let skills = families.get(family);
  if (!skills) {
    const rows = Object.entries(rowsOf('HeroSkillDes')).filter(([key]) => key.slice(0, -2) === family);
    const found = rows.map(([key, row]) => ({ key, kind: kindOf(key), name: `${row.SkillName}`, text: `${row.SkillLv?.[0]?.SkillDepict ?? ''}` }));
    const used = new Set<string>();
    // `map` runs in sorted order and each pass reads what earlier ones put into `used`, so the
    // passes cannot be reordered freely.
    skills = new Map(
      found.sort((a, b) => ORDER.indexOf(a.kind) - ORDER.indexOf(b.kind)).map(({ key, kind, name, text }) => {
        // 击败敌人时，恢复200点怒气 becomes 恢复200点怒气, so the occasion does not choose the sign.
        const does = text.replace(OCCASION, '');
        const fits = (words: string) => effects.find((one) => !used.has(one.sign) && one.test.test(words));
        // What it does counts first, then its name, then the full text with its occasions. After
        // that comes a free spare, and the first spare again once all are taken, so only then can
        // a sign repeat.
        const effect = fits(does) ?? fits(name) ?? fits(text) ?? spare.find((one) => !used.has(one.sign)) ?? spare[0]!;
        used.add(effect.sign);
        return [key, { text, kind, effect }];
      }),
    );
    families.set(family, skills);
  }
  return skills;
}

/** The skill that has this number or icon. */
export function skillOf(icon: string): Skill | undefined {
  const rows = rowsOf('HeroSkillDes');
  // Several rows may share an icon; the first one found stands for it.
  const key = Object.hasOwn(rows, icon) ? icon : Object.keys(rows).find((one) => `${rows[one]!.SkillIcon}` === icon);
  return key === undefined ? undefined : familyOf(key).get(key);
}

/** What acts on many stands there three times. */
const ONE = [[50, 50, 0.76]] as const;
const MANY = [[50, 30, 0.44], [28, 66, 0.44], [72, 66, 0.44]] as const;

const shapes: Readonly<Record<Kind, string>> = { great: star(50, 50, 43.5, 0.92, 8, 22.5), plain: box(5, 5, 90, 90, 17), passive: oval(50, 50, 44) };

function frame(pen: Pen, kind: Kind, ground: Colour) {
  const shape = shapes[kind];
  if (kind === 'plain') return pen.stroke(shape, INK, 8) + pen.stroke(shape, mix('#c98a35', ground, 0.2), 4);
  if (kind === 'passive') return pen.stroke(shape, INK, 11) + pen.stroke(shape, '#aebbd2', 6.4) +
    pen.stroke(oval(49.4, 49.2, 45), '#ffffff', 1.6, 0.7);
  const points = [0, 90, 180, 270].map((turn) => pen.at(50, 50, pen.at(0, -41, pen.gem(0, 0, 6.4, '#e8483c', { sides: 4, line: 2 })), turn + 45));
  return pen.stroke(shape, INK, 12) + pen.stroke(shape, GOLD, 7.4) + pen.stroke(shape, '#fff2c0', 1.8, 0.8) + points.join('');
}

/** A skill by its number, icon or the words of its name. */
export function drawSkill(pen: Pen, name: string): string {
  const id = name.replace(/^.*\//, '');
  // These defaults are worked out only when no skill was found. That matters for `guess`, which
  // marks the pen: a known skill must not reach it.
  const { text = '', kind = 'plain', effect = effects.find((one) => one.test.test(id.toLowerCase())) ?? pen.guess(spare) } =
    skillOf(id) ?? {};
  // The tint is picked by the family part of the number, so the skills of one hero share it.
  const ground = mix(effect.ground, new Dice(id.slice(0, -2)).pick(['#d0803a', '#3f7fd0', '#8a4ac0', '#3a9a8a', '#c0508a']), 0.16);
  const rays = range(kind === 'great' ? 14 : 8).map((i) =>
    pen.at(50, 50, pen.flat('M-4 0L-11 -80H11L4 0Z', lit(ground, 0.6), kind === 'great' ? 0.26 : 0.12),
      (i * 360) / (kind === 'great' ? 14 : 8) + 11));
  const sign = fit(pen, effect.draw(pen, ground), 96);
  // A passive skill shows one sign even when its text speaks of many.
  const places = /所有|全场|[23]名|他们/.test(text) && kind !== 'passive' ? MANY : ONE;
  // Draws the signs in towards the middle, where the frame is round: the place 28, 66 moves to
  // about 31, 64, and its scale of 0.44 becomes 0.38.
  const size = kind === 'plain' ? 1 : 0.86;
  // Ground, rays and halo are clipped to the shape, because the rays reach 80 from the middle.
  // Frame and signs come after the clip and lie on top. Each sign is first shifted by -50, so that
  // it is scaled about its own middle.
  return pen.clip(
    shapes[kind],
    pen.flat(box(0, 0, 100, 100), pen.bloom(0.45, 0.38, 0.8, lit(ground, 0.5), ground, dim(ground, kind === 'passive' ? 0.75 : 0.6))) +
      rays.join('') +
      pen.halo(50, 50, 46, lit(ground, 0.6), 0.5),
  ) + frame(pen, kind, ground) + places.map(([x, y, k]) => pen.at(50 + (x - 50) * size, 50 + (y - 50) * size, pen.at(-50, -50, sign), 0, k * size)).join('');
}
