import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ConsentOption, ConsentRequest } from '#/wire/src/messages/question';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { PopupDrawer } from '#/zelkui/src/popup-drawer/popup-drawer';
import { Text } from '#/zelkui/src/text/text';
import { AgreementRow } from './agreement-row';
import { ExchangeSwitch } from './exchange-switch';
import { readExchangeConsent, recordExchangeConsent } from './record-exchange-consent';
import { SubmittingConsent } from './submitting-consent';
import { useOwnRouteOpen } from './use-own-route-open';
import { withoutLegalAgreements } from './without-legal-agreements';

const log = createLogger('common-components/src/consent/question-consent');

export interface QuestionConsentProps extends ConsentRequest {
  /** Gets the keys of the ticked options and closes the screen. Where it fails, the member can submit again. */
  onDone?: (agreements: string[]) => void | Promise<void>;
  onCancel?: () => void;
  /** Whose consent it is. By default the active member's. */
  memberId?: string;
}

function ConsentDrawer({
  onDone,
  onCancel,
  memberId,
  title,
  subtitle,
  submitTitle,
  options: given = [],
  forceSubmit = false,
  excludeAgreements = true,
  asksForExchange = getEditionRules().asksForRecordExchange,
}: QuestionConsentProps) {
  const content = Container.getInstance(Ids.Content);
  const isOpen = useOwnRouteOpen();
  const isSubmitting = useRef(false);
  const [options, setOptions] = useState(() => (excludeAgreements ? withoutLegalAgreements(given) : given));
  /** Not before the last step. */
  const [isShared, setShared] = useState<boolean>();
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState('');

  const submit = async () => {
    // A second tap must not answer the caller twice, who would close the screen below.
    if (isSubmitting.current || !isOpen()) return;
    isSubmitting.current = true;
    setError('');
    try {
      if (asksForExchange && isShared === undefined) {
        setBusy(true);
        setShared(await readExchangeConsent(memberId));
        return;
      }
      if (isShared !== undefined) {
        setBusy(true);
        await recordExchangeConsent(isShared, memberId);
        if (!isOpen()) return;
      }
      const handling = onDone?.(options.filter(({ checked }) => checked).map(({ key }) => key));
      if (handling) setBusy(true);
      await handling;
    } catch (failure) {
      log.error('Consent could not be submitted', failure);
      setError(content.getString('common.error.server.title', 'Something went wrong...'));
    } finally {
      isSubmitting.current = false;
      setBusy(false);
    }
  };

  const hasNothingToAsk = options.length === 0 && isShared === undefined;
  const passOver = useEvent(() => {
    if (hasNothingToAsk) void submit();
  });
  useEffect(() => passOver(), []);

  if (isBusy) return <SubmittingConsent />;
  if (hasNothingToAsk && !error) return null;
  return (
    <PopupDrawer
      drawerTitle={title}
      title=""
      showClose={!forceSubmit}
      enableBackdropPress={!forceSubmit}
      onCancel={onCancel}
      submitTitle={
        isShared === undefined
          ? submitTitle || content.getString('common.accept')
          : content.getString('common.continue')
      }
      submitTestID="consent_question"
      disabled={options.some(({ checked }) => !checked)}
      onSubmit={submit}
    >
      <Markdown>{isShared === undefined ? subtitle : content.getLongString('given.consent.opt-out')}</Markdown>
      {isShared === undefined ? (
        options.map((option) => (
          <AgreementRow
            key={option.key}
            option={option}
            onPress={() => setOptions(options.map((other) => (other === option ? toggled(option) : other)))}
          />
        ))
      ) : (
        <ExchangeSwitch isOn={isShared} onChange={setShared} />
      )}
      {error && (
        <Text color={Color.Error} accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </PopupDrawer>
  );
}

function toggled(option: ConsentOption): ConsentOption {
  return { ...option, checked: !option.checked };
}

const styles = StyleSheet.create({ error: { marginTop: 15, fontSize: 13, lineHeight: 18 } });

/**
 * The screen of "question_consent": agreements that all have to be ticked. The clinic then asks whether other clinicians
 * may see the member's health record.
 */
export const QuestionConsent = mapNavigationToProps(Routes.QuestionConsent, [
  'onDone',
  'onCancel',
  'memberId',
  'title',
  'subtitle',
  'submitTitle',
  'options',
  'forceSubmit',
  'excludeAgreements',
  'asksForExchange',
])(ConsentDrawer);
