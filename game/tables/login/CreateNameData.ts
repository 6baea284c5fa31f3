/** The parts of random names. */
export interface CreateNameData {
  Name1?: string;
  Name2?: string;
}
