import { type ComponentType, lazy } from "react";

/** A component of a module that is fetched when the component is first shown, or before by its `fetch`. */
export function lazyComponent<Name extends string, Props extends object>(
  name: Name,
  load: () => Promise<Record<Name, ComponentType<Props>>>,
) {
  let fetched: { default: ComponentType<Props> } | undefined;
  const fetch = async () => (fetched ??= { default: (await load())[name] });
  const component = lazy(() => (fetched ? atOnce(fetched) : fetch()));
  return Object.assign(component, { fetch });
}

/** A promise would tell only later, and for what is late React shows a placeholder, which then stays for 300 ms. */
function atOnce<Value>(value: Value) {
  // oxlint-disable-next-line unicorn/no-thenable -- nobody else gets to see it
  return { then: (tell: (value: Value) => void) => tell(value) } as Promise<Value>;
}
