import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';

declare module '../slice' {
  interface State {
    /** The gift codes that the player has used. */
    codes: string[];
  }
}

export const codes = slice('codes', () => []);

const GIFTS: Record<string, number> = { YUNHAI: 500, QUNDAO: 300 };

export default handlers({
  /** A gift code brings diamonds by mail, once. */
  651: (player, { code }) => {
    const { codes } = player.state;
    const gift = Object.hasOwn(GIFTS, code) ? GIFTS[code]! : refuse(213);
    if (codes.includes(code)) refuse(202);
    codes.push(code);
    sendLetter(player, '礼包码兑换', '礼包码兑换成功，这是您的奖励，请查收。', [{ tagtype: 'realyuanbao', count: gift }]);
    player.push(650, {});
  },

  580: (_player, { txt }) => ({ ret: txt ? 1 : 0 }),
});
