/** The provinces and cities that a player may call his own; they count from 1. */
export interface ProvinciaInfo {
  ProvincialName: string;
  CityNo: { CityName: string }[];
}
