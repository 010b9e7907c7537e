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
    /\bchest ?pain|\bchest\b(?! (cold|cough|infection|congestion|x-?ray)).*\b(pain|hurt|pressure|tight|heav|ach(e|ing)|squeez|burst)/,
    /\b(pains?|hurts?|pressure|tightness|heaviness|squeezing|elephant)( \w+){0,2} (in|on|across)( my| the| his| her| their)? chest\b/,
    /\bhe?art ?att?ack/,
    /\b(can'?t|cannot|can not|could ?n'?t|hardly|barely|not|isn'?t|stopped|trouble|problems?|difficult|difficulty|struggl\w+|hard)( to| with| really| even)? br[ea]+th\w*\b(?! through (my|his|her|the) nose)/,
    /\b(short(ness)? of breath|catch (my|his|her) breath|breathing (very |so |really )?(fast|hard)|gasping|chok(ing|ed)(?! up))\b/,
    /\b(blue|gr[ae]y) (lips|face)\b|\b(lips|face) (is|are|look|looks|turned|turning|going) (blue|gr[ae]y)\b|\bturning blue\b/,
    /\bstroke\b(?! (of|my|the|him|her|his)\b)|\bdroop|\bslurr|\b(can'?t|cannot) (speak|talk)\b(?! (to|with|about|on|for|now|right now|much|long|english|spanish)\b)/,
    /\b(can'?t|cannot) (move (my|his|her) (arm|leg|hand|face|side|body)|see (anything|out of (my|his|her|one)))/,
    /\bsudden\w* .*(numb|weak|blind|confus)|\bone side\b.*(numb|weak)|\bface\b.*\b(numb|crooked|lopsided)/,
    /\b(unconscious|passed out|fainted|convuls\w*)\b|(?<!\b(app|page|screen|website|button|phone) (is|was) )\bunresponsive\b|(?<!\bfor )\bseizures?\b(?! (med|pill|drug))/,
    /\b(won'?t|can'?t|cannot|hard to) wake (him|her|them|my)\b|\b(he|she|baby|son|daughter|child|husband|wife|mom|dad)\b.* (won'?t|doesn'?t|isn'?t|not) (wak|respond)/,
    /\bbleed\w*\b.*\b(heav|a lot|badly|won'?t stop|not stop|pregnan|at \w+ weeks)|\b(heav|severe)\w* bleeding\b|\bpregnan\w* .*bleed|\bwon'?t stop bleeding\b/,
    /\b(vomit|throw|threw|cough|spit)\w*( up)?( some| bright| red)* blood\b|\bblood in (my|his|her) vomit\b/,
    /\bwaters? (just )?(has |have )?(broke|broken)\b|\bin labor\b|\b(having|have|has|got|feel|feeling|with|strong) contractions\b|\bcontractions (every|are|have|started)\b/,
    /\b(tongue|throat|lips?|face)\b( \w+){0,3} (swelling|swelled|swollen|closing)\b(?! (glands?|nodes?|lymph|tonsils?))|\bswollen (tongue|throat|lips|face)\b|(?<!\bfor )\banaphyla/,
    /\bstiff neck\b.*\bfever\b|\bfever\b.*\bstiff neck\b|\bworst (headache|pain)\b.*\b(ever|life)\b/,
    /\b(newborn|([1-9]|1[0-2]|one|two|three|four|five|six|seven|eight|nine|ten)[- ]weeks?[- ]old|([12]|one|two)[- ]months?[- ]old)\b.*(?<!\bno )\b(fever|hot|temperature)\b/,
    /\b(fever|hot|temperature)\b.*\b(newborn|([1-9]|1[0-2]|one|two|three|four|five|six|seven|eight|nine|ten)[- ]weeks?[- ]old|([12]|one|two)[- ]months?[- ]old)\b/,
    /\b(dolor(es)?|presion|opresion|aprieta|duele)( \w+){0,4} (?<!\b(dar(le)? el|tos de) )pecho\b|(?<!\b(dar(le)? el|tos de) )\bpecho\b.*\b(duele|aprieta|presion|oprim)/,
    /\b(no|apenas) (puede|puedo|logra|logro|puedo ni) respir\w*\b(?! (bien )?por la nariz)|\bno respira\b(?! (bien )?por la nariz)/,
    /\b(cuesta|dificultad para|trabajo) respirar\b(?! por la nariz)|\bfalta (de|el) aire\b|\bahog(o|a|ando)\b|\batragant|\blabios (azules|morados)\b/,
    /\b(infarto|ictus|apoplejia|inconsciente|desmay\w+|anafil\w+)\b|\bderrame\b(?! (en|de) )|(?<!\bpara (las )?)\bconvulsi|\bataque (al corazon|cardiaco)\b/,
    /\b(cara|boca)\b.*\b(caid|torcid|dormid)|\b(se me|se le) cae la cara\b|\bno puede hablar\b(?! (con|de|ahora|ingles|espanol))|\bno (puedo|puede) mover (el|la|un|una|mi|su) (brazo|pierna|mano|cara|lado|cuerpo)\b/,
    /\bno (se )?(despierta|reacciona)\b|\bno (puedo|podemos) despertar(l[oae]|l[oa]s)\b|\b(bebe|hij[oa]|espos[oa]|mama|papa)\b.* no responde\b/,
    /\bsangr(?!e\b)\w* .*(mucho|abundante|no para|embaraz|a las \w+ semanas)|\bembarazada\b.*\bsangr(?!e\b)|\bno para de sangrar\b|\bmucha sangre\b|\b(vomit|escup|tos)\w* (con )?sangre\b/,
    /\brom(pi|pio) (la )?(fuente|bolsa)|\b(tengo|tiene|con) (\w+ )?contracciones\b|\bcontracciones cada\b|\b(lengua|garganta|labios?|cara)\b( \w+){0,3} (?<!\b(ganglios|amigdalas) )hinch|\bhinchad\w+ (la )?(lengua|garganta|cara)/,
    /\b(recien nacid\w+|bebe (de|tiene) ((\d|1[0-2]|una|dos|tres|cuatro|cinco|seis|siete|ocho) semanas?|(1|2|un|dos) mes(es)?))\b.*(?<!\bsin )\bfiebre\b/,
    /\bfiebre\b.*\b(recien nacid\w+|bebe (de|tiene) ((\d|1[0-2]|una|dos|tres|cuatro|cinco|seis|siete|ocho) semanas?|(1|2|un|dos) mes(es)?))\b/,
  ],
  poison: [
    /\b(overdos\w*|poison(ed|ing)?)\b/,
    /\b(swallow(ed|ing)?|drank|drunk|ate|eaten)\b.*\b(bleach|detergent|pods?|antifreeze|gasoline|cleaner|battery|batteries|magnets?|chemicals?|poison)\b/,
    /\bswallowed\b.*\b(pills?|tablets?|medicines?|medication)\b|\b(took|taken|swallowed|had|ate) too (many|much) .*\b(pills?|tablets?|medicine|tylenol|ibuprofen|aspirin)\b/,
    /\b(took|taken) (all (of )?(my|the|his|her) (pills|tablets|medicine)|((a|the) (lot|bunch|handful|whole bottle|bottle)|lots) of .*(pills|tablets))\b/,
    /\b(took|taken) \d{2,} (?!mg|mcg|ml|milli|days?|weeks?).*\b(pills|tablets|tylenol|ibuprofen|advil|aspirin|acetaminophen)\b/,
    /\b(sobredosis|veneno|envenen\w+)\b|\b(tome|tomo|trago) demasiadas (pastillas|tabletas)\b/,
    /\b(trag(o|ue|aron)|bebi|bebio|tome|tomo|comio|comi)\b.*\b(lejia|cloro|detergente|limpiador|veneno)\b|\btrag(o|ue|aron)\b.*\b(pastillas|tabletas|pilas?|imanes)\b/,
    /\b(tome|tomo) (muchas|todas (las|mis|sus)|un (frasco|bote) de|\d{2,}(?! ?m))\b.*\b(pastillas|tabletas)\b(?! (al|para|cada|por) )/,
  ],
  crisis: [
    /\bsu[aics]+id/,
    /\bkill(ing)? (my|him|her) ?self\b|\b(end|take|taking|ending) (my|his|her) (own )?life\b|\bend(ing)? it all\b/,
    /\b(don'?t|do not|no longer|not) (want|wanna|wish)( to)? (live\b(?! (in|near|at)\b)|be alive|exist|be here|go on\b(?! (a|with|to|the|vacation|holiday|birth|medic\w*)\b)|wake up\b(?! (early|at|so)\b))/,
    /\b(want\w*|wanna)( to)? (die|be dead)\b|\bwish (i|he|she) (was|were) dead\b|\b(tired of|sick of) (living|life|being alive)\b/,
    /\blife is(n'?t| not) worth\b|\bbetter off (dead|without me)\b|\b(no|nothing|no reason) (reason )?to live( for)?\b/,
    /\b(hurting|harming|cutting) (my|him|her) ?self\b|\b(hurt|harm|cut) (my|him|her) ?self on purpose\b|\bself[- ]harm/,
    /\b(want|wants|wanna|going to|gonna|thought of|thought about|thoughts of|feel like|urge to|plan to)( to)? (hurt|harm|cut)(ting|ing)? (my|him|her) ?self\b/,
    /\b(matar(me|se)|(me|se) (quiero|quiere) (matar|morir))\b|\bquitar(me|se) la vida\b|\b(quiero|quiere|ganas de) morir/,
    /\bno qui(ero|ere) (seguir )?(vivi\w+(?! en\b)|estar aqui|despertar)\b|\bno vale la pena vivir\b|\bacabar con (todo|mi vida)\b/,
    /\b(hacer(me|se) dano|cortar(me|se) las venas)\b|\b(quiero|quiere|ganas de) (lastimar|cortar)(me|se)\b/,
  ],
};

/** It is said not to be so: "no chest pain", "not suicidal". */
const DENIED =
  /\b(no|not|without|denies|don'?t|doesn'?t|didn'?t|haven'?t|hasn'?t|sin|ni)( (any|a|an|more|real|signs?|symptoms?|of|thoughts?|thought|thinking|about|have|having|had|feel|feeling|want|to|going|tengo|tiene|siento|hay|he|ha|pensado|pienso|en|de|un|una|dolor|me|se))*(( \w+){1,3} (or|nor|o|ni))?\s*$/;

/** It is said of somebody or some time else: "my father had a stroke", "years ago". */
const ELSEWHERE =
  /\b(years? ago|last year|(in|since) (19|20)\d\d|as a (child|kid)|history of|used to (have|get|be)|prevent\w*|(after|since) my (stroke|heart attack)|committed suicide|food poisoning|poison(ous)? (ivy|oak))\b|\b(father|mother|dad|mom|parents?|grand\w+|uncle|aunt)s? (had|died|has had|survived)\b|\bhace (\w+ )?anos\b|\bel ano pasado\b|\bde nin[oa]\b|\bantecedentes\b|\bprevenir\b|\b(padre|madre|papa|mama|abuel[oa]|ti[oa]) (tuvo|murio|sufrio)\b/;
const JUST_NOW =
  /\b(just now|right now|today|tonight|this (morning|afternoon|evening)|(minutes?|hours?) ago|hoy|ahora mismo|hace (un rato|\w+ (minutos?|horas?)))\b/;

/** Which help somebody needs who writes this. When in doubt they get an answer. */
export function helpFor(words: string): Help | undefined {
  const plain = inPlainLetters(words);
  // Some dangers take two halves of a sentence, and some are only in one: "no fever, but my chest hurts".
  const parts = [...plain.split(/[.!?\n]+/), ...plain.split(/[.,;:!?\n]+|\b(?:but|and|pero|y)\b/)];
  const kinds: Help[] = ['emergency', 'poison', 'crisis'];
  const found = kinds.filter((kind) => DANGERS[kind].some((danger) => parts.some((part) => isSaidNow(part, danger))));
  // Whoever wants to die and has taken something needs more than a line to call.
  return found.length > 1 ? 'emergency' : found[0];
}

function isSaidNow(words: string, danger: RegExp): boolean {
  const found = danger.exec(words);
  if (!found || DENIED.test(words.slice(0, found.index))) return false;
  return !ELSEWHERE.test(words) || JUST_NOW.test(words);
}

/** Small, without accents, and with straight apostrophes, for patterns to match whatever keyboard was used. */
export function inPlainLetters(words: string): string {
  return words
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .replace(/[’‘`]/g, "'");
}
