/** The maps are as high as the highest screen; on others their middle shows. */
export const MAP = { width: 720, height: 1560 } as const;

export type Spot = readonly [x: number, y: number];

/** Where the levels of a chapter stand, by the way that leads through its map. */
const ways: Readonly<Record<number, readonly Spot[]>> = {
  1: [
    [118, 1094], [340, 1109], [566, 1086], [612, 981], [402, 971], [176, 977], [106, 869], [316, 852], [544, 866], [436, 728],
  ],
  2: [
    [600, 1097], [384, 1108], [158, 1091], [102, 984], [298, 963], [512, 984], [622, 886], [424, 857], [196, 869], [376, 726],
  ],
  3: [
    [112, 1083], [336, 1109], [566, 1088], [622, 981], [596, 869], [470, 760], [236, 740], [112, 864], [112, 975], [370, 944],
  ],
};

const WAYS = Object.keys(ways).length;

/** Behind the last way they begin anew, as in a mirror. One that nobody knows is the first. */
export function wayOf(mapId: number): readonly Spot[] {
  const mirrored = ways[mapId - WAYS];
  return ways[mapId] ?? mirrored?.map(([x, y]) => [MAP.width - x, y] as const) ?? ways[1]!;
}
