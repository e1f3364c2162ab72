/*
 * Carries the Spanish texts for earning impact through reviews and giving it to causes: the
 * challenge progress, the diary, the donation flow and its history, and the reward shown for a
 * review. Amounts, names and counts come in through placeholders in double braces, whose names
 * must stay untranslated. Several texts are fragments that form a sentence only when placed
 * together, so their spacing and letter case matter. Some dollar figures are fixed in the wording
 * and do not follow any value passed in.
 */
import type { Copy } from '../../copy';

/**
 * In strings such as 'Donar ${{amount}}' the dollar sign is literal currency, so amount 5 gives
 * "Donar $5". Keep the single quotes: in backticks, ${ would start a JavaScript interpolation.
 * donatingToMultiple takes two values: amount 10 and number 2 give "Vas a repartir US$10 entre 2
 * opciones". communityGuideline begins with a space because it continues subText: "sigan nuestras
 * normas de la comunidad". Region keys such as 'Asia Pacific' are identifiers and stay in English.
 * In redemptionHistory, the texts with username speak about another member, while their
 * counterparts address the reader.
 */
export const challenge: Copy['challenge'] = {
  challengeCard: {
    title: 'Reto',
    donated: 'donado',
    pendingApproval: 'por aprobar',
    redeemNow: 'Donar ${{amount}}',
    moreReviews_one: 'reseña más',
    moreReviews_others: 'reseñas más',
    moreReviews: 'comentarios más',
  },
  counter: {
    title: 'Impacto de la comunidad',
    message: 'Lo que los miembros donaron a buenas causas o invirtieron en zorvela.',
  },
  howItWorks: {
    title: 'Cómo impulsar el cambio',
    step1: 'Reseña un plato vegano, o un producto vegano y sostenible.',
    step2: 'Cada reseña recauda dinero para generar impacto.',
    step3: 'Apoya una causa en la que creas. O invierte en el programa de participación de la comunidad de zorvela.',
    subText: 'Asegúrate de que tus reseñas sigan nuestras',
    communityGuideline: ' normas de la comunidad',
  },
  dailyReminder: {
    notificationTitle: '¿Cómo va tu impacto de hoy?',
    notificationMessage: 'Cada elección consciente cuenta',
    getDailyReminder: 'Recibir un recordatorio diario',
  },
  diaryEntryModal: {
    onDay: 'el',
    edit: 'Editar',
    save: 'Guardar',
    placeholder: 'Piensa en cómo fue tu día...',
    private: 'Tus notas son privadas: solo tú puedes verlas',
    closeAlert: {
      title: '¿Descartar los cambios?',
    },
    error: 'No pudimos guardar tu nota. Inténtalo de nuevo.',
    title: '¿Cuál fue tu impacto {{date}}?',
  },
  impactDiary: {
    title: '¿Cómo va tu impacto de hoy?',
  },
  partners: {
    title: 'Encuentra tu impacto',
    redemptionHistoryTitle: 'Tu impacto',
    view: 'Ver',
    desc1: 'Nuestras organizaciones colaboradoras protegen a los animales de granja, llevan comida a quien la necesita y cuidan la naturaleza. Elige la causa que más te llegue al corazón y échale una mano.',
    desc2: 'Con el programa de participación de la comunidad de zorvela, los miembros pueden invertir sus créditos de impacto en la empresa. Si zorvela sale a bolsa algún día, recibirán acciones por ese valor.',
    desc3: 'Nos reservamos el derecho de anular los créditos de impacto obtenidos con cualquier tipo de abuso.',
    submitting: 'Enviando...',
  },
  redemptionInfo: {
    give: 'Donar',
    subHeader: 'Causas que apoyamos',
    beingReviewed: 'Estamos revisando tu donación',
    thanks: '¡Gracias!',
    confirm: 'Confirma tu donación',
    errorHeader: 'Error',
    cancel: 'Cancelar',
    yes: 'Sí',
    tryAgain: 'Reintentar',
    error: 'No pudimos enviar tu donación. Inténtalo de nuevo.',
    remainingToGive: 'Te quedan por donar:',
    regions: {
      International: 'Internacional',
      Africa: 'África',
      'Asia Pacific': 'Asia-Pacífico',
      Europe: 'Europa',
      'Middle East': 'Oriente Medio',
      'North America': 'América del Norte',
      'South America': 'América del Sur',
    },
    donatingToSingle: 'Vas a donar US${{amount}} a {{partnerName}}',
    donatingToMultiple: 'Vas a repartir US${{amount}} entre {{number}} opciones',
    donationExceeded: 'Puedes donar ${{amount}} como máximo',
    discoverListings: {
      banner: '¡Ahora también puedes apoyar a organizaciones sin ánimo de lucro en el Marketplace! El 100% de lo que das es para ellas.',
      cta: 'Descubrir',
    },
  },
  redemptionHistory: {
    donationHistory: 'Historial de donaciones',
    donatedTitle: 'Donado',
    pendingTitle: 'Pendiente',
    thankYou: 'Gracias por apoyar a nuestras organizaciones colaboradoras',
    subheader: 'Las cantidades están en US$.',
    fetching: 'Consultando tus donaciones...',
    noRedemptions: 'Las donaciones que hagas aparecerán aquí',
    pending: '¡Gracias! Estas cantidades llegarán a las causas que elegiste en cuanto se aprueben tus reseñas.',
    userHeader: 'Historial de donaciones de {{username}}',
    fetchingUser: 'Consultando las donaciones de {{username}}',
    noUserRedemptions: 'Las donaciones de {{username}} aparecerán aquí',
  },
  givingProgress: {
    redeemNow: 'Donar ahora',
    notCounted: 'Tu reseña no tiene fotos, así que no suma a tu progreso. Edita tu publicación para añadirlas.',
    donateButton: 'Elegir una causa',
    amountToDonate: 'Tienes US${{amount}} para donar',
  },
  reviewsNeeded: '¡Solo faltan {{reviewsToGo}}!',
};

