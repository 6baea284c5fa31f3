/*
 * Draws one floor in the list of floors: its name, the players against the seats, and either a
 * button to go there or a badge for the floor now shown. It has no tap handler of its own; the
 * list's owner reacts to the tap on the row.
 */
import type { kingsfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onPaper, rowBack, small } from '../../ui/kit/look';
import { KingFightModel } from './KingFightModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.heading, left: 24, top: 18 },
  labCount: { is: 'Label', ...onPaper.note, left: 24, bottom: 18 },
  btnGo: { is: 'BlueButton', ...small, right: 18, midY: 0, label: '前往' },
  imgHere: { is: 'Badge', colour: 'green', right: 50, midY: 0 },
} satisfies Parts;

/** A floor of a room, and how many sit there. */
export class KingFightFloorItem extends BaseItemRender<kingsfight.Floor, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labName, labCount, btnGo, imgHere } = this.ui, { floor, players, seats } = this.data, { good, bad } = colours.paper;
    // A room whose floor is missing or 0 counts as floor 1, so the badge then stands on the first
    // row.
    const isHere = (KingFightModel.ins().curRoomInfo?.floor || 1) === floor;
    labName.text = StringUtils.format(Lang.KF_CHOOSE_FLOOR_NAME, Lang.KF_CHOOSE_FLOOR_NAME_HEITIE, floor);
    // 9 of 10 gets the good colour; 10 of 10 is full and gets the bad one.
    labCount.runs = TextFlow(StringUtils.format(Lang.KF_CHOOSE_GUARD_NUM, players < seats ? good : bad, players, seats));
    imgHere.text = Lang.KF_CHOOSE_CURR;
    imgHere.visible = isHere;
    btnGo.visible = !isHere;
  }
}
