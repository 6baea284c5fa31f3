import type {} from '../../framework/util/AppVars';
import type {} from '../start/launchData';

type Flag = number | boolean;

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    // The account, as the game server wants to see it.
    appid?: number | string;
    pwd?: string;
    /** By this word the game server knows that a client is one of its own. */
    checkWord?: string;
    /** The server's name as the gateway said it. */
    srvname?: string;

    // The web service.
    /** Every path of the login side follows it. */
    loginAPI?: string;
    /** Hears of steps, errors and players. */
    loadurl?: string;
    /** Hears of steps and errors before the login. */
    trackurl?: string;
    login_ip?: string;
    pf?: string;
    /** The resources that the server wants. */
    version?: number | string;

    // What the player may do.
    isBan?: number;
    /** 3: in maintenance. */
    server_status?: number;
    login_limit?: number | string;
    /** Above 0 the minors' mode is on. */
    fcmMode?: number;
    age?: number;

    // What he is shown.
    isnew?: Flag;
    isAutoEnterGame?: Flag;
    skipCreateRole?: Flag;
    investCode?: string;
    /** `cRoleSwitch` 1: a new player may say who invited him. `grade` is the level from which friends are invited. */
    shFriendCnf?: { cRoleSwitch?: number; grade?: number };
    loginImgBg?: string;
    /** The figure of the login screen, or "hide". */
    loginDB?: string;
    casualGameList?: unknown[];
  }
}
