import "../../../../ui/tokens.css";
import "../../../../ui/base.css";
import "../../../../ui/motion/motion.css";
import "./gallery.css";
import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import { lessonVisualizations } from "../../../../domain/course/lessonVisualizations";
import { applyDeviceSettings } from "../../../../ui/device/settingsPreferences";
import { Page } from "../../../../ui/primitives/Page";
import { EnglishPackProvider } from "../../../../ui/text/EnglishPackProvider";
import { LessonVisualization } from "../LessonVisualization";

// All demonstrations on one page, in development only. `?only=<id>` shows a single one.
applyDeviceSettings();
const only = new URLSearchParams(location.search).get("only");
const ids = lessonVisualizations.map(({ id }) => id).filter((id) => !only || id === only);

createRoot(document.getElementById("root")!).render(
  <StrictMode>
    <EnglishPackProvider>
      <Page width="lesson">
        <div className="gallery">
          {ids.map((id) => (
            <LessonVisualization key={id} visualization={id} />
          ))}
        </div>
      </Page>
    </EnglishPackProvider>
  </StrictMode>,
);
