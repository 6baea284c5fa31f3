import { Conf } from '../../framework/config/Conf';

/** How many wares a hero can carry, at a level of the cube and with what is unlocked of its skills. */
export function takeonCnt(cubeGrade: number, unlocked: readonly number[]): number {
  const first = Object.keys(Conf.SourceHeroCnt).map(Number).findLast((count) => !Conf.SourceHeroCnt[count]!.CubeGrade) ?? 0;
  return unlocked.reduce((sum, no) => {
    const { Grade, AddHeroCnt = 0 } = Conf.SourceCubeUnlockGrade[no]!;
    return (cubeGrade || 1) >= Grade ? sum + AddHeroCnt : sum;
  }, first);
}
