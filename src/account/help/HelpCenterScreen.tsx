import { StyleSheet, Text, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useCountry } from '@/domain/member/useCountry';
import type { HelpRoutes, ScreenProps } from '@/shell/routes';
import { useFeature } from '@/store/features';
import { Target } from '@/store/target';
import { useAlert } from '@/ui/alert/useAlert';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { DangerIcon } from '@/ui/icons/marks';
import { Accordion } from '@/ui/layout/Accordion';
import { ListItem } from '@/ui/layout/ListItem';
import { Seperator } from '@/ui/layout/separators';
import { useTheme } from '@/ui/theme';
import { CardScreen } from '../CardScreen';
import { helpFaqs } from './helpFaqs';

export function HelpCenterScreen({ navigation }: ScreenProps<HelpRoutes, 'Help'>) {
  const { email, knowledgeBase } = useAppConfig().links;
  const { alert } = useAlert();
  const { log } = useTracking();

  function reportIssue() {
    log('click_report_an_issue');
    navigation.navigate('ReportIssue');
  }

  const supportEmail = () =>
    email.open().catch(() =>
      alert('Support', `Please email ${email.value} for help.`, {
        status: 'error',
        actions: [{ text: 'OK', style: 'normal' }],
      }),
    );

  return (
    <CardScreen title="Support & Help">
      <ListItem
        icon={<DangerIcon width={25} height={20} />}
        title="Report an issue"
        onPress={reportIssue}
      />
      <ListItem
        title="Recommend a feature"
        onPress={() => navigation.navigate('RecommendFeature')}
      />
      <ListItem title={email.label} onPress={supportEmail} />
      <ListItem title={knowledgeBase.label} onPress={knowledgeBase.open} />
      <ListItem title="Policies & Agreements" onPress={() => navigation.navigate('Policy')} />
      <Faqs />
    </CardScreen>
  );
}

function Faqs() {
  const { borderBlue } = useTheme();
  const { branding, links } = useAppConfig();
  const { credit } = useFeature();
  const country = useCountry();
  const entries = helpFaqs({
    appName: branding.appName,
    isTolvo: Target.current === 'tolvo',
    country,
    canBuyCredit: credit.active,
    withSupportLink: (before, after) => (
      <>
        {before}
        <Text
          accessibilityRole="link"
          onPress={() => links.email.open().catch(() => {})}
          style={{ color: borderBlue }}
        >
          {links.email.value}
        </Text>
        {after}
      </>
    ),
  });
  return (
    <View style={styles.faqs}>
      <Seperator height={7} />
      <Accordion title="FAQs" data={entries} />
    </View>
  );
}

const styles = StyleSheet.create({ faqs: { paddingBottom: 12 } });
