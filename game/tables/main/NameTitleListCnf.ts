/** The titles that players wear. */
export interface NameTitleListCnf {
  Name: string;
  /** The animation of one that moves. */
  DBName?: string;
}
