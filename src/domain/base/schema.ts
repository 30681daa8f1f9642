/**
 * A schema is a function: it takes any value and gives a clean record, or `undefined` when the value breaks a rule.
 * The type of a record follows from its schema through `Clean`. Nothing here throws or needs `eval`.
 */
export type Schema<T> = (value: unknown) => T | undefined;
type OptionalSchema<T> = Schema<T> & { readonly optional: true };
export type Clean<S> = S extends Schema<infer T> ? T : never;

type Fields = Readonly<Record<string, Schema<unknown>>>;
type OptionalKeys<F extends Fields> = { [K in keyof F]: F[K] extends { readonly optional: true } ? K : never }[keyof F];
export type CleanRecord<F extends Fields> = { [K in Exclude<keyof F, OptionalKeys<F>>]: Clean<F[K]> } & {
  [K in OptionalKeys<F>]?: Clean<F[K]>;
} extends infer R
  ? { [K in keyof R]: R[K] }
  : never;

export type PlainRecord = Readonly<Record<string, unknown>>;

export function isPlainRecord(value: unknown): value is PlainRecord {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

/** A record with these members. Members without a schema are dropped; see `exactRecord` for refusing them. */
export function record<const F extends Fields>(fields: F): Schema<CleanRecord<F>> {
  return recordSchema(fields, false);
}

/** A record with these members and no others. */
export function exactRecord<const F extends Fields>(fields: F): Schema<CleanRecord<F>> {
  return recordSchema(fields, true);
}

/** Any value, for members that are checked elsewhere or only passed on. Nothing at all counts as null. */
export const anything: Schema<unknown> = (value) => value ?? null;

/** A member that may be missing. A member that is there must satisfy its schema. */
export function optional<T>(schema: Schema<T>): OptionalSchema<T> {
  return Object.assign((value: unknown) => schema(value), { optional: true as const });
}

export function text(minLength = 0, maxLength = Number.POSITIVE_INFINITY): Schema<string> {
  return (value) =>
    typeof value === "string" && value.length >= minLength && value.length <= maxLength ? value : undefined;
}

/** Text in which something stands besides white space. */
export function filledText(maxLength = Number.POSITIVE_INFINITY): Schema<string> {
  return (value) => (typeof value === "string" && value.length <= maxLength && value.trim() !== "" ? value : undefined);
}

export function matching(pattern: RegExp): Schema<string> {
  return (value) => (typeof value === "string" && pattern.test(value) ? value : undefined);
}

export function integer(min = Number.MIN_SAFE_INTEGER, max = Number.MAX_SAFE_INTEGER): Schema<number> {
  return (value) =>
    typeof value === "number" && Number.isSafeInteger(value) && value >= min && value <= max ? value : undefined;
}

export function finite(min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY): Schema<number> {
  return (value) =>
    typeof value === "number" && Number.isFinite(value) && value >= min && value <= max ? value : undefined;
}

export const flag: Schema<boolean> = (value) => (typeof value === "boolean" ? value : undefined);

export function oneOf<const T extends string | number | boolean | null>(...allowed: readonly T[]): Schema<T> {
  return (value) => (allowed.includes(value as T) ? (value as T) : undefined);
}

export function nullable<T>(schema: Schema<T>): Schema<T | null> {
  return (value) => (value === null ? null : schema(value));
}

export function either<A, B>(first: Schema<A>, second: Schema<B>): Schema<A | B> {
  return (value) => first(value) ?? second(value);
}

export function list<T>(item: Schema<T>, maxLength = Number.POSITIVE_INFINITY, minLength = 0): Schema<T[]> {
  return (value) => {
    if (!Array.isArray(value) || value.length > maxLength || value.length < minLength) return undefined;
    const clean: T[] = [];
    for (const entry of value as unknown[]) {
      const cleanEntry = item(entry);
      if (cleanEntry === undefined) return undefined;
      clean.push(cleanEntry);
    }
    return clean;
  };
}

/** A map from any text, `__proto__` included, to values of one kind. Read and change such maps through `textMap.ts`. */
export function mapOf<T>(
  entry: Schema<T>,
  maxEntries = Number.POSITIVE_INFINITY,
  key: Schema<string> = text(),
): Schema<Record<string, T>> {
  return (value) => {
    if (!isPlainRecord(value)) return undefined;
    const names = Object.keys(value);
    if (names.length > maxEntries) return undefined;
    const entries: [string, T][] = [];
    for (const name of names) {
      const cleanEntry = entry(value[name]);
      if (cleanEntry === undefined || key(name) === undefined) return undefined;
      entries.push([name, cleanEntry]);
    }
    return Object.fromEntries(entries);
  };
}

/** Adds a rule that spans a whole clean value, such as "the last date is the newest". */
export function where<T>(schema: Schema<T>, holds: (clean: T) => boolean): Schema<T> {
  return (value) => {
    const clean = schema(value);
    return clean !== undefined && holds(clean) ? clean : undefined;
  };
}

/** For callers that keep the value itself, members without a schema included, instead of a clean copy. */
export function conforms<T>(schema: Schema<T>, value: unknown): value is T {
  return schema(value) !== undefined;
}

function recordSchema<F extends Fields>(fields: F, exact: boolean): Schema<CleanRecord<F>> {
  const members = Object.entries(fields).map(([name, schema]) => ({ name, schema, optional: "optional" in schema }));
  return (value) => {
    if (!isPlainRecord(value)) return undefined;
    const clean: Record<string, unknown> = {};
    let seen = 0;
    for (const { name, schema, optional: mayMiss } of members) {
      if (!Object.hasOwn(value, name) || (mayMiss && value[name] === undefined)) {
        if (!mayMiss) return undefined;
        if (Object.hasOwn(value, name)) seen += 1;
        continue;
      }
      const member = schema(value[name]);
      if (member === undefined) return undefined;
      clean[name] = member;
      seen += 1;
    }
    if (exact && Object.keys(value).length !== seen) return undefined;
    return clean as CleanRecord<F>;
  };
}
