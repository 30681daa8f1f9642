/*
 * Shows a list of common questions that open to their answers, and a request for problem reports
 * with a mail link. Each text is written in Chinese and English side by side, and one of the two
 * is picked during rendering. The contact address comes from the built settings.
 */
import { settings } from "../../../platform/settings/builtSettings";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";

export function FrequentQuestions() {
  const choose = useTextChoice();
  // Built inside the component because the wording depends on the hook above. The question doubles
  // as React key, so no two may read the same in either language.
  const questions = [
    [
      choose("忘记密码怎么办？", "How do I reset my password?"),
      choose(
        "在邮箱登录页选择「忘记密码？」，再按邮件中的提示设置新密码。",
        "On the email sign-in page, choose “Forgot password?” and follow the email.",
      ),
    ],
    [
      choose("在哪里查看学习进度？", "Where can I see my progress?"),
      choose("打开「我的」，在「学习进度」中查看。", "Open Profile and look under Learning progress."),
    ],
    [
      choose("模拟买卖会扣真钱吗？", "Does simulated trading cost real money?"),
      choose(
        "不会。模拟交易使用虚拟资金，只记入练习账本。",
        "No. Simulated trades use virtual funds and only change your paper account.",
      ),
    ],
  ];
  return (
    <div>
      {questions.map(([question, answer]) => (
        <Details key={question} summary={question}>
          <p className="secondary">{answer}</p>
        </Details>
      ))}
    </div>
  );
}

export function SupportContact() {
  const choose = useTextChoice();
  const { supportContact } = settings;
  return (
    <>
      <p className="secondary">
        {choose(
          "请写下遇到的问题，以及它出现在哪个页面。不要附上密码或验证码。",
          "Tell us what went wrong, and on which page. Leave out passwords and codes.",
        )}
      </p>
      <Button to={`mailto:${supportContact}`}>{supportContact}</Button>
    </>
  );
}
