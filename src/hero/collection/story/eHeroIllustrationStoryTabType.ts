/** What the story of a hero holds. */
export const eHeroIllustrationStoryTabType = { History: 1, Voice: 2, Preview: 3 } as const;

export interface StoryTab {
  type: number;
  iconRes: string;
  heroNo?: number;
}
