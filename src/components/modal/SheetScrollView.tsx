import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, ScrollView, StyleSheet, View } from 'react-native';

/** Scrolls a part of a sheet that can be dragged away. While all of it is in sight, a drag on it moves the sheet. */
export function SheetScrollView({ children }: { children: ReactNode }) {
  const heights = useRef({ view: 0, content: 0 });
  const keepFromSheet = (event: GestureResponderEvent) => {
    if (heights.current.content > heights.current.view) event.stopPropagation();
    return false;
  };
  return (
    <View
      style={styles.shrinking}
      onLayout={({ nativeEvent }) => {
        heights.current.view = Math.ceil(nativeEvent.layout.height);
      }}
      onStartShouldSetResponder={keepFromSheet}
      onMoveShouldSetResponder={keepFromSheet}
    >
      <ScrollView
        // Otherwise an iPhone would bounce the rows instead of passing the drag on.
        alwaysBounceVertical={false}
        onContentSizeChange={(_width, height) => {
          heights.current.content = Math.floor(height);
        }}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ shrinking: { flexShrink: 1 } });
