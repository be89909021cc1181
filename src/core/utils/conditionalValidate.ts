import { failuresOf, type Schema } from '@/core/forms/schema';

/** The message of each wrong field by its path ("guests.0.name"); empty while the rules don't apply. */
export function conditionalValidate<Values extends object>(
  schema: Schema<Values>,
  values: Values,
  condition = true,
): Record<string, string> {
  if (!condition) return {};
  try {
    return Object.fromEntries(
      failuresOf(schema, values).map(({ path, message }) => [path, message]),
    );
  } catch {
    // A rule that can't be checked must not lock the form.
    return {};
  }
}
