/*
 * Defines the filters a list can have and, for each, its texts and where its options come from.
 * Sections and sheets are built from this table, while two helpers read and clear choices without
 * regard to whether a filter holds one value or several: "ups" reads as a list of one, an empty
 * string as an empty list.
 */
import { packagesCarrierItems } from '@/features/packages/data/carriers';
import { vehicleStatusItems } from '@/features/valet-parking/data/statusItems';

/** The keys that are there decide what can be filtered; an empty value filters nothing. */
export type ListFilters = {
  vehicleStatus?: string;
  carrier?: string;
  residents?: string[];
  location?: string;
};

export type FilterKey = keyof ListFilters;
export type FilterOption = { value: string; label: string };
/** Choices that only the calling screen knows. */
export type AdditionalFilterItems = { residents: FilterOption[]; locations: FilterOption[] };

type Section = {
  heading: string;
  button: string;
  chooserTitle: string;
  optionsOf: (additional?: Partial<AdditionalFilterItems>) => FilterOption[];
};

/**
 * `Record` demands an entry for each key, so a new filter doesn't compile until it is described
 * here.
 */
export const FILTER_SECTIONS: Record<FilterKey, Section> = {
  vehicleStatus: {
    heading: 'Status',
    button: 'Select status',
    chooserTitle: 'Status',
    optionsOf: () => vehicleStatusItems,
  },
  carrier: {
    heading: 'Carrier',
    button: 'Select carrier',
    chooserTitle: 'Carrier',
    optionsOf: () => packagesCarrierItems,
  },
  residents: {
    heading: 'Residents',
    button: 'Select residents',
    chooserTitle: 'Select Resident/s',
    optionsOf: (additional) => additional?.residents ?? [],
  },
  location: {
    heading: 'Location',
    button: 'Select location',
    chooserTitle: 'Select Location',
    optionsOf: (additional) => additional?.locations ?? [],
  },
};

/**
 * Own keys only: an inherited name such as "toString" doesn't pass.
 */
export const isFilterKey = (key: string): key is FilterKey => Object.hasOwn(FILTER_SECTIONS, key);

/** What is chosen of a filter, as a list. */
export const valuesOf = (filters: ListFilters, key: FilterKey): string[] =>
  [filters[key] ?? []].flat().filter(Boolean);

export function without(filters: ListFilters, key: FilterKey, value: string): ListFilters {
  // A single choice is emptied, not deleted, so its key still marks the filter as one to offer;
  // `value` isn't needed here.
  if (key !== 'residents') return { ...filters, [key]: '' };
  return { ...filters, residents: filters.residents?.filter((resident) => resident !== value) };
}
