/*
 * Lists the switches of the dungeon: first the one for skipping battles, then those that
 * DungeonFloorConfHelp supplies. `show` builds the rows from the present state and gives each a
 * `turn` that changes the state and posts an event. `initUI` binds these events to `show`, so a
 * tap comes back as a redrawn list.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Toast } from '../../ui/toast/Toast';
import { across } from '../../ui/kit/look';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorModel } from './DungeonFloorModel';
import type { SettingRow } from './DungeonFloorSettingItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 500, parts: {
      list: { is: 'List', rowClass: 'DungeonFloorSettingItem', ...across, top: 96, column: { gap: 12 } },
    },
  },
} satisfies Parts;

/** What the dungeon does by itself. */
export class DungeonFloorSettingWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.setTitle(Lang.DUNGEON_FLOOR_TITLE_SETTING);
    const model = DungeonFloorModel.ins();
    this.refreshOn(this.show, model.postIsSkipBattleRecord, model.postSetOneKey, model.postUpdSetting, ...model.on('update_base_info'));
  }

  private show() {
    // Without `baseInfo` the floor counts as 1, so what opens later shows as locked.
    const model = DungeonFloorModel.ins(), floor = model.baseInfo?.floor ?? 1, { key_cbxOneKey } = DungeonFloorConfHelp;
    const skip: SettingRow = {
      label: Lang.DUNGEON_FLOOR_SKIP_BATTLE, isOn: model.isSkipBattleRecord, opensAt: 0,
      // `canSkip` is asked only for switching on; switching off goes through without it.
      turn: (on) => model.postIsSkipBattleRecord(on && model.canSkip(true, true)),
    };
    const rows = DungeonFloorConfHelp.getSettingDatas().map(({ openLayer, cbStateCacheKey: key, cbLabel: label }): SettingRow => {
      const turn = (on: boolean) => {
        // Ends a tap on a locked row before anything is saved. With `openLayer` 10, floor 9 gets
        // the hint and floor 10 may switch.
        if (floor < openLayer) return Toast.popTip(StringUtils.format(Lang.DUNGEON_FLOOR_CBX_AUTO_UNOPEN, openLayer));
        if (key === key_cbxOneKey) model.postSetOneKey(on);
        else CommonUtils.saveCheckBState(key, on);
        model.postUpdSetting();
      };
      return { label, isOn: CommonUtils.getCheckBState(key), opensAt: floor < openLayer ? openLayer : 0, turn };
    });
    this.ui.list.rows.replaceAll([skip, ...rows]);
  }
}
