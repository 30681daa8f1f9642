/*
 * Turns requests for procedures and tables into SQL and runs it with the rights of the caller. The
 * catalogue is read when the layer opens, and each request is checked against it to build a
 * `Statement`: the SQL, its values, and a `finish` that shapes the answer. `run` executes that
 * statement in a transaction that first takes on the caller's role, claims and clock, so the
 * database's own grants and policies decide what is visible. Names from a request enter the SQL
 * only after they were found in the catalogue, and quoted; bodies and filter values travel as
 * parameters.
 */
import type { Database, Query } from "../../database";
import type { AccessClaims } from "./accessToken";
import { isPlainRecord } from "../../../src/domain/base/schema";
import { fromDatabaseError, restRefusal } from "./refusal";

/** Answers `/rest/v1/…`: every procedure and table of schema public, as the database's own catalogue describes them. */
export type RestLayer = (request: Request, body: string, claims: AccessClaims | undefined) => Promise<Response>;

interface Catalogue {
  procedures: Procedure[];
  tables: { name: string; columns: Record<string, string> }[];
}

/**
 * `types` runs parallel to `parameters`: the same index means the same parameter. The last
 * `optionalParameters` of them have defaults, because PostgreSQL allows defaults only at the end.
 */
interface Procedure {
  name: string;
  parameters: string[];
  types: string[];
  optionalParameters: number;
  readOnly: boolean;
}

const comparisons: Readonly<Record<string, string>> = { eq: "=", neq: "<>", gt: ">", gte: ">=", lt: "<", lte: "<=" };

/** A set clock reaches the database's rules where `followSettableClock` has prepared it. */
export async function openRestLayer(database: Database, clock?: () => number): Promise<RestLayer> {
  // Read once, so a procedure or column that a later migration adds stays unknown until the layer
  // is opened again.
  const catalogue = await readCatalogue(database);

  return async (request, body, claims) => {
    const { pathname, searchParams } = new URL(request.url);
    const [, name = ""] = /^\/rest\/v1\/(?:rpc\/)?([^/]+)$/.exec(pathname) ?? [];
    const statement = pathname.startsWith("/rest/v1/rpc/")
      ? procedureCall(catalogue, name, request.method, body)
      : tableRead(catalogue, name, request.method, searchParams);
    // `finish` runs after the transaction has ended and outside the error translation of `run`, so
    // a refusal that it throws reaches the gateway unchanged.
    const reply = await run(database, request, claims, clock, statement);
    return statement.finish(reply, request.headers.get("accept") ?? "");
  };
}

/** For tests and journeys alone: lets `clock` decide what time the backend's rules see. A hosted database never gets this. */
export async function followSettableClock(database: Database): Promise<void> {
  // `run` writes an empty `app.now` when no clock is set, and a connection that never had the
  // setting yields null. Both fall through to the real `now()`.
  await database.transaction((query) =>
    query(`create or replace function app.now() returns timestamptz language sql stable as $f$
      select coalesce(nullif(current_setting('app.now', true), '')::timestamptz, now())
    $f$`),
  );
}

interface Statement {
  text: string;
  values: unknown[];
  readOnly: boolean;
  finish(reply: string, accept: string): Response;
}

async function run(
  database: Database,
  request: Request,
  claims: AccessClaims | undefined,
  clock: (() => number) | undefined,
  { text, values, readOnly }: Statement,
): Promise<string> {
  // Without claims the role is `anon`. An empty `app.now` stands for the real time, since each
  // value here has to be a string for `set_config`.
  const settings = {
    "request.jwt.claims": JSON.stringify(claims ?? { role: "anon" }),
    "request.headers": JSON.stringify(Object.fromEntries(request.headers)),
    "app.now": clock === undefined ? "" : new Date(clock()).toISOString(),
    transaction_read_only: readOnly ? "on" : "off",
    role: claims?.role ?? "anon",
  };
  try {
    return await database.transaction(async (query: Query) => {
      // The `true` limits the settings to this transaction, so the next request on the same
      // connection doesn't inherit this learner's role or claims. They must therefore be set in
      // the same transaction as the statement, and before it.
      await query("select set_config(key, value, true) from json_each_text($1::text::json)", [
        JSON.stringify(settings),
      ]);
      const [row] = await query<{ reply: string | null }>(text, values);
      return row?.reply ?? "null";
    });
  } catch (error) {
    throw fromDatabaseError(error, claims !== undefined);
  }
}

