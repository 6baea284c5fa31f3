/*
 * Draws one node of a wheel, lit or dim, with a ring if it is the next to be lit. Everything
 * follows from NodeData on each dataChanged, and a node that has just been reached can flash once.
 */
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { GuildSkillHelper } from './GuildSkillHelper';

const skin = {
  self: { is: 'Self', width: 92, height: 92, anchorX: 46, anchorY: 46 },
  imgNext: { is: 'Picture', midX: 0, midY: 0, width: 108, height: 108, source: 'img_guild_skill_next_png', visible: false },
  imgPoint: { is: 'Picture', midX: 0, midY: 0, width: 88, height: 88 },
  imgAttr: { is: 'Picture', midX: 0, midY: 0, width: 40, height: 40 },
} satisfies Parts;

export interface NodeData {
  Career: number;
  AttrSeq: number;
  Level: number;
  IsActivate: boolean;
  /** It is lit next. */
  IsReadAct: boolean;
  /** The player has just lit the one before it. */
  showEffect: boolean;
}

/** A node of a career's wheel. */
export class GuildSkillNode extends BaseItemRender<NodeData, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgPoint, imgAttr, imgNext } = this.ui, { Career, AttrSeq, IsActivate, IsReadAct, showEffect } = this.data;
    // AttrSeq counts from 1 and the table from 0, so node 1 reads entry 0.
    const { Attr: key = '' } = GuildSkillHelper.getDataCnfsByCareer(Career)[AttrSeq - 1] ?? {};
    imgPoint.source = `soul_point_m_${Number(IsActivate)}_png`;
    imgAttr.source = AttrUtil.getAttImg({ key }, true);
    imgAttr.alpha = IsActivate ? 1 : 0.55;
    imgNext.visible = IsReadAct;
    // A flash may still be running when new data comes. It is stopped and the scale set back to 1,
    // or the node could stay at a size between 1 and 1.35.
    Tween.stop(this);
    this.scale = 1;
    if (showEffect && IsActivate) this.flash();
  }

  private flash() {
    Tween.of(this).to({ scale: 1.35 }, 120, 'sineOut').to({ scale: 1 }, 260, 'backOut');
  }
}
