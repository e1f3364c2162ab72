/*
 * Contains the Spanish texts for a member's first steps: entering an invitation code, choosing a
 * diet, the introduction before signing up, and picking interests and hashtags. Some headers carry
 * inline markup, and the diet options are looked up by English keys that must not be translated.
 */
import type { Copy } from '../../copy';

/**
 * referredBy, "Te invitó", ends open so that a name can follow it.
 */
export const ambassadorAttribution: Copy['ambassadorAttribution'] = {
  header: 'Invitación',
  apply: 'Aplicar',
  enterCode: 'Escribe el código de invitación de un embajador',
  referredBy: 'Te invitó',
};

/**
 * identities and identitiesSubText share their keys, but the second covers only some of them:
 * vegan, 'vegan curious' and other have a label and no explanation. Code that reads a subtext by
 * identity must therefore accept undefined.
 */
export const chooseIdentity: Copy['chooseIdentity'] = {
  title: 'Te damos la bienvenida',
  subtitle: '¿Qué estilo de alimentación va más contigo?',
  continue: 'Continuar',
  identities: {
    'vegan / plant-based': 'vegano / 100% vegetal',
    vegan: 'vegano',
    'vegan curious': 'con curiosidad vegana',
    vegetarian: 'vegetariano',
    flexitarian: 'flexitariano',
    pescatarian: 'pescetariano',
    omnivore: 'omnívoro',
    other: 'otro',
  },
  identitiesSubText: {
    'vegan / plant-based': 'No consumes nada que use o explote a los animales, ni que venga de ellos',
    vegetarian: 'No comes carne, aves, pescado ni marisco',
    flexitarian: 'Comes a base de plantas y, de vez en cuando, algo de carne',
    pescatarian: 'Comes vegetariano, pero también pescado y marisco',
    omnivore: 'Comes de todo: a base de plantas y también carne',
  },
};

/**
 * The strong tags in the interests and hashtags headers must stay paired around the words to
 * stress, wherever these fall in the Spanish sentence. Each entry of categories wraps its label in
 * an object, so the string is at categories.recipes.text, not at categories.recipes.
 */
export const onboarding: Copy['onboarding'] = {
  preSignup: {
    step1: {
      header: 'Descubre',
      subheader: 'Encuentra comida vegana y productos sostenibles que encantan a gente como tú.',
    },
    step2: {
      header: 'Impacto',
      subheader: 'Tus elecciones inspiran a otras personas y ayudan a cambiar el mundo con el programa de donaciones de zorvela.',
    },
    step3: {
      header: 'Comunidad',
      subheader: 'Comparte lo que descubres con gente que quiere a los animales y al planeta tanto como tú.',
    },
    signUp: 'Registrarse',
    haveAccount: 'Ya tengo una cuenta',
    continue: 'Continuar',
  },
  interests: {
    header: 'Para empezar, pongamos zorvela <strong>a tu gusto</strong>',
    submitButton: 'Siguiente',
    subHeader: 'Elige tus intereses',
  },
  hashtags: {
    header: 'Súmate a las <strong>conversaciones</strong> que te importan',
    submitButton: '¡Todo listo!',
    backButton: 'Atrás',
    subHeader: 'Elige los temas que quieres seguir',
  },
  categories: {
    plantBased: {
      text: 'Comida a base de plantas',
    },
    sustainability: {
      text: 'Sostenibilidad',
    },
    beauty: {
      text: 'Belleza sin crueldad animal',
    },
    goingVegan: {
      text: 'Primeros pasos veganos',
    },
    animalRescue: {
      text: 'Rescate de animales',
    },
    recipes: {
      text: 'Recetas',
    },
  },
};
