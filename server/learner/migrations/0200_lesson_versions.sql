-- Every version of every lesson that learners may send records of. A script registers new ones with each release; none is
-- ever changed or taken away, since a device may come back after a long time with records of an old version.
create table app.lesson_versions (
  course_id text not null,
  lesson_id text not null,
  content_version text not null check (content_version ~ '^(managed:[1-9][0-9]{0,8}|bundled:[a-f0-9]{64})$'),
  -- The version in which the course backend published the whole course; null for lessons built into the application.
  course_version integer generated always as (substring(content_version from '^managed:([0-9]+)$')::integer) stored,
  step_count integer not null,
  -- [{id, kind, choices, answer}] and [{label, answer}]; an answer to a question is always a list.
  questions jsonb not null,
  matching jsonb not null,
  -- Ids of the lessons to complete first.
  requires text[] not null,
  -- Pays XP, and is complete only when every question and every pair was answered right.
  rewarded boolean not null,
  primary key (course_id, lesson_id, content_version)
);
create index on app.lesson_versions (course_id, course_version);

-- Takes a list of lesson versions as the application describes them, and leaves out those it has.
create function app.register_lessons(p_lessons jsonb) returns void language sql as $f$
  insert into app.lesson_versions (
    course_id, lesson_id, content_version, step_count, questions, matching, requires, rewarded
  )
  select "courseId", "lessonId", "contentVersion", "stepCount", questions, matching, requires, rewarded
  from jsonb_to_recordset(p_lessons) as lesson (
    "courseId" text, "lessonId" text, "contentVersion" text, "stepCount" integer, questions jsonb, matching jsonb,
    requires text[], rewarded boolean
  )
  on conflict do nothing
$f$;
