import "./SteadyText.css";

/** Takes the room of its bold form, so that nothing shifts when the choice makes it bold. */
export function SteadyText({ children }: { children: string }) {
  return (
    <span className="steady-text" data-text={children}>
      {children}
    </span>
  );
}
