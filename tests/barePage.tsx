import { useState } from "react";
import { createRoot } from "react-dom/client";

/** The least that a page with our framework does between its address and the first press. */
function BarePage() {
  const [isPressed, setPressed] = useState(false);
  return isPressed ? <p>Pressed</p> : <button onClick={() => setPressed(true)}>Press</button>;
}

createRoot(document.getElementById("root")!).render(<BarePage />);
