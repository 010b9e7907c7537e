import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IconEntry } from '#/theme/src/icons/icon-entry';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { ChatCard } from '../chat-cards/chat-card';
import type { RowItem } from './section-props';
import { Spinner } from './spinner';

interface MedicalHistorySectionProps {
  iconComponent?: IconEntry['source'];
  title: string;
  emptyTitle?: string;
  description?: string;
  addButtonTitle?: string;
  saveButtonTitle: string;
  noneButtonTitle: string;
  items: RowItem[];
  isMissingInfo: boolean;
  onAdd?: () => void;
  onSave: () => void;
  /** One button below all sections saves them. */
  isCompleted: boolean;
  isSaving: boolean;
  isLoading: boolean;
  isEditable: boolean;
  /** The section holds a none item. */
  hasLoadedEmptyItem?: boolean;
  /** It stands in the box of the unified layout, which is a card already. */
  isInBox?: boolean;
}

/** One section as a card with buttons of its own. */
export function MedicalHistorySection(props: MedicalHistorySectionProps) {
  const { iconComponent: Drawing, title, description, emptyTitle, items, isMissingInfo } = props;
  const { isSaving, isLoading, isEditable, hasLoadedEmptyItem } = props;
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const Frame = props.isInBox ? View : ChatCard;
  const isEmpty = items.length === 0;
  const isLeftOpen = !hasLoadedEmptyItem && !isEditable && !isSaving;
  const saysEmpty = isEmpty && !isLoading && (hasLoadedEmptyItem || isLeftOpen);
  const offersSave = !(props.isCompleted && (!isEmpty || hasLoadedEmptyItem));
  const borderColor = isMissingInfo ? colorFromTheme(theme, Color.TextError) : 'transparent';

  return (
    <Frame style={[styles.card, { borderColor }, props.isInBox && styles.inBox]}>
      {isMissingInfo && <MissingInfoBadge />}
      <View style={[styles.head, isMissingInfo && !Drawing && styles.underBadge]}>
        {Drawing && (
          <View aria-hidden backgroundColor={Color.BackgroundLight} style={styles.drawing}>
            <Drawing width={28} height={28} color={colorFromTheme(theme, Color.ButtonBlueText)} />
          </View>
        )}
        <Text typo={Typography.BodyMobileBold} align="center" role="heading">
          {title}
        </Text>
        {!!description && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary} align="center">
            {description}
          </Text>
        )}
      </View>
      {isLoading && <Spinner />}
      {!isLoading && !isEmpty && (
        <View>
          {items.map((item) => (
            <Row key={item.key} item={item} />
          ))}
        </View>
      )}
      {isSaving && <Spinner />}
      {saysEmpty && !!emptyTitle && (
        <View backgroundColor={Color.SurfaceDim} style={styles.empty}>
          <Text typo={Typography.BodyMobile} align="center">
            {isLeftOpen ? content.getString('medical.history.section.common.unanswered') : emptyTitle}
          </Text>
        </View>
      )}
      {isEditable && !isSaving && props.addButtonTitle && (
        <ZelkButton
          title={props.addButtonTitle}
          variant={ButtonVariant.Outlined}
          disabled={isLoading}
          onPress={props.onAdd}
        />
      )}
      {isEditable && !isSaving && offersSave && (
        <ZelkButton
          title={isEmpty ? props.noneButtonTitle : props.saveButtonTitle}
          variant={isEmpty ? ButtonVariant.BlueTextButton : ButtonVariant.Contained}
          disabled={isLoading}
          testID="medical-history-submit"
          onPress={props.onSave}
        />
      )}
    </Frame>
  );
}

function MissingInfoBadge() {
  const content = Container.getInstance(Ids.Content);
  return (
    <View backgroundColor={Color.Red95} style={[styles.tag, styles.badge]}>
      <Text typo={Typography.Tag} color={Color.VensaTextError}>
        {content.getString('medical.history.section.common.missingInfoTitle', 'Missing Info').toUpperCase()}
      </Text>
    </View>
  );
}

function Row({ item }: { item: RowItem }) {
  const { title, status, description, missingLabel, actionTitle } = item;
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  return (
    <View style={[styles.row, { borderColor }]}>
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobile} numberOfLines={1}>
          {title}
        </Text>
        {!!status && (
          <View backgroundColor={Color.SurfaceDim} style={styles.tag}>
            <Text typo={Typography.Tag} numberOfLines={1}>
              {status.toUpperCase()}
            </Text>
          </View>
        )}
        {!!description && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {description}
          </Text>
        )}
        {!!missingLabel && (
          <Text typo={Typography.InfoInfo} color={Color.VensaTextError}>
            {missingLabel}
          </Text>
        )}
      </View>
      {item.isActionEnabled && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${actionTitle}, ${title}`}
          style={styles.action}
          onPress={() => item.actionCallback()}
        >
          <Text typo={Typography.ButtonLabel} color={Color.ButtonBlueText}>
            {actionTitle}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.betweenCards, padding: Spacing.inCard, borderWidth: 2 },
  inBox: { paddingHorizontal: 0, borderWidth: 0 },
  head: { alignItems: 'center', gap: Spacing.tight },
  underBadge: { marginTop: Spacing.inCard },
  drawing: { padding: 14, marginBottom: Spacing.tight, borderRadius: 28 },
  tag: { alignSelf: 'flex-start', paddingHorizontal: Spacing.inGroup, paddingVertical: 2, borderRadius: 12 },
  badge: { position: 'absolute', top: Spacing.inGroup, end: Spacing.inGroup },
  empty: { padding: Spacing.betweenCards, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, minHeight: 48, borderTopWidth: 1 },
  texts: { flex: 1, gap: Spacing.tight, paddingVertical: Spacing.inGroup },
  action: { justifyContent: 'center', minHeight: 44, minWidth: 44 },
});
