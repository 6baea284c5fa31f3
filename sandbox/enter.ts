import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { frames } from '../src/engine';
import { line as connection } from '../src/framework/net/line';
import { netHooks } from '../src/framework/net/netHooks';
import { MainSocket } from '../src/framework/net/MainSocket';
import { buildFile } from './data';
import { CHECK_WORD } from './login/door';
import { numberOf } from './role/role';
import type { Sandbox } from './sandbox';

const read = (name: string) => JSON.parse(readFileSync(buildFile(name), 'utf8'));

/** Makes the client's connection; nothing is connected yet. */
export function makeLine(): MainSocket {
  netHooks.loginServer = () => ({ host: 'sandbox', port: 1 });
  return MainSocket.make(read('protobuf-bundles.json'), read('config/protoMap.json'));
}

/** Walks the whole road into the game, as the login does: account, role, gateway. Again after each loss. */
export function enter({ account }: Pick<Sandbox, 'account'>, line = makeLine(), name = '测试者'): MainSocket {
  const enterRole = ({ pinfos }: any) => {
    const [role] = pinfos ?? [];
    if (!role) return line.sendMsg(8, { name, sex: 1 }, enterRole);
    line.sendMsg(26, { uid: role.uid }, ({ ip, port, secret }) =>
      line.connectGateway(ip, port, () => {
        const sign = createHash('md5').update(`acct=${account}&uid=${role.uid}&secret=${secret}`).digest('hex');
        line.sendMsg(5, { acct: account, corp_id: 100, server_id: 1, sign }, () => {});
      }),
    );
  };
  line.login(() => {
    const blank = { extend: CHECK_WORD, sign: CHECK_WORD, passwd: '0', machine_type: 'none', channel: '0' };
    line.sendMsg(10, { ...blank, acct: account, corp_id: 100, server_id: 1, adult: 0, login_time: 0 }, enterRole);
  });
  pass(500);
  return line;
}

/**
 * Somebody who plays by a bare line, beside others or beside a whole client. `ask` answers the body, or the code of a refusal;
 * `heard` is what he reads in the chat.
 */
export function come({ world }: Sandbox, account: string, name = '') {
  const { ins } = MainSocket, { to } = connection, { loginServer } = netHooks;
  // A new line would end the one before.
  delete (MainSocket as { ins?: MainSocket }).ins;
  const line = enter({ account }, makeLine(), name), player = world.player(account), heard: string[] = [];
  if (ins) {
    MainSocket.ins = ins;
    connection.to = to;
    netHooks.loginServer = loginServer;
  }
  line.listen(69, ({ chat_msg }) => heard.push(chat_msg), {});
  const ask = (id: any, body: object = {}): any => {
    let answer: unknown = 'nothing';
    line.sendMsg(id, body as never, (reply: unknown) => (answer = reply), (code: number) => (answer = code));
    pass(100);
    return answer;
  };
  return { player, line, ask, heard, uid: numberOf(player, 'Uid') };
}

/** Lets so many milliseconds of frames pass. */
export function pass(ms: number, frame = 20): void {
  for (let passed = 0; passed < ms; passed += frame) frames.frame(frame);
}
