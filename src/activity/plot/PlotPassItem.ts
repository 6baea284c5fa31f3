import type { Parts } from '../../engine';
import type { PassItem } from '../theme/ThemeActivityModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { PathUtil } from '../../framework/util/PathUtil';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { PlotHelp } from './PlotHelp';

export const PlotPassItemSkin = {
  self: { is: 'Self', width: 272, height: 58 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink', in: { next: { source: 'kit/row-own' } } },
  grpEff: { is: 'Group', ...full, childrenTouchable: false },
  imgFace: { is: 'Picture', left: 8, midY: 0, width: 46, height: 46, in: { closed: { greyed: true } } },
  labName: {
    is: 'Label', ...onPicture.strong, size: 22, left: 64, midY: 0, width: 160,
    in: { next: { colour: 0x4a2410, edge: 0 }, closed: { colour: 0xc3bfdd } },
  },
  imgState: { is: 'Picture', right: 10, midY: 0, width: 34, height: 34, in: { won: { source: 'kit/check-on' }, closed: { source: 'kit/lock' } } },
} satisfies Parts<'won' | 'next' | 'closed'>;

/** A pass of a story: what it is called, who waits there, and whether he is beaten. A light runs over the next one. */
export class PlotPassItem extends BaseItemRender<PassItem, typeof PlotPassItemSkin> {
  static override skin: object = PlotPassItemSkin;
  private effect: BaseUIEntity | null = null;

  /** The light, and where its middle lies. */
  protected getEffData(): { name: string; x: number; y: number } {
    // dragon/ui/{,nz_,ts_,ht_}guanqia dragon/ui/niumowangzhuti_xuanxiang
    return { name: 'guanqia', x: 136, y: 28 };
  }

  protected override dataChanged(): void {
    const { PassInfo, ChapterId, IsShowTw, theMeType } = this.data, { imgFace, labName, grpEff } = this.ui;
    const { new_pass_no = 0 } = PlotHelp.getPlotMainInfo(theMeType) ?? {}, isNext = PassInfo.pass_no === new_pass_no;
    if (isNext) this.state = 'next';
    else this.state = !new_pass_no || PassInfo.pass_no < new_pass_no ? 'won' : 'closed';
    labName.text = PassInfo.name || `${ChapterId}-${PassInfo.pass_id}`;
    const { Icon } = Conf.MonsterData[PassInfo.enemy ?? 0] ?? {};
    imgFace.source = Icon ? PathUtil.getHeadImgPath(Icon) : null;
    this.effect?.removeSelf();
    const { name, x, y } = this.getEffData();
    this.effect = isNext && IsShowTw ? createDB(name, x, y, grpEff) : null;
  }
}
