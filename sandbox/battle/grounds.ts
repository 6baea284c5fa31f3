/** Fight types by the ground on which they are fought; what has a ground for each of its stages says so itself. */
const types: Readonly<Record<string, readonly number[]>> = {
  // A meadow high in the wind
  '001': [70, 81, 133], '008': [126, 155],
  // The court of a temple
  '005': [3, 132], '002': [8, 9, 17, 63, 40, 32],
  // Red rocks with old walls
  '003': [6, 33, 43, 44, 45, 50, 51, 52], '009': [12, 53, 54, 144, 145, 24, 136],
  // Barrows
  '010': [39, 86, 87, 88], '004': [23, 66, 72, 74, 75, 76, 77, 78, 79, 80],
  // The sea
  '006': [7, 143, 2], '011': [31, 146, 147, 148],
  // Fire
  '007': [55, 56, 154], '012': [46, 138, 89, 90, 91],
  // Bamboo
  '101': [11, 35], '102': [21, 149, 150],
  // Red woods
  '103': [83, 84, 85, 139, 140, 36], '104': [19, 71, 82, 109, 110, 134],
  // Snow
  '105': [37, 69], '106': [156, 157, 158, 13, 14, 15, 16, 59, 60, 61, 62],
  // A street on market day
  '107': [49, 73], '108': [137, 159],
  // Ripe fields
  '109': [10, 22, 92, 93, 95, 96, 135], '110': [112, 113, 114, 115, 116, 117, 118, 119, 120],
};

const grounds = new Map(Object.entries(types).flatMap(([ground, all]) => all.map((type) => [type, ground] as const)));

/** Where the battles of a type are fought. */
export const groundFor = (type: number): string => grounds.get(type) ?? '001';
