import { useState } from "react";
import type { LabTaskInput } from "../../../domain/services/labTask";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { BeginTask } from "./BeginTask";

export type LabFormProps = {
  /** The learner knows what these tasks are. */
  isUnderstood: boolean;
  /** They do, and nothing else is under way. */
  mayBegin: boolean;
  onSubmit: (input: LabTaskInput) => Promise<void>;
};

/** Lets the service look for an answer in the published courses. */
export function RetrievalForm({ isUnderstood, mayBegin, onSubmit }: LabFormProps) {
  const translate = useInterfaceText();
  const [question, setQuestion] = useState("");
  const canSubmit = mayBegin && question.trim() !== "";
  return (
    <form
      className="stack"
      onSubmit={(event) => {
        event.preventDefault();
        if (canSubmit) void onSubmit({ kind: "coach-retrieval", question });
      }}
    >
      <p className="note">
        {translate(
          "仅服务端当前可访问且已发布的课程参与检索；浏览器不能自行提交引用或私有草稿。没有依据时明确返回未检索到。",
        )}
      </p>
      <TextField
        label={translate("问题或关键词")}
        icon="search"
        maxLength={160}
        autoComplete="off"
        value={question}
        onChange={setQuestion}
      />
      <BeginTask disabled={!canSubmit} isUnderstood={isUnderstood}>
        {translate("创建检索任务")}
      </BeginTask>
    </form>
  );
}
