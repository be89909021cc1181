/*
 * Defines the repair request form of each property-management system, and a plain one for requests
 * without a system. A form is handled in two steps: its schema checks shape and turns form text
 * into booleans and numbers, then take compares the choices with what the system's configuration
 * offers and returns the fields for the record. A choice that isn't offered ends in the same 422
 * from check. Nothing is stored here.
 */
import { z } from 'zod';
import type { DemoAccount } from '../data/accounts.ts';
import type { DemoBuilding } from '../data/buildings.ts';
import {
  entrataConfigs,
  realPageConfig,
  resmanConfig,
  salesforceConfig,
  yardiConfig,
  yardiPhases,
} from '../data/maintenance-requests-systems.ts';
import type { DemoMaintenanceRequest } from '../data/maintenance-requests.ts';
import { listOf, refuse } from '../server.ts';

/**
 * Form values arrive as text, so "false" has to be turned into a real false; left as text it would
 * count as true. Anything but these two words is refused.
 */
const flag = z.enum(['true', 'false']).transform((text) => text === 'true');
const text = z.string().min(1).max(255);
/**
 * One photo arrives as a string and several as an array, so both are let in before listOf.
 */
const photos = z
  .union([z.string(), z.array(z.string())])
  .optional()
  .transform(listOf);
/**
 * Sent under the system's own name, such as "yardi". That key decides which form applies and is
 * removed before take.
 */
const marker = z.literal('true');
/**
 * Turns "12" into 12. Zero, negative numbers, fractions and words are refused, and so is an empty
 * field, which is coerced to 0.
 */
const id = z.coerce.number().int().positive();

/** What every form may say. Whoever files for others names the building and for whom. */
const common = {
  enterPermission: flag,
  clientTimeframePreference: z.enum(['morning', 'midday', 'afternoon']).optional(),
  buildingId: id.optional(),
  clientId: id.optional(),
  unit: text.optional(),
  assignee: id.optional(),
};

export type Request = Partial<DemoMaintenanceRequest>;
/**
 * The resident is missing when the team files for a unit without naming a person.
 */
export type Place = { building: DemoBuilding; resident?: DemoAccount };

/** A choice that isn't offered there, such as one that was made for another building. */
export function check(isOffered: unknown) {
  if (!isOffered) throw refuse(422, 'Please choose again: this building does not offer that.');
}

/**
 * A list missing from the configuration offers nothing, so any choice from it is refused. Types
 * count too: "1" isn't found in a list that holds 1.
 */
const among = (offered: readonly unknown[] | undefined, chosen: unknown) =>
  check(offered?.includes(chosen));

/**
 * A form for each property-management system: the fields that it takes, no others, and the record that
 * becomes of them.
 */
