import { anything, exactRecord, oneOf } from "../../domain/base/schema";
import { type AnalysisCopy, defaultAnalysisCopy, validateAnalysisCopy } from "../../domain/options/analysisCopy";
import { courseService } from "../courseService";
import { loadWording } from "../publishedWording";

/** The words that invite to the analysis, as new as can be had. Never fails. */
export async function loadAnalysisCopy(deadline = 8000): Promise<AnalysisCopy> {
  if (!courseService) return defaultAnalysisCopy();
  const { wording } = await loadWording(courseService, {
    procedure: "get_options_analysis_content",
    cache: "tarnel-options-analysis-copy-v1",
    // An invitation is no reason to report trouble: it isn't noted.
    request: { largestAnswer: 8192, deadline, send: (...request) => fetch(...request) },
    parse: validateAnalysisCopy,
    pack: (content, source) => ({ source, content }),
    unpack: (stored, origin) => validateAnalysisCopy(storedCopy(origin)(stored)?.content),
  });
  return wording ?? defaultAnalysisCopy();
}

const storedCopy = (origin: string) => exactRecord({ source: oneOf(origin), content: anything });
