/** The server's red points of the trial: something to fight for, a reward, a friend's hero to take, an own one to lend. */
export const endlessRpNos = [20801, 20802, 20803, 20804] as const;
/** The same for the camps. */
export const endlessCampRpNos = [20805, 20806, 20807, 20808] as const;
