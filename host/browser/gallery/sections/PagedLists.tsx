/*
 * Shows search results, the list footer in each of its states, and a working paged list. The list
 * pulls its rows from a local fetcher that answers by offset, so loading, failure, retry and the
 * end of the data can be tried without a backend. The fetcher lives at module level and keeps its
 * state between renders.
 */
import { SearchArticleCell } from '#common/SearchArticleCell.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';
import { PagedList } from '#components/list/PagedList.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { picture } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Paged lists';

const PAGES = 3;
const PAGE_SIZE = 6;

/** The second page fails once. */
function samplePages() {
  // Kept in the closure and cleared before the throw, so the retry with the same offset succeeds.
  let fails = true;
  return async (offset: number) => {
    if (offset === PAGE_SIZE && fails) {
      fails = false;
      throw new Error('No network');
    }
    // Offsets 0, 6 and 12 give rows 1 to 18. After offset 12 the next would be 18, which is not
    // below 3 * 6, so -1 is returned to mark the end.
    const next = offset + PAGE_SIZE;
    return {
      items: Array.from({ length: PAGE_SIZE }, (_, at) => `Row ${offset + at + 1}`),
      next_offset: next < PAGES * PAGE_SIZE ? next : -1,
    };
  };
}
/**
 * Created once per module load: every render passes the same function, and the failure does not
 * come back when the section is mounted again.
 */
const fetchSample = samplePages();

/**
 * The highlight fields repeat the plain ones with the found word in asterisks. The second cell
 * blanks them, along with the picture, to show the plain texts.
 */
const article = {
  reference_id: 1,
  topic_id: 1,
  title: 'What to ask at the next visit',
  highlight_title: 'What to ask at the next **visit**',
  introduction: 'Write down what you want to know before you go, and take somebody along who remembers the answers.',
  highlight_content:
    'Before a **visit**, write down what you want to know, and take somebody along who remembers the answers.',
  thumbnail_url: picture('kitchen'),
  count_views: 1131,
  count_likes: 13,
};

export function Section() {
  return (
    <>
      <Specimen name="SearchArticleCell: found by a word; in a chapter, without a picture" wide>
        <SearchArticleCell article={article} />
        <SearchArticleCell
          article={{ ...article, highlight_title: '', highlight_content: '', thumbnail_url: '' }}
          shouldShowCountRow
        />
      </Specimen>
      <Specimen name="LoadingMoreFooter: loading, failed, all loaded, nothing found" wide>
        <LoadingMoreFooter loadingState="loading" />
        <LoadingMoreFooter loadingState="failed" />
        <LoadingMoreFooter loadingState="loaded-all" />
        <LoadingMoreFooter loadingState="idle" noResult />
      </Specimen>
      <Specimen name="PagedList: pull it, scroll it, retry its second page" wide>
        <div style={{ height: 600, display: 'flex', border: '1px solid #eeeeee' }}>
          <PagedList
            dataFetcher={fetchSample}
            renderItem={({ item }) => <Text style={{ padding: 16, fontSize: 16 }}>{item}</Text>}
          />
        </div>
      </Specimen>
    </>
  );
}
