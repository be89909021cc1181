/** What is wrong with a value, or nothing. The other values are there to compare it with. */
export type Rule<Value, Values = unknown> = (
  value: Value,
  values: Values,
) => string | false | undefined;

/** The rules of each field, in the order in which they count. */
export type Schema<Values> = {
  [Field in keyof Values]?: Rule<Values[Field], Values>[] | RulesOfEach<Values[Field]>;
};

type RulesOfEach<List> = List extends (infer Item)[] ? { each: Schema<Item> } : never;

type Failure = { path: string; message: string };

/** Everything that is wrong, field by field. The fields of a list's third item lie at "guests.2.". */
export function failuresOf<Values extends object>(
  schema: Schema<Values>,
  values: Values,
  place = '',
): Failure[] {
  return (Object.keys(schema) as (keyof Values & string)[]).flatMap((field) => {
    const rules = schema[field];
    const path = place + field;
    if (Array.isArray(rules)) {
      return rules.flatMap((rule) => {
        const message = rule(values[field], values);
        return message ? [{ path, message }] : [];
      });
    }
    const { each } = rules as { each: Schema<object> };
    const items = (values[field] ?? []) as object[];
    return items.flatMap((item, index) => failuresOf(each, item, `${path}.${index}.`));
  });
}
