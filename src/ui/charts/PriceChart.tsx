import {
  BarSeries,
  CandlestickSeries,
  ColorType,
  createChart,
  HistogramSeries,
  type IChartApi,
  LineSeries,
  type Time,
} from "lightweight-charts";
import { useEffect, useRef } from "react";
import { useTextChoice } from "../device/settingsPreferences";
import { useInterfaceText } from "../text/interfaceText";
import { useInterfaceLocale } from "../text/localTime";

export interface PriceBar {
  readonly date: string;
  readonly open: number;
  readonly high: number;
  readonly low: number;
  readonly close: number;
  /** Drawn as columns at the foot of a market chart. */
  readonly volume?: number;
}

export interface PricePoint {
  /** A day such as `2025-01-06`, or seconds since 1970. */
  readonly time: string | number;
  readonly value: number;
}

/** The chart is built anew when another list comes in, so keep the list between renders. */
type Prices =
  | { readonly as: "line"; readonly prices: readonly PricePoint[] }
  | { readonly as: "bars" | "candles"; readonly prices: readonly PriceBar[] };

/** Lessons show a still picture, market pages a chart that can be moved and zoomed and marks the last price. */
const looks = {
  lesson: { height: 190, up: "#27a879", down: "#d96a72", lineWidth: 3, moves: false, marksLast: false },
  market: { height: 300, up: "#15916c", down: "#db5267", lineWidth: 2, moves: true, marksLast: true },
} as const;

type Look = (typeof looks)[keyof typeof looks];
type PriceChartProps = Prices & {
  /** What the chart shows, in words. */
  label: string;
  look: keyof typeof looks;
};

const accent = "#6258ed";
const dollars = new Intl.NumberFormat("en-US", { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/** Prices over time. Its colours are made for a white plate in both themes. */
export function PriceChart({ label, look, as, prices }: PriceChartProps) {
  const container = useRef<HTMLDivElement>(null);
  const locale = useInterfaceLocale();
  const choose = useTextChoice();

  const translate = useInterfaceText();
  const course = courseOf({ as, prices } as Prices).map(([text, ...values]) => translate(text, ...values));

  useEffect(() => {
    const chart = drawChart(container.current!, { as, prices } as Prices, looks[look], locale);
    return () => chart.remove();
  }, [as, prices, look, locale]);

  return (
    <div style={{ position: "relative" }}>
      <div ref={container} style={{ height: looks[look].height }} aria-hidden="true" />
      {/* Lies over the chart, because the maker's mark in it is a link, and a picture holds none. */}
      <div
        role="img"
        aria-label={[label, ...course].join(choose("；", "; "))}
        style={{ position: "absolute", inset: 0, pointerEvents: "none" }}
      />
    </div>
  );
}

/** For those who don't see the line: where it begins and ends, and how far it goes between. */
function courseOf({ as, prices }: Prices): (readonly [text: string, ...values: string[]])[] {
  const days =
    as === "line"
      ? prices.map(({ time, value }) => ({ day: dayOf(time), low: value, high: value, close: value }))
      : prices.map(({ date, ...bar }) => ({ day: date, ...bar }));
  const [first, last] = [days[0], days.at(-1)];
  if (!first || !last) return [];
  const low = Math.min(...days.map((day) => day.low));
  const high = Math.max(...days.map((day) => day.high));
  return [
    ["{0} 为 {1}，{2} 为 {3}", first.day, dollars.format(first.close), last.day, dollars.format(last.close)],
    ["最低 {0}，最高 {1}", dollars.format(low), dollars.format(high)],
  ];
}

function dayOf(time: string | number): string {
  return typeof time === "string" ? time : new Date(time * 1000).toISOString().slice(0, 10);
}

function drawChart(container: HTMLElement, { as, prices }: Prices, look: Look, locale: string): IChartApi {
  const chart = createChart(container, {
    autoSize: true,
    layout: {
      background: { type: ColorType.Solid, color: "#ffffff" },
      textColor: "#777d91",
      fontFamily: getComputedStyle(container).fontFamily,
      fontSize: 10,
      attributionLogo: true,
    },
    localization: { locale, dateFormat: "yyyy-MM-dd", priceFormatter: (price: number) => dollars.format(price) },
    grid: { vertLines: { color: "#f1f2f6" }, horzLines: { color: "#eceef3" } },
    // The foot belongs to the volume and the maker's mark.
    rightPriceScale: {
      borderVisible: false,
      minimumWidth: 42,
      scaleMargins: { top: 0.08, bottom: 0.23 },
      entireTextOnly: true,
    },
    timeScale: {
      borderVisible: false,
      timeVisible: prices.some((price) => "time" in price && typeof price.time === "number"),
      secondsVisible: false,
      // The first and the last date stand whole beside the edges, which prices don't leave.
      fixLeftEdge: true,
      fixRightEdge: true,
      // Turning the phone neither cuts prices off nor leaves a gap.
      lockVisibleTimeRangeOnResize: true,
    },
    crosshair: { vertLine: { labelBackgroundColor: accent }, horzLine: { labelBackgroundColor: accent } },
    // A finger that moves up or down means the page.
    handleScroll: look.moves && { vertTouchDrag: false },
    handleScale: look.moves,
  });
  // The maker's mark is part of the picture, so the keyboard doesn't stop at it.
  container.querySelector("a")?.setAttribute("tabindex", "-1");

  const last = { priceLineVisible: look.marksLast, lastValueVisible: look.marksLast };
  const { up, down, lineWidth } = look;

  if (as === "line") {
    const line = chart.addSeries(LineSeries, { color: accent, lineWidth, ...last });
    line.setData(prices.map(({ time, value }) => ({ time: time as Time, value })));
  } else {
    const bars =
      as === "bars"
        ? chart.addSeries(BarSeries, { upColor: up, downColor: down, thinBars: false, ...last })
        : chart.addSeries(CandlestickSeries, {
            upColor: up,
            downColor: down,
            wickUpColor: up,
            wickDownColor: down,
            borderVisible: false,
            ...last,
          });
    bars.setData(prices.map(({ date, open, high, low, close }) => ({ time: date, open, high, low, close })));
    if (prices.some(({ volume }) => volume !== undefined)) drawVolume(chart, prices, look);
  }
  chart.timeScale().fitContent();
  return chart;
}

function drawVolume(chart: IChartApi, prices: readonly PriceBar[], { up, down }: Look): void {
  const columns = chart.addSeries(HistogramSeries, {
    priceFormat: { type: "volume" },
    priceScaleId: "",
    priceLineVisible: false,
    lastValueVisible: false,
  });
  columns.priceScale().applyOptions({ scaleMargins: { top: 0.82, bottom: 0 } });
  const translucent = "50";
  columns.setData(
    prices.map(({ date, open, close, volume = 0 }) => ({
      time: date,
      value: volume,
      color: (close >= open ? up : down) + translucent,
    })),
  );
}
