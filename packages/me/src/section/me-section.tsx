import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { isPartner } from '#/wire/src/editions';
import type { ProfileGroup } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { readProfile } from '../form-cache/flush-me-cache';
import { clearMeState, flush } from '../form-cache/me-form-cache-actions';
import { ExpandingQuestionsGroup } from '../groups/expanding-questions-group';
import { QuestionsGroup } from '../groups/questions-group';

const log = createLogger('me/src/section/me-section');

const ANALYTICS_EXTRA = { context: contextTypes.ME, source: 'me2' };

interface MeSectionProps {
  /** Empty for the account holder. Key the section by it. */
  memberId: string;
  memberName?: string;
  /** In "me-report" the section is a step of a wizard, whose later steps still need the answers. */
  frame?: 'me' | 'me-report';
  /** In a dense one the groups reach from edge to edge, with a line between them. */
  filling?: 'sparse' | 'dense';
  /** Turning it on loads the profile again. */
  shouldRetry?: boolean;
  updateDataStatus?: (isLoaded: boolean) => void;
  onUpdateReview?: () => unknown;
}

/** A member's health profile as the backend describes it: general information, then one group after the other. */
export function MeSection({
  memberId,
  memberName,
  frame = 'me',
  filling = 'sparse',
  shouldRetry,
  updateDataStatus,
  onUpdateReview,
}: MeSectionProps) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const [groups, setGroups] = useState<ProfileGroup[]>([]);
  const [loads] = useState(() => new NewestRun());

  const loadData = useEvent(async () => {
    const isNewest = loads.start();
    try {
      const profile = await readProfile(memberId, () => api.getMe2(frame, memberId), isNewest);
      if (!isNewest()) return;
      if (!profile) throw new Error('The reply holds no profile');
      setGroups(profile.items ?? []);
      updateDataStatus?.(true);
    } catch (error) {
      log.error('The health profile was not loaded', error);
      if (isNewest()) updateDataStatus?.(false);
    }
  });
  const close = useEvent(() => {
    loads.drop();
    if (frame === 'me-report') return;
    dispatch(flush());
    dispatch(clearMeState(memberId));
  });
  useEffect(() => {
    void loadData();
    return () => close();
  }, []);
  useEffect(() => {
    if (shouldRetry) void loadData();
  }, [shouldRetry]);

  const isDense = filling === 'dense';
  const general = groups.find(({ collapsible }) => collapsible);
  const isOnLightGround = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  return (
    <View style={styles.section}>
      <Text
        typo={Typography.MeHealthProfile}
        color={isOnLightGround ? Color.TextGeneral : Color.TextOverChat}
        accessibilityRole="header"
      >
        {Container.getInstance(Ids.Content).getString('tab.profile.health_profile')}
      </Text>
      {general && (
        <ExpandingQuestionsGroup
          group={general}
          memberId={memberId}
          memberName={memberName ?? Container.getInstance(Ids.UserProvider).userName ?? ''}
        />
      )}
      <View
        style={[
          styles.panel,
          isDense && styles.dense,
          { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) },
        ]}
      >
        {groups
          .filter(({ collapsible }) => !collapsible)
          .map((group, index) => (
            <Fragment key={group.title}>
              {index > 0 && (
                <View
                  style={[
                    styles.separator,
                    !isDense && styles.inset,
                    { backgroundColor: colorFromTheme(theme, Color.GeneralSubtle) },
                  ]}
                />
              )}
              <QuestionsGroup
                editorShowsDone
                analyticsExtra={ANALYTICS_EXTRA}
                testIDIndex={index}
                {...{ group, memberId, onUpdateReview }}
              />
            </Fragment>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingBottom: Spacing.betweenSections },
  panel: { borderRadius: 20 },
  dense: { marginHorizontal: -Spacing.margin, borderRadius: 0 },
  separator: { height: 1 },
  inset: { marginHorizontal: Spacing.margin },
});
