import type { LearnerStateDocument } from "../../domain/learner/learnerDocument";
import type { LearnerStore, WriteOptions } from "../learnerStore";

/** For updaters that answer more than the document. Nothing when the write wasn't committed. */
export async function writeStep<Step extends { readonly document: LearnerStateDocument }>(
  store: LearnerStore,
  take: (document: LearnerStateDocument) => Step,
  options?: WriteOptions,
): Promise<Step | undefined> {
  let step: Step | undefined;
  const isWritten = await store.write((document) => {
    step = take(document);
    return step.document;
  }, options);
  return isWritten ? step : undefined;
}
