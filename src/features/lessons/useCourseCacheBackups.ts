/*
 * Loads the course cache backups of an origin when a component mounts or the origin changes, and
 * again on request. Each result is merged into the state before it, so a result may leave out what
 * should stay.
 */
import { useEffect, useState } from "react";
import { type CourseCacheBackup, listCourseCacheBackups } from "../../state/courses/courseCacheBackups";

interface BackupList {
  readonly list: readonly CourseCacheBackup[];
  readonly error: string;
  readonly isLoading: boolean;
}

/** The texts of damaged course caches that this device keeps. What was read last stays when reading fails. */
export function useCourseCacheBackups(origin: string) {
  const [backups, setBackups] = useState<BackupList>({ list: [], error: "", isLoading: true });
  useEffect(() => {
    void readBackups(origin).then((found) => setBackups((before) => ({ ...before, ...found })));
  }, [origin]);
  const reload = async () => {
    setBackups((before) => ({ ...before, isLoading: true }));
    const found = await readBackups(origin);
    setBackups((before) => ({ ...before, ...found }));
  };
  return { ...backups, reload };
}

/**
 * Never rejects because of a failed listing: that becomes an error text without `list`, so merging
 * it keeps the earlier backups on screen. Success clears the error.
 */
function readBackups(origin: string): Promise<Partial<BackupList>> {
  return listCourseCacheBackups(origin).then(
    (list) => ({ list, error: "", isLoading: false }),
    () => ({ error: "课程缓存备份区暂不可读取，原有备份不会被删除。", isLoading: false }),
  );
}
