/** The maps are as high as the highest screen; on others their middle shows. */
export const MAP = { width: 720, height: 1560 } as const;

export type Spot = readonly [x: number, y: number];

/** Where the levels of a chapter stand, by the way that leads through its map. */
const ways: Readonly<Record<number, readonly Spot[]>> = {
  1: [
    [118, 1092], [340, 1112], [566, 1082], [612, 946], [402, 932], [176, 940], [106, 800], [316, 778], [544, 796], [436, 640],
  ],
  2: [
    [600, 1096], [384, 1110], [158, 1088], [102, 950], [298, 922], [512, 950], [622, 822], [424, 784], [196, 800], [290, 638],
  ],
  3: [
    [112, 1078], [336, 1112], [566, 1084], [622, 946], [596, 800], [470, 672], [236, 652], [112, 794], [130, 938], [360, 898],
  ],
};

const WAYS = Object.keys(ways).length;

/** Behind the last way they begin anew, as in a mirror. One that nobody knows is the first. */
export function wayOf(mapId: number): readonly Spot[] {
  const mirrored = ways[mapId - WAYS];
  return ways[mapId] ?? mirrored?.map(([x, y]) => [MAP.width - x, y] as const) ?? ways[1]!;
}
