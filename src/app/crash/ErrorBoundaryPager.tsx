import { useEffect, useState } from 'react';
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

/** Milliseconds until all that moved has come to rest. */
const REST = 500;

/** Stands in place of the whole app, so it brings its theme and needs no modals and no routes. */
export const ErrorBoundaryPager = () => (
  <ThemeProvider theme="dark">
    <Pages />
  </ThemeProvider>
);

function Pages() {
  const { tileColor } = useTheme();
  const [isOver, setOver] = useState(false);
  async function resetError() {
    await resetStorage();
    // Android may end an app that restarts while something moves, such as the pressed button's spinner.
    setOver(true);
    setTimeout(restart, REST);
  }
  // The pages answer every press of it, so nothing is left to do.
  useEffect(() => followBackButton(() => true), []);
  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      <StatusBar barStyle="light-content" />
      {!isOver && <Pager config={pages} pageProps={{ resetError }} />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
