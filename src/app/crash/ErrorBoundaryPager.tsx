import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetStorage } from '@/domain/heartbeat';
import { followBackButton } from '@/platform/system/backPress';
import { restart } from '@/platform/system/restart';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig } from '@/ui/pager/pagerTypes';
import { StatusBar } from '@/ui/StatusBar';
import { useTheme } from '@/ui/theme';
import { ThemeProvider } from '@/ui/theme/themeProvider';
import { ReportIssueScreen } from './crashReportIssue';
import { ErrorBoundaryScreen } from './ErrorBoundaryScreen';

type CrashPages = { ErrorRaised: object; ReportIssue: object };

const pages: PagerConfig<CrashPages, { resetError: () => void }> = {
  ErrorRaised: { component: ErrorBoundaryScreen },
  ReportIssue: { component: ReportIssueScreen },
};

const pageProps = {
  async resetError() {
    await resetStorage();
    restart();
  },
};

/** Stands in place of the whole app, so it brings its theme and needs no modals and no routes. */
export const ErrorBoundaryPager = () => (
  <ThemeProvider theme="dark">
    <Pages />
  </ThemeProvider>
);

function Pages() {
  const { tileColor } = useTheme();
  // The pages answer every press of it, so nothing is left to do.
  useEffect(() => followBackButton(() => true), []);
  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      <StatusBar barStyle="light-content" />
      <Pager config={pages} pageProps={pageProps} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
