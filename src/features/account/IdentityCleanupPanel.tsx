/** Until accounts can be deleted, there is nothing to clean up after them. */
export function IdentityCleanupPanel() {
  return null;
}
