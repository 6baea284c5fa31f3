import type { Parts } from '../../engine';

const cloud = (n: number, midY: number, scale: number, alpha = 1) =>
  ({ is: 'Picture', source: `login/cloud${n}.png`, midY, scale, alpha }) as const;
const sea = (n: number, bottom: number) =>
  ({ is: 'Picture', source: `login/sea${n}.png`, midX: 0, bottom, width: 960, height: 420 }) as const;

export const SkySceneSkin = {
  imgSky: { is: 'Picture', source: 'login/sky.jpg', midX: 0, midY: 0 },
  grpBack: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      cloud0: cloud(0, -330, 0.8, 0.8),
      cloud1: cloud(1, -130, 0.65, 0.7),
      imgLeft: { is: 'Picture', source: 'login/isle-left.png', left: -52, midY: -70, scale: 0.86 },
      imgRight: { is: 'Picture', source: 'login/isle-right.png', right: -12, midY: -150, scale: 0.8 },
      cloud2: cloud(2, 40, 0.9, 0.9),
      grpLights: { is: 'Group' },
      grpHall: {
        is: 'Group', midX: 0, midY: 40, width: 660, height: 690, parts: {
          imgHall: { is: 'Picture', source: 'login/hall.png' },
          imgGlow: { is: 'Picture', source: 'login/glow.png', midX: 0, top: 230 },
        },
      },
    },
  },
  sea0: sea(0, 0),
  imgShip: { is: 'Picture', source: 'login/ship.png', bottom: 226, scale: 0.8 },
  cloud3: cloud(3, 330, 1.1),
  sea1: sea(1, -110),
  sea2: sea(2, -230),
  grpPetals: { is: 'Group' },
  imgName: { is: 'Picture', source: 'login/name.png', midX: 0, top: 56 },
} satisfies Parts;
