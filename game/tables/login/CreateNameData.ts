/** The parts of random names. They suit men and women. */
export interface CreateNameData {
  Name1?: string;
  Name2?: string;
}
