/*
 * Draws one open tower as its gate picture with the name beneath; both come ready in the row that
 * TowerChildActivateWin builds, so no table is read here.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 160, height: 168 },
  imgGate: { is: 'Picture', midX: 0, width: 128, height: 128 },
  labName: { is: 'Label', ...onPaper.strong, midX: 0, top: 136 },
} satisfies Parts;

/** A tower that is open today. */
export class TowerGateItem extends BaseItemRender<{ kind: number; name: string }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Kind 3 shows tower_gate_3_png.
    this.ui.imgGate.source = `tower_gate_${this.data.kind}_png`;
    this.ui.labName.text = this.data.name;
  }
}
