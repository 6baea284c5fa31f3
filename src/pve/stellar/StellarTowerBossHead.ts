/*
 * Draws a boss of the final floor as a portrait with his name, a glow while the row is selected,
 * and a red dot. New data redraws the whole head, while news about red points redraws the dot
 * alone; both ways end in `showRed`.
 */
import type { skycracktower } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { onPicture } from '../../ui/kit/look';

/** A boss of the final floor, by his place from 1 on. */
export interface FinalBoss extends skycracktower.Boss {
  bossId: number;
  /**
   * Number of the red point that the server keeps for this boss; without one, or with 0, the dot
   * stays hidden.
   */
  redNo?: number;
}

const skin = {
  self: { is: 'Self', width: 112, height: 132, childrenTouchable: false, touchable: true },
  imgGlow: { is: 'Picture', x: -14, y: -14, width: 140, height: 140, source: 'kit/glow', visible: false, in: { selected: { visible: true } } },
  imgRing: { is: 'Picture', x: 6, y: 6, width: 100, height: 100, source: 'kit/round-gold' },
  imgMask: { is: 'Picture', x: 13, y: 13, width: 86, height: 86, source: 'kit/round-gold' },
  imgFace: { is: 'Picture', x: 13, y: 13, width: 86, height: 86 },
  labName: { is: 'Label', ...onPicture.strong, size: 20, midX: 0, bottom: 2 },
  imgRed: { is: 'RedDot', right: 4, top: 2, visible: false },
} satisfies Parts;

export class StellarTowerBossHead extends BaseItemRender<FinalBoss, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // A red point can change while the row keeps its data, so `dataChanged` alone would leave an
    // old dot standing.
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    // A boss who is not in the table gives an empty object: the head then has no face and a blank
    // name, and nothing throws.
    const { imgFace, imgMask, labName } = this.ui, { Icon, Name = '' } = Conf.MonsterData[this.data.monsNo] ?? {};
    imgFace.source = Icon ? PathUtil.getAvatarSmallImgPath(Icon) : null;
    imgFace.clip = imgMask;
    labName.text = Name;
    this.showRed();
  }

  private showRed() {
    const { redNo } = this.data;
    this.ui.imgRed.visible = !!redNo && RedPointModel.ins().getServerRP(redNo);
  }
}
