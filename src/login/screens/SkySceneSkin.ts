/*
 * Places the pictures that `SkyScene` moves. The scene finds them by these names and fills the
 * empty groups for lanterns and petals itself.
 */
import type { Parts } from '../../engine';

/**
 * Has no x, because `SkyScene` sets it anew in each frame.
 */
const cloud = (source: string, midY: number, scale: number, alpha = 1) =>
  ({ is: 'Picture', source, midY, scale, alpha }) as const;
/**
 * At 960 wide on a scene of 720, there are 120 to spare on each side, more than the 90 that
 * `SkyScene` sways it.
 */
const sea = (source: string, bottom: number) =>
  ({ is: 'Picture', source, midX: 0, bottom, width: 960, height: 420 }) as const;

/**
 * `imgGlow` sits in the hall's group so that it moves along with the hall.
 */
export const SkySceneSkin = {
  imgSky: { is: 'Picture', source: 'login/sky.jpg', midX: 0, top: -140 },
  grpBack: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      cloud0: cloud('login/cloud0.png', -330, 0.8, 0.8),
      cloud1: cloud('login/cloud1.png', -130, 0.65, 0.7),
      imgLeft: { is: 'Picture', source: 'login/isle-left.png', left: -52, midY: -70, scale: 0.86 },
      imgRight: { is: 'Picture', source: 'login/isle-right.png', right: -12, midY: -150, scale: 0.8 },
      cloud2: cloud('login/cloud2.png', 40, 0.9, 0.9),
      grpLights: { is: 'Group' },
      grpHall: {
        is: 'Group', midX: 0, midY: 40, width: 660, height: 690, parts: {
          imgHall: { is: 'Picture', source: 'login/hall.png' },
          imgGlow: { is: 'Picture', source: 'login/glow.png', midX: 0, top: 230 },
        },
      },
    },
  },
  sea0: sea('login/sea0.png', 0),
  imgShip: { is: 'Picture', source: 'login/ship.png', bottom: 226, scale: 0.8 },
  cloud3: cloud('login/cloud3.png', 330, 1.1),
  sea1: sea('login/sea1.png', -110),
  sea2: sea('login/sea2.png', -230),
  grpPetals: { is: 'Group' },
  imgName: { is: 'Picture', source: 'login/name.png', midX: 0, top: 56 },
} satisfies Parts;