function procedureCall({ procedures }: Catalogue, name: string, method: string, body: string): Statement {
  if (method !== "POST") throw restRefusal(405, "PGRST101", "Procedures are called with POST.");
  const sent = parseJson(body === "" ? "{}" : body);
  if (!isPlainRecord(sent)) throw restRefusal(400, "PGRST102", "The body must be a JSON object.");
  const names = Object.keys(sent);
  // Overloads are told apart by the names sent: each must be a parameter, and those without a
  // default must be there. With three parameters of which one is optional, `slice(0, 2)` gives the
  // two that can't be left out.
  const procedure = procedures.find(
    ({ parameters, optionalParameters, ...candidate }) =>
      candidate.name === name &&
      names.every((parameter) => parameters.includes(parameter)) &&
      parameters.slice(0, parameters.length - optionalParameters).every((parameter) => names.includes(parameter)),
  );
  if (!procedure) throw restRefusal(404, "PGRST202", `There is no procedure ${name}(${names.join(", ")}).`);

  const called = `public.${quoted(name)}(${names.map((sentName) => `${quoted(sentName)} => sent.${quoted(sentName)}`).join(", ")})`;
  // The catalogue's types let the database itself convert the members of the body. Arguments are
  // passed by name, so the order of members in the body doesn't matter.
  const columns = names.map(
    (sentName) => `${quoted(sentName)} ${procedure.types[procedure.parameters.indexOf(sentName)]}`,
  );
  return {
    text:
      names.length === 0
        ? `select to_json(${called})::text as reply`
        : `select to_json(${called})::text as reply from json_to_record($1::text::json) as sent(${columns.join(", ")})`,
    values: names.length === 0 ? [] : [body],
    readOnly: procedure.readOnly,
    finish: jsonResponse,
  };
}

function tableRead({ tables }: Catalogue, name: string, method: string, search: URLSearchParams): Statement {
  const table = tables.find((candidate) => candidate.name === name);
  if (!table) throw restRefusal(404, "PGRST205", `There is no table ${name}.`);
  if (method !== "GET") throw restRefusal(403, "42501", "Tables can only be read.");
  const column = (wanted: string): string => {
    // `hasOwn` keeps inherited names such as `constructor` from passing as columns.
    if (!Object.hasOwn(table.columns, wanted)) throw restRefusal(400, "42703", `There is no column ${wanted}.`);
    return quoted(wanted);
  };

  const wantedColumns = (search.get("select") ?? "*")
    .split(",")
    .map((wanted) => (wanted === "*" ? "*" : column(wanted)));
  // Named a hundred times, a large column would fill the memory.
  const selected = [...new Set(wantedColumns)];
  const order = (search.get("order") ?? "")
    .split(",")
    .filter(Boolean)
    .map((term) => {
      // `revision.desc` becomes `"revision" desc`; any direction other than `desc` sorts
      // ascending.
      const [by = "", direction = "asc"] = term.split(".");
      return `${column(by)} ${direction === "desc" ? "desc" : "asc"}`;
    });
  const limit = search.get("limit");
  // The limit is put into the SQL text itself, so nothing but digits may pass, and nine of them
  // still fit an integer.
  if (limit !== null && !/^\d{1,9}$/.test(limit)) throw restRefusal(400, "22023", "The limit must be a number.");

  const values: string[] = [];
  const filters = [...search].filter(([key]) => !["select", "order", "limit"].includes(key));
  // Each reads its column anew for every row, and the embedded database answers nobody else meanwhile.
  if (filters.length > 10) throw restRefusal(400, "PGRST100", "There are too many filters.");
  const conditions = filters.map(([key, condition]) => {
    // Only the first dot separates, so `eq.a.b` compares with `a.b`, and the `s` flag admits line
    // breaks in the value. A condition without a dot leaves the comparison empty and is refused
    // below.
    const [, comparison = "", value = ""] = /^(\w+)\.(.*)$/s.exec(condition) ?? [];
    const operator = Object.hasOwn(comparisons, comparison) ? comparisons[comparison] : undefined;
    if (operator === undefined) throw restRefusal(400, "PGRST100", `There is no filter "${comparison}".`);
    // Has to come before `table.columns[key]` is used, because it refuses unknown columns.
    const compared = column(key);
    // Called only for its refusal: the database parses this value when it casts it, so the nesting
    // limit must hold here, too.
    if (table.columns[key]!.startsWith("json")) parseJson(value);
    // Pushed before the condition is built, so that the new length is the placeholder's number:
    // the first filter `owner_id=eq.x` on a uuid column gives `"owner_id" = $1::text::uuid`.
    values.push(value);
    return `${compared} ${operator} $${values.length}::text::${table.columns[key]}`;
  });

  const rows = [
    `select ${selected.join(", ")} from public.${quoted(name)}`,
    conditions.length > 0 && `where ${conditions.join(" and ")}`,
    order.length > 0 && `order by ${order.join(", ")}`,
    limit !== null && `limit ${limit}`,
  ]
    .filter(Boolean)
    .join(" ");
  return {
    text: `select coalesce(json_agg(found), '[]')::text as reply from (${rows}) found`,
    values,
    readOnly: true,
    finish: rowsResponse,
  };
}

