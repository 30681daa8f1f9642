import "../tokens.css";
import "../base.css";
import "../forcedColors.css";
import "../motion/motion.css";
import "./Showcase.css";
import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import { MemoryRouter } from "react-router";
import { applyDeviceSettings } from "../device/settingsPreferences";
import { installMagneticHover } from "../motion/magneticHover";
import { installPressSpring } from "../motion/pressSpring";
import { installTouchRipple } from "../motion/touchRipple";
import { Showcase } from "./Showcase";

// The page exists in development only: the build starts from the application's own page and never gets here.
applyDeviceSettings();
installPressSpring();
installTouchRipple();
installMagneticHover();

createRoot(document.getElementById("root")!).render(
  <StrictMode>
    <MemoryRouter>
      <Showcase />
    </MemoryRouter>
  </StrictMode>,
);
