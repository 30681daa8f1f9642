-- A JPEG of a few kilobytes can claim so many pixels that it takes gigabytes to show. As a portrait, it reached everybody who
-- opened the leaderboard. Devices draw portraits in one size; no other gets in or out any more.

-- Follows the segments up to the one that opens the picture. Where something is out of order, browsers might find another size.
create function app.has_portrait_size(p_address text) returns boolean language plpgsql immutable as $f$
declare
  data text := split_part(p_address, ',', 2);
  photo bytea := decode(left(data, length(data) / 4 * 4), 'base64');
  place integer := 2;
  marker integer;
begin
  while place + 9 <= length(photo) and get_byte(photo, place) = 255 loop
    marker := get_byte(photo, place + 1);
    if marker = 255 then
      place := place + 1;
    elsif marker < 192 or marker between 208 and 217 then
      return false;
    elsif marker <= 207 and marker not in (196, 200, 204) then
      -- 256 by 256.
      return substr(photo, place + 6, 4) = '\x01000100';
    else
      place := place + 2 + get_byte(photo, place + 2) * 256 + get_byte(photo, place + 3);
    end if;
  end loop;
  return false;
end $f$;

create or replace function app.is_portrait(p_value jsonb) returns boolean language sql immutable as $f$
  select coalesce(case p_value ->> 'kind'
    when 'lumo' then
      app.has_members(p_value, '{kind, pose}') and p_value ->> 'pose' in ('welcome', 'think', 'focus', 'celebrate')
    when 'photo' then
      app.has_members(p_value, '{kind, dataUrl}') and app.is_text(p_value -> 'dataUrl', 1, 160000)
        and p_value ->> 'dataUrl' ~ '^data:image/jpeg;base64,/9j/[A-Za-z0-9+/]*={0,2}$'
        and app.has_portrait_size(p_value ->> 'dataUrl')
  end, false)
$f$;

-- Photos from before this may have any size.
create or replace function public.get_total_xp_leaderboard_photo(p_photo_key text, p_expected_owner uuid, p_generation integer)
returns jsonb language plpgsql stable security definer set search_path = '' as $f$
declare photo jsonb;
begin
  perform app.check_generation(app.look_in(p_expected_owner), p_generation);
  select document #> '{profilePortrait, dataUrl}' into photo from public.learner_profiles profile
  where board_portrait ->> 'key' = p_photo_key
    and exists (select from app.total_board member where member.owner_id = profile.owner_id)
  limit 1;
  return case when app.has_portrait_size(photo #>> '{}') then photo end;
end $f$;
