/*
 * Puts the station's lines into the floating panel, in one label that is filled anew on each
 * opening.
 */
import { Label } from '../../../engine';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { onPicture } from '../../../ui/kit/look';
import type { Station } from './LegionStationFightView';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { stationLines } from './stationLines';

const LINE_Y = 262;

/** The same of a battle that has ended behind other screens. */
export class LegionStationFightResult2 extends ResultFloatPanel<Station> {
  private readonly labStation = Object.assign(new Label(), onPicture.note, { midX: 0, y: LINE_Y });

  protected override openFunLocal(): void {
    super.openFunLocal();
    const station = this.isWin && this.param?.extData;
    // A lost battle or missing extData empties the label, so that no lines from an earlier opening
    // remain.
    this.labStation.runs = TextFlow(station ? stationLines(station).join('\n') : '');
    this.ui.dataUiGroup.add(this.labStation);
  }
}
