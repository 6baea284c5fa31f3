import type { Label, Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';
import { RankRowSkin } from '../../ui/rank/rankSkins';
import { type RankPlace, type RankRecord, TopOtherRankItem } from '../../ui/rank/TopOtherRankItem';

/** A place of the adventure arena; the name says the server too. */
export interface CadvRank extends RankPlace, RankRecord {
  readonly fightType: number;
  readonly clubName: string;
}

const { lblScore: _, ...row } = RankRowSkin;
const skin = { ...row, labClub: { is: 'Label', ...onPaper.note, right: 24, midY: 0 } } satisfies Parts<'own' | 'top' | 'other'>;

/** A row of the first hundred of the adventure arena, with his guild. */
export class CadvRankItem extends TopOtherRankItem<CadvRank> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    super.dataChanged();
    this.setPlayerInfo(this.data, this.data.fightType);
    this.setName(this.data.name);
    this.part<Label>('labClub')!.text = this.data.clubName;
  }
}
