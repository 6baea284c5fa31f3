import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { full, onPaper } from '../../ui/kit/look';
import { RankReplaySkin } from '../../ui/rank/rankSkins';
import { type RankPlace, type RankRecord, TopOtherRankItem } from '../../ui/rank/TopOtherRankItem';

/** A place of the spirit tower's ranking, as the server tells it. */
export interface SpiritRank extends RankPlace, RankRecord {
  pass_no: number;
  /** When he won that floor, in seconds. */
  pass_time?: number | undefined;
}

/** Day and time, one below the other. */
const WHEN = 7;

const { self, imgBack: _, btnData, ...shared } = RankReplaySkin;

const TowerRankYLItemSkin = {
  self,
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  selfImg: { is: 'Picture', ...full, source: 'kit/row-own', visible: false },
  ...shared,
  grpPass: {
    is: 'Group', right: 142, midY: 0, column: { gap: 4, alignX: 'end' }, parts: {
      lblPassLayer: { is: 'Label', ...onPaper.strong, size: 20 },
      grpTime: { is: 'Group', parts: { lblTime: { is: 'Label', ...onPaper.note, size: 18, alignX: 'end' } } },
    },
  },
  btnData,
} satisfies Parts<'own' | 'top' | 'other'>;

/** A place of the spirit tower's ranking. */
export class TowerRankItemYL extends TopOtherRankItem<SpiritRank, typeof TowerRankYLItemSkin> {
  static override skin: object = TowerRankYLItemSkin;
  override FightRecordViewKey = 'TowerViewYL';

  /** Shows the player's own place. */
  showOwn(own: SpiritRank): void {
    this.state = 'own' as typeof this.state;
    this.data = own;
  }

  protected override dataChanged(): void {
    const { lblPassLayer, grpTime, lblTime, selfImg, btnData } = this.ui, { pass_no, pass_time, fid } = this.data;
    super.dataChanged();
    this.setPlayerInfo(this.data);
    lblPassLayer.runs = TextFlow(StringUtils.format(Lang.TOWERYL_PASS_LAYER, pass_no));
    grpTime.visible = grpTime.inLayout = !!pass_time;
    lblTime.text = pass_time ? DateUtils.getFormatByTimeStamp(pass_time, WHEN).replace(' ', '\n') : '';
    btnData.visible = !!fid;
    selfImg.visible = `${this.state}` === 'own';
  }
}
