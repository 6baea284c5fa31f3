/*
 * Shows the contests as rows of tiles below a banner that may be absent. On opening, the view ties
 * its three refreshing methods to the events of the models: newly opened functions and the turn of
 * the team contests rebuild the rows and ask for the banner again, and the answer to that request
 * moves the list. What a tile says and where it leads is not decided here.
 */
import type { ArenaEnterData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { PlaceWin } from '../../framework/view/PlaceWin';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { full } from '../../ui/kit/look';
import { ArenaCtrl } from '../arena/ArenaCtrl';
import { ArenaModel } from '../arena/ArenaModel';
import { WorldTeamModel } from '../worldteam/WorldTeamModel';
import { CrossCtrl } from '../cross/CrossCtrl';

const TOP = 126;
const BANNER = 234;

const skin = {
  imgBg: { is: 'Plate', ...full, colour: 0x1b2047 },
  center: { is: 'ArenaEnterCenter', midX: 0, top: TOP },
  scroll: {
    is: 'ListBox', left: 16, right: 16, top: TOP, bottom: 148, parts: {
      grpAll: {
        is: 'Group', column: { gap: 20, alignX: 'middle', pad: { top: 8, bottom: 20 } }, parts: {
          list: { is: 'List', rowClass: 'ArenaRow', column: { gap: 14 } },
          btnCross: { is: 'InkButton', width: 230, height: 64 },
        },
      },
    },
  },
} satisfies Parts;

/** The menu of the contests between players. */
export class ArenaView extends PlaceWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    const { btnCross } = this.ui;
    btnCross.label = Lang.CROSS_HUB;
    this.addTouchEvent(btnCross, () => CrossCtrl.ins().openView());
  }

  override open(): void {
    super.open();
    const changes = [ActivateModel.ins().postNewOpenFunc, WorldTeamModel.ins().postChange];
    // The request for the banner stands last, when makeRoom is already tied to the event of its
    // answer.
    this.refreshOn(this.showContests, ...changes);
    this.refreshOn(this.makeRoom, ArenaModel.ins().jingJiDisPlayPreview);
    this.refreshOn(this.askBanner, ...changes);
  }

  private askBanner() {
    ArenaCtrl.ins().jingJiDisPlayPreviewReq();
  }

  /** Where nothing comes, the tiles stand higher. */
  private makeRoom() {
    // With a preview the list begins at 126 + 234 = 360, below the banner, else at 126.
    this.ui.scroll.top = ArenaModel.ins().preview ? TOP + BANNER : TOP;
  }

  private showContests() {
    // The teams of one server and those of all take turns.
    const { list, btnCross } = this.ui, resting = call('WorldTeamModel.isChange') ? Func.TEAM_ARENA : Func.WORLD_TEAM;
    // When isChange holds, the team arena is left out, otherwise the world team, so the two never
    // stand together.
    list.rows.replaceAll(rowsOf(Object.values(Conf.ArenaEnterData).filter(({ funNo }) => funNo !== resting)));
    // Without inLayout the hidden button would still keep its place in the column.
    btnCross.visible = btnCross.inLayout = ActivateUtils.checkIsOpen(Func.ADVENTURE_ARENA);
  }
}

/** The arenas of one and of teams, and then two in a row. */
function rowsOf([first, second, ...others]: readonly ArenaEnterData[]): ArenaEnterData[][] {
  const rows = [first, second].flatMap((one) => (one ? [[one]] : []));
  // Seven contests give rows of 1, 1, 2, 2 and 1; slice leaves an odd last one alone.
  for (let at = 0; at < others.length; at += 2) rows.push(others.slice(at, at + 2));
  return rows;
}
