import { useEffect, useState } from "react";
import { Outlet, RouterProvider, createBrowserRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { type RenderResult, render } from "vitest-browser-react";
import { usePortion } from "../primitives/usePortion";
import { BackControl } from "./BackControl";
import { BackLink } from "./BackLink";
import type { NavigationRecord } from "./navigationRecord";
import { NavigationScopeContext } from "./navigationScope";
import { OriginLink } from "./OriginLink";
import { ScrollRestorer } from "./ScrollRestorer";
import { useQueryParameter } from "./useQueryParameter";

const testPage = location.href;
const address = () => location.pathname + location.search;
const aFewFrames = async () => {
  for (const _ of "four") await new Promise(requestAnimationFrame);
};
let router: ReturnType<typeof createBrowserRouter>;
let screen: RenderResult;

function Shell() {
  const [epoch, setEpoch] = useState(1);
  return (
    <NavigationScopeContext value={`learner:${epoch}`}>
      <ScrollRestorer />
      <main id="main-content" tabIndex={-1}>
        <Outlet />
        <button onClick={() => setEpoch(epoch + 1)}>Reset</button>
      </main>
    </NavigationScopeContext>
  );
}

function List() {
  return (
    <div style={{ padding: "1500px 0" }}>
      <OriginLink id="course" to="/course">
        Course
      </OriginLink>
    </div>
  );
}

/** Its link stands in a bar that stays in view, above rows that come in portions. */
function Market() {
  const [rows, more] = usePortion(Array.from({ length: 250 }, (_, index) => index));
  return (
    <>
      <OriginLink id="share" to="/course" style={{ position: "fixed", top: 0 }}>
        Share
      </OriginLink>
      <div style={{ height: rows.length * 30 }}>{more}</div>
    </>
  );
}

function Course() {
  return (
    <>
      <BackLink fallback="/profile" />
      <OriginLink to="/course">This course</OriginLink>
      <OriginLink to="/lesson">Lesson</OriginLink>
      <OriginLink to="/learning">Course list</OriginLink>
    </>
  );
}

function Filtered() {
  const [, setFilter] = useQueryParameter("filter");
  useEffect(() => () => setFilter("late"), [setFilter]);
  return "Filtered";
}

/** Completes its own address at once. */
function Calendar() {
  const [month, setMonth] = useQueryParameter("month");
  useEffect(() => {
    if (month === null) setMonth("2027-01");
  }, [month, setMonth]);
  return <List />;
}

async function open(path: string, state: object | null = null) {
  history.replaceState(state, "", path);
  const children = [
    { path: "/learning", element: <List /> },
    { path: "/course", element: <Course /> },
    { path: "/lesson", element: <BackControl to="/tools">Tools</BackControl> },
    { path: "/filtered", element: <Filtered /> },
    { path: "/calendar", element: <Calendar /> },
    { path: "/market", element: <Market /> },
    { path: "*", element: "Elsewhere" },
  ];
  router = createBrowserRouter([{ element: <Shell />, children }]);
  screen = await render(<RouterProvider router={router} />);
  // Pages scroll to their place in the first frame.
  await aFewFrames();
}

const press = async (name: string) => {
  await screen.getByRole("link", { name, exact: true }).click();
  await aFewFrames();
};

afterEach(() => {
  router.dispose();
  history.replaceState(null, "", testPage);
});

test("back leads to the same place of the page one came from, with what was pressed in focus", async () => {
  await open("/learning?tab=mini");
  const link = () => document.getElementById("course")!;
  link().scrollIntoView({ block: "center" });
  await aFewFrames();
  const { top } = link().getBoundingClientRect();
  const entries = history.length;

  await press("Course");
  expect([scrollY, document.activeElement?.id]).toEqual([0, "main-content"]);
  await press("This course");
  await press("返回学习目录");
  await expect.poll(() => document.activeElement?.id).toBe("course");
  expect(address()).toBe("/learning?tab=mini");
  expect(link().getBoundingClientRect().top).toBeCloseTo(top, 0);
  expect(history.length).toBe(entries + 1);
});

test("a page that completes its own address begins at its top, too", async () => {
  await open("/learning");
  scrollTo(0, 900);
  await aFewFrames();
  await router.navigate("/calendar");
  await aFewFrames();
  expect([address(), scrollY]).toEqual(["/calendar?month=2027-01", 0]);
  await router.navigate(-1);
  await expect.poll(() => scrollY).toBe(900);
});

test("a list has all rows again that the learner had asked for, and its place", async () => {
  await open("/market");
  await screen.getByRole("button", { name: "显示更多" }).click();
  scrollTo(0, 5000);
  await press("Share");
  expect(scrollY).toBe(0);
  history.back();
  await expect.poll(() => scrollY).toBe(5000);
});

test("an address can name a part of its page", async () => {
  await open("/lesson");
  await router.navigate("/learning#course");
  await expect.poll(() => document.getElementById("course")?.getBoundingClientRect().top).toBeCloseTo(84, 0);
  await router.navigate("/learning");
  await expect.poll(() => scrollY).toBe(0);
});

test("after a reload the way back still has all its steps, in the place of the pages left", async () => {
  const page = { version: 1, scope: "learner:1", key: "gone", y: 700, index: 2 } as const;
  const list: NavigationRecord = { ...page, path: "/learning" };
  const course: NavigationRecord = { ...page, path: "/course", y: 0, index: 3, parent: list };
  await open("/lesson", { idx: 4, key: "here", usr: { navigationOrigin: course } });
  const entries = history.length;
  await press("返回上一页");
  expect(address()).toBe("/course");
  await press("返回学习目录");
  expect(address()).toBe("/learning");
  await expect.poll(() => scrollY).toBe(700);
  expect(history.length).toBe(entries);
});

test("records from before a reset lead nowhere, and the page where it happens stays where it is", async () => {
  await open("/course");
  await press("Course list");
  const reset = screen.getByRole("button", { name: "Reset" });
  await reset.click();
  const place = scrollY;
  await aFewFrames();
  expect([scrollY, document.activeElement]).toEqual([place, reset.element()]);
  expect(place).toBeGreaterThan(1000);
  await press("Course");
  await reset.click();
  await press("返回我的");
  expect(address()).toBe("/profile");
});

test("a filter that is taken back doesn't throw the learner to the old place again", async () => {
  const list = { version: 1, scope: "learner:1", key: "gone", path: "/learning", y: 700, index: null };
  await open("/course", { idx: 1, key: "here", usr: { navigationOrigin: list } });
  await press("返回学习目录");
  await expect.poll(() => scrollY).toBe(700);
  window.scrollTo(0, 200);
  for (const search of ["?q=a", ""]) {
    await router.navigate({ search }, { replace: true, state: router.state.location.state });
    await aFewFrames();
  }
  expect(scrollY).toBe(200);
});

test("the learner's own scrolling ends the search for the old place", async () => {
  const y = 5000;
  const list = { version: 1, scope: "learner:1", key: "gone", path: "/learning", y, index: null };
  await open("/course", { idx: 1, key: "here", usr: { navigationOrigin: list } });
  await press("返回学习目录");
  expect(scrollY).toBeGreaterThan(1000);
  window.dispatchEvent(new WheelEvent("wheel"));
  window.scrollTo(0, 10);
  await aFewFrames();
  expect(scrollY).toBe(10);
});

test("a back link opens in a new tab when asked to", async () => {
  await open("/course");
  const leftToBrowser: boolean[] = [];
  const keepTab = (event: Event) => {
    leftToBrowser.push(!event.defaultPrevented);
    event.preventDefault();
  };
  window.addEventListener("click", keepTab, { once: true });
  await userEvent.keyboard("{Control>}");
  await press("返回我的");
  await userEvent.keyboard("{/Control}");
  expect(leftToBrowser).toEqual([true]);
  expect(address()).toBe("/course");
});

test("a page that is being left doesn't put its address over the next one's", async () => {
  await open("/learning");
  await router.navigate("/filtered");
  await expect.element(screen.getByText("Filtered")).toBeVisible();
  history.back();
  await expect.element(screen.getByRole("link", { name: "Course" })).toBeVisible();
  await aFewFrames();
  expect(address()).toBe("/learning");
});
