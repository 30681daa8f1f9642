import { type ComponentProps, createContext, type ReactNode, useContext } from "react";

const Level = createContext(2);

/** The title of a block that pages use right below their own title as well as below others. */
export function Heading(title: ComponentProps<"h2">) {
  const Title = `h${useContext(Level)}` as "h2";
  return <Title {...title} />;
}

/** Holds what belongs to the heading before it, so that who goes from heading to heading finds it there. */
export function UnderHeading({ children }: { children: ReactNode }) {
  return <Level value={useContext(Level) + 1}>{children}</Level>;
}
