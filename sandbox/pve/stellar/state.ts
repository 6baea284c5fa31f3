import { slice } from '../../slice';

interface Tower {
  /** The highest floor passed. */
  floor: number;
  /** The most damage that the player has done to each boss of the final floor, by his place from 1 on. */
  hits: Record<number, number>;
  /** He has seen that it is open. */
  isKnown: boolean;
}

declare module '../../slice' {
  interface State {
    stellar: Tower & { isQuick: boolean };
  }
}

export function freshTower(): Tower {
  return { floor: 0, hits: {}, isKnown: false };
}

export const stellar = slice('stellar', () => ({ ...freshTower(), isQuick: false }), {
  gods: () => ({ ...freshTower(), floor: 18, isKnown: true, isQuick: false }),
});
