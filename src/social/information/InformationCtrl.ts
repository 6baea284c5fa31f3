import type { role } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { call, feature } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { InformationModel } from './InformationModel';

/** Where a player is looked at from. */
export const InterfaceType = { USUAL: 1, GUILD_MATCH: 12, LEGION_BOSS: 103 } as const;

/** The kind of a server that nobody has named. */
const OTHER_SERVER = 1;

type Uid = number | string;
type Server = number | string | null | undefined;

/** What the window that shows a player is opened with. */
export interface InformationParams {
  /** "arena" shows his arena score in place of his guild, and no friendship. */
  currentState: 'normal' | 'arena';
  /** The chat to which it leads back. */
  chatTab?: number | null | undefined;
  isHideBtnGrp?: boolean;
  /** Shows a button for a challenge, and what that does. */
  challenge?: boolean;
  challengeFun?: () => void;
  challengeFunObj?: object;
}

/** Asks what is known of other players, and shows it. */
export class InformationCtrl extends BaseController<InformationModel> {
  constructor() {
    super(InformationModel.ins());
  }

  /** `refused`: nobody is known by that number. */
  sendMainUiMsg(
    uid: Uid, interfaceType: number = InterfaceType.USUAL, serverId?: Server, serverType?: number, refused?: () => void,
  ): void {
    this.ask({ uid: Number(uid), interfaceType, ...serverOf(serverId, serverType) }, (info) => this.model.setMainUiInfo(info), refused);
  }

  /** Opens the window as soon as the server knows the player. It asks again itself. */
  sendCheckMainUi(
    uid: Uid, params: InformationParams, interfaceType: number = InterfaceType.USUAL, serverId?: Server, serverType?: number,
  ): void {
    const server = serverOf(serverId, serverType);
    this.ask({ uid: Number(uid), interfaceType, ...server }, () => {
      const window = interfaceType === InterfaceType.LEGION_BOSS ? 'LegionBossInformationView' : 'InformationView';
      Vopen(window, params, Number(uid), interfaceType, server.server_id, server.server_type);
    });
  }

  checkIsHasPlay(uid: Uid, params: InformationParams, interfaceType?: number, serverId?: Server, serverType?: number): void {
    if (interfaceType) this.sendCheckMainUi(uid, params, interfaceType, serverId, serverType ?? (serverId ? OTHER_SERVER : 0));
    else this.sendCheckMainUi(uid, params);
  }

  openInformationView(
    uid: Uid, _unused?: boolean, chatTab: number | null = null, interfaceType?: number, serverId?: Server, serverType?: number,
  ): void {
    if (!isOwn(uid)) this.checkIsHasPlay(uid, { currentState: 'normal', chatTab }, interfaceType, serverId, serverType);
  }

  openCrossChatInformationView(uid: Uid, _unused?: boolean, chatTab: number | null = null, serverId?: Server, serverType?: number): void {
    if (isOwn(uid)) return;
    this.checkIsHasPlay(uid, { currentState: 'normal', chatTab, isHideBtnGrp: false }, InterfaceType.USUAL, serverId, serverType);
  }

  openGuildInformationView(uid: Uid, serverId?: Server, serverType?: number, interfaceType: number = InterfaceType.USUAL): void {
    if (!isOwn(uid)) this.checkIsHasPlay(uid, { currentState: 'normal', isHideBtnGrp: false }, interfaceType, serverId, serverType);
  }

  /** In a guild match the map shows the player, or a window of its own. `refused`: there is nothing to see. */
  openGuildMatchInfoView(
    uid: Uid, club_id: number, serverId?: Server, interfaceType: number = InterfaceType.GUILD_MATCH, refused?: () => void,
  ): void {
    if (RoleModel.checkSelfUid(Number(uid))) return refused?.();
    const { server_id } = serverOf(serverId);
    this.ask({ uid: Number(uid), club_id, interfaceType, ...(server_id && { server_id }) }, (info) => {
      this.model.initHeroData(info.Heros);
      this.model.setMainUiInfo(info);
      if (!feature('GuildRelicModel')?.isClickHero) Vopen('GuildMatchInforView');
      call('GuildRelicModel.getRoleInfoData', info);
    }, refused);
  }

  /** The two values come back with the answer. */
  sendInformationByChampion(uid: Uid, interfaceType: number = InterfaceType.USUAL, first?: unknown, second?: unknown): void {
    this.ask({ uid: Number(uid), interfaceType }, (info) => this.model.informationByChampionSuc(info, first, second));
  }

  private ask(
    question: Partial<role.C2s_Interface_Info> & { uid: number }, reply: (info: role.S2c_Interface_Info) => void, refused?: () => void,
  ) {
    this.model.fightType = question.interfaceType ?? InterfaceType.USUAL;
    this.send(205, question, reply, refused && ((code) => {
      Toast.popError(code);
      refused();
    }));
  }
}

/** How a question names a server; none for the own one. */
const serverOf = (serverId: Server, serverType?: number) =>
  serverId ? { server_id: Number(serverId), server_type: serverType ?? OTHER_SERVER } : serverType ? { server_type: serverType } : {};

function isOwn(uid: Uid): boolean {
  const isSelf = RoleModel.checkSelfUid(Number(uid));
  if (isSelf) Toast.popTip(Lang.TOUCH_HEAD_TIPS);
  return isSelf;
}
