/*
 * Lists the skills of the bosses of the final floor, with a tab for each boss that the server has
 * named. Opening fills the tabs, selects the wanted boss and fills the list; a later choice of a
 * tab only refills the list. Tabs count from 0 and bosses from 1, so the number is shifted on the
 * way in and out.
 */
import type { Parts } from '../../engine';
import { bossSkills } from '../../battle/sim/rows/bossSkills';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { StellarTowerModel } from './StellarTowerModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 780, title: '首领技能', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 160, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'SkyCrackBossSkillItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** What the bosses of the final floor can do. */
export class StellarTowerBossSkillPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addEUIEvent(this.ui.tabs, 'selected', ({ data }) => this.turn(data));
  }

  /** Begins with a boss, by his place from 1 on. */
  override open(boss = 1): void {
    super.open();
    const { tabs } = this.ui, { info } = StellarTowerModel.ins();
    // A boss without a row in the table keeps an empty name, so that the tabs after him still
    // match their bosses.
    tabs.items = (info?.monsters ?? []).map(({ monsNo }) => Conf.MonsterData[monsNo]?.Name ?? '').join('|');
    tabs.selectedIndex = boss - 1;
    this.turn(boss - 1);
  }

  private turn(tab: number) {
    // Asks for the final floor, whatever floor the player has reached. Tab 0 gives boss 1; without
    // a configuration `bossSkills` gets an empty list.
    const model = StellarTowerModel.ins(), { BossSkillc = [] } = model.getLayerCfg(model.lastLayer, model.info?.pack, tab + 1) ?? {};
    this.ui.list.rows.replaceAll(bossSkills(BossSkillc));
  }
}
