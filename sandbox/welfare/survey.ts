/*
 * Asks an experienced player one set of questions for a day and pays for a complete set of
 * answers. enters opens the window, told derives from end and answers whether it is closed, open
 * or done, and 2042 checks, stores and pays. Stored answers mean done, even after the end, and
 * they are stored before the reward is drawn.
 */
import type { sent } from '../../build/types/messages';
import type { QuestionnaireData } from '../../build/types/tables';
import { DAY } from '../../src/framework/util/seconds';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** Until when the player is asked, in seconds, and what he has answered. */
    survey: { end: number; answers: sent.questionnaire_survey.Answer[] };
  }
}

/** From this level on a player has seen enough to be asked. */
const EXPERIENCED = 10;
const QUESTIONS = 1;
const CLOSED = 0;
const OPEN = 1;
const DONE = 2;
const SINGLE = 1;
const WORDS = 3;
/** This option wants words. */
const OTHER = '其他';

export const survey = slice('survey', () => ({ end: 0, answers: [] }));

const told = ({ state: { survey }, world }: Player): sent.questionnaire_survey.S2c_IsOpen =>
  ({ question: QUESTIONS, openType: survey.answers.length ? DONE : survey.end > world.now ? OPEN : CLOSED, end_time: survey.end });

function isAnswered({ Type, Answer = [] }: QuestionnaireData, { chooses = [], context = '' }: Partial<sent.questionnaire_survey.Answer>) {
  if (Type === WORDS) return !!context.trim();
  // Choices count from 1, so 0 or a number past the list gives undefined, and the answer fails.
  const chosen = chooses.map((pos) => Answer[pos - 1]);
  if (!chosen.length || chosen.includes(undefined) || (Type === SINGLE && chosen.length > 1)) return false;
  // An option that contains OTHER needs a text with it, and blanks alone don't count.
  return !chosen.some((text) => text!.includes(OTHER)) || !!context.trim();
}

export default handlers({
  enters(player) {
    // Set once: later visits keep the first end, so the window doesn't start again.
    if (numberOf(player, 'Grade') >= EXPERIENCED) player.state.survey.end ||= player.world.now + DAY;
    player.push(2041, told(player));
  },

  2042: (player, { question, answers = [] }) => {
    const { openType } = told(player);
    if (openType !== OPEN) refuse(openType === DONE ? 4453 : 4452);
    if (question !== QUESTIONS) refuse(4451);
    // Spreading counts code points, so an emoji made of two UTF-16 units counts as one against the
    // limit.
    if (answers.some(({ context = '' }) => [...context].length > tables.QuestionnaireConsant.limit)) refuse(4454);
    const questions = Object.entries(tables.QuestionnaireData[QUESTIONS]!);
    // A question that was left out is checked as an empty answer, which fails for each type.
    if (!questions.every(([no, row]) => isAnswered(row, answers.find(({ titleNo }) => titleNo === Number(no)) ?? {}))) refuse(4450);
    player.state.survey.answers = answers;
    player.push(2041, told(player));
    showRewards(player, drawReward(tables.QuestionnaireRewards[QUESTIONS]!.Reward));
    return told(player);
  },
});
