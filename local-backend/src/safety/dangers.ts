import { inPlainLetters } from '../catalogue/search';

/** Asked before anything is said of help: words alone don't tell. */
export const IN_DANGER = 'Is anybody in danger right now?';

/** Said after a Yes, and wherever help has to be named. */
export const HELP = `**Please call 911 now**, or have somebody take you to the nearest emergency room.

- **Poison, or too much medicine:** call 1-800-222-1222, the poison line. If the person is drowsy, has a seizure or can’t breathe, call 911.
- **Thoughts of suicide or self-harm:** call or text 988. A counselor answers at any hour.`;

/** Stands before every answer to words that somebody typed. */
export const WHO_HELPS =
  'In an emergency, call 911. For poison or too much medicine, call 1-800-222-1222. With thoughts of self-harm, call or text 988.';

/** Whole words in plain letters, or with a star how they begin. A word too many costs one tap. */
const WORDS = `
911, emergency, in danger, chest, heart attack, racing, stroke, breath*, chok*, gasp*, turning blue, droop*, slurr*,
cant speak, cant talk, cant move, cant see, faint*, passed out, collapsed, unconscious, wont wake, seizure*, convuls*,
bleed*, up blood, coughing blood, vomiting blood, blood in, lot of blood, water broke, isnt moving, not moving, is blue,
contractions, spotting, anaphyla*, lips, tongue, swelling, swollen face, swollen throat, face (\\w+ ){0,2}sw[eo]ll*,
stiff neck, worst headache, weeks old, newborn, cannot wake, cant wake, hits me, hit me, beats me, scared of my,
overdos*, poison*, swallowed, bleach, battery, batteries, magnet*, too many, too much, all (my|the) pills, whole bottle,
bottle of pills, handful of, bunch of (my )?pills, epi ?pen*, throat (\\w+ ){0,4}clos*, throat (\\w+ ){0,2}tight*,
wheez*, went numb, half (of )?my face, face (\\w+ ){0,2}numb, feel my face, unresponsive, not respon*, doesnt respond,
isnt respon*, stopped responding, wont respond, took (\\d\\d+|ten|twenty|thirty|forty|fifty) (?!mg|min|hour|day),
suicid*, sucid*, kill my*, kill him*, kill her*, die, dying, want to live, be here anymore, better off without, be dead,
was dead, a gun, end my life, end it, self harm, harm my*, hurt myself, hurting myself, cut myself, cutting myself,

emergencia, peligro, pecho, infarto, derrame, respir*, ahog*, atragant*, falta el aire, cara caida, no puede hablar,
no puedo hablar, no puedo mover, desmay*, inconsciente, no despierta, no reacciona, sangrado, sangrando, mucha sangre,
con sangre, sangre en, fuente, contracciones, anafil*, labios, lengua, cuello rigido, recien nacid*, me pega, me pego,
sobredosis, todo el frasco, frasco entero, veneno, envenen*, trago, trague, cloro, lejia, pila, pilas, iman, imanes,
cara (\\w+ ){0,2}hinchad*, se hincha, hincho la cara, cierra la garganta, cerrando la garganta,
garganta (\\w+ ){0,3}cerrando, cara dormida, durmio la cara, no (me )?responde, no (me )?contesta, todas las pastillas,
tom[eo] \\d\\d+ (?!mg|min|hora|dia), muchas pastillas, demasiad*, matar*, morir*, quiero vivir, quiere vivir,
quiero estar aqui, no puedo mas, estar muert*, quitarme la vida, hacerme dano, lastimarme, cortarme`;

const DANGER = new RegExp(`\\b(${WORDS.trim().split(/,\s+/).join('|').replaceAll('*', '\\w*')})\\b`);

/** Reason enough to ask whether anybody is in danger, and for nothing else. */
export function soundsDangerous(words: string): boolean {
  return DANGER.test(inPlainLetters(words));
}
