/*
 * Shows the next reward for climbing the selected tower, with the progress towards it, and opens
 * the reward window on a tap. The selected kind leads to a task type, the type to its first pass
 * reward, and that task's Id to the config row with the goods; where a link is missing, the box
 * hides. addEvents has this run again on news of tasks, of tower rewards and of another tower
 * being selected.
 */
import { type Fits, type Label, type List, type Parts, Tween, type Visual } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { SoundId } from '../../framework/sound/SoundId';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { onInk } from '../../ui/kit/look';
import { TaskHelper } from '../../welfare/task/TaskHelper';
import { type Task, TaskModel, TaskStatus } from '../../welfare/task/TaskModel';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';
import { TowerPassRewardConfigsHelper } from './TowerPassRewardConfigsHelper';

const TOWER_TASKS = 21;
const REACHED = 0x54c24c;
const BELOW = 0xfff9ec;

const skin = {
  self: { is: 'Self', width: 500, height: 96 },
  passBoxGrp: {
    is: 'Ink', width: 500, height: 96, touchable: true, parts: {
      imgGlow: { is: 'Picture', x: 0, y: -2, width: 100, height: 100, source: 'kit/glow', visible: false, touchable: false },
      imgChest: { is: 'Picture', x: 12, y: 10, width: 76, height: 76, source: 'kit/chest', touchable: false },
      labRate: { is: 'Label', ...onInk.strong, left: 100, midY: 0 },
      itemList: { is: 'List', rowClass: 'BasePropItem', right: 10, midY: 0, scale: 0.72, row: { gap: 8 }, childrenTouchable: false },
      imgRed: { is: 'RedDot', right: -6, top: -8 },
    },
  },
} satisfies Parts;

/**
 * TextFlow takes colours as text: 0x54c24c becomes '0x54c24c'. Leading zeros are lost, so 0x00ff00
 * would give '0xff00'.
 */
const hex = (colour: number) => `0x${colour.toString(16)}`;

/** The next reward for climbing: how far it is, and what it holds. A tap shows them all. */
export class MainTowerRewarCom<S extends Fits<S> = typeof skin> extends BaseView<S> {
  /**
   * Another skin can come in through S. As parts are looked up by name, it needs those that are
   * used with ! below.
   */
  static override skin: object = skin;

  updatePassRewardBox(): void {
    const type = TowerHelper.getTowOpenConfByKind(TowerModel.ins().getSelectKind())?.PassTaskType;
    const { info, flag } = type ? TaskModel.ins().getFirstPassReward(type) : {};
    const row = info && TowerPassRewardConfigsHelper.getTowerPassRewardTaskNo(info.Id, type!);
    // A tower without a next reward is hidden quietly; a task without a config row is logged
    // first, since then the two do not match.
    if (info && !row) console.error(`There is no reward for task ${info.Id} of type ${type}`);
    this.visible = !!row;
    if (!row || !info) return;
    this.setReward(PropType.getFirstRewardList(row.Rewards));
    this.setLblDesc(info);
    const list = this.part<Visual>('itemList');
    if (list) list.greyed = !flag;
  }

  protected setReward(rewards: PropItemInfo[]): void {
    this.part<List<PropItemInfo>>('itemList')!.rows.replaceAll(rewards);
  }

  /**
   * At 7 of 10 both numbers have the colour BELOW; at 10 of 10 the first turns to REACHED. The
   * glow and the red dot follow Status instead, not the numbers.
   */
  protected setLblDesc({ CurProgress: now, MaxProgress: most, Status }: Task): void {
    const isReady = Status === TaskStatus.READY, glow = this.part<Visual>('imgGlow')!;
    this.part<Label>('labRate')!.runs = TextFlow(`|C=${hex(now >= most ? REACHED : BELOW)}&T=${now}||C=${hex(BELOW)}&T=/${most}|`);
    this.part<Visual>('imgRed')!.visible = isReady;
    // Without this, a repeated update would start the running pulse afresh.
    if (glow.visible === isReady) return;
    Tween.stop(glow);
    glow.visible = isReady;
    if (isReady) Tween.of(glow, { loop: true }).set({ alpha: 0.5 }).to({ alpha: 1 }, 500).to({ alpha: 0.5 }, 500);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.part<Visual>('passBoxGrp')!, () => {
      viewHooks.playSound(SoundId.TAP);
      Vopen('TowerPassRewardView', TowerModel.ins().getSelectKind());
    });
    const news = TaskModel.ins().on(TaskHelper.getTaskEvent(TOWER_TASKS)), tower = TowerModel.ins().on('PASS_TOWER_REWARD_UPDATE', 'SELECT_TOWER_TYPE');
    this.refreshOn(this.updatePassRewardBox, ...news, ...tower);
  }
}

