import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { BaseController } from '../../framework/event/BaseController';
import { Toast } from '../../ui/toast/Toast';
import { CadvarenaModel } from './CadvarenaModel';

/** The adventure arena of all servers. */
export class CadvarenaCtrl extends BaseController<CadvarenaModel> {
  constructor() {
    super(CadvarenaModel.ins());
    this.listen(4845, (main) => this.model.setMain(main));
  }

  /** Asks how it stands with the season. */
  cadvarenaDisplayUi(): void {
    this.send(4840, {}, (state) => this.model.setState(state));
  }

  /** Asks whom the player can challenge. */
  cadvarenaMain(): void {
    this.send(4841, {}, (main) => this.model.setMain(main));
  }

  cadvarenaRewardRank(): void {
    this.send(296, {}, ({ rank }) => {
      this.model._data.rank = rank;
      this.model.dispatch('REWARDRANK');
    });
  }

  cadvarenaTopRankDetail(): void {
    this.send(308, {}, ({ top = [] }) => this.model.dispatch('CADVRANKDETAL', top));
  }

  /** Fights without showing it: the result comes by itself. */
  sendSkipFight(t_uid: number): void {
    this.send(4842, { t_uid }, undefined, (code) => {
      Toast.popError(code);
      InBattleWin2.hide();
    });
  }

  buyChallenges(count: number): void {
    this.send(4843, { count }, (main) => this.model.setMain(main));
  }

  saveSkip(skips: boolean): void {
    this.send(4844, { is_skip: skips ? 1 : 0 }, ({ is_skip }) => (this.model._isSkip = is_skip === 1));
  }
}
