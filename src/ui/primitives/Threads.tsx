import "./Threads.css";

type ThreadsProps = {
  /** A text as long as the one to come, which breaks where that will break. Nobody reads it. */
  like: string;
  /** What those hear who don't see. */
  children?: string;
};

/** Loose threads in the place of a figure or a line that is on its way. They take the very room that it will take. */
export function Threads({ like, children }: ThreadsProps) {
  return (
    <>
      <span className="threads" data-like={like} aria-hidden="true" />
      {children && <span className="visually-hidden">{children}</span>}
    </>
  );
}
