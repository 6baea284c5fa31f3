/** What asks for the data of a tab, by type of activity. */
const first: Readonly<Record<number, number>> = {
  101: 801, 102: 803, 103: 806, 104: 809, 105: 813, 106: 834, 107: 862, 108: 900, 109: 911, 110: 929, 111: 934, 112: 936, 113: 970,
  114: 973, 115: 1075, 117: 1094, 118: 1091, 120: 973, 121: 1113, 122: 1140, 123: 1166, 124: 1210, 125: 1220, 126: 1215, 127: 1214,
  128: 1278, 130: 1422, 131: 973, 133: 1521, 134: 1431, 135: 1457, 136: 1462, 137: 1471, 139: 973, 140: 1523, 141: 1555, 142: 1541,
  143: 1564, 144: 1579, 145: 1581, 146: 1589, 147: 1597, 148: 1600, 150: 1471, 151: 1462, 153: 1648, 154: 1661, 155: 1671, 156: 1757,
  157: 1786, 158: 1798, 159: 1839, 160: 1853, 161: 1921, 162: 1921, 165: 2139, 176: 2454, 177: 2459, 178: 2596, 180: 2561, 205: 2624,
};

/** The other families ask the same, and count from their thousand on: 1002 and 2002 are what 102 is. */
export const kindOf = (actType: number): number => (actType < 1000 ? actType : 100 + (actType % 1000));

export const questionOf = (actType: number): number | undefined => first[kindOf(actType)];
