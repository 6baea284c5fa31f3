/*
 * Sends the requests of the hall and puts the answers into MonumentModel, whose events then
 * refresh the views. The hero request is the exception: its answer goes straight to the helper
 * that shows a hero.
 */
import { BaseController } from '../../framework/event/BaseController';
import { feature } from '../../framework/event/features';
import { MonumentModel } from './MonumentModel';

/** The hall of rankings. */
export class MonumentCtrl extends BaseController<MonumentModel> {
  constructor() {
    super(MonumentModel.ins());
    this.listen(329, (rewards) => {
      // Rewards that arrive through this listener count only for the ranking the model already
      // holds; others would replace what is being looked at.
      if (rewards.rank_id === this.model.rewards.rank_id) this.model.setRewards(rewards);
    });
  }

  /** Asks who leads. */
  requestMonumentMain(): void {
    this.send(313, {}, ({ leaders = [] }) => this.model.setLeaders(leaders));
  }

  requestMonumentRank(rank_id: number): void {
    // The model drops the answer unless rank_id is still its currShowRankId, so that must be set
    // before the answer comes.
    this.send(314, { rank_id }, (ranks) => this.model.setRanks(ranks));
  }

  requestReward(rank_id: number): void {
    this.send(315, { rank_id }, (rewards) => this.model.setRewards(rewards));
  }

  takeReward(rank_id: number, no: number): void {
    // The answer replaces the stored rewards just as in requestReward, so a claim refreshes the
    // list.
    this.send(316, { rank_id, no }, (rewards) => this.model.setRewards(rewards));
  }

  /** Shows a hero of a ranking. */
  reqRankHeroInfo(rank_id: number, uid: number, hero_id: number): void {
    this.send(993, { rank_id, uid, hero_id }, ({ Heros, photo, name }) => {
      if (Heros) feature('OthersHeroHelper')?.showOneHeroView(Heros, photo, name);
    });
  }
}
