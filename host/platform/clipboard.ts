import { host } from './current.ts';

/** The phone's clipboard. Text that a page copies also goes to the browser's clipboard. */
export default {
  setString(text: string): void {
    host.clipboard = text;
    navigator.clipboard?.writeText(text).catch(() => {});
  },
  getString: async (): Promise<string> => host.clipboard,
};
