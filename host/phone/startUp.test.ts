import { expect, test } from 'vitest';
import { startPhone } from './startPhone.ts';

const FEATURE = /^src\/(community|scenes|baby-registry|recommendations|offers|debug)\//;
/** What a feature may load at start-up: its root files, its route and modal tables, and its data. */
const TABLE_OR_DATA = /^src\/[^/]+\/[^/]+$|(Routes|Modals)\.tsx?$|\/data\/.*\.ts$/;
const COMPONENT = /\.tsx$/;

const isPageCode = (path: string) =>
  FEATURE.test(path) ? !TABLE_OR_DATA.test(path) : COMPONENT.test(path) && !path.endsWith('/ModalRegister.tsx');

// Only a development bundle knows its modules' paths. It loads imports as late as a release does.
test.for(['ios', 'android'] as const)('start-up on %s runs no page code', async (system, { annotate }) => {
  const phone = startPhone({ phone: system }, 'development');
  const modulesRun = () => {
    const modules = phone.evaluate('[...__r.getModules().values()]') as {
      isInitialized: boolean;
      verboseName: string;
    }[];
    return modules.flatMap(({ isInitialized, verboseName: path }) =>
      isInitialized && path.startsWith('src/') ? path : [],
    );
  };
  const atStart = modulesRun();
  await annotate(`${atStart.length} modules of src/ run at start-up`);
  expect(atStart.filter(isPageCode)).toEqual([]);

  await phone.open('/community/topic/5003');
  expect(modulesRun().filter(isPageCode)).toContain('src/community/topic/TopicDetail.tsx');
});