/**
 * moreDetails starts in lowercase and moreWays with a capital, so swapping them would upset the
 * casing wherever they appear.
 */
export const giveToPartners: Copy['giveToPartners'] = {
  partnerDetails: {
    location: 'Ubicación',
    description: 'Descripción',
    raised: 'Recaudado',
    website: 'Sitio web',
  },
  partnerInfo: {
    moreDetails: 'más detalles',
    moreWays: 'Más formas de donar',
  },
};

/**
 * "zorvela Equity" is kept as a name and not translated. It recurs in reviewReward and in the
 * referral tip of the profile texts, so its spelling should stay the same in all of them.
 */
export const impact: Copy['impact'] = {
  fetchError: 'No pudimos cargar tu impacto. Inténtalo de nuevo.',
  youWillGetRewardSoon: {
    message: '¡Gracias por tu reseña! Pronto recibirás tu recompensa',
  },
  yourImpact: {
    zorvelaEquity: 'zorvela Equity',
    donated: 'Donado',
  },
};

/**
 * title marks off the amount with a pair of reward tags, which must stay balanced around it;
 * rewardAmount 2 puts "US$2" between them. youGot and forYourReview are pieces that read around an
 * amount: "Ganaste … por tu reseña". Neither carbon text adds a unit, so carbonFootprintSaved has
 * to bring its own; "20 %" gives "20 % menos de CO₂". That name is both a key here and the
 * placeholder inside two texts. The maximum of 2 dollars is fixed text in didYouKnow and
 * guideToGoodReviews, so both change together.
 */
export const reviewReward: Copy['reviewReward'] = {
  title: '¡Genial! Ganaste <reward>US${{rewardAmount}}</reward>',
  youGot: 'Ganaste',
  forYourReview: 'por tu reseña',
  ofZorvelaEquity: 'en zorvela Equity',
  learnMore: 'Más información',
  toDonate: '¡para donar a tu causa favorita!',
  didYouKnow: '¿Sabías que puedes ganar hasta $2?',
  howToCreateGreatReviews: 'Cómo escribir reseñas geniales',
  inviteAFriend: 'Invitar a alguien',
  andIncreaseYourImpact: '¡y aumenta tu impacto!',
  hereIsTheBreakdown: 'Así se reparte',
  zorvelaEquity: 'zorvela Equity',
  impactCredit: 'Crédito de impacto',
  increaseYourImpactWhenYou: 'Tu impacto aumenta cuando',
  guideToGoodReviews: 'Gana hasta US$2 con nuestra guía de buenas reseñas',
  giveNow: 'Donar ahora',
  increaseYourImpact: 'Aumenta tu impacto',
  carbonFootprint: '¡Ahorraste un {{carbonFootprintSaved}} de CO₂e!',
  carbonFootprintSaved: '{{carbonFootprintSaved}} menos de CO₂',
  carbonFootprintExplanation: 'Estimación del CO₂ que evitas al elegir este producto en lugar de uno no vegano',
};

/**
 * beforeVariableRewards states a fixed US$1 and takes no value, unlike reviewReward.title, which
 * receives the amount.
 */
export const impactStatus: Copy['impactStatus'] = {
  seeImpact: 'Ver impacto',
  pendingImpact: 'Impacto pendiente',
  ineligibleForImpact: 'No genera impacto',
  beforeVariableRewards: 'Impacto: ganaste US$1',
};
