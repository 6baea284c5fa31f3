import { assets } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { fillConf } from '../../framework/config/Conf';
import { fillErrors } from '../../framework/config/ErrorMessage';
import { MainSocket } from '../../framework/net/MainSocket';
import { Log } from '../../framework/util/Log';
import { WordFilter } from '../../framework/util/WordFilter';

const TABLES = ['config_cfg', 'a_skill_conf_cfg', 'a_buff_conf_cfg'];
const MESSAGES = ['protobuf-bundles_json', 'protoMap_json'];

/** Takes over what the group "res_game_core" has brought: tables, messages, words. */
export async function readCore(): Promise<void> {
  for (const name of TABLES) await fillConf(assets.peek(name)!);
  fillErrors(assets.peek('error_msg_json')!);
  const [schemas, protoMap] = MESSAGES.map((name) => assets.peek(name));
  MainSocket.make(schemas, protoMap);
  DBFactory.multiConf = assets.peek('dbMulti_json')!;
  Log.init();
  WordFilter.ins().initTreeConfs(assets.peek('filterword_json')!);
  // What was read is kept in a better form now.
  for (const name of [...TABLES, ...MESSAGES]) assets.release(name);
}
