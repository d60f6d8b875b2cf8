import { StyleSheet } from 'react-native';

export const panelStyles = StyleSheet.create({
  panel: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#dcdcdc',
    backgroundColor: '#f6f6f6',
  },
});
