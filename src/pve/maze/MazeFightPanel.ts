/*
 * Shows the enemies of one maze cell with their remaining health and rage, their total score and
 * the reward for beating them, and starts the fight. The caller hands everything to `open`, which
 * fills the labels and both lists and keeps the pass number. The button set up in `initUI` reads
 * that number later, when it is tapped.
 */
import type { maze } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropType } from '../../records/PropType';
import { across, onPaper } from '../../ui/kit/look';
import { CellType, MAZE_FIGHT } from './MazeConst';
import { MazeModel } from './MazeModel';

/**
 * Health is counted in parts of this number, so an hp of 2500 fills a quarter of the bar. It is
 * both the maximum for each head and the value of an enemy who has no entry in `left`.
 */
const WHOLE = 10_000;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 610, title: '守卫', parts: {
      grpPower: { is: 'Group', midX: 0, top: 84, row: { gap: 8, alignY: 'middle' }, parts: {
        imgPower: { is: 'Picture', width: 36, height: 36, source: 'icon/funcicons/power.png' },
        labPower: { is: 'Label', ...onPaper.heading },
      } },
      boxFoes: { is: 'Inset', ...across, top: 134, height: 160, parts: {
        listFoe: { is: 'List', midX: 0, midY: 0, rowClass: 'MonsterHeadWithRageItem', row: { gap: 12 } },
      } },
      labReward: { is: 'Label', ...onPaper.strong, midX: 0, top: 312, text: '胜利奖励' },
      listReward: { is: 'List', midX: 0, top: 352, rowClass: 'BasePropItem', row: { gap: 14 } },
      labFar: { is: 'Label', ...onPaper.note, midX: 0, bottom: 60 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 34, label: '挑 战' },
    },
  },
} satisfies Parts;

/** Who stands in the way of the party, what is left of him, and what he guards. */
export class MazeFightPanel extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private passId = 0;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnFight, () => {
      this.closeSelf();
      FightCtrl.ins().openFight(MAZE_FIGHT, MazeModel.ins().chapterId, this.passId);
    });
  }

  /** `reward` is its number in `RewardData`, `type` that of the cell. */
  override open({ hero = [], left = [], score = 0 }: maze.Cell, passId: number, reward: number, mayFight: boolean, type: number): void {
    super.open();
    const { labPower, listFoe, listReward, labFar, btnFight } = this.ui;
    this.passId = passId;
    // `CellType.BOSS` and the type after it get the guard title; the boss title starts two above
    // `CellType.BOSS`.
    this.setTitle(type > CellType.BOSS + 1 ? Lang.MAZE_BOSS : Lang.MAZE_GUARD);
    labPower.text = CommonUtils.transFightNum(score);
    listFoe.rows.replaceAll(hero.map(({ enemy_id, no, grade, rare }) => {
      // Enemies are matched by id, not by position, so `left` may be shorter than `hero` or in
      // another order. One who is not in it counts as unhurt, with no rage.
      const { hp, rage } = left.find(({ enemyId }) => enemyId === enemy_id) ?? { hp: WHOLE, rage: 0 };
      return { HeroNo: no, Grade: grade, Rare: rare, heroHp: hp, heroMaxHp: WHOLE, heroRage: rage };
    }));
    listReward.rows.replaceAll(PropType.getFirstRewardList(reward));
    // Button and note share the foot of the window, so exactly one of them has something to show.
    btnFight.visible = mayFight;
    labFar.text = mayFight ? '' : Lang.MAZE_FAR;
  }
}
