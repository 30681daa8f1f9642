import { type ReactNode, useState } from "react";
import { Button } from "../../../ui/primitives/Button";
import { Card } from "../../../ui/primitives/Card";
import "./TestCase.css";

type TestCaseProps = {
  title: string;
  about: string;
  /** What the button says. */
  show: string;
  hide: string;
  children: ReactNode;
};

/** A sample that was made once, for those who want to see it. */
export function TestCase({ title, about, show, hide, children }: TestCaseProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Card tone="notice" className="test-case">
      <h2>{title}</h2>
      <p>{about}</p>
      <Button variant="secondary" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
        {isOpen ? hide : show}
      </Button>
      {isOpen && <div className="stack">{children}</div>}
    </Card>
  );
}
