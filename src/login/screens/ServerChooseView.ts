import { BaseWin } from '../../framework/view/BaseWin';
import { type Area, LoginModel } from '../enter/LoginModel';
import type { ServerRow } from '../enter/servers';
import { call } from '../../framework/event/features';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { AreaItem } from './AreaItem';
import { ServerChooseSkin } from './ServerChooseSkin';
import { type ServerEntry, ServerItem } from './ServerItem';

/** The first two tabs: what is recommended, and where the account has roles. */
const ROLES = 1;
/** What the web service calls a page of an area. */
const BY_AREA = 2;

/** The servers, by their groups. A tapped one is announced as "CHOOSE_SERVER". */
export class ServerChooseView extends BaseWin<typeof ServerChooseSkin> {
  static override skin = ServerChooseSkin;
  static override readonly keepUnderVisible = true;
  private readonly login = LoginModel.ins();

  override initUI(): void {
    super.initUI();
    const { listAreas, listServers } = this.ui;
    listAreas.rowClass = AreaItem;
    listServers.rowClass = ServerItem;
    this.addTouchList(listAreas, ({ item, index }) => this.ask(item, index));
    this.addTouchList<ServerEntry>(listServers, ({ item }) => this.choose(item.server));
  }

  override addModelEvents(): void {
    const { login } = this;
    login.onEv('GET_SERVER_LIST_BACK', this.showArea, this);
    login.onEv('GET_ACTOR_BACK', this.showRoles, this);
    this.refreshOn(this.showAreas, ...login.on('GET_DEF_SRV_LIST_BACK'));
    // Some hosts let their player in without a login screen.
    if (!login.serverData) PHPReportAPI.ins().getDefServerList();
  }

  private showAreas() {
    const { listAreas } = this.ui;
    listAreas.rows.replaceAll(this.login.getServerTabNameList());
    listAreas.selectedIndex = 0;
    this.recommend();
  }

  private ask({ areaId }: Area, index: number) {
    this.show([]);
    if (areaId !== null) PHPReportAPI.ins().getServerList(BY_AREA, areaId);
    else if (index === ROLES) PHPReportAPI.ins().getActorList(this.login.getAccount());
    else this.recommend();
  }

  /** Where the player was last, and where new players go. */
  private recommend() {
    const { last_server = [], default_server } = this.login.serverData?.lastserver ?? {};
    const servers = [...last_server, ...(default_server ? [default_server] : [])];
    this.show(servers.filter((server, i) => servers.findIndex((one) => one.server_id === server.server_id) === i));
  }

  private showArea() {
    this.show(this.login.serverList);
  }

  private showRoles() {
    this.show(this.login.actorSrvList);
  }

  private show(servers: readonly ServerRow[]) {
    const roles = call('RoleModel.getStoreUserData') ?? {};
    this.ui.listServers.rows.replaceAll(servers.map((server): ServerEntry => ({ server, role: roles[server.server_id] })));
  }

  private choose(server: ServerRow) {
    this.closeSelf();
    this.login.dispatch('CHOOSE_SERVER', server);
  }
}
