import type { ArenaEnterData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { BaseWin } from '../../framework/view/BaseWin';
import { layers } from '../../framework/view/layers';
import { ActivateModel } from '../../main/gate/ActivateModel';
import { Func } from '../../main/gate/Func';
import { full } from '../../ui/kit/look';

const skin = {
  imgBg: { is: 'Plate', ...full, colour: 0x1b2047 },
  scroll: {
    is: 'ListBox', left: 16, right: 16, top: 126, bottom: 148, parts: {
      list: { is: 'List', rowClass: 'ArenaRow', column: { gap: 14, pad: { top: 8, bottom: 16 } } },
    },
  },
} satisfies Parts;

/** The menu of the contests between players. */
export class ArenaView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly openLevel = 1;
  static override readonly navMask = 9;

  constructor() {
    super(layers.UI_MAIN);
  }

  override open(): void {
    super.open();
    this.refreshOn(this.showContests, ActivateModel.ins().postNewOpenFunc);
  }

  private showContests() {
    // The teams of one server and those of all take turns.
    const resting = call('WorldTeamModel.isChange') ? Func.TEAM_ARENA : Func.WORLD_TEAM;
    this.ui.list.rows.replaceAll(rowsOf(Object.values(Conf.ArenaEnterData).filter(({ funNo }) => funNo !== resting)));
  }
}

/** The arena, and then two in a row. */
function rowsOf([first, ...others]: readonly ArenaEnterData[]): ArenaEnterData[][] {
  const rows = first ? [[first]] : [];
  for (let at = 0; at < others.length; at += 2) rows.push(others.slice(at, at + 2));
  return rows;
}
