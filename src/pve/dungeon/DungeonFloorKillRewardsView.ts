/*
 * Shows the goals for guards and for floors on two tabs that share one list. Setting up the window
 * requests the current state, and both an update of the model and a change of tab lead to show,
 * which builds the rows anew from the configuration and killsReward. The rows send their own
 * claims.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import type { KillReward } from './DungeonFloorKillRewardsItem';
import { DungeonFloorModel } from './DungeonFloorModel';

/**
 * These go into a row as its type and are sent with its claim, so they are not the tab indexes,
 * which start at 0.
 */
const GUARDS = 1;
const FLOORS = 2;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 760, title: '战果奖励', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 158, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'DungeonFloorKillRewardsItem', column: { gap: 12, pad: { top: 4 } } },
      } },
    },
  },
} satisfies Parts;

/** What the player gets for guards that he has beaten, and for floors behind him. */
export class DungeonFloorKillRewardsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui;
    tabs.items = Lang.DUNGEON_FLOOR_KILLSREWARDS_TAB.join('|');
    this.addEUIEvent(tabs, 'selected', this.show);
    this.refreshOn(this.show, ...DungeonFloorModel.ins().on('Update_kills_Reward'));
    DungeonFloorCtrl.ins().C2sKillsReward();
  }

  private show() {
    const { kills, taked, maxFloor, maxFloorTaked } = DungeonFloorModel.ins().killsReward, { KillRewards, FloorRewards } = Conf.DungeonCnf;
    const row = (type: number, need: number, reached: number, taken: readonly number[], reward: number, text: string): KillReward => {
      // Progress stops at the goal: 12 reached for a need of 10 shows as 10/10. A goal is known by
      // its need, so the taken list is searched for that value and not for a position.
      return { type, need, reward, text: StringUtils.format(text, need), reached: Math.min(reached, need), isTaken: taken.includes(need) };
    };
    const isFloors = this.ui.tabs.selectedIndex === 1;
    this.ui.list.rows.replaceAll(isFloors
      ? FloorRewards.map(({ Floor, RewardNo }) => row(FLOORS, Floor, maxFloor, maxFloorTaked, RewardNo, Lang.DUNGEON_FLOOR_KILL_REWARDS2))
      : KillRewards.map(({ Kills, RewardNo }) => row(GUARDS, Kills, kills, taked, RewardNo, Lang.DUNGEON_FLOOR_KILL_REWARDS)));
  }
}