function rowsResponse(reply: string, accept: string): Response {
  if (!accept.includes("application/vnd.pgrst.object+json")) return jsonResponse(reply);
  const rows = JSON.parse(reply) as unknown[];
  // No row is refused just as several are.
  if (rows.length !== 1) throw restRefusal(406, "PGRST116", `One row was asked for, ${rows.length} were found.`);
  return Response.json(rows[0]);
}

function jsonResponse(reply: string): Response {
  return new Response(reply, { headers: { "content-type": "application/json" } });
}

/** The embedded database doesn't survive a text that nests thousands of levels deep. */
function parseJson(text: string): unknown {
  try {
    if (depthOf(text) <= 100) return JSON.parse(text);
  } catch {
    // Refused below.
  }
  throw restRefusal(400, "PGRST102", "The text is not JSON, or nests too deep.");
}

/** In the text itself, which the database gets: of two members with one name, `JSON.parse` keeps the second. */
function depthOf(text: string): number {
  let [depth, deepest, isInWords] = [0, 0, false];
  // Brackets within strings don't count, and a backslash there skips the next character, so an
  // escaped quote doesn't end the string. `{"a":[1]}` gives 2, `{"a":"[["}` gives 1.
  for (let index = 0; index < text.length; index += 1) {
    const sign = text[index]!;
    if (sign === '"') isInWords = !isInWords;
    else if (isInWords) index += Number(sign === "\\");
    else if ("[{".includes(sign)) deepest = Math.max(deepest, (depth += 1));
    else if ("]}".includes(sign)) depth -= 1;
  }
  return deepest;
}

function quoted(identifier: string): string {
  return `"${identifier.replaceAll('"', '""')}"`;
}

/**
 * Procedures not marked volatile count as read-only and later run in a read-only transaction.
 * `proargnames` also names output columns, hence the cut at `pronargs`, and it is null where
 * nothing is named, hence the empty array.
 */
function readCatalogue(database: Database): Promise<Catalogue> {
  return database.transaction(async (query) => ({
    procedures: await query<Procedure>(`
      select proname as name, provolatile <> 'v' as "readOnly", pronargdefaults::integer as "optionalParameters",
        coalesce(proargnames[1:pronargs], '{}') as parameters,
        array(select format_type(type, null) from unnest(proargtypes) with ordinality as given(type, place) order by place) as types
      from pg_proc where pronamespace = 'public'::regnamespace and prokind = 'f'`),
    tables: await query<Catalogue["tables"][number]>(`
      select relname as name, json_object_agg(attname, format_type(atttypid, null)) as columns
      from pg_class join pg_attribute on attrelid = pg_class.oid and attnum > 0 and not attisdropped
      where relnamespace = 'public'::regnamespace and relkind in ('r', 'v') group by relname`),
  }));
}
