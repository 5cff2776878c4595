/*
 * Lines up letters, check boxes, an animated number, clickable text and images, and a loading
 * view. Both component libraries export a J6Letter, so each is imported as a namespace to keep the
 * two apart. Only the number row has state: its two press handlers change the count that
 * AnimatedNumber gets, while the check boxes have empty handlers and keep the ticks they were
 * given.
 */
import { useState } from 'react';
import { J6CheckBox } from '#components/j6/J6CheckBox.tsx';
import * as J6 from '#components/j6/J6Letter.tsx';
import { AnimatedNumber } from '#nivo-ui/AnimatedNumber.tsx';
import { ClickableImage } from '#nivo-ui/ClickableImage.tsx';
import { ClickableText } from '#nivo-ui/ClickableText.tsx';
import { FontStyles } from '#nivo-ui/FontStyles.ts';
import * as Kit from '#nivo-ui/J6Letter.tsx';
import { Loading } from '#nivo-ui/Loading.tsx';
import { Row } from '#nivo-ui/Row.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Small views';

export function Section() {
  // A percentage from 0 to 100. `Count again` mirrors it, so 73 becomes 27 and the next press
  // brings 73 back; the refresh image sets 0, from which `Count again` goes to 100.
  const [votes, setVotes] = useState(73);
  return (
    <>
      <Specimen name="J6Letter: default, colours, small; the kit's">
        <J6.J6Letter text="Maya" />
        <J6.J6Letter text="😀 Ann" color="#47C426" />
        <J6.J6Letter text="Baby names" color="#fd4343" fontSize={12} style={{ width: 40, height: 40 }} />
        <Kit.J6Letter text="Baby names" />
      </Specimen>
      <Specimen name="J6CheckBox">
        <J6CheckBox rightText="Unticked" onClick={() => {}} />
        <J6CheckBox rightText="Ticked" isChecked onClick={() => {}} />
        <J6CheckBox leftText="Tinted" isChecked tintColor="#47C426" onClick={() => {}} />
      </Specimen>
      <Specimen name="Row, AnimatedNumber, ClickableText, ClickableImage" wide>
        <Row>
          <AnimatedNumber
            value={votes}
            formatter={(value) => `${value}%`}
            style={[FontStyles.semiboldFont, { fontSize: 28 }]}
          />
          <Text>of the votes</Text>
          <ClickableText textStyle={{ color: '#7165e3' }} onPress={() => setVotes((old) => 100 - old)}>
            Count again
          </ClickableText>
          <ClickableImage source="refresh" onPress={() => setVotes(0)} />
        </Row>
      </Specimen>
      <Specimen name="Loading" wide>
        <div style={{ height: 180, display: 'flex', flexDirection: 'column' }}>
          <Loading text="Almost there" />
        </div>
      </Specimen>
    </>
  );
}
