import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { ld } from '#/utils/src/feature-flags/ld';
import { Notice, NoticeText } from './notice';

/** Lies over the whole app while the service is down; flags say from when to when. */
export function Maintenance() {
  const startDate = localTime(ld.useLaunchdarklyString('system-maintenance-screen-start-date', 'now'));
  const endDate = localTime(ld.useLaunchdarklyString('system-maintenance-screen-end-date', 'tomorrow'));
  const content = Container.getInstance(Ids.Content);
  const title = content.getString('system.maintenance.screen.title');
  const message = startDate && endDate ? 'system.maintenance.screen' : 'system.maintenance.screen.fallback';
  return (
    <Notice
      testID="maintenance"
      accessibilityViewIsModal
      aria-modal
      role="alertdialog"
      aria-label={title}
      style={styles.overlay}
    >
      <NoticeText accessibilityRole="header" style={styles.title}>
        {title}
      </NoticeText>
      <NoticeText>{content.getString(message, '', { startDate, endDate })}</NoticeText>
    </Notice>
  );
}

/** "05 March 14:00". Until somebody sets them, the flags hold words instead of dates. */
function localTime(flag: string): string | undefined {
  const time = dayjs.utc(flag);
  return time.isValid() ? time.local().format('DD MMMM HH:mm') : undefined;
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 10_000, elevation: 10_000 },
  title: { marginBottom: 16, fontSize: 24, lineHeight: 32, fontWeight: '900' },
});
