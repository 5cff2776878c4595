/*
 * Shows two sets of tabs, one with few labels and one with many, and two red dots beside texts.
 * Both sets get their panes from one helper, which uses a label as key, tab and content.
 */
import { View } from 'react-native-web';
import { Text } from '#components/j6/Text.tsx';
import { RedDot } from '#components/RedDot.tsx';
import { QXTabPane, QXTabs } from '#components/tabs/QXTabs.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Tabs';

/**
 * Labels must be unique within a call, and initActiveKey has to repeat one of them exactly. Index
 * 2 puts the red dot on the third tab: GROUPS in the first set, NEW in the second.
 */
const panes = (...labels: string[]) =>
  labels.map((label, index) => (
    <QXTabPane key={label} tab={label} hasRedDot={index === 2} style={{ padding: 16 }}>
      <Text>{label}</Text>
    </QXTabPane>
  ));

export function Section() {
  return (
    <>
      <Specimen name="QXTabs: few labels, many labels in another colour" wide>
        <View style={{ height: 90 }}>
          <QXTabs>{panes('ALL', 'TOPICS', 'GROUPS')}</QXTabs>
        </View>
        <View style={{ height: 90 }}>
          <QXTabs initActiveKey="FOLLOWING" activeColor="#47c426">
            {panes('GROUPS', 'HOT', 'NEW', 'FOLLOWING', 'FIRST-TIME MOMS', 'COMMUNITY RULES')}
          </QXTabs>
        </View>
      </Specimen>
      <Specimen name="RedDot: default, small without a ring">
        <View style={{ marginRight: 16 }}>
          <Text>NEW</Text>
          <RedDot />
        </View>
        <View>
          <Text>12</Text>
          <RedDot size={6} borderSize={0} />
        </View>
      </Specimen>
    </>
  );
}
