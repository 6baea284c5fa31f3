/*
 * Holds what a player shows of himself: a line of words, a voice and a few switches, stored among
 * his role texts and numbers, while the voices he owns sit in their own slice of his state.
 * Request 2793 changes one setting at a time and lets him choose a voice only while he has it.
 * Items add or prolong voices, and the minute tick removes those that have run out, with the
 * choice if it was one of them. Other code reads words and voice back through one function, which
 * also answers for made-up players.
 */
import { StringUtils } from '../../../src/framework/util/StringUtils';
import { tables } from '../../data';
import { isMadeUp } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf, setNumber, setText } from '../../role/role';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { cover } from '../../words';

declare module '../../slice' {
  interface State {
    /** The voices that the player has, by their numbers: until when, or 0 for good. */
    peakVoices: Record<number, number>;
  }
}

const GIVEN = 101;
export const peakVoices = slice('peakVoices', () => ({ [GIVEN]: 0 }));

const Code = { WORDS: 5113, NO_VOICE: 5114 } as const;
const Set = { WORDS: 1, VOICE: 2, NO_VOICE: 5 } as const;
/** The attributes of settings that are on or off. */
const SWITCHES: Readonly<Record<number, string>> = { 3: 'PlatformGiftShield', 4: 'PlatformBulletShield', 6: 'ShieldWarEmo' };
const VOICE = 'PlatformVoiceNo';
const WORDS = 'PlatformActMsg';

/** Those of made-up players. */
const SAID = ['云海为证，剑下见真章', '此行只为登顶', '愿与诸君共饮一杯', '输赢皆是风景', ''];
const VOICES = [101, 102, 105];

/** What somebody says of himself, and with which voice he thanks. */
export function sayingOf({ world }: Player, uid: number): { actmsg: string; voice: number } {
  const player = isMadeUp(uid) ? undefined : world.role(uid);
  if (player) return { actmsg: player.state.role.texts[WORDS] ?? '', voice: numberOf(player, VOICE) };
  // The remainder of the uid picks both, so somebody says the same each time: uid 7 gets the third
  // saying and voice 102.
  return { actmsg: SAID[uid % SAID.length]!, voice: VOICES[uid % VOICES.length]! };
}

/**
 * An end of 0 is for good, so it is tested before the clock; a number he lacks becomes -1 and
 * fails.
 */
const hasVoice = ({ state: { peakVoices }, world }: Player, no: number) => peakVoices[no] === 0 || (peakVoices[no] ?? -1) > world.now;

function declare(player: Player, typed: string) {
  const words = typed.trim();
  if (!words || StringUtils.getStringLength(words) > tables.LeagueChampionCnf.ManifestoLength || cover(words).hasDirty) refuse(Code.WORDS);
  setText(player, WORDS, words);
}

/** The voice that an item brings. */
const voiceOf = (itemNo: number) => Number(Object.entries(tables.PlatformWarVoice).find(([, { ItemNo }]) => ItemNo === itemNo)?.[0] ?? 0);
export const isVoice = (itemNo: number): boolean => voiceOf(itemNo) > 0;

/** Some voices are only there for a while, and longer with each item. */
export function learnVoice({ state: { peakVoices }, world }: Player, itemNo: number, count: number): void {
  const no = voiceOf(itemNo), { LimitTime } = tables.ItemData[itemNo]!.RelaKey ?? {};
  // A voice held for good stops here, or an item with a time limit would give it an end.
  if (peakVoices[no] === 0) refuse(213);
  // Time is added to what is left, or to now if nothing is: at 1000, with an end of 1600, two
  // items of 500 make it 2600.
  peakVoices[no] = LimitTime ? Math.max(world.now, peakVoices[no] ?? 0) + count * LimitTime : 0;
}

export default handlers({
  /** A voice that has run out is taken away. */
  everyMinute(player) {
    const { state: { peakVoices }, world } = player;
    for (const [no, end] of Object.entries(peakVoices)) {
      if (!end || end > world.now) continue;
      delete peakVoices[Number(no)];
      if (numberOf(player, VOICE) === Number(no)) setNumber(player, VOICE, 0);
      player.push(2769, { voice_no: Number(no) });
    }
  },

  2793(player, { set_type, set_msg = '', voice_no = 0, set_state = 0 }) {
    const name = SWITCHES[set_type];
    if (set_type === Set.WORDS) declare(player, set_msg);
    else if (set_type === Set.VOICE) setNumber(player, VOICE, hasVoice(player, voice_no) ? voice_no : refuse(Code.NO_VOICE));
    else if (set_type === Set.NO_VOICE) setNumber(player, VOICE, 0);
    else setNumber(player, name ?? refuse(213), set_state ? 1 : 0);
    return { set_type };
  },
  2799: ({ state: { peakVoices } }) => ({
    voice_info: Object.entries(peakVoices).map(([no, end_time]) => ({ voice_no: Number(no), end_time })),
  }),
});
