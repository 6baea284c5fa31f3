/** The colours of what skills of grids are called, by skill. */
export interface GameGirdSkillColor {
  skillColor: number;
}
