import { type ComponentType, lazy } from "react";

/** A component of a module that is fetched when the component is first shown. */
export function lazyComponent<Name extends string, Props extends object>(
  name: Name,
  load: () => Promise<Record<Name, ComponentType<Props>>>,
) {
  return lazy(async () => {
    const component: ComponentType<Props> = (await load())[name];
    return { default: component };
  });
}
