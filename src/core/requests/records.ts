/**
 * What the server keeps, by name. A screen asks for such records with a key that begins with the name,
 * and whoever changes some tells the same name, so it can't be misspelt. Each feature adds its own:
 *
 *   declare module '@/core/requests/records' {
 *     interface Records { packages: true; packageSettings: true }
 *   }
 *
 * What only belongs to others, like `maintenance/notes`, follows the changes of `maintenance`, too.
 */
export interface Records {}

export type RecordName = keyof Records;

/** The name of the records, then what tells this question from others. */
export type Key = readonly [records: RecordName, ...question: unknown[]];

/** A key, or the text or number of a question that only one screen asks. Nothing loads for null. */
export type Question = Key | string | number | boolean | null;
