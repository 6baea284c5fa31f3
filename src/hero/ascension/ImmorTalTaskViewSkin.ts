/*
 * Describes the parts of ImmorTalTaskView: the hero with his skills, the four tasks below him and
 * the groups that its animations play in. The view reaches the parts through ui by the names given
 * here, so both have to change together.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

const imgArrow = { is: 'Picture', midX: 0, midY: 0, width: 40, height: 46, source: 'btn_public_jiantou_1_png' } as const;
/**
 * The group takes the touches for its picture, so the area is 76 by 110 instead of 40 by 46. Both
 * arrows give a top of 170 after the spread, which wins over the one here.
 */
const arrow = { is: 'Group', top: 270, width: 76, height: 110, touchable: true, childrenTouchable: false } as const;
const task = { is: 'ImmorTalTaskItem' } as const;
/**
 * gpEff spreads this too, but replaces midY by NaN and is placed by its bottom instead.
 */
const place = { is: 'Group', midX: 0, midY: 0 } as const;

/**
 * The x of skill and skill1, 82 and 350, must match SKILLS in ImmorTalTaskView, which moves them
 * back there after the waking. blackBack starts invisible with alpha 0, and ascend brings it to
 * 0.7.
 */
export const ImmorTalTaskViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBack: { is: 'Scenery', bottom: 0, source: 'bg_dengshen_feisheng_jpg', touchable: true },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  grpHero: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: 430, parts: {
      figure: { is: 'ImmortalFigure', midX: 0, midY: 10 },
      leftBtn: { ...arrow, top: 170, left: 0, parts: { imgLeft: imgArrow } },
      rightBtn: { ...arrow, top: 170, right: 0, parts: { imgRight: { ...imgArrow, mirrored: true } } },
      bmFight: { is: 'HeroScoreTitle', midX: 0, top: 14 },
      imgToGod: { is: 'Picture', midX: 0, bottom: 150, source: 'img_dengshen_togod_png', touchable: false },
      gpSkill: {
        is: 'Group', midX: 0, bottom: 6, width: 540, height: 132, parts: {
          skill: { is: 'GodSkillItem', x: 82, y: 0 },
          skill1: { is: 'GodSkillItem', x: 350, y: 0 },
          illBtn: { is: 'HelpButton', midX: 4, midY: -10 },
        },
      },
      gpLim: {
        is: 'Group', midX: 0, bottom: 6, width: 300, height: 132, visible: false, parts: {
          grpLim: { is: 'Group', midX: 0, midY: -10 },
          illBtn0: { is: 'BlueButton', midX: 0, midY: 14, width: 220, label: '激活元神' },
          imgRed: { is: 'RedDot', right: 34, top: 38 },
        },
      },
    },
  },
  grpTasks: {
    is: 'Group', midX: 0, bottom: 150, grid: { columns: 2, gap: 10, gapY: 10 }, parts: { task1: task, task2: task, task3: task, task4: task },
  },
  lblTips: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 64 },
  gpEff: { ...place, midY: NaN, bottom: 74 },
  btnUp: { is: 'GoldButton', midX: 0, bottom: 34, width: 270, label: '飞 升', visible: false },
  blackBack: { is: 'Plate', ...full, colour: 0x0d0a1c, alpha: 0, visible: false, touchable: false },
  grpFly: { is: 'Group', ...full, touchable: false },
  gpBreak: { is: 'Group', midX: 0, top: 400 },
} satisfies Parts;
