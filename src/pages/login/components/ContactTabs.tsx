import { StyleSheet, Text, View } from 'react-native';
import type { IconName } from '#/assets/icons';
import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';
import type { ContactForm } from '../useContactForm';

export interface Tab {
  label: string;
  icon: IconName;
}

const phoneOrEmail: Tab[] = [
  { label: 'Phone', icon: 'phone' },
  { label: 'Email', icon: 'envelope' },
];

interface ContactTabsProps {
  form: ContactForm;
  /** The second tab has to be for the e-mail address. */
  tabs?: Tab[];
}

/** The tabs that switch between phone number, or account, and e-mail address. */
export const ContactTabs = ({ form, tabs = phoneOrEmail }: ContactTabsProps) => (
  <View accessibilityRole="tablist" style={styles.track}>
    {tabs.map(({ label, icon }, index) => {
      const isSelected = index === form.selectedTab;
      return (
        <PressView
          key={label}
          accessibilityRole="tab"
          aria-selected={isSelected}
          onPress={() => form.handleClickTab(index)}
          style={[styles.tab, isSelected && styles.selected]}
        >
          <Icon name={icon} size={moderateScale(18)} color={isSelected ? themeMap.$White : themeMap.$BlackL} />
          <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
        </PressView>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    marginBottom: moderateScale(24),
    padding: moderateScale(4),
    borderRadius: moderateScale(24),
    backgroundColor: '#F4F5F7',
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: moderateScale(6),
    height: moderateScale(38),
    borderRadius: moderateScale(19),
  },
  selected: { backgroundColor: themeMap.$Primary },
  label: { fontSize: moderateScale(15), color: themeMap.$BlackL },
  selectedLabel: { fontWeight: '500', color: themeMap.$White },
});
