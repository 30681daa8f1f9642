import "../ui/tokens.css";
import "../ui/base.css";
import "../ui/forcedColors.css";
import "../ui/motion/motion.css";
import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import { RouterProvider, createBrowserRouter } from "react-router";
import { learnerBackendClient } from "../cloud/learner/learnerClient";
import { connectPhone } from "../platform/phone";
import { settings } from "../platform/settings/builtSettings";
import { commitJournal } from "../state/journal/commitJournal";
import { hideMissingPictures } from "../ui/device/missingPictures";
import { applyDeviceSettings } from "../ui/device/settingsPreferences";
import { tolerateTranslation } from "../ui/device/translatedTexts";
import { ignoreSecondClicks } from "../ui/feedback/secondClicks";
import { installMagneticHover } from "../ui/motion/magneticHover";
import { installPressSpring } from "../ui/motion/pressSpring";
import { installTouchRipple } from "../ui/motion/touchRipple";
import { keepFocus } from "../ui/navigation/keepFocus";
import { keepPressInPlace } from "../ui/navigation/keepPressInPlace";
import { EnglishPackProvider } from "../ui/text/EnglishPackProvider";
import { AppRoot } from "./AppRoot";
import { RouteErrorPage } from "./RouteErrorPage";

// Browsers take a while to make the first database, best beside all this.
commitJournal.prepare();
window.addEventListener("storage", applyDeviceSettings);
window.addEventListener("languagechange", applyDeviceSettings);
installPressSpring();
installTouchRipple();
installMagneticHover();
ignoreSecondClicks();
keepFocus();
keepPressInPlace();
hideMissingPictures();
tolerateTranslation();

// Strangers begin with the questionnaire. Where the pages find that out, they have to begin again.
const isStranger = !learnerBackendClient?.storedSession();
if (isStranger && `${location.pathname}${location.search}${location.hash}` === "/")
  history.replaceState(null, "", "/onboarding");

const router = createBrowserRouter([{ path: "*", element: <AppRoot />, errorElement: <RouteErrorPage /> }], {
  basename: settings.basePath,
});

function render() {
  // The first screen already has its theme and its language.
  applyDeviceSettings();
  createRoot(document.getElementById("root")!).render(
    <StrictMode>
      <EnglishPackProvider>
        <RouterProvider router={router} />
      </EnglishPackProvider>
    </StrictMode>,
  );
}

// The first screen already asks what runs it. In browsers the answer is there at once.
void connectPhone().then(render);
