-- Every lesson of a published course pays XP and asks for all of its answers. Most were registered as if they did neither.
update app.lesson_versions set rewarded = true where course_version is not null;
