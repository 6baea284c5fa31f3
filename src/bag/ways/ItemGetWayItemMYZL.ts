/*
 * Draws one temple of a list, with its name and either a button that opens it or the words that it
 * is closed. The name is asked of FateTempleHelper and stays blank where there is none. A tap
 * closes the window of the list and opens that of the temple with the same number.
 */
import type { Parts } from '../../engine';
import { feature } from '../../framework/event/features';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { onPaper, rowBack } from '../../ui/kit/look';

/** A temple where a bone is to be found, and whether it is open. */
export interface TempleWay {
  temp: number;
  /** 1 it is. */
  statue: number;
}

const skin = {
  self: { is: 'Self', width: 600, height: 72 },
  imgBack: rowBack,
  grpTitle: {
    is: 'Group', left: 20, midY: 0, row: { gap: 8, alignY: 'middle' }, parts: {
      labTemple: { is: 'Label', ...onPaper.strong, text: '命运神殿' }, labFloor: { is: 'Label', ...onPaper.body },
    },
  },
  labClosed: { is: 'Label', ...onPaper.note, right: 20, midY: 0, text: '未开启' },
  btnGo: { is: 'GoldButton', right: 10, midY: 1, width: 124, height: 58, label: '前往' },
} satisfies Parts;

/** A temple where a bone is to be found. */
export class ItemGetWayItemMYZL extends BaseItemRender<TempleWay, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The data is read at the tap and not here, so a row that got other data leads to the temple
    // it shows now.
    this.addTouchEvent(this.ui.btnGo, () => {
      Vclose('ItemGetWayViewMYZL');
      Vopen('FateTempleleView', this.data.temp);
    });
  }

  protected override dataChanged(): void {
    const { labFloor, labClosed, btnGo } = this.ui;
    const { temp, statue } = this.data;
    labFloor.text = feature('FateTempleHelper')?.getName(temp) ?? '';
    // Just 1 counts as open, and the label takes the opposite, so the two never show together.
    btnGo.visible = statue === 1;
    labClosed.visible = !btnGo.visible;
  }
}
