/*
 * Lays out the page that the works on a weapon share, as named parts that the pages fill.
 * `grpAbove` has neither bottom nor height, and `paper` no height, so both are left to be set by
 * what uses them. `grpSkill` starts hidden and takes up 82 to 202, while `scroll` begins at 88:
 * the two overlap unless the list is moved down when the skill is shown. `labActivity` and
 * `labLock` share one spot, so only one of them can be read at a time.
 */
import type { Parts } from '../../engine';
import { across, onPaper, onPicture } from '../../ui/kit/look';

/**
 * The group itself takes the touch, not the picture in it, which gives the finger 84 by 110
 * instead of the 44 by 50 that is drawn.
 */
const arrow = { is: 'Group', y: 190, width: 84, height: 110, touchable: true, childrenTouchable: false } as const;
/**
 * One picture serves both sides; the right button mirrors it.
 */
const imgArrow = { is: 'Picture', midX: 0, midY: 0, width: 44, height: 50, source: 'btn_public_jiantou_1_png' } as const;

/** The weapon on its stand above, and on paper below, as high as it needs, what the next step brings and costs. */
export const HolyPaneSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpAbove: {
    is: 'Group', left: 0, right: 0, top: 0, parts: {
      grpArm: {
        is: 'Group', left: 0, right: 0, midY: 0, height: 460, parts: {
          imgStand: { is: 'Picture', midX: 0, y: 330, width: 400, height: 124, source: 'img_biaoti_taizi_png' },
          imgIcon: { is: 'Group', midX: 0, y: 232, touchable: false },
          grpEffect: { is: 'Group', midX: 0, y: 232, touchable: false },
          labName: { is: 'Label', ...onPicture.title, midX: 0, y: 16 },
          stars: { is: 'Stars', midX: 0, y: 62, size: 38 },
          btnLeft: { ...arrow, left: 16, parts: { imgLeft: imgArrow } },
          btnRight: { ...arrow, right: 16, parts: { imgRight: { ...imgArrow, mirrored: true } } },
          wearItem: { is: 'AvatarItemView', left: 24, y: 342, scale: 0.9 },
          btnWear: { is: 'PlusButton', left: 62, y: 380, touchable: false },
          labScore: { is: 'Label', ...onPicture.strong, midX: 0, y: 404 },
          btnSwitch: { is: 'InkButton', right: 18, y: 392, width: 130, height: 60, label: '切 换' },
        },
      },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 6, parts: {
      lab_title: { is: 'Label', ...onPaper.heading, left: 36, top: 26 },
      btnDetail: { is: 'PaperButton', right: 28, top: 16, width: 130, height: 56, label: '详 情' },
      grpSkill: {
        is: 'Inset', ...across, top: 82, height: 120, visible: false, parts: {
          img_skill: { is: 'HolySkillItem', left: 16, midY: 0 },
          labSkill: { is: 'Label', ...onPaper.note, left: 124, midY: 0, maxWidth: 500, lineGap: 4 },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 88, bottom: 0, parts: { attrs: { is: 'AttrSteps', left: 0, right: 0 } } },
      listMeterial: { is: 'CostRows', midX: 0, bottom: 150 },
      labActivity: { is: 'Label', ...onPaper.bad, midX: 0, bottom: 122 },
      labLock: { is: 'Label', ...onPaper.bad, midX: 0, bottom: 122 },
      imgMax: { is: 'Label', ...onPaper.good, size: 28, midX: 0, bottom: 60, text: '已达上限' },
      btnStreng: { is: 'GoldButton', midX: 0, bottom: 36 },
      btnBack: { is: 'PaperButton', right: 28, bottom: 42, width: 130, height: 64 },
    },
  },
} satisfies Parts;
