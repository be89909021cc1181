import type { QueryValues } from '@/core/links/paths';

export type FitnessFilterOption = { label: string; value: string };

export const FILTER_KINDS = ['category', 'difficulty', 'duration', 'focus'] as const;
export type FilterKind = (typeof FILTER_KINDS)[number];

/** The chosen options of each kind, in the order in which they were chosen. */
export type FitnessFilters = Record<FilterKind, FitnessFilterOption[]>;

export const INITIAL_FILTERS: FitnessFilters = {
  category: [],
  difficulty: [],
  duration: [],
  focus: [],
};

/** By the server's ids, which are numbered from 1. */
export const FITNESS_FILTER_CATEGORY_OPTIONS: FitnessFilterOption[] = [
  'Barre',
  'Boxing and Kickboxing',
  'Cardio',
  'Chair',
  'Cool Down',
  'Core',
  'Cycling',
  'Desk Exercises',
  'Fitness Fundamentals',
  'HIIT',
  'Low Impact',
  'Mashup',
  'Mindfulness and Meditation',
  'Pilates',
  'Prenatal and Postnatal',
  'Self-Massage',
  'Sleep Stories',
  'Strength',
  'Tabata',
  'Treadmill',
  'Walking',
  'Warm Up',
  'Yoga',
].map((label, index) => ({ label, value: String(index + 1) }));

/** From and to, in seconds; a 0 at the end means that there is none. */
export const FITNESS_FILTER_DURATION_OPTIONS: FitnessFilterOption[] = [
  { label: '<10 mins', value: '0|600' },
  { label: '10-30 mins', value: '600|1800' },
  { label: '30+ mins', value: '1800|0' },
];

const same = (label: string) => ({ label, value: label });

export const FITNESS_FILTER_DIFFICULTY_OPTIONS = ['Beginner', 'Intermediate', 'Advanced'].map(same);

export const FITNESS_FILTER_FOCUS_OPTIONS = [
  'Full Body',
  'Upper Body',
  'Lower Body',
  'Core',
  'Meditation',
  'Sleep',
  'Cardio',
].map(same);

export const OPTIONS_OF: Record<FilterKind, FitnessFilterOption[]> = {
  category: FITNESS_FILTER_CATEGORY_OPTIONS,
  difficulty: FITNESS_FILTER_DIFFICULTY_OPTIONS,
  duration: FITNESS_FILTER_DURATION_OPTIONS,
  focus: FITNESS_FILTER_FOCUS_OPTIONS,
};

const TITLES: Record<FilterKind, string> = {
  category: 'Category',
  difficulty: 'Difficulty',
  duration: 'Duration',
  focus: 'Focus',
};
export const getFitnessFilterTitleFromType = (kind: FilterKind) => TITLES[kind];

export const labelsOf = (filters: FitnessFilters, kind: FilterKind) =>
  filters[kind].map(({ label }) => label).join(', ');

/** Several durations make one, from the lowest start to the highest end. */
function rangeOf(durations: FitnessFilterOption[]) {
  if (durations.length === 0) return {};
  const ranges = durations.map(({ value }) => value.split('|').map(Number));
  const ends = ranges.map(([, end]) => end);
  return {
    durationMin: Math.min(...ranges.map(([start]) => start)),
    durationMax: ends.includes(0) ? undefined : Math.max(...ends),
  };
}

/** The server takes each list by its name with brackets, also one with a single entry. */
export function parseFitnessFiltersToCategoryParams(
  search: string,
  { category, difficulty, duration, focus }: FitnessFilters,
): QueryValues {
  const valuesOf = (options: FitnessFilterOption[]) => options.map(({ value }) => value);
  return {
    ...rangeOf(duration),
    search: search.trim() || undefined,
    'focus[]': valuesOf(focus),
    'category[]': valuesOf(category),
    'difficulty[]': valuesOf(difficulty),
  };
}
