/*
 * Shows the player's bounty grade, the goals that lead to the next and the benefits of the later
 * ones. Everything is read from the model and the configuration once, in open. Whether goals
 * remain decides the layout: without them the next medal and the goals vanish and the list of
 * grades moves up.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { RewardTaskModel } from './RewardTaskModel';

/**
 * The grade assumed when the server has told none, and the one left out of the list of benefits.
 */
const FIRST = 1;
/** Where the list of grades begins, with and without goals above it. */
const [WIDE, NARROW] = [434, 270];
/**
 * Shared by both medals; the next one replaces the source with the plain ring.
 */
const medal = { is: 'Picture', width: 104, height: 104, source: 'kit/ring-on' } as const;
const number = { is: 'Label', ...onPaper.title, size: 44, letterGap: 0, midX: 0, midY: -2 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 840, parts: {
      grpGrades: {
        is: 'Group', midX: 0, top: 82, height: 108, row: { gap: 34, alignY: 'middle' }, parts: {
          grpNow: { is: 'Group', width: 104, height: 104, parts: { imgNow: medal, labNow: number } },
          imgArrow: { is: 'Picture', source: 'kit/becomes' },
          grpNext: { is: 'Group', width: 104, height: 104, parts: { imgNext: { ...medal, source: 'kit/ring' }, labNext: number } },
        },
      },
      labMax: { is: 'Label', ...onPaper.good, midX: 0, top: 214, text: '已达到最高悬赏等级', visible: false, in: { en: { size: 20 } } },
      headWishes: { is: 'Heading', top: 202 },
      listWishes: { is: 'List', rowClass: 'RewardTaskConditionItem', ...across, top: 250, column: { gap: 8 } },
      headGrades: { is: 'Heading', top: WIDE },
      scroll: {
        is: 'ListBox', ...across, top: WIDE + 50, bottom: 34, parts: {
          listGrades: { is: 'List', rowClass: 'RewardTaskGradeItem', column: { gap: 10 } },
        },
      },
    },
  },
} satisfies Parts<'en'>;
const { setVisibleAndLayout } = DisplayUtils;

/** The grade of a bounty hunter: what leads to the next one, and what each of them brings. */
export class RewardTaskGradeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_xsdj_ysz_png';

  override open(): void {
    super.open();
    const { labNow, labNext, labMax, imgArrow, grpNext, headWishes, listWishes, headGrades, scroll, listGrades } = this.ui;
    // An empty or absent list of goals is taken as the highest grade.
    const { grade = FIRST, goals = [] } = RewardTaskModel.ins().mainData.grade ?? {}, isHighest = !goals.length;
    // The state 'en' gives labMax its smaller letters; the empty state keeps the size from the
    // skin.
    this.state = CommonUtils.getIsCn() ? '' : 'en';
    headWishes.text = Lang.UP_GRADE_CONDITION;
    headGrades.text = Lang.REWARD_TASK_GRADE_PRIVILE;
    labNow.text = `${grade}`;
    // At the highest grade this number has no grade behind it, but its group is hidden just below.
    labNext.text = `${grade + 1}`;
    for (const part of [imgArrow, grpNext]) setVisibleAndLayout(part, !isHighest);
    headWishes.visible = listWishes.visible = !isHighest;
    labMax.visible = isHighest;
    headGrades.top = isHighest ? NARROW : WIDE;
    // Keeps the list 50 below its heading, as in the skin: 484 with goals, 320 without.
    scroll.top = headGrades.top + 50;
    // Each target is the id of a goal, which the row looks up in Conf.RTGoals.
    listWishes.rows.replaceAll(isHighest ? [] : Conf.RTSelfGrade[grade]!.Targets);
    // Object keys are strings, so they become numbers before the comparison. Whole-number keys
    // come in rising order: "1", "2", "3" give rows 2 and 3.
    listGrades.rows.replaceAll(Object.keys(Conf.RTSelfGrade).map(Number).filter((one) => one !== FIRST));
  }
}
