/*
 * Turns the name of a building into a small picture of it. The name is matched against a list of
 * patterns, and the first hit gives the house, its sign, tree and lanterns; a name without a hit
 * gets a mixed look from the pen. `drawBuilding` then sets these parts around fixed points and
 * joins them from back to front.
 */
import { type Colour, GOLD } from '../colours';
import { type FormName, formOf } from '../items/forms';
import { type Pen, range } from '../Pen';
import { AIRS } from './airs';
import { blossom, garland, hangingLantern, house, type HouseLook, island, pine } from './pieces';

/**
 * The whole plan is also handed to `house` as its look, so the fields added here travel along with
 * it.
 */
interface Plan extends HouseLook {
  /** What stands beside the house and tells what happens inside. */
  sign: FormName;
  tone: Colour;
  /**
   * Left out in a plan, no tree is drawn; a name without a plan gets a pine.
   */
  tree?: 'pine' | 'blossom';
  lanterns?: boolean;
}

/**
 * The order matters, because the first matching row wins. 法宝 contains 宝, so its row must stay
 * above the one for chests, or it would get a chest instead of an orb. New words need the same
 * check against the rows above them.
 */
const plans: readonly (readonly [RegExp, Plan])[] = [
  [/advance|shengxing|升星/, { roof: '#d08a2c', floors: 2, sign: 'starItem', tone: '#ffc53c', tree: 'blossom' }],
  [
    /shop|store|shangdian|商/,
    { roof: '#c8503c', floors: 1, sign: 'pouch', tone: '#d8a03a', tree: 'pine', lanterns: true },
  ],
  [
    /monument|paihang|碑/,
    { roof: '#5a6a8a', floors: 1, wall: '#e4e0ea', pillar: '#6a7490', sign: 'trophy', tone: '#f0b23a', tree: 'pine' },
  ],
  [
    /tavern|jiuguan|zhaohuan|聚贤/,
    { roof: '#b8443a', floors: 2, sign: 'wine', tone: '#c8643a', tree: 'blossom', lanterns: true },
  ],
  [
    /queen|magic|fabao|realm|法宝/,
    { roof: '#7a52b8', floors: 3, wall: '#ece0f4', pillar: '#6a4aa0', sign: 'orb', tone: '#a86af0' },
  ],
  [
    /forge|duanzao|铁匠/,
    { roof: '#6a5a60', floors: 1, wall: '#d8c0a0', pillar: '#7a4a34', sign: 'hammer', tone: '#d8583c', tree: 'pine' },
  ],
  [/acttrea|treasure|xunbao|adventure|expedition|宝/, { roof: '#c8843a', floors: 1, sign: 'chest', tone: '#b8503c', lanterns: true }],
  [/holy|temple|relic|神殿/, { roof: '#e8c060', floors: 2, wall: '#fff8ea', pillar: '#d8b878', sign: 'sun', tone: '#ffb83a' }],
  [
    /fate|myzl|star|chapter|星象|mingyun/,
    { roof: '#3a4a98', floors: 2, wall: '#dce0f4', pillar: '#4a5aa8', sign: 'astrolabe', tone: '#5468c8' },
  ],
  [
    /\bore|mine|maze|kuang|矿/,
    { roof: '#8a6a4a', floors: 1, wall: '#cdb8a8', pillar: '#6a4a34', sign: 'ore', tone: '#4cb2e0', tree: 'pine' },
  ],
  [/badge|xunzhang|徽/, { roof: '#3c78a8', floors: 1, sign: 'medal', tone: '#d8483c', tree: 'blossom' }],
  [
    /spirit|lingchong|灵/,
    { roof: '#4a9a6a', floors: 1, wall: '#f0f4d8', pillar: '#7a8a4a', sign: 'egg', tone: '#f0b23a', tree: 'blossom' },
  ],
  [
    /source|yuanjia|源/,
    { roof: '#4a8a98', floors: 2, wall: '#d8e8ec', pillar: '#3a6a7a', sign: 'cog', tone: '#6ab8c8' },
  ],
  [/army|legion|club|guild|juntuan|帮/, { roof: '#a03a34', floors: 3, sign: 'banner', tone: '#c8433a', tree: 'pine' }],
  [/trial|tower|endless|dungeon|shilian|塔/, { roof: '#5a5ab0', floors: 3, wide: 0.62, sign: 'crystal', tone: '#8a7af0' }],
  [/skill|jineng|技/, { roof: '#3c8a90', floors: 1, sign: 'book', tone: '#4a86c8', tree: 'pine' }],
  [/donate|juan|捐/, { roof: '#d09a3c', floors: 1, sign: 'ingot', tone: '#f0b23a', lanterns: true }],
  [/fort|stronghold/, { roof: '#6a3a3a', floors: 2, wall: '#d8c8b0', pillar: '#5a3a34', sign: 'banner', tone: '#d8483c', tree: 'pine' }],
  [/boss|shouling/, { roof: '#5a3a58', floors: 1, wall: '#c8b0c0', pillar: '#5a2a3a', sign: 'skull', tone: '#d8483c' }],
];

