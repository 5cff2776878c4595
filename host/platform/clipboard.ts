import { host } from './current.ts';

/** The phone's clipboard; what pages copy can be pasted outside, too. */
export default {
  setString(text: string): void {
    host.clipboard = text;
    navigator.clipboard?.writeText(text).catch(() => {});
  },
  getString: async (): Promise<string> => host.clipboard,
};
