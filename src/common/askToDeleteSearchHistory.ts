/*
 * Asks before deleting the search history; `onDelete` runs when Delete is pressed.
 */
import { Alert } from 'react-native';

export function askToDeleteSearchHistory(onDelete: () => void): void {
  Alert.alert('Are you sure you want to delete search history?', '', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', onPress: onDelete },
  ]);
}
