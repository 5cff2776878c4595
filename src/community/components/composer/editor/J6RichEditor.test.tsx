import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { ImageElement, TextElement } from '#utils/ElementUtils.ts';
import { typeInto } from '../../../../../host/testing.tsx';
import { EditorBody, isTextBlock } from './EditorBody.ts';
import { J6RichEditor, type J6RichEditorHandle } from './J6RichEditor.tsx';

const renders = vi.hoisted(() => [] as unknown[]);
vi.mock('#community/components/J6TextView.tsx', async (load) => {
  const { J6TextView } = await load<typeof import('#community/components/J6TextView.tsx')>();
  return {
    J6TextView(props: ComponentProps<typeof J6TextView>) {
      renders.push(props.text);
      return <J6TextView {...props} />;
    },
  };
});
vi.mock('#components/j6/J6Image.tsx', () => ({
  J6Image: ({ source }: { source: unknown }) => void renders.push(source),
}));

afterEach(cleanup);

const image = (uri: string) => ImageElement({ uri });
const outline = ({ elements }: EditorBody) =>
  elements.map((each) => (each.type === 'text' ? each.text : each.type === 'image' && `[${each.image.uri}]`));

function bodyWithCursor(texts: string[], index: number, start: number, end = start) {
  const body = new EditorBody(texts.map((text) => (text === '[x]' ? image('x') : TextElement(text))));
  const block = body.blocks[index];
  if (isTextBlock(block)) {
    block.element.selection = { start, end };
    body.cursor = block;
  }
  return body;
}

test.each([
  ['at the cursor', 0, 5, 5, ['Hello', '[a]', '', '[b]', ' world']],
  ['in place of the selection', 0, 3, 8, ['Hel', '[a]', '', '[b]', 'rld']],
  ['in place of a backward selection', 0, 8, 3, ['Hel', '[a]', '', '[b]', 'rld']],
  ['at the end without a cursor', -1, 0, 0, ['Hello world', '[a]', '', '[b]', '']],
])('two images go %s, in order', (_, index, start, end, expected) => {
  const body = bodyWithCursor(['Hello world'], index, start, end);
  body.insert(image('a'));
  body.insert(image('b'));
  expect(outline(body)).toEqual(expected);
});

test.each([
  [['one', '[x]', 'two'], 0, ['o', '[a]', 'ne\ntwo']],
  [['one', '[x]', 'two'], 2, ['one\nt', '[a]', 'wo']],
  [['', '[x]', 'two'], 2, ['t', '[a]', 'wo']],
  [['one', '[x]', '', '[x]', 'two'], 4, ['one', '[x]', 't', '[a]', 'wo']],
])('deleting from %j joins the texts, and the cursor in block %i follows', (texts, index, expected) => {
  const body = bodyWithCursor(texts, index, 1);
  body.deleteAt(1);
  body.insert(image('a'));
  expect(outline(body)).toEqual(expected);
});

function renderEditor(props: ComponentProps<typeof J6RichEditor> = {}) {
  const ref = createRef<J6RichEditorHandle>();
  render(<J6RichEditor ref={ref} {...props} />);
  return ref.current as J6RichEditorHandle;
}
const inputs = () => screen.getAllByRole<HTMLTextAreaElement>('textbox');
const type = (index: number, value: string) => typeInto(inputs()[index] as Element, value);

test('typing in one of 30 blocks renders no other', () => {
  const initElements = Array.from({ length: 30 }, (_, at) => (at % 2 ? TextElement(`Text ${at}`) : image(`${at}`)));
  const onChange = vi.fn();
  const editor = renderEditor({ initElements, onChange, showImageTMI: true });
  expect(renders.splice(0)).toHaveLength(30);
  type(7, 'Changed');
  type(7, 'Changed again');
  expect(renders).toEqual([]);
  expect(onChange).toHaveBeenCalledTimes(2);
  expect(editor.getHtmlContent()).toContain('<p>Changed again</p>');
});

test('the placeholder shows in the first text while all texts are empty', () => {
  renderEditor({ initElements: [image('a'), TextElement(''), image('b'), TextElement('')] });
  expect(inputs().map(({ placeholder }) => placeholder)).toEqual(['Write something...', '']);
  type(1, 'Hi');
  expect(inputs().map(({ placeholder }) => placeholder)).toEqual(['', '']);
});

test('one TMI flag holds for all images, only local ones are uploaded, and records without a URL are ignored', () => {
  const editor = renderEditor({ showImageTMI: true, withScrollView: true });
  act(() => {
    editor.insertImageElement({ uri: 'file:///a.jpg' });
    editor.insertGifElement({ url: 'https://gifs.example/b.gif' });
    editor.insertImageElement(null);
    editor.insertGifElement({});
    editor.insertStickerElement({});
  });
  fireEvent.click(screen.getAllByRole('checkbox')[1] as Element);
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  expect(editor.isImageTMI).toBe(true);
  expect(editor.getImageToUpload()).toEqual({ 'file:///a.jpg': { uri: 'file:///a.jpg' } });
  fireEvent.click(screen.getAllByLabelText('Delete image')[0] as Element);
  expect(editor.getHtmlContent()).toBe('<div><img src="https://gifs.example/b.gif"  /></div>');
});
