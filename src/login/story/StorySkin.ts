import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

const picture = { is: 'Scenery', midY: 0, alpha: 0, touchable: false } as const;
const words = { is: 'Label', ...onPicture.heading, size: 32, letterGap: 3, midX: 0, alpha: 0, touchable: false } as const;

/** What a player sees before the opening battle. */
export const SCENES = [
  { source: 'story/isles.jpg', words: ['云海之上，漂着一千座岛。', '每座岛都点着灯，好让远行的人认得家。'] },
  { source: 'story/storm.jpg', words: ['后来，风暴来了。', '灯，一盏一盏地灭了。'] },
  { source: 'story/ship.jpg', words: ['今夜，最后一盏灯在一艘船上。', '船上，只有两个人。'] },
] as const;

export const StorySkin = {
  rect: { is: 'Plate', ...full, colour: 0x0b0d1e, touchable: true },
  grpPictures: { is: 'Group', ...full, childrenTouchable: false, parts: { imgOne: picture, imgTwo: picture } },
  imgShade: { is: 'Picture', left: 0, right: 0, bottom: -80, height: 640, source: 'kit/hud-shade-up', touchable: false },
  labOne: { ...words, bottom: 250 },
  labTwo: { ...words, size: 30, bottom: 184 },
  btnSkip: { is: 'FightButton', x: 609, top: 15, label: '跳过' },
} satisfies Parts;
