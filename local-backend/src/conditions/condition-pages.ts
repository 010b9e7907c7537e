/*
 * Builds the record of pages on one condition. createConditionPages looks up the profile and what
 * the chat's newest results say of it, then chooses between a full set and a single page. The full
 * set is a menu followed by its chapters, and the menu links to them by position. The profile
 * gives the content, while the chat adds the number of similar cases, the member's symptoms and
 * whether a child is concerned.
 */
import type { AlphaConditionPage, MenuPage, PTTPage, PTTRecord } from '#/wire/src/ptt';
import type { Chat } from '../chats/chat';
import { isAboutChild } from '../chats/wording';
import { refuse } from '../core/refuse';
import { conditionNames } from '../interviews/conditions';
import type { ConditionProfile, Course } from './condition-profile';
import { recoveryPage, specialistsOf, testsOf, treatmentPage } from './detail-pages';
import { foundConditions } from './found-conditions';
import { hasProfile, profiles } from './profiles';
import { symptomPage } from './symptom-page';

const URGENT = {
  header: 'Please get this checked today',
  intro: 'It may well be something milder, but it shouldn’t wait. **If you feel worse, call 911.**',
};

/** The pages on a condition. With a chat they tell which of its symptoms the member has, and how many others had it. */
export function createConditionPages(conditionId: string, origin: string, chat?: Chat): PTTRecord {
  // Has to come before the lookup: it ends the call for an unknown code, and what follows relies
  // on a profile.
  if (!hasProfile(conditionId)) refuse(404, 'condition_not_found');
  const profile = profiles[conditionId];
  const found = foundConditions(chat).find(({ id }) => id === conditionId);
  const plm = found?.plm ?? 0;
  // 1200 gives "1,200 similar cases" and 1 gives "1 similar case". With 0 the texts below don't
  // use it and speak in general terms.
  const cases = `${plm.toLocaleString('en-US')} similar ${plm === 1 ? 'case' : 'cases'}`;
  // Results that mark the condition as alpha outweigh the profile: even with a course it then gets
  // the single page.
  const course = found?.is_alpha ? undefined : profile.course;
  return {
    conditionId,
    plm,
    headerTitle: conditionNames[conditionId],
    headerSubTitle: plm ? `Based on ${cases}` : 'About these pages',
    headerDescription: plm
      ? `We found **${cases}**: people who gave answers like yours, and turned out to have this condition.`
      : 'These pages tell how this condition usually goes, and what has helped others.',
    headerDescriptionSubtitle: 'Everyone is different. A clinician can tell what is right for you.',
    results: course ? fullSet(profile, course, origin, chat) : [alphaPage(profile, found?.is_alpha)],
  };
}

function fullSet(profile: ConditionProfile, course: Course, origin: string, chat?: Chat): PTTPage[] {
  const isChild = chat !== undefined && isAboutChild(chat);
  const tests = testsOf(profile);
  // testsOf returns an object even when there is nothing to test, so the profile itself has to be
  // asked.
  const hasTests = Boolean(profile.labs ?? profile.examinations);
  const chapters: Array<{ title: string; gist: string; page?: PTTPage }> = [
    { title: 'Symptoms', gist: 'What is usual, and when to get help', page: symptomPage(course, origin, chat) },
    hasTests
      ? { title: 'Tests', gist: 'How a clinician can make sure', page: { type: 'test', ...tests } }
      : { title: 'Tests', gist: 'Usually none are needed' },
    { title: 'Treatment', gist: 'Whom to see, and what helps', page: treatmentPage(profile, course, isChild) },
    { title: 'Recovery', gist: course.recovery.title, page: recoveryPage(course) },
  ];
  // Chapters without a page drop out here but keep their line in the menu.
  const pages = chapters.flatMap(({ page }) => page ?? []);
  // The menu takes position 0, hence the added 1. Without tests, symptoms lead to 1, treatment to
  // 2 and recovery to 3, and the line on tests has no id. The page is found by identity, so it
  // must be the very object from the chapters.
  const content = chapters.map(({ title, gist, page }) => ({
    id: page && pages.indexOf(page) + 1,
    text: { value: title.toLowerCase() },
    tldrTitle: `**${title}**  \n${gist}`,
  }));
  const menu: MenuPage = {
    type: 'menu',
    ...descriptionOf(profile),
    whatNextTitle: 'Good to know',
    components: [{ type: 'tldr', content }],
  };
  return [menu, ...pages];
}

/** Of a condition that the results list apart, the app knows how severe it is. */
function alphaPage(profile: ConditionProfile, isListedApart = false): AlphaConditionPage {
  // An urgent condition that the results list apart gets the milder header; the severe texts go
  // along in their own fields either way.
  const isUrgent = profile.isUrgent && !isListedApart;
  return {
    type: 'ac_ptv',
    ...descriptionOf(profile),
    ...specialistsOf(profile),
    headerText: isUrgent ? URGENT.header : 'Worth checking',
    introText: isUrgent ? URGENT.intro : 'Your answers alone can’t confirm this or rule it out. A clinician can.',
    severeHeaderText: URGENT.header,
    severeIntroText: URGENT.intro,
    tests: testsOf(profile),
    testsHeader: 'Tests',
    tldrNone: 'Usually none are needed. Talking it through is enough.',
  };
}

/**
 * Joined with a non-breaking space as an HTML entity, so this text is more than Markdown.
 */
function descriptionOf({ summary, more }: ConditionProfile) {
  return { symptomText: `${summary}&nbsp;${more}`, readMoreButtonText: 'Read more', readLessButtonText: 'Read less' };
}
