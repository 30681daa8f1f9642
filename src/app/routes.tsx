import { useSearchParams } from "react-router";
import { lazyComponent } from "../ui/primitives/lazyComponent";
import { type RoutePage, type TabId, core, onDemand, redirect } from "./routePage";

/** Stands in the shell for learners, and alone in the window for guests and for whoever chooses a new password. */
export const LearnerAccountPage = lazyComponent(
  "LearnerAccountPage",
  () => import("../features/account/LearnerAccountPage"),
);

/** A learner without a network is led here, to what waits to be synced. */
const account: RoutePage = {
  Page: LearnerAccountPage,
  fetch: () => Promise.all([LearnerAccountPage.fetch(), import("../features/account/SignedInAccountHome")]),
  isCore: true,
};
const profileSettings = core("ProfileSettingsPage", () => import("../features/account/profile/ProfileSettingsPage"));

const cloudPaper = onDemand(
  "CloudPaperWorkspace",
  () => import("../features/market/teachingAccount/CloudPaperWorkspace"),
);

/** Pages that fill the window by themselves, with a `main` of their own. */
export const entryPages = {
  questionnaire: core("EntryScreen", () => import("../features/onboarding/EntryScreen")),
  savePlan: onDemand("LearningPlanSavePrompt", () => import("../features/onboarding/LearningPlanSavePrompt")),
};

/**
 * The pages inside the shell: under each tab its addresses, and what they show. Whatever sets a page apart stands with it.
 */
