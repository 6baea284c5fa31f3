import type { chat, teambattlearena } from '../../../build/types/messages';
import { FightModel } from '../../battle/flow/FightModel';
import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatHelper } from '../../social/chat/ChatHelper';
import { ChatModel } from '../../social/chat/ChatModel';
import { WorldTeamModel } from './WorldTeamModel';

/** What the player does with his team. */
const Act = {
  FOUND: 1, RENAME: 2, ANYBODY: 3, BUY: 4, SEND_AWAY: 5, LEAVE: 6, HAND_OVER: 7, SEATS: 8, REWARD: 9, YES: 10, NO: 11, INVITE: 12,
} as const;

type More = Partial<Omit<teambattlearena.C2s_manage_team, 'act'>>;

/** The contest of teams from all servers. */
export class WorldTeamCtrl extends BaseController<WorldTeamModel> {
  /** The name that the lobby was last asked for: whoever is invited from there stays in sight. */
  private sought: string | undefined;

  constructor() {
    super(WorldTeamModel.ins());
    this.listen(4883, ({ main, said = [] }) => {
      if (main) this.news(main);
      if (said.length) this.hear(said);
    });
  }

  teamBattleArena(): void {
    this.send(4884, {}, (main) => {
      this.model.update(main);
      this.model.teamBattleArena();
    });
  }

  teamBattleArenaCreateTeam(name: string): void {
    this.manage(Act.FOUND, { name }, () => this.model.teamBattleArenaCreateTeam());
  }

  teamBattleArenaChangeName(name: string): void {
    this.manage(Act.RENAME, { name }, () => this.model.teamBattleArenaChangeName());
  }

  teamBattleArenaAuth(): void {
    this.manage(Act.ANYBODY, {}, () => this.model.teamBattleArenaAuth());
  }

  teamBattleArenaBuyMatch(): void {
    this.manage(Act.BUY, {}, () => this.model.teamBattleArenaBuyMatch());
  }

  sendAway(uid: number): void {
    this.manage(Act.SEND_AWAY, { uid });
  }

  leave(): void {
    this.manage(Act.LEAVE);
  }

  handOver(uid: number): void {
    this.manage(Act.HAND_OVER, { uid });
  }

  /** In this order the team sits, and fights. */
  takeSeats(seats: number[]): void {
    this.manage(Act.SEATS, { seats }, () => this.model.dispatch('UPDATE_LIST'));
  }

  takeReward(grade: number): void {
    this.manage(Act.REWARD, { grade });
  }

  /** Says yes to somebody who asks, or no. */
  answer(uid: number, isYes: boolean): void {
    this.manage(isYes ? Act.YES : Act.NO, { uid });
  }

  invite(uid: number): void {
    this.manage(Act.INVITE, { uid }, () => this.askLobby(this.sought));
  }

  private manage(act: number, more: More = {}, then = () => this.model.teamBattleArena() as unknown) {
    this.send(4885, { act, ...more }, (main) => {
      this.model.update(main);
      then();
    });
  }

  /** Seeks a match; with 1 against others than those who were found. */
  teamBattleArenaMatch(again?: 1): void {
    this.send(4886, { again }, (match) => {
      FightModel.ins().beginMatch();
      Vopen('WorldTeamMatchView', match);
    });
  }

  askLobby(name?: string): void {
    this.sought = name;
    this.send(4887, { name }, (found) => this.model.lobby(found));
  }

  askRanks(): void {
    this.send(4888, {}, (ranks) => this.model.ranks(ranks));
  }

  askRecords(): void {
    this.send(4889, {}, (records) => this.model.records(records));
  }

  // The chat of the team

  sendChatMsg(text: string): void {
    this.send(4882, { text });
  }

  /** Everything was read. */
  sendCleanChatMsg(): void {
    this.send(4882, {});
  }

  private news(main: teambattlearena.S2c_main) {
    const { model } = this, { point } = model.team;
    model.update(main);
    if (main.team.point !== point) model.teamBattleArenaPushPoint();
    model.teamBattleArena();
  }

  /** The chat itself does not tell of this one. */
  private hear(said: readonly chat.S2c_Speak[]) {
    const chats = ChatModel.ins();
    for (const one of said) chats.addChatInfo(one);
    chats.dispatch(ChatHelper.getChatEvent(ChatType.WORLD_TEAM));
  }
}
