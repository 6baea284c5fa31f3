/*
 * Lays out the window of the circles: six places in a ring on the wheel, a seventh in its middle,
 * with the bag and skill buttons in the lower corners and the feeding panel below. The ring is
 * worked out from one radius, so its places stay evenly spread when that changes.
 */
import type { Parts } from '../../engine';
import { onPicture } from '../../ui/kit/look';

const SIDE = 560;
/**
 * Offsets count from the middle of the wheel, clockwise from the top. One sixth gives midX 178 and
 * midY -103 + 17 = -86; the middle place is 17 lower too, so the ring stays centred on it.
 */
const RADIUS = 206;

/** A place on the wheel, so many sixths of a turn from the top. */
const place = (sixth: number) =>
  ({
    is: 'MYZLStoneRender',
    midX: Math.round(Math.sin((sixth * Math.PI) / 3) * RADIUS),
    midY: Math.round(-Math.cos((sixth * Math.PI) / 3) * RADIUS) + 17,
  }) as const;

/**
 * The name of a slot fixes its place in the circle, and the argument only where it stands: `slot5`
 * is at the top and `slot6` at the bottom.
 */
export const MYZLMainViewSkin = {
  imgBack: { is: 'Scenery', bottom: -80, source: 'ui2/bg/star_circles.jpg' },
  comTopView: { is: 'TopStrip', title: '命运之轮', moneys: [0, 2] },
  tabs: { is: 'InkTabs', left: 24, right: 24, top: 98 },
  grpWheel: {
    is: 'Group', left: 0, right: 0, top: 164, bottom: 440, parts: {
      grpBones: {
        is: 'Group', midX: 0, midY: 0, width: SIDE, height: SIDE, parts: {
          imgWheel: { is: 'Picture', midX: 0, midY: 0, width: SIDE, height: SIDE, touchable: false },
          slot5: place(0), slot2: place(1), slot4: place(2), slot6: place(3), slot3: place(4), slot1: place(5),
          slot7: { is: 'MYZLStoneRender2', midX: 0, midY: 17 },
        },
      },
      btnBag: { is: 'IconButton', left: 18, bottom: 10, icon: 'icon/funcicons/bag.png', label: '魂骨背包' },
      btnSkill: {
        is: 'Group', right: 18, bottom: 10, width: 96, height: 124, childrenTouchable: false, touchable: true, parts: {
          imgSkillBack: { is: 'Picture', midX: 0, top: 0, width: 88, height: 88, source: 'kit/slot' },
          imgSkill: { is: 'Picture', midX: 0, top: 6, width: 76, height: 76 },
          labSkill: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 0 },
        },
      },
    },
  },
  com: { is: 'MYZLUpGradeCom', left: 14, right: 14, bottom: 122 },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
