/** A share that sample prices are made for. The ticker is real; of the rest, only the size is about right. */
export interface Share {
  readonly symbol: string;
  /** The price in dollars that it wanders around. */
  readonly price: number;
  /** Shares traded on an ordinary day, in millions. */
  readonly volume: number;
  readonly group: ShareGroup;
}

/** Shares that rise and fall together. */
export interface ShareGroup {
  readonly name: string;
  /** Percent a year. */
  readonly volatility: number;
  /** How much of the market's moves they go along with. */
  readonly beta: number;
  /** Holds so many shares that no single report moves it. */
  readonly isFund?: boolean;
}

export const shares: readonly Share[] = [
  ...group(
    { name: "index funds", volatility: 15, beta: 1, isFund: true },
    `SPY 571 62 VOO 525 6 IVV 574 5 VTI 282 4 DIA 421 3 IWM 219 28 RSP 178 6 VT 119 2 VTV 173 2 SCHD 28.1 13 VYM 128 1.5
    XLF 45.2 38 XLV 153 8 XLI 134 9 XLE 88.6 15 XLP 83.1 12 XLU 80.4 11 XLB 95.3 5 XLRE 44.2 5 KRE 57.1 12 VNQ 96.4 4`,
  ),
  ...group(
    { name: "growth funds", volatility: 20, beta: 1.25, isFund: true },
    "QQQ 489 36 VUG 383 1 XLK 226 6 XLC 90.2 5 XLY 198 4 SMH 248 7 SOXX 229 3 IGV 89.4 4 XBI 98.7 9 ARKK 47.5 9",
  ),
  ...group(
    { name: "funds abroad", volatility: 17, beta: 0.7, isFund: true },
    "EFA 82.9 14 VEA 52.3 9 EEM 45.1 27 VWO 47.6 9 VXUS 64.3 4 EWJ 71.2 6 EWZ 29.3 22 INDA 57.9 5 FXI 31.2 33 KWEB 31.6 19",
  ),
  ...group(
    { name: "bond funds", volatility: 6, beta: 0.05, isFund: true },
    "BND 74.6 6 AGG 100.5 8 TLT 96.2 36 IEF 97.4 7 SHY 82.9 4 LQD 111.8 25 HYG 79.8 37 MUB 108.3 3 TIP 110.2 2 EMB 92.8 6",
  ),
  ...group(
    { name: "metal funds", volatility: 17, beta: 0.1, isFund: true },
    "GLD 246 8 IAU 50.3 6 SLV 28.9 19 GDX 40.1 20 PPLT 90.4 0.2 CPER 27.6 0.3",
  ),
  ...group(
    { name: "platforms", volatility: 27, beta: 1.15 },
    `AAPL 184.32 54 MSFT 421.08 21 GOOGL 168 26 GOOG 170 18 AMZN 188 38 META 563 13 NFLX 94.2 35 ORCL 168 8 CRM 281 6
    ADBE 409 3 IBM 221 4 CSCO 52.6 18 ACN 303 2.5 INTU 633 1.3 UBER 76.4 18 BKNG 4102 0.2 ADP 283 1.6 PYPL 67.8 11 EBAY 64.7 5
    SHOP 98.3 8 SPOT 468 1.6 ABNB 131 5 DASH 174 4`,
  ),
  ...group(
    { name: "chips", volatility: 44, beta: 1.6 },
    `NVDA 138.25 248 AMD 158 45 AVGO 272 24 QCOM 159 8 TXN 183 6 MU 106 19 AMAT 181 6 LRCX 91.3 10 KLAC 772 0.9 ADI 219 3
    MRVL 71.6 12 NXPI 208 2 ON 51.9 7 MCHP 59.2 7 ASML 792 1.4 TSM 202 14 ARM 134 7 INTC 22.9 62 SMCI 41.5 48 WDC 67.8 5
    STX 118 2.5 DELL 118 8 HPQ 28.4 7 HPE 20.3 15`,
  ),
  ...group(
    { name: "software", volatility: 40, beta: 1.35 },
    `PANW 178 6 CRWD 384 4 FTNT 87.2 5 ZS 211 2 DDOG 126 4 NET 121 4 SNOW 164 6 MDB 228 1.6 TEAM 191 2 WDAY 242 2.4 OKTA 94.1 2
    TWLO 105 3 ZM 75.8 3 DOCU 76.9 2.5 ADSK 286 1.3 SNPS 493 1 CDNS 290 1.6 TTD 70.5 8 PINS 32.3 9 SNAP 9.6 24 RBLX 84.1 7
    TTWO 213 1.5 U 24.6 10`,
  ),
  ...group(
    { name: "banks and insurers", volatility: 23, beta: 1 },
    `JPM 251 9 BAC 42.8 36 WFC 71.7 17 C 72.4 13 GS 597 2.1 MS 124 6 SCHW 78.9 10 USB 45.7 8 PNC 184 2 TFC 42.6 8 COF 189 2.6
    AXP 291 2.5 BLK 979 0.6 BX 153 3.6 KKR 130 3.5 V 325 6 MA 534 2.6 BRK.B 480 3.5 PGR 254 2.6 CB 288 1.6 AIG 78.2 4 MET 80.5 3
    CME 251 2 ICE 167 2.7 SPGI 507 1.2`,
  ),
  ...group(
    { name: "medicine", volatility: 24, beta: 0.6 },
    `LLY 786 3 UNH 385 7 JNJ 162 7 ABBV 192 5 MRK 89 11 PFE 25.9 34 TMO 508 1.5 ABT 128 5 DHR 208 3 AMGN 292 2.2 ISRG 511 1.4
    BMY 49.7 12 GILD 103.8 6 VRTX 445 1.2 REGN 601 0.8 CVS 65.9 9 CI 306 1.5 HCA 366 1.1 MDT 88 6 SYK 381 1.2 BSX 98.8 6 ZTS 155 2.5
    MRNA 27.8 11 NVO 69 9 AZN 74.9 5`,
  ),
  ...group(
    { name: "everyday goods", volatility: 17, beta: 0.5 },
    `PG 163 6 KO 69.9 13 PEP 142 7 WMT 94.8 16 COST 957 1.9 PM 161 5 MO 59 9 MDLZ 63.7 7 CL 89 4 KMB 132 1.8 GIS 53.9 4 KHC 28.1 10
    STZ 178 1.8 KDP 33.5 8 MNST 60.2 6 HSY 172 1.6 KR 66.3 5 SYY 75.1 2.6 EL 79.7 3.6 DG 104 4 T 27 34 VZ 42.9 17 TMUS 236 4`,
  ),
  ...group(
    { name: "shops and travel", volatility: 29, beta: 1.1 },
    `HD 385 3 LOW 241 2.3 MCD 304 3 SBUX 87.5 9 NKE 70.4 12 TJX 127 5 TGT 106 5 ROST 145 2 LULU 221 3 ULTA 439 1 CMG 50.6 13 YUM 146 2
    BBY 73 3 ETSY 55.5 4 CHWY 37.3 7 DIS 106.2 9 CMCSA 33.8 20 MAR 259 1.5 HLT 251 1.5 RCL 247 2.6 CCL 24.5 22 DAL 50.8 8 UAL 82.1 7
    AAL 11.9 35 LUV 31.6 8 EXPE 178 1.8 MGM 34.1 4 DKNG 38.2 9 F 10.9 62 GM 49.8 12`,
  ),
  ...group(
    { name: "industry", volatility: 24, beta: 1.05 },
    `GE 209 5 CAT 371 3 HON 217 3 UNP 231 2.5 RTX 131 5 LMT 475 1.3 BA 182 8 DE 457 1.4 UPS 101 6 FDX 244 1.8 NOC 498 0.8 GD 272 1
    ETN 321 2.3 EMR 119 3 MMM 147 3.5 CSX 31.5 13 WM 226 1.7 CMI 334 0.8 CARR 68.5 5 VRT 109 8 GEV 355 2.6 LIN 457 1.8 SHW 352 1.4
    FCX 40.9 13 NEM 53.5 9 NUE 130 1.7 DOW 30.6 9 ALB 74.7 3.6 AA 32.6 6`,
  ),
  ...group(
    { name: "energy and power", volatility: 23, beta: 0.75 },
    `XOM 111 15 CVX 147 8 COP 95 7 EOG 119 3 SLB 36.9 13 MPC 163 2.6 PSX 121 2.8 VLO 135 3 OXY 44.5 10 WMB 57.7 7 KMI 27.1 13
    HAL 24 11 DVN 34.1 8 FANG 146 2 LNG 230 1.7 SHEL 69 4 BP 31.4 9 NEE 74.5 10 DUK 117 3 SO 89.2 4 D 56.8 4 CEG 270 3 VST 148 6
    PCG 15.8 18 AMT 203 2.3 PLD 110 3.6 EQIX 828 0.5 O 56.4 6`,
  ),
  ...group(
    { name: "fast movers", volatility: 58, beta: 1.7 },
    `TSLA 262 84 PLTR 97.2 75 COIN 248 9 HOOD 53.4 27 SOFI 14.9 51 AFRM 56.8 7 RIVN 12.2 34 LCID 22.5 8 NIO 4.7 55 GME 24.9 9
    AMC 3.1 12 MARA 15.2 42 RIOT 10.4 27 MSTR 319 14 ENPH 43 8 FSLR 169 2.5 CVNA 254 3.5 PTON 6.7 14 IONQ 32.7 20 JOBY 8 16
    RKLB 25.7 22 BABA 116 20 JD 35 14 PDD 115 11 BIDU 90 4`,
  ),
];

function group(shared: ShareGroup, table: string): Share[] {
  const entries = table.matchAll(/(\S+) ([\d.]+) ([\d.]+)/g);
  return Array.from(entries, ([, symbol = "", price, volume]) => ({
    symbol,
    price: Number(price),
    volume: Number(volume),
    group: shared,
  }));
}
