import type { sent } from '../../build/types/messages';
import { time } from '../../src/engine';
import { DAY, HOUR, MINUTE } from '../../src/framework/util/seconds';
import { MailType, ReadType } from '../../src/social/mail/MailConst';
import { addUp, drawReward, type Reward, showRewards } from '../bag/rewards';
import { showRedTips } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

interface Letter {
  id: number;
  title: string;
  text: string;
  rewards: readonly Reward[];
  /** When it was written, and when it is gone. */
  sent: number;
  until: number;
  read: number;
}

declare module '../slice' {
  interface State {
    /** The newest first. */
    mail: { last: number; letters: Letter[] };
  }
}

const MOST = 100;
const LIFE = 30 * DAY;
const Red = { UNREAD: 101, REWARDS: 102 } as const;
const { ALR_READ: DONE, ALR_READ_NOGET: OPENED, NO_READ: NEW } = ReadType;

/** Letters of every kind, by how long ago they came. */
function examples() {
  const now = Math.floor(time.now() / 1000);
  const letters = ([
    ['云海商会开张', '仙市已在云海西岸开张，欢迎各位岛主前来选购。', 0, 2 * MINUTE, NEW],
    ['云海排行榜第一赛季结算奖励已经全部发放完毕', '恭喜您在|C=0x1e7e03&T=第一赛季|中名列第一，这是您的奖励，请查收。', 6911, 5 * HOUR, NEW],
    ['维护补偿', '由于昨夜的风暴，飞舟停航了两个时辰。给您带来不便，深表歉意，请收下一点心意。', 6905, DAY, OPENED],
    ['欢迎来到云海群岛', '群岛之间，飞舟往来。愿您在此结识良友，寻得奇遇。\n\n——云海群岛', 0, 3 * DAY, DONE],
    ['首日登岛礼', '感谢您的到来，一点薄礼，不成敬意。', 2072, 6 * DAY, DONE],
    ['即将过期的礼物', '这份礼物放了很久，请尽快领取。', 2073, LIFE - 10 * MINUTE, NEW],
  ] as const).map(([title, text, reward, age, read], i, { length }): Letter => {
    return { id: length - i, title, text, rewards: drawReward(reward), sent: now - age, until: now - age + LIFE, read };
  });
  return { last: letters.length, letters };
}

export const mail = slice('mail', () => ({ last: 0, letters: [] }), { rich: examples });

const isFull = ({ rewards, read }: Letter) => rewards.length > 0 && read !== DONE;

/**
 * Writes to a player, whether he is in or not. The rewards are his once he takes them out of the letter. The text may be
 * styled; a name in it goes through `asText`.
 */
export function sendLetter(player: Player, title: string, text: string, rewards: readonly Reward[] = []): void {
  const { state: { mail }, world: { now } } = player, letters = inBox(player);
  const letter = { id: ++mail.last, title, text, rewards: addUp(rewards), sent: now, until: now + LIFE, read: NEW };
  // Where there is no room the oldest goes that holds nothing; what others hold is never lost.
  const oldest = letters.length >= MOST ? letters.findLastIndex((one) => !isFull(one)) : -1;
  if (oldest >= 0) letters.splice(oldest, 1);
  letters.unshift(letter);
  player.push(4034, { mail: told(player, letter) });
  tellRed(player);
}

/** What has not run out. */
function inBox({ state: { mail }, world }: Player): Letter[] {
  if (mail.letters.some(({ until }) => until <= world.now)) mail.letters = mail.letters.filter(({ until }) => until > world.now);
  return mail.letters;
}

const letterOf = (player: Player, id: number) => inBox(player).find((one) => one.id === id) ?? refuse(4030);

const told = ({ world }: Player, { id, title, rewards, sent, until, read }: Letter): sent.mail.Mail => ({
  Sid: id, Type: rewards.length ? MailType.REWARD : MailType.TEXT, ReadType: read, Title: title, CreateTime: sent,
  LeftTime: until - world.now, RewardList: rewards as Reward[],
});

function tellRed(player: Player) {
  const letters = inBox(player);
  showRedTips(player, { [Red.UNREAD]: letters.some(({ read }) => read === NEW), [Red.REWARDS]: letters.some(isFull) });
}

/** What the player sees after a change. */
function changed(player: Player): sent.mail.S2c_Mails {
  tellRed(player);
  return { mails: inBox(player).map((letter) => told(player, letter)) };
}

export default handlers({
  enters: tellRed,
  everyMinute: tellRed,

  4030: changed,

  4031(player, { Sid }) {
    const letter = letterOf(player, Sid);
    if (letter.read === NEW) letter.read = isFull(letter) ? OPENED : DONE;
    tellRed(player);
    return { Sid, Text: letter.text };
  },

  4032(player, { Sid }) {
    const letters = (Sid ? [letterOf(player, Sid)] : inBox(player)).filter(isFull);
    if (!letters.length) refuse(3009);
    for (const letter of letters) letter.read = DONE;
    showRewards(player, letters.flatMap(({ rewards }) => rewards));
    return changed(player);
  },

  4033(player) {
    player.state.mail.letters = inBox(player).filter(({ read }) => read !== DONE);
    return changed(player);
  },
});
