import { tables } from '../../../sandbox/data';
import { Channel } from '../../../src/social/chat/ChatConst';
import type { Life } from '../Life';

/** What rankings, the guardian, his fortune and yesterday have for him. */
export default function gifts(life: Life): void {
  for (const [board, type] of [[1, 28], [2, 29], [3, 27]] as const) {
    for (const task of Object.keys(tables.LimitRankConfig[type]!)) life.ask('ranking', 4367, { board, task: Number(task) });
  }
  // One of his tasks is to greet the others.
  life.ask('guardian', 70, { channel: Channel.WORLD, chat_msg: '你好' });
  life.ask('guardian', 4370);
  const { free, pinfo = [] } = life.ask('fortune', 4375) ?? {};
  if (free) life.ask('fortune', 4376, { cnt: 1 });
  for (const { at } of pinfo) life.ask('fortune', 4377, { at });
  for (const { id } of life.ask('missed', 4372)?.list ?? []) life.ask('missed', 4373, { id, whole: 0 });
}
