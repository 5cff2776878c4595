import { StyleSheet, View, type ViewStyle } from 'react-native';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import type { WebPage } from '#components/web/useWebPage.ts';
import { WebBar } from '#components/web/WebBar.tsx';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { siteNameOf } from '#utils/url.ts';

type BrowserType = 'product' | 'transfer-items' | 'share';

interface TitleBarProps {
  web: WebPage;
  type: BrowserType;
  title?: string;
  showProgressBar?: boolean;
  onClose(): void;
  onReload(): void;
}

function titleBarShape(type: BrowserType, top: number): ViewStyle {
  if (type === 'share') return { height: top + 54, paddingTop: top };
  const [gap, height, radius] = type === 'product' ? [10, 56, 14] : [43, 54, 12];
  return { marginTop: top + gap, height, borderTopLeftRadius: radius, borderTopRightRadius: radius };
}

export function BrowserTitleBar({ type, title, showProgressBar, ...bar }: TitleBarProps) {
  const isProduct = type === 'product';
  const statusBarInset = useStatusBarInset();
  return (
    <WebBar
      {...bar}
      disabledOpacity={0.4}
      showProgressBar={isProduct || showProgressBar}
      style={[styles.titleBar, titleBarShape(type, statusBarInset)]}
    >
      <SemiboldText
        accessibilityRole="header"
        numberOfLines={1}
        ellipsizeMode={isProduct ? 'head' : 'tail'}
        style={styles.title}
      >
        {isProduct ? siteNameOf(bar.web.shownAddress) : title}
      </SemiboldText>
    </WebBar>
  );
}

interface BottomBarProps {
  type: BrowserType;
  enabled: boolean;
  onPress(): void;
}

export function BrowserBottomBar({ type, enabled, onPress }: BottomBarProps) {
  const { registry } = RegistryStr;
  const label = { product: `Add to my ${registry}`, 'transfer-items': 'Transfer Items', share: 'Share' }[type];
  const inset = iosSafeBottomPadding();
  return (
    <View style={[styles.bottomBar, { minHeight: 70 + inset, paddingBottom: inset }]}>
      {type === 'product' && (
        <Text style={styles.hint}>{`Click “Add to ${registry}” when you find a specific product`}</Text>
      )}
      <Touchable
        accessibilityRole="button"
        disabled={!enabled}
        hitSlop={touchArea(80, 32)}
        style={[styles.button, styles[type], !enabled && styles.disabled]}
        onPress={onPress}
      >
        <SemiboldText style={styles.label}>{label}</SemiboldText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  titleBar: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
    backgroundColor: 'white',
  },
  title: { fontSize: 16, textAlign: 'center' },
  bottomBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 16,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: J6Colors.border,
    backgroundColor: 'white',
  },
  hint: { flex: 1, fontSize: 13, lineHeight: 17, color: J6Colors.lightText },
  button: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 25 },
  product: { height: 32, backgroundColor: J6Colors.nivoPurple },
  'transfer-items': { flex: 1, height: 50, backgroundColor: J6Colors.nivoPurple },
  share: { height: 32, minWidth: 96, backgroundColor: '#37ab18' },
  disabled: { opacity: 0.5 },
  label: { fontSize: 15, color: 'white' },
});
