import type { ZodType } from 'zod';

/** The message of each wrong field by its path ("guests.0.name"); empty while the rules don't apply. */
export function conditionalValidate(
  schema: Pick<ZodType, 'safeParse'>,
  values: unknown,
  condition = true,
): Record<string, string> {
  if (!condition) return {};
  try {
    const issues = schema.safeParse(values).error?.issues ?? [];
    return Object.fromEntries(issues.map(({ path, message }) => [path.join('.'), message]));
  } catch {
    // A rule that can't be checked must not lock the form.
    return {};
  }
}
