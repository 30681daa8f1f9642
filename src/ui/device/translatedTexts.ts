/**
 * Browsers that translate a page put elements of their own in the place of its texts. React then looks for a text where it no
 * longer is, and would give up on the whole page.
 */
export function tolerateTranslation(): void {
  // oxlint-disable-next-line typescript/unbound-method -- called for the node that is asked
  const { removeChild, insertBefore } = Node.prototype;
  Node.prototype.removeChild = function remove<Child extends Node>(this: Node, child: Child): Child {
    return isTranslated(child, this) ? child : (removeChild.call(this, child) as Child);
  };
  Node.prototype.insertBefore = function insert<Child extends Node>(
    this: Node,
    child: Child,
    next: Node | null,
  ): Child {
    return insertBefore.call(this, child, isTranslated(next, this) ? null : next) as Child;
  };
}

function isTranslated(node: Node | null, parent: Node): boolean {
  return node instanceof Text && node.parentNode !== parent;
}
