import type { txranking } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { colours } from '../../ui/kit/look';
import { VSRecordItemView } from '../match/VSRecordItemView';

const LEFT = 1;
const RIGHT = 2;

/** A match of two others, and whether the player has guessed who would win. */
export class ChooseGuessItem extends VSRecordItemView<txranking.Record> {
  protected override readonly fightType: number = FightType.CHOOSE_ARENA;

  /** They stand as they stood when he guessed. */
  override getChanger() {
    const { r_play_info: changer, t_play_info: changered } = this.data;
    return { changer, changered };
  }

  protected override isWin(): boolean {
    const { vote, result } = this.data;
    return vote === (result ? LEFT : RIGHT);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { lblState } = this.ui, isRight = this.isWin();
    lblState.text = isRight ? Lang.CHOOSE_GUESS_RIGHT : Lang.CHOOSE_GUESS_WRONG;
    lblState.colour = isRight ? colours.paper.good : colours.paper.bad;
  }
}