export const FORMS = {
  realPage: {
    property: ['realPagePropertyId'],
    fields: z.strictObject({
      ...common,
      realPage: marker,
      locationType: z.coerce.number().pipe(z.literal([1, 4])),
      commonArea: text.optional(),
      category: text,
      problem: text,
      issue: text,
      issueLocation: z.string(),
      description: text,
      pets: flag,
    }),
    take(fields: Record<string, unknown>): Request {
      const { categories, problems, issues, locations, commonAreas } = realPageConfig();
      const { category, problem, issue, issueLocation, locationType, commonArea } = fields;
      check(categories?.data.some(({ catID }) => catID === category));
      // Each step is tied to the one before: the problem has to belong to the chosen category, and
      // the issue to the chosen problem. A problem that exists, but under another category, is
      // refused.
      check(problems?.data.some(({ pcID, piID }) => pcID === category && piID === problem));
      check(issues?.data.some(({ piID, psID }) => piID === problem && psID === issue));
      // 0 means no place in particular.
      among(['0', ...(locations?.data ?? []).map(({ codeName }) => codeName)], issueLocation);
      const areas = commonAreas?.data.map(({ CommonAreaID }) => CommonAreaID);
      // Type 4 needs one of the offered common areas. With type 1, the other value that the schema
      // lets through, no area may be sent at all.
      if (locationType === 4) among(areas, commonArea);
      else check(commonArea === undefined);
      return { ...fields, issueLocation: Number(issueLocation) };
    },
  },
  entrata: {
    property: ['entrataPropertyId'],
    fields: z.strictObject({
      ...common,
      entrata: marker,
      problemId: text,
      locationId: text,
      problemCategoryId: z.string().optional(),
      filterByCategory: flag.optional(),
      filterByLocation: flag.optional(),
      description: text,
      entryNote: text,
      pets: flag,
    }),
    take(
      { problemId, locationId, problemCategoryId, ...fields }: Record<string, unknown>,
      { building, resident }: Place,
    ): Request {
      // The resident's own property comes before the building's, because people in one building
      // can belong to different ones. It has to be a key of entrataConfigs.
      const property = String(resident?.record.entrataPropertyId ?? building.entrataPropertyId);
      const { categories, problems, locations, ...rules } = entrataConfigs[property];
      // Looks up the name for an id; a missing list or an unknown id gives undefined.
      const find = (entries: { '@attributes': { Id: string; Name: string } }[] = [], id: unknown) =>
        entries.find((entry) => entry['@attributes'].Id === id)?.['@attributes'].Name;
      const [issue, location] = [
        find(problems?.data, problemId),
        find(locations?.data, locationId),
      ];
      const category = find(categories?.data, problemCategoryId);
      // Issue and location are required. The category may be left out, but if one is sent, it has
      // to exist.
      check(issue && location && (category || !problemCategoryId));
      // The two filter flags have to equal the configuration's exactly. If it says false, a form
      // without the flag is refused, since undefined isn't false.
      check(fields.filterByCategory === rules.filterByCategory);
      check(fields.filterByLocation === rules.filterByLocation);
      // The record keeps the names that were found, not the ids that were sent.
      return { ...fields, issue, location, category };
    },
  },
  yardi: {
    property: ['yardiPropertyId'],
    fields: z.strictObject({
      ...common,
      yardi: marker,
      briefDescription: text,
      category: text,
      subcategory: z.string().optional(),
      priority: text,
      description: text,
      entryNote: text,
      photos,
      pets: flag,
      yardiPropertyId: text.optional(),
    }),
    take(fields: Record<string, unknown>, { building }: Place): Request {
      const { categories, prioriries } = yardiConfig();
      const { category, subcategory, priority, yardiPropertyId } = fields;
      const chosen = categories?.find(({ Name }) => Name === category);
      check(chosen);
      // SubCategory can be a single entry or a list, and flat() makes a list of either. An omitted
      // subcategory passes.
      if (subcategory) among([chosen?.SubCategory].flat(), subcategory);
      among(prioriries, priority);
      const phases = yardiPhases.filter(({ buildingId }) => buildingId === building.id);
      // A phase counts only if it belongs to the building of this request.
      if (yardiPropertyId) check(phases.some((one) => one.yardiPropertyId === yardiPropertyId));
      return fields;
    },
  },
  salesforce: {
    property: ['salesforcePropertyId'],
    fields: z.strictObject({
      ...common,
      salesforce: marker,
      briefDescription: z.string().min(1),
      description: z.string().min(1),
      category: text,
      maintenanceIssueLocation: text,
      problem: z.string(),
      bestTimesToPerform: z.string(),
      entryNote: z.string(),
      covid: z.enum(['Yes', 'No']),
      flu: z.enum(['Yes', 'No', '']),
      photos,
      pets: flag,
    }),
    take(fields: Record<string, unknown>): Request {
      const { categories, bestTimesToPerform = [] } = salesforceConfig();
      const { category, maintenanceIssueLocation, problem } = fields;
      const chosen = categories?.find(({ value }) => value === category);
      const area = chosen?.areas.find(({ value }) => value === maintenanceIssueLocation);
      // Covers the category as well: an unknown one has no areas, so no area is found.
      check(area);
      // An area without problems of its own gives "null".
      const problems = area?.problems?.map(({ value }) => value) ?? ['null'];
      // For "Heating/Cooling" a problem has to be chosen; other categories may leave it empty.
      among(category === 'Heating/Cooling' ? problems : ['', ...problems], problem);
      among(['', ...bestTimesToPerform], fields.bestTimesToPerform);
      return { ...fields, typeOfWorkOrder: 'salesforce', comments: [] };
    },
  },
  resman: {
    property: ['resmanPropertyId', 'resmanAccountId', 'resmanManagementId'],
    fields: z.strictObject({
      ...common,
      resman: marker,
      priority: text,
      sourceCategoryId: text,
      location: z
        .string()
        .transform((json): unknown => JSON.parse(json))
        .pipe(z.array(z.string()).min(1)),
      sourceLocationId: z.string(),
      description: text,
    }),
    take({ sourceCategoryId, sourceLocationId, ...fields }: Record<string, unknown>): Request {
      const { categories, areas, locations = [], priorities } = resmanConfig();
      const category = categories?.find(({ categoryId }) => categoryId === sourceCategoryId)?.name;
      check(category);
      // The cast holds because the schema has already parsed the JSON text into an array with at
      // least one string. Each of these areas has to be offered.
      (fields.location as string[]).forEach((area) => among(areas, area));
      among(['', ...locations.map((one) => one.id)], sourceLocationId);
      among(priorities, fields.priority);
      // The category is stored by name, while the location's id goes into commonArea as text.
      return { ...fields, category, commonArea: String(sourceLocationId) };
    },
  },
};

/**
 * Used when the form carries no system's marker. There is no take step, so these fields go into
 * the record as the schema returns them.
 */
export const plainForm = z.strictObject({
  ...common,
  category: text,
  description: text,
  photos,
  pets: flag,
});
