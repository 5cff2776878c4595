import { useState } from 'react';
import { AddTagsDialog, splitTags } from '#community/components/AddTagsDialog.tsx';

/** Adds the typed tags, without repeats, shortest first. */
const mergeTags = (tags: string[], text: string): string[] =>
  [...new Set([...tags, ...splitTags(text)])].sort((a, b) => a.length - b.length);

/** The tags of a new post. The page renders `dialog`. */
export function useTags() {
  const [list, setList] = useState<string[]>([]);
  const [isAdding, setAdding] = useState(false);
  const add = (text: string) => {
    setAdding(false);
    setList((tags) => mergeTags(tags, text));
  };
  return {
    list,
    ask: () => setAdding(true),
    remove: (name: string) => setList((tags) => tags.filter((tag) => tag !== name)),
    dialog: isAdding && <AddTagsDialog onPressClose={() => setAdding(false)} onAddTag={add} />,
  };
}

export type Tags = ReturnType<typeof useTags>;
