import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { SocialAnswer, SocialAnswers, SocialButton, SocialQuestion } from '#/wire/src/medical-history';
import type { ButtonListParams } from '../button-list/button-list';
import { MedicalHistorySection } from './medical-history-section';
import type { RowItem, SectionProps } from './section-props';

interface SocialHistoryProps extends SectionProps<SocialAnswers> {
  /** By observation key, in the order to show them in. */
  sectionData: Record<string, SocialQuestion> | undefined;
}

/** The questions about substance use. */
export function SocialHistoryContainer(props: SocialHistoryProps) {
  const { data, sectionData, onChange, onSave, isCompleted, isSaving, isLoading, isEditable } = props;
  const content = Container.getInstance(Ids.Content);
  const title = content.getString('substance.use', 'Substance use');

  const ask = (key: string, { question }: SocialQuestion) => {
    const choice: ButtonListParams<SocialButton> = {
      title,
      subtitle: question?.subtitle,
      buttons: question?.buttons,
      onDone(button) {
        NavService.back();
        if (!Array.isArray(button)) onChange({ ...data, [key]: { ...question?.meta, value: button.value } });
      },
    };
    NavService.navigate(Routes.ButtonList, choice, key);
  };

  const items = Object.entries(sectionData ?? {}).map(([key, entry]): RowItem => {
    const description = describe(data[key], entry);
    return {
      key: entry.key ?? key,
      title: entry.title,
      status: entry.status,
      description,
      missingLabel: description ? undefined : entry.missingLabel,
      isActionEnabled: isEditable && !isLoading && !isSaving,
      actionTitle: entry.actionTitle,
      actionCallback: () => ask(key, entry),
    };
  });

  const saveButtonTitle = content.getString('medical.history.section.medications.saveButtonTitle', 'I’m done');
  return (
    <MedicalHistorySection
      {...{ title, items, saveButtonTitle, isCompleted, isSaving, isLoading, isEditable }}
      noneButtonTitle={saveButtonTitle}
      isMissingInfo={props.isError}
      isInBox={props.isUnifiedSection}
      onSave={() => onSave(data)}
    />
  );
}

function describe(answer: SocialAnswer | undefined, { question }: SocialQuestion): string | undefined {
  if (!answer?.value) return undefined;
  const { code, display } = answer.value;
  return question?.buttons?.find(({ id }) => String(id) === String(code))?.label ?? display;
}
