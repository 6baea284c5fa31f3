/*
 * Shows the boxes of a stage as a grid, or a short note when there are none. News of the main info
 * or a reconnect redraws the head and requests the boxes, and their answer fills the paper below.
 * Title and hint depend on the same box_type that picks the layout.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, full, onPaper } from '../../ui/kit/look';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';
import { stageNow } from './riseShown';

/** Asks for the boxes that stand there now. */
const NOW = 0;

/**
 * Without boxes the paper shrinks: NaN lets go of the bottom edge, so the height of 520 counts
 * instead of the stretch between top and bottom.
 */
const skin = {
  self: { is: 'Self', ...full },
  head: { is: 'ContestHead' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 160, bottom: 12, in: { none: { bottom: NaN, height: 520 } }, parts: {
      labTitle: { is: 'Heading', top: 20 },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 66 },
      scroll: {
        is: 'ListBox', ...across, top: 108, bottom: 26, parts: {
          list: { is: 'List', rowClass: 'RiseBoxItem', midX: 0, grid: { columns: 4, gap: 14 } },
        },
      },
    },
  },
} satisfies Parts<'none'>;

/** The boxes that a stage has left behind. */
export class RiseBoxPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const model = GuildRelicModel.ins();
    this.refreshOn(this.refresh, ...model.on('GET_BOX_INFO_BACK'));
    // After a lost connection the boxes are requested anew, as others may have opened some
    // meanwhile.
    this.refreshOn(this.ask, ...model.on('GET_MAIN_INFO_BACK'), ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  private ask() {
    this.ui.head.show(stageNow());
    GuildRelicCtrl.ins().requestBox(NOW);
  }

  private refresh() {
    const { labTitle, labHint, scroll, list } = this.ui, { boxInfoAry, boxMainInfo: { box_type, isGet } } = GuildRelicModel.ins();
    this.state = box_type ? '' : 'none';
    labTitle.visible = labHint.visible = !!box_type;
    // box_type counts from 1 and the names from 0, so type 1 takes the name at index 0. Type 0
    // means no boxes and must not reach the lookup.
    labTitle.text = box_type ? StringUtils.format(Lang.RISE_BOXES, Lang.RELIC_RISE_NAME[box_type - 1]!) : '';
    labHint.text = isGet ? Lang.RISE_BOX_DONE : Lang.RISE_BOX_HINT;
    scroll.empty = Lang.RISE_NO_BOX;
    list.rows.replaceAll(boxInfoAry);
  }
}
