import type { Int } from '../kinds';

/** How many wares a hero can carry; more than the first counts come with the cube. */
export interface SourceHeroCnt {
  CubeGrade?: Int;
}
