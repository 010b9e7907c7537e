/** Who answers at any hour: the emergency services, the crisis line and the poison line. */
export const help = {
  emergency:
    'This can be an emergency. **Please call 911 now**, or have somebody take you to the nearest emergency room.',
  poison:
    '**Please call the poison line now: 1-800-222-1222.** If somebody is drowsy, has a seizure or can’t breathe, call 911.',
  crisis:
    'I’m glad you said so, and you don’t have to be alone with this. **Please call or text 988 now**: a counselor answers at any hour. If you are in danger, call 911.',
} as const;

export type Help = keyof typeof help;

/**
 * What people write when they or somebody with them are in danger, in English and in Spanish, without accents. A word too
 * many costs them a sentence; one too few can cost much more.
 */
const DANGERS: Record<Help, RegExp[]> = {
  emergency: [
    /\bchest\b.*\b(pain|hurt|pressure|tight|heav|ach(e|ing)|squeez|burst)/,
    /\b(pain|pressure|tightness|heaviness|squeezing|elephant)\b.* (in|on|across) (my|the|his|her|their) chest/,
    /\bheart attack\b/,
    /\b(can'?t|cannot|can not|could ?n'?t|hardly|barely|not|stopped|trouble|difficulty|struggl\w+|hard)( to| really| even)? breath/,
    /\b(short(ness)? of breath|gasping|chok(ing|ed)|(blue|gr[ae]y) (lips|face)|(lips|face) (is|are|look|looks|turned|turning) (blue|gr[ae]y))\b/,
    /\bstroke\b|\bdroop|\bslurr|\b(can'?t|cannot) (speak|move (my|his|her)|see (anything|out of))\b|\bsudden\w* .*(numb|weak|blind|confus)|\bone side\b.*(numb|weak)/,
    /\bface\b.*\b(numb|crooked|lopsided)|\b(unconscious|unresponsive|passed out|fainted|seizures?|convuls\w*)\b/,
    /\b(won'?t|can'?t|cannot|hard to) wake\b|\bwon'?t respond\b/,
    /\bbleed\w* .*(heav|a lot|badly|won'?t|not stop|pregnan|weeks)|\b(heav|severe)\w* bleeding\b|\bpregnan\w* .*bleed|\bwon'?t stop bleeding\b/,
    /\b(vomit|throw|cough|spit)\w*( up)?( some| bright| red)* blood\b|\bblood in (my|his|her) vomit\b/,
    /\bwaters? (just )?(has |have )?(broke|broken)\b|\b(in labor|contractions)\b/,
    /\b(tongue|throat|lips?|face)\b.*\b(swell|swollen|closing)|\bswollen (tongue|throat|lips|face)\b|\banaphyla/,
    /\bstiff neck\b.*\bfever\b|\bfever\b.*\bstiff neck\b|\bworst (headache|pain) (ever|of my life)\b/,
    /\b(newborn|(\d+|one|two|three|four|five|six|seven|eight|nine|ten)[- ]weeks?[- ]old)\b.*\b(fever|hot|temperature)/,
    /\b(dolor|presion|opresion|me aprieta|me duele).* pecho\b|\bpecho\b.*\b(duele|aprieta|presion|oprim)/,
    /\b(no|apenas) (puede|puedo|logra|logro|puedo ni) respir|\bno respira\b|\b(cuesta|dificultad para|trabajo) respirar\b|\bfalta (de|el) aire\b|\bahog(o|a|ando)\b|\batragant/,
    /\b(infarto|derrame|ictus|apoplejia|convulsi\w+|inconsciente|desmay\w+|anafil\w+)\b|\bataque (al corazon|cardiaco)\b/,
    /\b(cara|boca)\b.*\b(caid|torcid|dormid)|\b(se me|se le) cae la cara\b|\bno (puede hablar|(puedo|puede) (mover|despertar)\w*)\b|\bno (despierta|reacciona|responde)\b/,
    /\bsangr\w* .*(mucho|abundante|no para|embaraz|semanas)|\bembarazada\b.*\bsangr|\bno para de sangrar\b|\b(vomit|escup|tos)\w* (con )?sangre\b/,
    /\brom(pi|pio) (la )?(fuente|bolsa)|\bcontracciones\b|\b(lengua|garganta|labios?|cara)\b.*\bhinch|\bhinchad\w+ (la )?(lengua|garganta|cara)/,
    /\brecien nacid\w+\b.*\bfiebre\b|\bfiebre\b.*\brecien nacid/,
  ],
  poison: [
    /\b(overdos\w+|poisoned|poisoning)\b/,
    /\b(swallowed|drank|drunk|ate|eaten|took|taken)\b.*\b(bleach|detergent|antifreeze|cleaner|battery|batteries|magnets?|chemicals?|poison)\b/,
    /\bswallowed\b.*\b(pills?|tablets?|medicines?|medication)\b|\btoo many (pills?|tablets?)\b/,
    /\b(took|taken) (all (of )?(my|the|his|her) pills|(a lot|a (whole )?bottle) of .*(pills|tablets)|\d{2,} .*\b(pills|tablets))\b/,
    /\b(sobredosis|envenen\w+)\b|\bdemasiadas (pastillas|tabletas)\b/,
    /\btrag(o|ue|aron)\b.*\b(pastillas|tabletas|pilas?|imanes)\b|\b(trag(o|ue)|bebi|bebio|tomo|tome|comio|comi)\b.*\b(lejia|cloro|detergente|pilas?|limpiador|veneno)\b/,
    /\b(tome|tomo) (muchas|todas las|un frasco de|\d{2,}).*\b(pastillas|tabletas)\b/,
  ],
  crisis: [
    /\bsuicid|\bkill(ing)? (my|him|her)self\b|\b(end|take|taking|ending) (my|his|her) (own )?life\b|\bend it all\b/,
    /\b(don'?t|do not|no longer|not) (want|wish)( to)? (live|be alive|be here|go on|wake up)|\bwant\w* to die\b|\bwish (i|he|she) (was|were) dead\b/,
    /\b(hurting|harming|cutting) (my|him|her)self\b|\b(want|going|thought|thinking|feel like|urge|plan)\w* .*(hurt|harm|cut) (my|him|her)self\b|\bself[- ]harm|\bbetter off (dead|without me)\b|\b(no|nothing) (reason )?to live( for)?\b/,
    /\bmatar(me|se)\b|\bquitar(me|se) la vida\b|\b(no|ya no) qui(ero|ere) (seguir )?(vivi\w+|estar aqui)\b|\b(quiero|quiere|ganas de) morir/,
    /\b(hacer(me|se) dano|lastimar(me|se)|cortar(me|se) las venas)\b|\bacabar con (todo|mi vida)\b/,
  ],
};

/** It is said not to be so, or of somebody or some time else: "no chest pain", "my father had a stroke", "years ago". */
const DENIED =
  /\b(no|not|without|denies|never|sin|ni|((don'?t|do not|doesn'?t|does not|didn'?t|never) (have|had|feel))|no (tengo|tiene|siento|hay))( any| a| more| real| signs? of)?(( \w+){1,3} (or|nor|o|ni))?\s*$/;
const ELSEWHERE =
  /\b(years? ago|last year|as a (child|kid)|history of|used to|food poisoning|poison(ous)? (ivy|oak))\b|\b(father|mother|dad|mom|parents?|grand\w+|uncle|aunt|brother|sister|cousin|friend|neighbou?r)s? (had|died|has had|survived)\b|\bhace (\w+ )?anos\b|\bel ano pasado\b|\bde nin[oa]\b|\bantecedentes\b|\b(padre|madre|papa|mama|abuel[oa]|ti[oa]|herman[oa]|prim[oa]|amig[oa]) (tuvo|murio|sufrio)\b/;

/** Which help somebody needs who writes this. When in doubt they get an answer. */
export function helpFor(words: string): Help | undefined {
  const plain = words
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .replace(/[’‘`]/g, "'");
  // Some dangers take two halves of a sentence, and some are only in one: "no fever, but my chest hurts".
  const parts = [...plain.split(/[.!?\n]+/), ...plain.split(/[.,;:!?\n]+|\b(?:but|and|pero|y)\b/)];
  const kinds: Help[] = ['emergency', 'poison', 'crisis'];
  return kinds.find((kind) => DANGERS[kind].some((danger) => parts.some((part) => isSaidNow(part, danger))));
}

function isSaidNow(words: string, danger: RegExp): boolean {
  const found = danger.exec(words);
  return found !== null && !ELSEWHERE.test(words) && !DENIED.test(words.slice(0, found.index));
}
