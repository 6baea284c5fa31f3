import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import type { ArrayHero } from '../../../ui/head/CmnArrayHero';
import { onPaper } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';

const SPIRITS = [1, 2, 3, 4];
const PLACES = [1, 2, 3, 4, 5, 0];
const ASSIST = 6;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 226 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row' },
  lblTitle: { is: 'Label', ...onPaper.heading, left: 20, top: 14 },
  lblFight: { is: 'Label', ...onPaper.note, left: 20, top: 56 },
  spirits: { is: 'ChampionMyArraySpiritCom', right: 88, top: 20 },
  imgQueen: { is: 'Picture', right: 18, top: 16, width: 60, height: 60 },
  listHero: { is: 'List', rowClass: 'CmnArrayHero', midX: 0, bottom: 16, row: { gap: 1 } },
} satisfies Parts;

/** A team of another player. */
export class PeakPlayerFormationItem extends PeakItemBase<cpfleaguechampion.PeakFormation, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { lblTitle, lblFight, spirits, imgQueen, listHero } = this.ui, { score = 0, elfs = [], queenNo, heros = [], assist } = this.data;
    lblTitle.runs = TextFlow(StringUtils.format(Lang.LEGION_WAR_TIP28, CommonUtils.transNumToCHN(this.itemIndex + 1)));
    lblFight.text = Lang.SCORE + CommonUtils.transNum(score);
    spirits.data = SPIRITS.map((Pos) => ({ Pos, isOpen: true, ItemNo: elfs.find((elf) => elf.pos === Pos)?.itemNo ?? 0 }));
    imgQueen.source = queenNo ? `queenNew_head${queenNo}_png` : 'com_lock_2_png';
    const all = assist ? [...heros, { ...assist, pos: 0 }] : heros;
    listHero.rows.replaceAll(PLACES.map((place): ArrayHero => {
      const hero = all.find(({ pos }) => pos === place);
      return { ...hero, isAlive: true, isHide: false, pos: place || ASSIST };
    }));
  }
}
