/** What stands on the page in the place of a text. */
const translations = new WeakMap<Node, Element>();

/**
 * Browsers that translate a page put elements of their own in the place of its texts. React doesn't know: it would go on writing
 * new numbers into texts that nobody sees any more, and give up on the page when it looks for one where it was. So a text that
 * changes comes back, for the browser to translate again, and its translation goes where the text would have gone.
 */
export function tolerateTranslation(): void {
  const observer = new MutationObserver((changes) => {
    for (const { type, target, removedNodes, addedNodes, previousSibling, nextSibling } of changes) {
      if (type === "characterData") {
        translations.get(target)?.replaceWith(target);
        translations.delete(target);
      }
      const translation = [...addedNodes, previousSibling, nextSibling].find(isTranslation);
      if (!translation) continue;
      for (const text of removedNodes) {
        if (!(text instanceof Text)) continue;
        translations.set(text, translation);
        observer.observe(text, { characterData: true });
      }
    }
  });
  observer.observe(document, { childList: true, subtree: true });

  // oxlint-disable-next-line typescript/unbound-method -- called for the node that is asked
  const { removeChild, insertBefore } = Node.prototype;
  Node.prototype.removeChild = function remove<Child extends Node>(this: Node, child: Child): Child {
    if (!isReplaced(child, this)) return removeChild.call(this, child) as Child;
    translations.get(child)?.remove();
    return child;
  };
  Node.prototype.insertBefore = function insert<Child extends Node>(
    this: Node,
    child: Child,
    next: Node | null,
  ): Child {
    if (!isReplaced(next, this)) return insertBefore.call(this, child, next) as Child;
    const translation = translations.get(next);
    return insertBefore.call(this, child, translation?.parentNode === this ? translation : null) as Child;
  };
}

function isReplaced(node: Node | null, parent: Node): node is Text {
  return node instanceof Text && node.parentNode !== parent;
}

function isTranslation(node: Node | null): node is Element {
  return node?.nodeName === "FONT";
}
