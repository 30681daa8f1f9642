-- The learner's profile. Devices save it in two shapes, an account form and a document for the profile pages. Both live in
-- one row under one revision, so saving either one also brings the other up to date.

create function app.is_portrait(p_value jsonb) returns boolean language sql immutable as $f$
  select coalesce(case p_value ->> 'kind'
    when 'lumo' then
      app.has_members(p_value, '{kind, pose}') and p_value ->> 'pose' in ('welcome', 'think', 'focus', 'celebrate')
    when 'photo' then
      app.has_members(p_value, '{kind, dataUrl}') and app.is_text(p_value -> 'dataUrl', 1, 160000)
        and p_value ->> 'dataUrl' ~ '^data:image/jpeg;base64,/9j/[A-Za-z0-9+/]*={0,2}$'
  end, false)
$f$;

create function app.are_display_preferences(p_value jsonb) returns boolean language sql immutable as $f$
  select coalesce(
    app.has_members(p_value, '{version, dailyMinutes, preferredCourseId, displayTimeZone, readingSize, motion,
      reminderEnabled, reminderTime, reminderDismissedOn, guideVersion}')
    and p_value -> 'version' = '1'
    and p_value -> 'dailyMinutes' in ('5', '10', '15', '20')
    and p_value ->> 'preferredCourseId' ~ '^[a-z0-9-]{1,100}$'
    and p_value ->> 'displayTimeZone' ~ '^[A-Za-z0-9_+/-]{1,80}$'
    and p_value -> 'readingSize' in ('"standard"', '"large"')
    and p_value -> 'motion' in ('"system"', '"reduce"')
    and jsonb_typeof(p_value -> 'reminderEnabled') = 'boolean'
    and p_value ->> 'reminderTime' ~ '^([01][0-9]|2[0-3]):[0-5][0-9]$'
    and p_value ->> 'reminderDismissedOn' ~ '^([0-9]{4}-[0-9]{2}-[0-9]{2})?$'
    and p_value -> 'guideVersion' in ('0', '1'),
    false
  )
$f$;

-- Devices refuse a row whose name is blank to them.
create function app.display_name(p_value jsonb) returns text language plpgsql immutable as $f$
declare name text := app.trimmed(p_value #>> '{}');
begin
  perform app.require(jsonb_typeof(p_value) = 'string' and char_length(name) between 1 and 32);
  return name;
end $f$;

create function app.is_avatar(p_value jsonb) returns boolean language sql immutable as $f$
  select coalesce(p_value in ('"initial"', '"chart"', '"plant"', '"target"', '"brain"', '"rocket"'), false)
$f$;

create function app.profile_receipt(p_owner uuid, p_accepted bigint, p_replayed boolean) returns jsonb
language sql stable as $f$
  select jsonb_build_object('profile', to_jsonb(profile), 'accepted_revision', p_accepted, 'replayed', p_replayed)
  from public.learner_profiles profile where owner_id = p_owner
$f$;

create function public.save_learner_profile(
  p_profile jsonb, p_expected_revision integer, p_request_id uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  accepted bigint;
  name text;
begin
  perform app.check_generation(space, p_generation);
  accepted := app.replayed_revision(space.owner_id, 'save_learner_profile', p_request_id, p_profile);
  if accepted is not null then
    return app.profile_receipt(space.owner_id, accepted, true) #- '{profile, document}';
  end if;

  perform app.require(
    p_expected_revision = coalesce((select revision from public.learner_profiles where owner_id = space.owner_id), 0),
    '40001'
  );
  perform app.require(
    app.has_members(p_profile, '{displayName, avatar, language, timeZone, studyNotifications, rewardNotifications}')
    and app.is_avatar(p_profile -> 'avatar')
    and p_profile -> 'language' in ('"zh-CN"', '"en-US"')
    and app.is_text(p_profile -> 'timeZone', 1, 100)
    and jsonb_typeof(p_profile -> 'studyNotifications') = 'boolean'
    and jsonb_typeof(p_profile -> 'rewardNotifications') = 'boolean'
  );
  name := app.display_name(p_profile -> 'displayName');
  insert into public.learner_profiles as stored (
    owner_id, revision, display_name, avatar, language, time_zone, study_notifications, reward_notifications, document
  ) values (
    space.owner_id, 1, name, p_profile ->> 'avatar', p_profile ->> 'language', p_profile ->> 'timeZone',
    (p_profile -> 'studyNotifications')::boolean, (p_profile -> 'rewardNotifications')::boolean,
    jsonb_build_object(
      'displayName', name,
      'profileAvatar', p_profile -> 'avatar',
      'preferences', '{"version": 1, "dailyMinutes": 10, "preferredCourseId": "ai-trader-28",
        "displayTimeZone": "device", "readingSize": "standard", "motion": "system", "reminderEnabled": false,
        "reminderTime": "19:00", "reminderDismissedOn": "", "guideVersion": 0}'::jsonb
    )
  )
  on conflict (owner_id) do update set
    revision = stored.revision + 1,
    display_name = excluded.display_name,
    avatar = excluded.avatar,
    language = excluded.language,
    time_zone = excluded.time_zone,
    study_notifications = excluded.study_notifications,
    reward_notifications = excluded.reward_notifications,
    document = stored.document || (excluded.document - 'preferences'),
    updated_at = app.now()
  returning revision into accepted;
  perform app.keep_receipt(space.owner_id, 'save_learner_profile', p_request_id, p_profile, accepted);
  return app.profile_receipt(space.owner_id, accepted, false) #- '{profile, document}';
end $f$;
grant execute on function public.save_learner_profile to authenticated;

create function public.save_learner_profile_document(
  p_document jsonb, p_expected_revision integer, p_request_id uuid, p_generation integer
) returns jsonb language plpgsql security definer set search_path = '' as $f$
declare
  space app.learner_spaces := app.enter();
  accepted bigint;
  name text;
begin
  perform app.check_generation(space, p_generation);
  accepted := app.replayed_revision(space.owner_id, 'save_learner_profile_document', p_request_id, p_document);
  if accepted is not null then return app.profile_receipt(space.owner_id, accepted, true); end if;

  perform app.require(
    p_expected_revision = coalesce((select revision from public.learner_profiles where owner_id = space.owner_id), 0),
    '40001'
  );
  perform app.require(
    app.has_members(p_document, '{displayName, profileAvatar, preferences}', '{profilePortrait}')
    and app.is_avatar(p_document -> 'profileAvatar')
    and app.are_display_preferences(p_document -> 'preferences')
    and (p_document -> 'profilePortrait' is null or p_document -> 'profilePortrait' = 'null'
      or app.is_portrait(p_document -> 'profilePortrait'))
  );
  name := app.display_name(p_document -> 'displayName');
  insert into public.learner_profiles as stored (
    owner_id, revision, display_name, avatar, language, time_zone, study_notifications, reward_notifications, document
  ) values (
    space.owner_id, 1, name, p_document ->> 'profileAvatar', 'zh-CN', 'Asia/Shanghai', false, false,
    p_document || jsonb_build_object('displayName', name)
  )
  on conflict (owner_id) do update set
    revision = stored.revision + 1,
    display_name = excluded.display_name,
    avatar = excluded.avatar,
    document = excluded.document,
    updated_at = app.now()
  returning revision into accepted;
  perform app.keep_receipt(space.owner_id, 'save_learner_profile_document', p_request_id, p_document, accepted);
  return app.profile_receipt(space.owner_id, accepted, false);
end $f$;
grant execute on function public.save_learner_profile_document to authenticated;
