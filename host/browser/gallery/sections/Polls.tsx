/*
 * Shows polls before and after a vote, with plain options and with products. The topics are built
 * once and stay unchanged; each voted or empty variant is a copy with a few fields replaced, so
 * the specimens cannot affect one another.
 */
import type { TopicRecord } from '#api/records.ts';
import { J6Poll } from '#components/j6/J6Poll.tsx';
import { Flag } from '#utils/TopicUtils.ts';
import { picture } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Polls';

const names = ['Olivia', 'A name that nobody in the family has ever had before', 'Noah'];
/**
 * Positions start at 0 but option_index starts at 1: the second name gets option_index 2 and 30
 * votes. A position past the three listed counts falls back to 0 votes.
 */
const option = (text: string, index: number) => ({
  option: text,
  option_text: text,
  option_index: index + 1,
  votes: [12, 30, 5][index] ?? 0,
});

const plain: TopicRecord = { id: 1, flags: Flag.Poll, options: names.map(option) };
/**
 * Carries both flags, joined bitwise, and puts its choices in rich_options instead of options.
 * Each text doubles as the goods id, so the texts must differ.
 */
const product: TopicRecord = {
  id: 2,
  flags: Flag.Poll | Flag.ProductPoll,
  rich_options: ['Night bottle warmer', 'Travel cot with a sun roof and a mosquito net'].map((text, index) => ({
    ...option(text, index),
    goods: { goods_uuid: text, main_image: picture('bottle', index) },
  })),
};

export function Section() {
  return (
    <>
      <Specimen name="Plain: before and after the vote" wide>
        <J6Poll topic={plain} />
        <J6Poll topic={{ ...plain, voted: true, vote_index: 2 }} />
      </Specimen>
      <Specimen name="Products: before and after the vote" wide>
        <J6Poll topic={product} />
        <J6Poll topic={{ ...product, voted: true, vote_index: 1 }} />
      </Specimen>
      <Specimen name="In a feed, without votes" wide>
        <J6Poll
          topic={{ ...plain, options: plain.options?.map((each) => ({ ...each, votes: 0 })) }}
          showsInstruction={false}
          showPollResult
        />
      </Specimen>
    </>
  );
}
