import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { onPicture } from '../../../ui/kit/look';

const WIDTH = 132;
const HEIGHT = 120;
const heart = { is: 'Picture', left: 0, bottom: 0, width: WIDTH, height: HEIGHT } as const;

export const FavorHeartComSkin = {
  self: { is: 'Self', width: WIDTH, height: HEIGHT, touchable: true },
  imgBack: { ...heart, source: 'img_haogan_heart_di_png' },
  grpFill: { is: 'Group', left: 0, bottom: 0, width: WIDTH, height: 0, clip: 'box', parts: { imgHeart: { ...heart, source: 'img_haogan_heart_png' } } },
  labLv: { is: 'Label', ...onPicture.title, size: 40, letterGap: 0, midX: 0, midY: -10 },
} satisfies Parts;

/** What all heroes together feel for the player: a heart that fills, with its level. */
export class FavorHeartCom extends BaseItemRender<undefined, typeof FavorHeartComSkin> {
  static override skin: object = FavorHeartComSkin;

  refreshGrade(): void {
    const [level, exp] = [RoleAttr.FeelGrade, RoleAttr.FeelExp].map((id) => RoleModel.ins().getAttrValue(id)) as [number, number];
    const { MaxExp = 0 } = Conf.FeelRoleGrade[level] ?? {};
    this.write(level, MaxExp ? Math.min(1, exp / MaxExp) : 1);
  }

  protected write(level: number, share: number): void {
    this.ui.labLv.text = `${level}`;
    this.ui.grpFill.height = HEIGHT * share;
  }
}
