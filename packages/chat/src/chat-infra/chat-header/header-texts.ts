import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { memberProvider } from '#/utils/src/members/member-provider';
import { formatNumOfPeople, MINIMUM_PLM } from '#/utils/src/numbers/format-num-of-people';
import { getAgeGroup } from '#/utils/src/profile/get-age-group';
import type { ChatStartRecord, CompletionStep, ServerText } from '#/wire/src/chat';
import type { Member } from '#/wire/src/users';
import { HeaderType } from './header-type';

export type ChatHeaderData = NonNullable<ChatStartRecord['chat_header']>;

/** What the header's texts are made from. */
export interface HeaderFacts {
  /** A symptom's code, or the name of a kind of chat. */
  subject?: string;
  visitType?: string;
  doctorName?: string;
  completionSteps?: CompletionStep[];
  /** 0 to 1 */
  completion?: number;
  /** How many people answered alike. */
  plm?: number;
  titleTemplate?: string | ServerText;
  headerData?: ChatHeaderData;
  contentContext?: ContentContext;
}

const UNTITLED_SUBJECTS: readonly string[] = [
  HeaderType.ONBOARDING,
  HeaderType.MEMBER_ONBOARDING,
  HeaderType.PRE_HEALTH_CHAT,
];

const content = () => Container.getInstance(Ids.Content);

export function getChatTitle(facts: HeaderFacts): string | undefined {
  const { subject = '', visitType, completionSteps, doctorName } = facts;
  if (UNTITLED_SUBJECTS.includes(subject)) return undefined;
  if (visitType === HeaderType.VISIT_INTAKE) return content().getString('chat.title.intake', 'Intake');
  if (visitType === HeaderType.CARE_TEAM) return content().getString('chat.title.care_team', 'Care Team');
  if (visitType === HeaderType.ASSESSMENT) return nameOfComplaint(facts);
  if (subject === HeaderType.PRIMARY_CARE) return content().getString('primary.care.intake.header');
  if (completionSteps) return content().getString('chat.header.chat_with_doctor');
  if (doctorName) return `${content().getString('chat.header.chatting.with.doctor', 'Chatting with')} ${doctorName}`;
  return nameOfComplaint(facts);
}

/** Says whose chat it is when that is not the account holder's. */
export function withDependentsName(title = '', memberId: string | undefined): string {
  const member = memberProvider.getMember(memberId);
  if (!member?.name || member.is_main_member) return title;
  return content().getString('chat.dependent.title', title, { name: member.name, title });
}

function nameOfComplaint({ subject, titleTemplate, contentContext }: HeaderFacts): string | undefined {
  if (titleTemplate) return content().formatStringEx(titleTemplate, contentContext);
  const name = subject ? content().getSymptom(subject, contentContext).name : undefined;
  return typeof name === 'string' ? name : undefined;
}

/** The step at which the interview stands, or else how many people are like the member. */
export function getChatSubTitle(facts: HeaderFacts): string | undefined {
  const { completionSteps = [], completion, doctorName, plm, headerData } = facts;
  const number = calculateCurrentProgressStep(completionSteps.length, completion);
  const step = completionSteps[number - 1];
  if (step) {
    const title = content().getString(runtimeKey(step.title.value), '');
    return `${content().getString('chat.header.step')} ${number}/${completionSteps.length} - ${title}`;
  }
  if (doctorName || completion === 1 || !plm || plm < 1) return undefined;
  const people = headerData ? textOf(headerData.plm_text, facts) : textOf('chat.plm.title', facts);
  return `${formatNumOfPeople(plm, { min: MINIMUM_PLM })} ${people}`;
}

/** Counts from 1; 0 is no step, as when the interview is complete. */
function calculateCurrentProgressStep(steps: number, completion = Number.NaN): number {
  if (completion === 1) return 0;
  for (let step = 1; step <= steps; step += 1) if (completion <= step * (1 / steps)) return step;
  return 0;
}

type Patient = Partial<Pick<Member, 'age' | 'gender'>>;

/** Where the chat's record tells no age, the patient's own does. */
export function calculateAgeText({ headerData }: HeaderFacts, patient?: Patient): string {
  const age = headerData?.age ?? patient?.age ?? getAgeGroup(0).join('-');
  return `${content().getString('common.age')}: ${age}`;
}

export function getGenderText({ headerData }: HeaderFacts, patient?: Patient): string | undefined {
  const gender = headerData?.gender || patient?.gender;
  if (!gender) return undefined;
  return content().getString(gender === 'female' ? 'profile.Tfemale' : 'profile.Tmale');
}

export function getDescriptionText(facts: HeaderFacts): string | undefined {
  return facts.headerData ? textOf(facts.headerData.description, facts) : textOf('chat.plm.explain', facts);
}

export function getSymptomNames(codes: string[] | undefined, contentContext?: ContentContext): string | undefined {
  return codes?.map((code) => content().getSymptomName(code, contentContext)).join(', ');
}

function textOf(key: string | undefined, { headerData, contentContext }: HeaderFacts): string {
  if (!key) return '';
  // Without it the text holds the whole name, as of somebody who has only one.
  const firstName =
    headerData?.dependent_member_name || memberProvider.getMember(contentContext?.member_id)?.first_name || undefined;
  return content().getString(runtimeKey(key), '', { dependent_member_name: firstName }, contentContext);
}
