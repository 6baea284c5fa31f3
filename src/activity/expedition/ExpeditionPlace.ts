/*
 * Draws one place for an assistant, taken or empty. Everything follows from `who`: with somebody
 * there the head and name appear, without him a greyed icon of the bonus and a text for the
 * vacancy. The bonus is described in both cases, so the player sees what an empty place would
 * bring.
 */
import type { godadventure } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 194, height: 226 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgEmpty: { is: 'Picture', midX: 0, top: 18, width: 84, height: 84 },
  comHead: { is: 'BaseHeadView', midX: 0, top: 14 },
  labName: { is: 'Label', ...onPaper.strong, size: 22, left: 8, right: 8, alignX: 'middle', top: 118 },
  labBonus: { is: 'Label', ...onPaper.note, size: 20, left: 10, right: 10, alignX: 'middle', top: 154 },
} satisfies Parts;

/** A place beside the player: who stands there, and what that brings. */
export class ExpeditionPlace extends BaseItemRender<godadventure.AssistPlace, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgEmpty, comHead, labName, labBonus } = this.ui, { bonus: { icon, desc }, who } = this.data;
    comHead.visible = !!who;
    // The head is filled only when there is somebody to show; a missing frame counts as 0.
    if (who) comHead.setPlayerInfo(who.photo, who.grade, who.frame ?? 0);
    Object.assign(imgEmpty, { source: PathUtil.getEndleeBuff(icon), visible: !who, greyed: true });
    labName.text = who?.name ?? '虚位以待';
    // The colour tells whether the bonus counts: `good` with somebody in the place, the plain note
    // colour without.
    Object.assign(labBonus, { text: desc, colour: (who ? onPaper.good : onPaper.note).colour });
  }
}
