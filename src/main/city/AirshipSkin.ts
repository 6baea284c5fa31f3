/*
 * Lays out the city as nested parts: a backdrop, a scene that scrolls sideways, and petals over
 * the screen. Only what lies in allScroller moves with the player's finger; baseGroup, grpMap and
 * grpPetals are outside it and stay put. Clouds get their height, scale and alpha here but no x,
 * since CityLife sets that from the clock.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/** The pictures of the city are as high as the highest screen; on others their middle shows. */
const HEIGHT = 1560;
/**
 * Three of these stand side by side at x 0, 552 and 1104 and fill the 1656 of grpScene. A new
 * width needs new offsets, a new scene width and a new WIDTH in CityLife.
 */
const strip = { is: 'Picture', width: 552, height: HEIGHT } as const;
// login/cloud{0..2}.png
const cloud = (i: number, y: number, scale: number, alpha = 1) =>
  ({ is: 'Picture', source: `login/cloud${i}.png`, y, scale, alpha }) as const;

/**
 * With midY 0 a screen 1280 high cuts 140 from the top and 140 from the bottom of the 1560.
 * CityLife and the views find the parts by these names.
 */
export const AirshipSkin = {
  baseGroup: {
    is: 'Group', height: HEIGHT, midY: 0, childrenTouchable: false, parts: {
      baseBg: { is: 'Picture', width: 1140, height: HEIGHT },
      cloudFar0: cloud(1, 300, 0.6, 0.6),
      cloudFar1: cloud(2, 520, 0.75, 0.7),
      cloudFar2: cloud(0, 820, 0.9, 0.8),
    },
  },
  grpMap: { is: 'Group', ...full, childrenTouchable: false },
  allScroller: {
    is: 'Scroller', ...full, scrollsY: false, parts: {
      grpCity: {
        is: 'Group', parts: {
          grpScene: {
            is: 'Group', width: 1656, height: HEIGHT, midY: 0, parts: {
              grpSky: {
                is: 'Group', childrenTouchable: false, parts: {
                  grpLights: { is: 'Group' },
                  cloud0: cloud(0, 800, 0.95, 0.9),
                  imgShip: { is: 'Picture', source: 'login/ship.png', scale: 0.78 },
                  cloud1: cloud(1, 1120, 1.05, 0.9),
                  imgBoat: { is: 'Picture', source: 'login/ship.png', y: 1128, scale: 0.62, mirrored: true },
                },
              },
              layer_1: { is: 'Group' },
              buildImg: { ...strip },
              buildImg2: { ...strip, x: 552 },
              buildImg3: { ...strip, x: 1104 },
              layer_2: { is: 'Group' },
              layer_3: { is: 'Group' },
              layer_4: { is: 'Group' },
              layer_5: { is: 'Group' },
              grpFolk: { is: 'Group', childrenTouchable: false },
              grpAir: {
                is: 'Group', childrenTouchable: false, parts: {
                  // Below all names of buildings.
                  cloud2: cloud(2, 1270, 1.2),
                  cloud3: cloud(3, 1350, 1.4),
                },
              },
            },
          },
        },
      },
    },
  },
  grpPetals: { is: 'Group', ...full, childrenTouchable: false },
  cloud: { is: 'Group', midX: 0, midY: 0, width: 720, height: HEIGHT, childrenTouchable: false },
} satisfies Parts;
