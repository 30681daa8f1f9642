/** An entry of a list is about to go, with the button in it that was pressed. The focus moves on to the entry beside it. */
export function passFocusOn(button: Element): void {
  const entry = button.closest("li, article");
  const heir = entry?.nextElementSibling ?? entry?.previousElementSibling ?? entry?.parentElement;
  if (!(heir instanceof HTMLElement)) return;
  heir.tabIndex = -1;
  heir.focus({ preventScroll: true });
}
