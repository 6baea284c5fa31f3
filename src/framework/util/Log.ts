import { assets, host } from '../../engine';
import { AppVars } from './AppVars';
import { StringUtils } from './StringUtils';

// They write even when the console has been silenced.
export const CLOG = console.log.bind(console);
export const CERROR = console.error.bind(console);
export const CWARN = console.warn.bind(console);
export const CINFO = console.info.bind(console);
export const CTRACE = console.trace.bind(console);

/** So much of a battle's log is kept. */
const LONGEST = 5120;
/** The fight types of the idle battle, which never ends. */
const IDLE = [0, 101];

interface ServerList {
  lastserver?: { last_server?: unknown[]; default_server?: unknown };
}

const loginSteps: ((...values: any[]) => string)[] = [
  () => 'step1:调用sdk登陆接口',
  () => 'step2:sdk登陆接口返回',
  (done: boolean, user: string, uid: string) =>
    `step3:sdk登陆信息解析完成。${done ? '登陆成功' : '登陆失败'}。userName:${user}。uid:${uid}`,
  () => 'step4:开始请求服务器列表',
  (reply: unknown) => `step5:获取服务器列表返回。${reply ? '并解析数据' : '数据为空！'}`,
  (reply: ServerList | null) => `step6:解析服务器列表完成。${lastServer(reply?.lastserver)}`,
];

function lastServer(last: ServerList['lastserver']) {
  if (!last) return '没有上次登陆的区服信息';
  return last.last_server?.[0] || last.default_server ? '区服信息正常' : '默认服务器为空';
}

/** What the developers read: debug output, the logs of battles, the steps of the login. */
export class Log {
  /** The log of the latest battle of each fight type. */
  static readonly fightLog: Record<number, string> = {};
  /** Sent along when a login fails. */
  static loginText = '';
  static LangLog: Readonly<Record<string, string>> = {};
  static isLogTest = false;

  /** Reads its settings and texts, once they are loaded. */
  static init(): void {
    Log.isLogTest = !!assets.peek('fight_cfg_json')?.log_test;
    Log.LangLog = assets.peek('log_tex_json') ?? {};
  }

  static trace(first: unknown, ...values: unknown[]): void {
    if (AppVars.dbg) CLOG(`[DebugLog]${first}`, ...values);
  }

  static warn(first: unknown, ...values: unknown[]): void {
    Log.trace(first, ...values);
  }

  static trace_f(text: string, fightType: number): void {
    if (!AppVars.fightLog || IDLE.includes(fightType)) return;
    Log.fightLog[fightType] = `${Log.fightLog[fightType] ?? ''}${text}\n`.slice(-LONGEST);
  }

  static clear_f(fightType: number): void {
    if (!IDLE.includes(fightType)) Log.fightLog[fightType] = '';
  }

  /** Writes a numbered text about a battle, where battles are tested. */
  static print(text: number, ...values: unknown[]): void {
    if (!Log.isLogTest || host.page['cls']) return;
    CLOG(`[FightTestInfo]${StringUtils.format(Log.LangLog[text] ?? '', ...values)}`);
  }

  static closeLog(): void {
    const silent = () => {};
    Object.assign(console, { log: silent, error: silent, warn: silent, info: silent, trace: silent });
    Object.assign(Log, { trace: silent, warn: silent, print: silent });
  }

  static traceLogin(step: number, ...values: unknown[]): void {
    Log.loginText += loginSteps[step]?.(...values) ?? '';
  }
}
