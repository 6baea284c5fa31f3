/*
 * Draws one figure, a hero alone or in a fashion, and shows whether the player has it and whether
 * it is the one on display. The row's data holds only the two numbers; names and pictures come
 * from the config, the rest from RoleModel. The whole row is drawn again when the role's
 * attributes change, so the mark moves without a new list.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { fitWords } from '../../../ui/kit/fitWords';
import { full, onPaper } from '../../../ui/kit/look';
import { SoundTabItemRender } from '../../../ui/tab/SoundTabItemRender';
import { RoleModel } from '../../../role/RoleModel';
import type { Figure } from './RiskFigureView';
import { PLAIN_FRAME } from './VisualizeHeroItem';

const skin = {
  self: { is: 'Self', width: 146, height: 172 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { yes: { source: 'kit/row-own' } } },
  comHead: { is: 'BaseHeadView', midX: 0, top: 14, touchable: false, scale: 1.3 },
  labName: { is: 'Label', ...onPaper.body, size: 22, midX: 0, bottom: 14 },
  imgChoose: { is: 'Badge', left: -4, top: -4, height: 30, text: '展示中', colour: 'green', visible: false },
} satisfies Parts<'yes'>;

/** A hero that can stand for the player. */
export class RiskFigureRenderer extends SoundTabItemRender<Figure, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.refreshOn(this.dataChanged, ...RoleModel.ins().on('ATTRS_CHANGED'));
  }

  protected override dataChanged(): void {
    const { comHead, labName, imgChoose } = this.ui;
    const { HeroNo, fashionNo } = this.data;
    const { Icon, Name } = Conf.HeroData[HeroNo]!;
    const isChosen = RoleModel.ins().isChooseAdvImg(HeroNo, fashionNo);
    comHead.setHeadPhoto(Icon, PLAIN_FRAME, fashionNo);
    // Grey means that the player doesn't have this hero in this fashion; the row can still be
    // tapped, and RiskFigureView answers with a tip.
    comHead.greyed = !RoleModel.ins().getAdventureByHeroNo(HeroNo, fashionNo);
    // A figure without a fashion name in the config, fashion number 0 for instance when it has no
    // row, shows the hero's name.
    labName.text = Conf.FashionData[HeroNo]?.[fashionNo]?.FashionName ?? Name;
    fitWords(labName, 22, 132);
    imgChoose.visible = isChosen;
    this.updateRenderView(isChosen);
  }

  updateRenderView(isSelected: boolean): void {
    // 'yes' picks the other background named under `in` in the skin; the empty state goes back to
    // the plain one.
    this.state = isSelected ? 'yes' : '';
  }
}
