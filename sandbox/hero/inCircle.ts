/** What a bone says that is set into a circle: nothing else has such a wearer. */
export const wearerOf = (circle: number) => `circle${circle}`;

export const inCircle = (pos: number) => ({ WearId: wearerOf(Math.floor(pos / 10)), Pos: pos });
