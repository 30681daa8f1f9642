-- Who may sign in, for servers that bring their own sign-in. Passwords, codes and tokens are kept as hashes only.

create schema learner_auth;

create table learner_auth.signing_key (
  only_one boolean primary key default true check (only_one),
  key text not null
);

create table learner_auth.users (
  id uuid primary key default gen_random_uuid(),
  email text not null unique,
  password_hash text,
  confirmed_at timestamptz,
  created_at timestamptz not null,
  -- A new address takes effect when both mailboxes have agreed.
  new_email text,
  agreed_email text
);

select app.follow_users('learner_auth.users');

create table learner_auth.sessions (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references learner_auth.users on delete cascade,
  created_at timestamptz not null
);
create index on learner_auth.sessions (user_id);

create table learner_auth.refresh_tokens (
  hash text primary key,
  session_id uuid not null references learner_auth.sessions on delete cascade,
  parent text,
  replaced_at timestamptz
);
create index on learner_auth.refresh_tokens (session_id);

-- The last mail of each kind to an address. An address without an account has a row too, so that it answers alike.
create table learner_auth.mails (
  email text not null,
  purpose text not null check (purpose in ('signup', 'recovery', 'email_change')),
  user_id uuid references learner_auth.users on delete cascade,
  code_hash text,
  link_hash text unique,
  wrong_codes integer not null default 0,
  challenge text,
  sent_at timestamptz not null,
  primary key (email, purpose)
);

-- What an opened link hands to the page, to be exchanged for a session by whoever holds the verifier.
create table learner_auth.exchange_codes (
  hash text primary key,
  user_id uuid not null references learner_auth.users on delete cascade,
  challenge text not null,
  created_at timestamptz not null
);

create table learner_auth.failures (
  subject text primary key,
  count integer not null,
  since timestamptz not null
);

-- The gateway turns into these roles for each call. Only a superuser may do so unasked.
grant anon, authenticated to current_user;
