import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { line } from '../../framework/net/line';
import { DAY } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import type { RewardEntry } from '../../records/RewardHelp';
import { onPaper } from '../../ui/kit/look';
import { Page } from './Page';
import { room, sheet } from './sheet';

const COUNT = 12;
const wide = { width: 420, height: 76 } as const;

const skin = {
  paper: {
    ...sheet, parts: {
      tab0: {
        is: 'Group', ...room, parts: {
          labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 60, text: '排名都是虚构的' },
          buttons: {
            is: 'Group', midX: 0, top: 120, column: { gap: 24 }, parts: {
              btnBrave: { is: 'GoldButton', ...wide, label: '勇者试炼' },
              btnDream: { is: 'GoldButton', ...wide, label: '幻境试炼' },
              btnBossRank: { is: 'BlueButton', ...wide, label: '首领排行' },
              btnAllRank: { is: 'BlueButton', ...wide, label: '幻境总排行' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/**
 * Values fall with the rank: the first has grade 120 and score 200000, the twelfth grade 87 and
 * score 101000. Every third player, beginning with the first, has an empty fid.
 */
const players = Array.from({ length: COUNT }, (_, i) => ({
  rank: i + 1, uid: 100 + i, name: `勇者${i + 1}`, photo: `${1001 + i}`, grade: 120 - 3 * i, score: 200_000 - 9000 * i,
  hurt: 5_000_000 - 321_000 * i, jifen: 9000 - 600 * i, fid: i % 3 ? `${i}` : '', rank_percent: 4 * (i + 1),
}));
/**
 * The third player stands for the user, so the own entry agrees with rank 3 in the lists.
 */
const [, , own] = players;
const money = (count: number): RewardEntry[] => [{ tagtype: 'cash', count }];
/**
 * boss_no must be a row of DreamLandBossCnf; for an unknown number the destructuring throws.
 */
const boss = (boss_no: number) => {
  const { Name: name, Monster: monster } = Conf.DreamLandBossCnf[boss_no]!;
  return { boss_no, name, monster };
};

/** What a server would tell of the bosses, by question. */
const answers: Readonly<Record<number, (asked: any) => object>> = {
  // A question without boss_no is answered for boss 1. Boss 3 has an empty finfo, to show that
  // case. The rinfo steps 1, 5 and 10 get the states 2, 1 and 0, with 1000, 5000 and 10000 cash.
  // act_endtime is a moment, the server's time plus a day.
  3231({ boss_no = 1 }) {
    const { Monster, Desc: boss_desc, Skills: boss_skills } = Conf.DreamLandBossCnf[boss_no]!;
    return {
      boss_no, difficulty: boss_no, boss_model: `${Monster}`, boss_desc, boss_skills, finfo: boss_no === 3 ? [] : money(500),
      rinfo: [1, 5, 10].map((cnt, i) => ({ cnt, state: 2 - i, reward: money(1000 * cnt) })), accu_battlecnt: 7, left_battlecnt: 2,
      boss_jifen: 4200, totalboss_jifen: 7800,
      ui: { act_endtime: utilHooks.serverTime() + DAY, bosses: [1, 2, 3].map(boss), rinfo: players.slice(0, 3), sinfo: own },
    };
  },
  // Here the time is a span that is left, unlike the end moment in the answer to 3231.
  3232: () => ({ rinfo: players, sinfo: own, act_lefttime: DAY }),
  // The reward shrinks as the share grows: 5 percent gives 20000, 20 gives 5000 and 50 gives 2000.
  3233: () => ({ pinfo: [5, 20, 50].map((percent) => ({ rate: `前${percent}%`, rinfo: money(100_000 / percent) })) }),
  3235: () => ({ difficulty: 2, left: 1, left_time: DAY, rankInfo: players, myRank: own }),
};

/** The windows of the bosses who are fought for damage. `&tab=1` to `4` opens one of them at once. */
export class BossPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { btnBrave, btnDream, btnBossRank, btnAllRank } = this.ui;
    // The reply runs inside send, before it returns. A question with no entry in answers gets no
    // reply at all, and nothing is computed when the caller passed no reply.
    line.to = { isAsking: false, send: (id, body, reply) => answers[id] && reply?.(answers[id](body)), listen() {}, unlisten() {} };
    // The order is the numbering of `&tab`, so moving a row changes what an address opens.
    const windows = [
      [btnBrave, () => Vopen('BraveFightMainView')],
      [btnDream, () => Vopen('DreamLandBossView')],
      [btnBossRank, () => Vopen('DreamLandBossNowRankView', 1, 1)],
      [btnAllRank, () => Vopen('DreamLandRankRewardWin')],
    ] as const;
    for (const [button, open] of windows) this.addTouchEvent(button, open);
    // Counts from 1: tab 2 opens windows[1]. A firstTab of 0 reads windows[-1], which is
    // undefined, so no window opens.
    windows[this.firstTab - 1]?.[1]();
  }
}
