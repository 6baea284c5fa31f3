/*
 * Draws one record of a ranking, either as an entry of the list or as the player's own row.
 * dataChanged picks the state and the rank marks and calls refreshScore, which shows name and head
 * and calls showScore; subclasses replace one of these steps to show other figures. Parts are
 * looked up by name because the skins differ.
 */
import type { role } from '../../../build/types/messages';
import type { Fits, Label, Picture, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { CampaignHelper } from '../../pve/campaign/CampaignHelper';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onPaper } from '../../ui/kit/look';
import { MonRaceBaseItemSkin } from './monRaceSkins';
import { MonumentRank } from './MonumentConst';

/**
 * Ranks 1 to 3 get a picture; from 4 on the number is written.
 */
const MEDALS = 3;
/**
 * Used for the level lookup when a campaign row has no score or a score of 0.
 */
const FIRST_LEVEL = 1010001;
/** Numbers are written in full below 100,000. */
export const FULL = 2;

/** A row of a ranking in the hall; in the state "myRank" it is the player's own. Other rankings show other things of him. */
export class MonRankItem<S extends Fits<S> = any> extends BaseItemRender<role.MonumentRank, S> {
  static override skin: object = MonRaceBaseItemSkin;
  /** How large a name may be, and the room for it. */
  protected readonly nameRoom: number = 236;

  /** Shows the player's own row. */
  refreshMyRankUI(own: role.MonumentRank): void {
    // The state must come before the data: dataChanged asks isOwn, and would otherwise take the
    // row for a list entry and change its state.
    this.state = 'myRank' as typeof this.state;
    this.data = own;
  }

  protected get isOwn(): boolean {
    return this.state === 'myRank';
  }

  protected override dataChanged(): void {
    const { isOwn, data: { RankNum, Uid } } = this, isTop = RankNum >= 1 && RankNum <= MEDALS;
    // The own row keeps its state even at rank 2, where a list entry becomes "top".
    if (!isOwn) this.state = (isTop ? 'top' : 'other') as typeof this.state;
    // Rank 2 gives a picture and no text, rank 7 no picture and "7". Without a rank both stay
    // empty, and the own row says that it is not listed.
    this.part<Picture>('imgRank')!.source = isTop ? PathUtil.top3Rank(RankNum) : null;
    this.part<Label>('labRank')!.text = isTop || !RankNum ? '' : `${RankNum}`;
    this.part<Label>('labNoRank')!.text = isOwn && !RankNum ? Lang.NOT_LISTED : '';
    if (!isOwn) {
      ItemRendererEffect.pullDownAuto(this);
      if (Uid) this.part<BaseHeadView>('comHead')?.setTouchHead(Uid);
    }
    this.refreshScore();
  }

  protected refreshScore(): void {
    const { Photo, Grade, HeadFrame } = this.data;
    this.showName(this.data.Name);
    if (Photo) this.part<BaseHeadView>('comHead')?.setPlayerInfo(Photo, Grade, HeadFrame);
    this.showScore();
  }

  /**
   * Names enter the row through here, so a subclass can add to them, as MonCrossRankItem does with
   * the server.
   */
  protected showName(name = ''): void {
    const label = this.part<Label>('labName')!;
    label.text = name;
    fitWords(label, onPaper.strong.size, this.nameRoom);
  }

  protected showScore(): void {
    const { RankId, Score = 0 } = this.data, label = this.part<Label>('labScore')!;
    // Three cases: the campaign shows the name of a level, the tower a layer, and the rest a power
    // figure in gold with its icon.
    const isLevel = RankId === MonumentRank.CAMPAIGN, isPower = !isLevel && RankId !== MonumentRank.TOWER;
    label.colour = isPower ? colours.paper.gold : colours.paper.weak;
    label.text = isLevel
      ? (CampaignHelper.getLevelCnf(Score || FIRST_LEVEL)?.PassName ?? '')
      : isPower ? CommonUtils.transNum(Score, FULL) : StringUtils.format(Lang.TOWER_LAYER_SHOW, Score);
    this.showPart('imgPower', isPower);
  }

  protected showPart(name: string, isShown: boolean): void {
    const part = this.part<Visual>(name);
    // A hidden part leaves the layout too, so that it takes no room; a skin without the part is
    // passed over.
    if (part) part.visible = part.inLayout = isShown;
  }
}
