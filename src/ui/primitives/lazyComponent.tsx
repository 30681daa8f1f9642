import { type ComponentType, use } from "react";

/** React asks for a failed module again until it has drawn the failure. Whoever comes back later gets a new try. */
const failureTime = 1000;

/** A component of a module that is fetched when the component is first shown, or before by its `fetch`. */
export function lazyComponent<Name extends string, Props extends object>(
  name: Name,
  load: () => Promise<Record<Name, ComponentType<Props>>>,
) {
  let fetched: ComponentType<Props> | undefined;
  let awaited: Promise<ComponentType<Props>> | undefined;
  const fetch = async () => (fetched ??= (await load())[name]);
  const fetchForPage = () => {
    awaited = fetch();
    awaited.catch(() => setTimeout(() => (awaited = undefined), failureTime));
    return awaited;
  };
  function LazyComponent(props: Props) {
    // Whatever React has to wait for gets a placeholder, which then stays for 300 ms. Where it has begun to wait, it complains unless
    // it is given the same promise to the end.
    const Component = awaited ? use(awaited) : (fetched ?? use(fetchForPage()));
    return <Component {...props} />;
  }
  return Object.assign(LazyComponent, { fetch });
}
