/** How a question is answered: with one option, with several, or in words. */
export const QuestionType = { DANXUAN: 1, DUOXUAN: 2, TIANKONG: 3 } as const;