/**
 * The name is lowered first, so the patterns must be written in lower case. Gives null when
 * nothing matches, which `drawBuilding` answers with a look of its own.
 */
export const buildingIn = (name: string) => plans.find(([word]) => word.test(name.toLowerCase()))?.[1] ?? null;

/** A building on its patch of grass, in a field of 300 by 270; the one for trials floats on a rock of its own. */
export function drawBuilding(pen: Pen, name: string) {
  const roofs = ['#3c8a90', '#b8503c', '#7a5cc0', '#4a9a6a', '#c8843a', '#4a6ab0'];
  const signs = ['lantern', 'flower', 'cauldron', 'bell', 'scroll', 'gem', 'mirror'] as const;
  const plan = buildingIn(name) ?? {
    roof: pen.guess(roofs), floors: 1 + pen.dice.upTo(3), sign: pen.dice.pick(signs), tone: pen.dice.pick(roofs),
    tree: 'pine' as const,
  };
  const floors = plan.floors ?? 1;
  // More floors make a narrower house, so that it fits the field: 178 for one, 146 for two, 118
  // for three. A count beyond the table falls back to 140.
  const width = [0, 178, 146, 118][floors] ?? 140;
  // Looks at the name itself and not at the plan: a name with both "shop" and "trial" gets the
  // look of a shop, yet floats.
  const floats = /trial/i.test(name);
  const sign = formOf(plan.sign)(pen, { tone: plan.tone, accent: '#d2463c', metal: GOLD, rank: 2 });
  const tree = plan.tree === 'pine'
    ? pine(pen, 36, 236, 112, '#4a9a6a')
    : plan.tree
    ? blossom(pen, 36, 238, 100, '#f490a8')
    : '';
  // Without a garland, one lantern hangs on each side, at a distance that follows the width: for
  // 178 they hang at about 4 and 268, close to the borders of the field.
  const lanterns = plan.lanterns
    ? garland(pen, 50, 148, 226, 146, 5, 11, 14)
    : range(2).map((i) => hangingLantern(pen, 136 + (i ? 1 : -1) * width * 0.74, 166, 10)).join('');
  const patch = floats
    ? island(pen, AIRS.evening, 150, 226, 280, 0, 0.3)
    : pen.solid(
      'M12 236Q30 214 92 218Q150 208 214 218Q276 216 290 238Q270 262 150 262Q30 262 12 236Z', '#5fa36e',
      { line: 2.4, ink: '#234a44', edge: 3, relief: 0.4 },
    );
  const mat = pen.flat('M196 244Q236 232 276 244Q236 256 196 244Z', '#1e3a34', 0.35);
  // Later parts cover earlier ones: the tree stands behind the house, and the sign comes last, on
  // its shadow in front.
  return patch + tree + house(pen, 136, 232, width, plan) + lanterns + mat + pen.at(186, 152, sign, 0, 0.98);
}
