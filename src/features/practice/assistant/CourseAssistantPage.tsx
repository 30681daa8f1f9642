import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { DraftPage } from "../DraftPage";
import { LocalCourseCoach } from "./LocalCourseCoach";

export function CourseAssistantPage() {
  const translate = useInterfaceText();
  return (
    <DraftPage>
      <Page>
        <PageHeading
          eyebrow="COURSE ASSISTANT"
          title="课程资料助手"
          subtitle="查询课程原文与个人学习进度。"
          back={<PageBackLink to="/tools" />}
          right={<Tag>{translate("本机功能")}</Tag>}
        />
        <LocalCourseCoach />
      </Page>
    </DraftPage>
  );
}
