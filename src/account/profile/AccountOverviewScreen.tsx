import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAvatar } from '@/auth/useAvatar';
import { useUser } from '@/domain/member/useUser';
import { useCashRates } from '@/domain/wallet/creditBack';
import { PassShield } from '@/illustrations/BrandedPassShield';
import type { AccountRoutes, ScreenProps } from '@/shell/routes';
import { useRefreshOnFocus } from '@/shell/useRefreshOnFocus';
import { useFeature } from '@/store/features';
import { Target } from '@/store/target';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import type { IconProps } from '@/ui/icons/drawing';
import { DietaryIcon, ForkAndKnifeIcon } from '@/ui/icons/food';
import { AvatarIcon } from '@/ui/icons/things';
import { StatusBar } from '@/ui/StatusBar';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, Label, Title } from '@/ui/typography';
import { usePreferences } from '../survey/surveyQuery';
import { AvatarSquare } from './AvatarSquare';
import { getDietaryRestrictionsMessage } from './dietaryList';
import { MemberFigures } from './MemberFigures';
import { useAvatarPicker } from './useAvatarPicker';

export function AccountOverviewScreen({ navigation }: ScreenProps<AccountRoutes, 'Overview'>) {
  const theme = useTheme();
  const user = useUser();
  const features = useFeature();
  const { currentPlan: plan } = useCashRates();
  const { avatar, updateAvatar } = useAvatar();
  const pickAvatar = useAvatarPicker(updateAvatar);
  const { responseValid, firstRead, updatePreferenceResponses } = usePreferences();
  useRefreshOnFocus(updatePreferenceResponses);

  const openProfile = () => navigation.navigate('Profile');
  const restrictions = user?.dietaryRestrictions ?? [];
  const isLight = theme.type === 'light';
  const band = [
    styles.band,
    { backgroundColor: isLight ? theme.separatorColor : theme.tileAccent },
  ];

  return (
    <ScrollView
      style={{ backgroundColor: theme.backgroundColor }}
      contentContainerStyle={{ paddingBottom: theme.insets.bottom + 25 }}
    >
      <StatusBar barStyle={theme.statusBarStyle} />
      <View style={styles.member}>
        <AvatarSquare
          avatar={avatar}
          stripColor={isLight ? theme.lightGrey : theme.darkGrey}
          onPress={avatar ? openProfile : pickAvatar}
          style={{
            width: 100,
            backgroundColor: isLight ? theme.separatorColor : theme.midnightLighter,
          }}
        />
        <Title accessibilityRole="header" center style={styles.name}>
          {user && `${user.firstName} ${user.lastName}`}
        </Title>
        <View style={styles.contact}>
          <Label center opacity={0.54}>
            {user?.email}
          </Label>
          <Label center opacity={0.54}>
            {user?.phoneNumber}
          </Label>
        </View>
        {plan?.isPaid && plan.isValid && plan.isExpired === false && <PassBadge />}
      </View>
      <View style={band} />
      <MemberFigures stats={user?.stats} />
      <View style={band} />

      <View style={styles.settings}>
        <Heading accessibilityRole="header">Account Settings</Heading>
        <SettingRow
          icon={AvatarIcon}
          title="Your Info"
          description="Update your name, email, and phone"
          onPress={openProfile}
        />
        {features.dietaryRestrictions.active && (
          <SettingRow
            icon={DietaryIcon}
            title="Dietary Restrictions"
            description={getDietaryRestrictionsMessage(restrictions)}
            isHighlighted={restrictions.length > 0}
            onPress={() => navigation.navigate('DietaryRestrictions')}
          />
        )}
        {features.recommendedFilter.active && (
          <SettingRow
            icon={ForkAndKnifeIcon}
            title="Your Preferences"
            description={`Tailor your ${Target.select({ tolvo: 'tolvo', default: 'Savora' })} experience to you`}
            onPress={() =>
              navigation.navigate('DinePreferences', {
                isEditPreferences: responseValid || !!firstRead,
              })
            }
          />
        )}
      </View>
    </ScrollView>
  );
}

function PassBadge() {
  const { yellow } = useTheme();
  return (
    <View style={[styles.badge, { borderColor: yellow }]}>
      <PassShield width={16} height={20} />
      <InfoText style={styles.strong}>Savora Pass Enabled</InfoText>
    </View>
  );
}

type SettingRowProps = {
  icon: ComponentType<IconProps>;
  title: string;
  description: string;
  isHighlighted?: boolean;
  onPress: () => void;
};

function SettingRow({ icon: Icon, title, description, isHighlighted, onPress }: SettingRowProps) {
  const { type, black, white, fontColor } = useTheme();
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.row}>
      <Icon width={24} height={24} fill={type === 'light' ? black : white} />
      <View style={styles.texts}>
        <Label style={styles.strong}>{title}</Label>
        <InfoText {...(isHighlighted ? { color: 'yellow' } : { opacity: 0.48 })}>
          {description}
        </InfoText>
      </View>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  member: {
    alignItems: 'center',
    paddingTop: 4,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 25,
  },
  name: { marginTop: 18, fontSize: ResponsiveSize(28), lineHeight: ResponsiveSize(32) },
  contact: { width: 250, gap: 6, marginTop: 8 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: 185,
    height: 37,
    marginTop: 16,
    borderWidth: 1,
    borderRadius: 20,
  },
  strong: { fontFamily: fonts.bold },
  band: { height: 10 },
  settings: { gap: 16, marginTop: 25, paddingHorizontal: spacing.screenPadding },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 50 },
  texts: { flex: 1, gap: 5 },
});
