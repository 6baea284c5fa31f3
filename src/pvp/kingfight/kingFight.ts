import { feature } from '../../framework/event/features';

/** What the line-up screen asks of the king fight. */
interface KingFightModel {
  readonly mainUI?: { readonly teams?: number; readonly occupied?: number };
  getHiddenBattleTypes(): readonly number[];
  isHiddenBattleType(type: number): boolean;
  setHiddenArray(type: number, isHidden: boolean): void;
  getHideCnt(room: unknown): number;
}

interface KingFightHelp {
  readonly allBattleTypes: readonly number[];
  readonly twoBattleType: readonly number[];
  readonly threeBattleType: readonly number[];
  readonly RoomIdBox: number;
  getRRoomCnf(room: number): unknown;
}

const FIRST_ROOM = 1;
const model = () => feature<KingFightModel>('KingFightModel');
const help = () => feature<KingFightHelp>('KingFightHelp');

/** The king fight as far as its line-ups need it: how many teams there are, and which of them opponents don't see. */
export const kingFight = {
  help,
  teams: () => model()?.mainUI?.teams ?? 0,
  /** The fight types of the teams that defend. */
  types: () => (kingFight.teams() === 2 ? help()?.twoBattleType : help()?.threeBattleType) ?? [],
  hidden: () => model()?.getHiddenBattleTypes() ?? [],
  isHidden: (type: number) => !!model()?.isHiddenBattleType(type),
  hide: (type: number, isHidden: boolean) => model()?.setHiddenArray(type, isHidden),
  /** So many teams must be hidden. */
  needed: () => model()?.getHideCnt(help()?.getRRoomCnf(model()?.mainUI?.occupied || FIRST_ROOM)) ?? 0,
};
