import type { sky_crack } from '../../../build/types/messages';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { gameDay, nextMonth } from '../days';
import { loseBoosts } from './boosts';

/** How far a player is in the sky crack, until its next period. */
interface Period {
  /** When it ends; 0 where nobody has asked yet. */
  until: number;
  /** How hard it is: a row of `SkyCrackHardDegree`; 0 before the player has come. */
  hard: number;
  /** The passes that are won, as "layer way pass", and the way on which the heroes stand, by layer. */
  won: string[];
  way: Record<number, number>;
  /** By layer: the stars of its boss, where he has fallen, and the challenge entries that are set. */
  bosses: Record<number, number>;
  advs: Record<number, sky_crack.Adv[]>;
  /** The treasures in force; those that wait to be chosen from, by the pass that has brought them; how often others were asked for. */
  on: { box_no: number; pos: number }[];
  offers: { pass: string; nos: number[] }[];
  asked: number;
  /** By goods of the shop. */
  bought: Record<number, number>;
}

declare module '../../slice' {
  interface State {
    skycrack: Period & {
      /** The challenges that are left, and the day that has brought the last ones. */
      battles: number;
      day: number;
      /** The layer that he looks at. */
      layer: number;
      isSkip: boolean;
      /** The treasures that the player has marked. */
      marked: number[];
    };
  }
}

const fresh = (): Period => ({ until: 0, hard: 0, won: [], way: {}, bosses: {}, advs: {}, on: [], offers: [], asked: 0, bought: {} });
const kept = () => ({ battles: 0, day: 0, layer: 1, isSkip: false, marked: [] });

/** All passes of a layer. */
export const passesOf = (layer: number) =>
  Object.entries(tables.SkyCrackPass[layer] ?? {}).flatMap(([way, passes]) => {
    return Object.keys(passes).map((pass) => ({ way: Number(way), pass: Number(pass) }));
  });

export const keyOf = (layer: number, way: number, pass: number): string => `${layer} ${way} ${pass}`;

/** The first layers are cleared, with all their ways. */
export function cleared(layers: number): Pick<Period, 'won' | 'way' | 'bosses'> {
  const all = Array.from({ length: layers }, (_, i) => i + 1);
  return {
    won: all.flatMap((layer) => passesOf(layer).map(({ way, pass }) => keyOf(layer, way, pass))),
    way: Object.fromEntries(all.map((layer) => [layer, 1])), bosses: Object.fromEntries(all.map((layer) => [layer, 3])),
  };
}

export const skycrack = slice('skycrack', () => ({ ...fresh(), ...kept() }), {
  gods: () => ({
    ...fresh(), ...kept(), ...cleared(3), hard: 4, layer: 4, on: [4, 13, 20].map((box_no, i) => ({ box_no, pos: i + 1 })), marked: [19, 24],
  }),
});

/** What runs now. A new period begins at the first layer, without treasures and boosts. */
export function running(player: Player) {
  const { world, state: { skycrack } } = player, { AddBattleCnt, MaxBattleCnt } = tables.SkyCrackBase, day = gameDay(world);
  if (skycrack.until && world.now >= skycrack.until) {
    Object.assign(skycrack, fresh(), { layer: 1 });
    loseBoosts(player);
  }
  skycrack.until ||= nextMonth(world);
  const power = numberOf(player, 'CamAttackScore'), degrees = Object.entries(tables.SkyCrackHardDegree);
  skycrack.hard ||= Number(degrees.findLast(([, { StartScore }]) => power >= StartScore)![0]);
  if (skycrack.day !== day) Object.assign(skycrack, { day, battles: Math.min(MaxBattleCnt, skycrack.battles + AddBattleCnt) });
  return skycrack;
}

/** The layers whose boss has fallen. */
export const clearedBy = ({ bosses }: Pick<Period, 'bosses'>): number => Object.keys(bosses).length;

/** Stars set how far boosts can go. */
export function starsOf({ won, bosses }: Pick<Period, 'won' | 'bosses'>): number {
  const ofPasses = won.reduce((sum, key) => {
    const [layer, way, pass] = key.split(' ').map(Number) as [number, number, number];
    return sum + tables.SkyCrackPass[layer]![way]![pass]!.Star;
  }, 0);
  return Object.values(bosses).reduce((sum, stars) => sum + stars, ofPasses);
}