export const pages = {
  learn: {
    "/": redirect("/learn"),
    "/learn": core("LearningHome", () => import("../features/lessons/LearningHome"), {
      mark: "is-learning-home",
      courseNotice: "compact",
    }),
    "/learning": core("PublishedCourseLibrary", () => import("../features/lessons/PublishedCourseLibrary"), {
      courseNotice: "full",
    }),
    "/learning/notebook": redirect("/learn"),
    "/learning/cloud-notebook": redirect("/learn"),
    "/learning/selection-copies": onDemand(
      "SelectionCopyLibrary",
      () => import("../features/settings/SelectionCopyLibrary"),
      { courseNotice: "full" },
    ),
    "/learning/pending-time": onDemand("PendingStudyTime", () => import("../features/settings/PendingStudyTime"), {
      courseNotice: "full",
    }),
    "/learning/time-archive": onDemand(
      "StudyReceiptInspector",
      () => import("../features/settings/StudyReceiptInspector"),
      { courseNotice: "full" },
    ),
    "/learning-cards": core("LearningCardsPage", () => import("../features/growth/LearningCardsPage")),
    "/courses": redirect("/learning"),
    "/courses/:courseId": core("CourseOverview", () => import("../features/lessons/CourseOverview"), {
      courseNotice: "full",
    }),
    "/lesson/:lessonId": core("LessonScreen", () => import("../features/lessons/LessonScreen"), {
      frame: "lesson",
      mark: "is-lesson-session",
      courseNotice: "compact",
    }),
  },
  tools: {
    "/tools": core("ToolsHomePage", () => import("../features/tools/ToolsHomePage")),
    "/tools/analyze": core("OptionsAnalysisPage", () => import("../features/options/OptionsAnalysisPage")),
    "/tools/coming-soon/:feature": core("ToolComingSoonPage", () => import("../features/options/ToolComingSoonPage")),
    "/tools/options-labs/payoff-sandbox": core(
      "BeginnerPayoffLab",
      () => import("../features/options/beginner/BeginnerPayoffLab"),
    ),
    "/tools/options-labs/price-change": core(
      "BeginnerPriceLab",
      () => import("../features/options/beginner/BeginnerPriceLab"),
    ),
    "/tool/options-sandbox": core("OptionsSandbox", () => import("../features/options/sandbox/OptionsSandbox"), {
      loading: "正在载入本地期权学习工具…",
    }),
    "/tool/analyzer": core("PriceScenarioPage", () => import("../features/practice/lab/PriceScenarioPage")),
    "/tool/patterns": core("TrendAveragesPage", () => import("../features/practice/lab/TrendAveragesPage")),
    "/tool/simulator": core("RuleSimulatorPage", () => import("../features/practice/lab/RuleSimulatorPage")),
    "/tool/mentor": core("CourseAssistantPage", () => import("../features/practice/assistant/CourseAssistantPage")),
    "/tool/decision-practice": core(
      "DecisionPracticePage",
      () => import("../features/practice/decision/DecisionPracticePage"),
    ),
    "/calculators": core(
      "CalculatorDirectoryPage",
      () => import("../features/practice/calculators/CalculatorDirectoryPage"),
    ),
    "/calculators/:kind": core("CalculatorsPage", () => import("../features/practice/calculators/CalculatorsPage")),
    "/bots": onDemand("BotsPage", () => import("../features/services/BotsPage")),
    "/bots/:botId": onDemand("BotDetails", () => import("../features/services/BotDetails")),
    "/challenge": onDemand("ChallengePage", () => import("../features/services/ChallengePage"), { motion: "none" }),
    "/preferences/bots": onDemand("BotPreferencesPage", () => import("../features/services/BotPreferencesPage")),
    // Practice that a lesson sends the learner to belongs to learning.
    "/practice": core("CourseToolPracticePage", () => import("../features/practice/teaching/CourseToolPracticePage"), {
      tab: (query) => query.has("lesson") && "learn",
    }),
    "/practice/results": core(
      "PracticeResultLibraryPage",
      () => import("../features/practice/teaching/PracticeResultLibraryPage"),
    ),
    "/lab/tasks": onDemand("LabTasksRoute", () => import("../features/services/lab/LabTasksRoute")),
    "/discover": onDemand("ReplicaPage", () => import("../features/onboarding/ReplicaPage")),
    "/discover/:page": onDemand("ReplicaPage", () => import("../features/onboarding/ReplicaPage")),
    "/discover/catalog": onDemand("DiscoverCatalog", () => import("../features/onboarding/ReplicaPage")),
    "/discover/compound": redirect("/calculators/compound"),
    "/discover/savings": redirect("/calculators/savings"),
    "/discover/retirement": redirect("/calculators/retirement"),
    "/discover/social-security": redirect("/calculators/social-security"),
  },
  portfolio: {
    "/portfolio": core("PortfolioPage", () => import("../features/market/PortfolioPage")),
    "/portfolio/options": core("OptionPaperTradingPage", () => import("../features/market/OptionPaperTradingPage"), {
      blocks: () => import("../features/market/CurrentOptionsPanel"),
    }),
    "/portfolio/orders": core("PaperOrderHistoryPage", () => import("../features/market/PaperOrderHistoryPage")),
    "/portfolio/ledger": core("PaperLedgerPage", () => import("../features/market/funding/PaperLedgerPage")),
    "/portfolio/cloud": cloudPaper,
    "/paper-account": cloudPaper,
    "/market": onDemand("MarketPage", () => import("../features/market/watch/MarketPage"), { guests: "pages" }),
    "/assets": core("PaperMarketPage", () => import("../features/market/PaperMarketPage")),
    "/asset/:symbol": core("AssetDetailPage", () => import("../features/market/AssetDetailPage")),
    "/paper-order/:symbol": core("PaperOrderPage", () => import("../features/market/PaperOrderPage")),
  },
  leaderboard: {
    "/leaderboard": core("LeaderboardPage", () => import("../features/growth/LeaderboardPage")),
  },
  profile: {
    "/profile": core("ProfileOverviewPage", () => import("../features/account/profile/ProfileOverviewPage")),
    "/profile/edit": core("ProfileEditPage", () => import("../features/account/profile/ProfileEditPage"), {
      frame: "alone",
    }),
    "/profile/settings": { Page: ProfileSettings },
    "/profile/activity-settings": profileSettings,
    "/study-calendar": core("StudyCalendarPage", () => import("../features/growth/StudyCalendarPage")),
    "/history": core("ToolHistoryPage", () => import("../features/practice/records/ToolHistoryPage")),
    "/records": core("PracticeRecordIndexPage", () => import("../features/practice/records/PracticeRecordIndexPage")),
    "/rewards": core("RewardsPage", () => import("../features/rewards/RewardsPage"), {
      blocks: () => import("../features/market/funding/TaskFundingPanel"),
    }),
    "/achievements": core("AchievementsPage", () => import("../features/growth/AchievementsPage"), {
      frame: "alone",
      mark: "is-achievements",
    }),
    "/growth": onDemand("GrowthPage", () => import("../features/growth/GrowthPage")),
    "/settings": core("LearningSettingsPage", () => import("../features/settings/LearningSettingsPage")),
    "/help": core("HelpPrivacyPage", () => import("../features/settings/HelpPrivacyPage")),
    "/help/local-data": core("LocalDataPage", () => import("../features/settings/LocalDataPage")),
    "/account": { ...account, guests: "accountEntry" },
    "/account/settings": account,
    "/account/settings/:section": account,
  },
} satisfies Record<TabId, Readonly<Record<string, RoutePage>>>;

const accountSettings = redirect("/account/settings");

/** Name and portrait are still edited here. All other settings have moved to the account. */
function ProfileSettings() {
  const [query] = useSearchParams();
  const { Page } = ["name", "avatar"].includes(query.get("edit") ?? "") ? profileSettings : accountSettings;
  return <Page />;
}
