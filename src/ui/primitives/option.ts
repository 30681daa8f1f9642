/** One of several things to choose from. */
export type Option<Value extends string = string> = { value: Value; label: string };

/** Screen readers may call it by a longer name. */
export type NamedOption<Value extends string = string> = Option<Value> & { name?: string };

/** Options that belong together, under a name. */
export type OptionGroup<Value extends string = string> = { label: string; options: readonly Option<Value>[] };
