-- What the application reads without an account: the published courses, and two texts that may get new words between
-- releases. A script fills both from the repository; nobody writes here over the network.

create table app.published_courses (
  id text collate "C" primary key,
  -- Higher with every edition. A withdrawn course stays with an empty entry, or the catalogue's revision would sink.
  revision bigint not null,
  -- The course as the catalogue lists it, kept to the letter: a revision always gives the same bytes.
  entry json
);

create table app.published_texts (name text primary key, content json not null);

-- A page of the catalogue. Whoever reads several names the revision of the first, and starts again once it has changed.
create function public.get_published_course_catalog(p_expected_revision bigint, p_after_id text, p_limit integer)
returns json language plpgsql stable security definer set search_path = '' as $f$
declare
  latest bigint := (select max(revision) from app.published_courses);
begin
  perform app.require(latest is not null, '42883', 'No course has been published yet.');
  perform app.require(coalesce(p_expected_revision, latest) = latest, '40001');
  perform app.require(p_limit between 1 and 100);
  return (
    with page as (
      select id, entry from app.published_courses
      where entry is not null and id > coalesce(p_after_id, '')
      order by id limit p_limit
    )
    select json_build_object(
      'format', 'tarnel-public-catalog',
      'version', 1,
      'revision', latest,
      'totalCount', (select count(*) from app.published_courses where entry is not null),
      'rows', coalesce(json_agg(entry order by id), '[]'),
      'nextId', (select max(page.id) from page having exists (
        select from app.published_courses where entry is not null and id > max(page.id)
      ))
    )
    from page
  );
end $f$;

create function public.get_options_learning_questionnaire()
returns json language sql stable security definer set search_path = '' as $f$
  select content from app.published_texts where name = 'learning questionnaire'
$f$;

create function public.get_options_analysis_content()
returns json language sql stable security definer set search_path = '' as $f$
  select content from app.published_texts where name = 'analysis copy'
$f$;

grant execute on function
  public.get_published_course_catalog, public.get_options_learning_questionnaire, public.get_options_analysis_content
to anon, authenticated;
