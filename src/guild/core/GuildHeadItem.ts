/*
 * Draws one choosable part of an emblem, with a tick over it while it is selected. It handles no
 * taps: the list's owner changes isSelect in the shared data.
 */
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, ticked } from '../../ui/kit/look';

/** A picture or a frame of an emblem, to be chosen. */
export interface EmblemPart {
  isHeadBtm: boolean;
  headId: number;
  isSelect: boolean;
}

const skin = {
  self: { is: 'Self', width: 84, height: 84 },
  imgSlot: { is: 'Picture', ...full, source: 'kit/slot' },
  imgPart: { is: 'Picture', left: 9, right: 9, top: 9, bottom: 9 },
  imgTaken: { ...ticked, top: 0 },
} satisfies Parts;

export class GuildHeadItem extends BaseItemRender<EmblemPart, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPart, imgTaken } = this.ui, { isHeadBtm, headId, isSelect } = this.data;
    // Pictures and frames are numbered apart, so the same id leads to a different image depending
    // on isHeadBtm.
    imgPart.source = isHeadBtm ? PathUtil.getGuildHeadBtmPath(headId) : PathUtil.getGuildHeadPath(headId);
    imgTaken.visible = isSelect;
  }
}
