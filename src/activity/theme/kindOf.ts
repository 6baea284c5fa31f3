/** What an activity is, in whatever family: these count from their thousand on, so that 1002 and 2002 are what 102 is. */
export const kindOf = (actType: number): number => (actType < 1000 ? actType : 100 + (actType % 1000));
