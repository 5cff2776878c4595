import { type ComposerElement, type TextBlock, TextElement } from '#utils/ElementUtils.ts';

/** A block is immutable, except that typing writes into a text element: a new block would mount a new input. */
export interface Block<Element = ComposerElement> {
  key: number;
  element: Element;
}

export const isTextBlock = (block?: Block): block is Block<TextBlock> => block?.element.type === 'text';

/** The editor's blocks and its remembered cursor. Every change of the list makes a new `blocks`. */
export class EditorBody {
  blocks: Block[] = [];
  /** The text block that takes the next insertion, at its selection. */
  cursor?: Block<TextBlock>;
  private lastKey = 0;

  constructor(elements: Elements = []) {
    this.replace(elements.length ? elements : [TextElement('')]);
  }

  get elements(): ComposerElement[] {
    return this.blocks.map(({ element }) => element);
  }

  has(type: ComposerElement['type']): boolean {
    return this.blocks.some(({ element }) => element.type === type);
  }

  replace(elements: Elements): void {
    this.blocks = elements.flatMap((element) => (element ? [this.blockOf({ ...element })] : []));
    this.cursor = undefined;
  }

  /** Splits the text at the cursor, which moves behind the new block. Without a cursor the block goes to the end. */
  insert(element: ComposerElement): void {
    const { cursor } = this;
    if (!cursor) {
      this.splice(this.blocks.length, 0, this.blockOf(element), this.blockOf(TextElement('')));
      return;
    }
    const { text = '', selection } = cursor.element;
    // Android reports a selection that was dragged backwards with its ends swapped.
    const before = text.slice(0, Math.min(selection.start, selection.end));
    const after = text.slice(Math.max(selection.start, selection.end));
    this.cursor = this.blockOf(TextElement(after));
    this.splice(this.blocks.indexOf(cursor), 1, this.blockOf(TextElement(before)), this.blockOf(element), this.cursor);
  }

  /** Removes a block and joins the texts around it. */
  deleteAt(index: number): void {
    if (this.blocks[index] === this.cursor) this.cursor = undefined;
    this.splice(index, 1);
    const [first, second] = [this.blocks[index - 1], this.blocks[index]];
    if (!isTextBlock(first) || !isTextBlock(second)) return;
    const text = [first.element.text, second.element.text].filter(Boolean).join('\n');
    const joined = this.blockOf(TextElement(text));
    this.splice(index - 1, 2, joined);
    if (this.cursor !== first && this.cursor !== second) return;
    const { selection } = this.cursor.element;
    const shift = this.cursor === second ? text.length - second.element.text.length : 0;
    joined.element.selection = { start: selection.start + shift, end: selection.end + shift };
    this.cursor = joined;
  }

  /** Removes all blocks of a type, without joining the texts around them. */
  deleteAll(type: ComposerElement['type']): void {
    this.blocks = this.blocks.filter(({ element }) => element.type !== type);
  }

  private splice(index: number, count: number, ...added: Block[]): void {
    this.blocks = [...this.blocks.slice(0, index), ...added, ...this.blocks.slice(index + count)];
  }

  private blockOf<Element>(element: Element): Block<Element> {
    this.lastKey += 1;
    return { key: this.lastKey, element };
  }
}

export type Elements = readonly (ComposerElement | null | undefined)[];
