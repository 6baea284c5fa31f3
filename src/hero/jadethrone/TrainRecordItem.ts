/*
 * Draws a row of the training records: the damage as formatted text, and a button that asks for
 * the record of that fight.
 */
import type { Label, Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { onPaper } from '../../ui/kit/look';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import { RankReplaySkin } from '../../ui/rank/rankSkins';

/**
 * Takes over the replay row of the rankings, gives its button another label and puts the damage to
 * the left of it.
 */
const skin = {
  ...RankReplaySkin,
  btnData: { ...RankReplaySkin.btnData, label: '数据' },
  labHurt: { is: 'Label', ...onPaper.note, right: 148, midY: 0, alignX: 'end', lineGap: 6 },
} satisfies Parts<'own' | 'top' | 'other'>;

/** What a player has done to the training dummy lately, and who of his heroes did it. */
export class TrainRecordItem extends CmnRankItem<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Reads this.data at the tap, so it uses the row's data of that moment. The row must have a
    // roleInfo with a fid by then.
    this.addTouchEvent(this.part('btnData')!, () => FightCtrl.ins().requestFightRecord(this.data.roleInfo!.extar.fid));
  }

  protected override setUI({ roleInfo }: RankItem): void {
    const labHurt = this.part<Label>('labHurt')!;
    // Unlike the ranking row, missing damage is written as 0 here and not left blank.
    labHurt.runs = TextFlow(StringUtils.format(Lang.TRAIN_HURT, CommonUtils.transNum(roleInfo?.extar?.hurt ?? 0)));
  }
}
