import { know } from '../theme';

// Stories and duels tell their data themselves.
// The first number of a story says how it is drawn, the others where its announcement stands.
const story = { HelpId: 470, RedTipsNo: [24402] };
export const pearls = know({
  kind: 136, sub: 1, places: { stars: 7, capsule: 13 }, look: { ...story, Name: '沧海寻珠', Param: [1, 0, 234, 814] }, ways: [185],
});
export const wind = know({
  kind: 161, sub: 2, places: { stars: 8, capsule: 14 }, look: { ...story, Name: '风火同行', Param: [2, 0, 265, 842] }, ways: [186],
});
export const guests = know({
  kind: 136, sub: 3, places: { heart: 1 }, look: { ...story, Name: '渡星来客', Param: [3, 0, 265, 842] }, ways: [262],
});
export const duel = know({ kind: 137, sub: 1, places: { stars: 9, capsule: 15 }, look: { Name: '命运对决', HelpId: 480 } });
export const secondDuel = know({ kind: 150, sub: 1, places: { stars: 10, capsule: 16 }, look: { Name: '宿命之战', HelpId: 480 } });
