import { useEffect } from 'react';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';

/** Says that the visit is written down. */
export function TranscriptionDisclaimer({ memberId }: { memberId: string | undefined }) {
  const text = Container.getInstance(Ids.Content).getLongString('transcription.disclaimer.text', '');

  const report = useEvent(() => {
    const member = memberProvider.getMember(memberId);
    void Container.getInstance(Ids.Analytics).trackDisclaimerView(DisclaimerTargets.TRANSCRIPTION_DISCLAIMER, text, {
      member_type: member?.guardian_type,
      member_id: member?.id,
    });
  });
  useEffect(() => report(), []);

  return <Markdown typo={Typography.InfoInfo}>{text}</Markdown>;
}
