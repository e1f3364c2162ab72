/*
 * Describes in Italian the sustainability hashtags that can be attached to dishes, products and
 * marketplace listings. The heading text explains why the tags are useful, and the label table
 * pairs a tag with a sentence or two on what it stands for. Both are split by kind of item, so a
 * caller picks the kind first and then reads the matching text or list. Listings have labels but
 * no heading text of their own. Since the labels are lists and not keyed objects, finding one tag
 * means searching its list by label.
 */
import type { Copy } from '../../copy';

/**
 * A bare string, not an object like its neighbours, so it is used directly without a further key.
 */
export const header: Copy['header'] = 'Sostenibilità';

/**
 * The two sentences are parallel, but dish speaks of the restaurants that cook the food and
 * product of the brands behind the goods. There is no listing key, so an index taken from
 * sustainabilityLabels is not guaranteed to work here.
 */
export const infoHeading: Copy['infoHeading'] = {
  dish: 'Gli hashtag di sostenibilità aiutano gli altri membri a conoscere meglio i piatti e i ristoranti che li preparano.',
  product: 'Gli hashtag di sostenibilità aiutano gli altri membri a conoscere meglio i prodotti e le marche che ci sono dietro.',
};

/**
 * A label is written as a hashtag body: lower case, no spaces, no accents and no leading #. Labels
 * are unique within a list but not across lists: zerosprechi and the three impresa tags occur
 * under both dish and product, where the description speaks of the restaurant in one and of the
 * product or brand in the other. A lookup therefore needs the kind and the label together. The
 * listing labels are in English while their descriptions are Italian, so upcycled there and
 * riciclocreativo under product are different strings for a similar idea. Renaming a label changes
 * the tag itself, not just its explanation.
 */
export const sustainabilityLabels: Copy['sustainabilityLabels'] = {
  dish: [
    {
      label: 'chilometrozero',
      description: 'La maggior parte degli ingredienti nasce nei dintorni. Viaggia meno, arriva più fresca e sostiene chi coltiva la terra della zona.',
    },
    {
      label: 'zerosprechi',
      description: 'Il ristorante non butta via niente: usa gli ingredienti dalla radice alla foglia, composta gli avanzi e fa a meno del monouso.',
    },
    {
      label: 'ecoasporto',
      description: "L'asporto arriva in confezioni da riutilizzare, riciclare o compostare, oppure nei contenitori che porti da casa.",
    },
    {
      label: 'biologico',
      description: "Gli ingredienti sono coltivati senza pesticidi né fertilizzanti di sintesi: ne guadagnano il suolo, l'acqua e gli animali selvatici.",
    },
    {
      label: 'impresainclusiva',
      description: 'Il ristorante appartiene a persone di una comunità poco rappresentata tra chi fa impresa. Sostenerlo aiuta a distribuire le opportunità in modo più giusto.',
    },
    {
      label: 'impresafemminile',
      description: "Il ristorante appartiene a donne o è guidato da donne. Sostenerlo aiuta a colmare il divario che le donne trovano ancora nel mondo dell'impresa.",
    },
    {
      label: 'impresalgbtq',
      description: "Il ristorante appartiene a persone della comunità LGBTQ+. Sostenerlo aiuta a rendere il mondo dell'impresa un posto per tutti.",
    },
  ],
  product: [
    {
      label: 'fairtrade',
      description: "Chi coltiva e produce riceve un compenso equo e lavora in condizioni sicure. Spesso sull'etichetta trovi un certificato di commercio equo e solidale.",
    },
    {
      label: 'zerosprechi',
      description: 'Il prodotto ti aiuta a sprecare meno: non ha imballaggi inutili, dura a lungo o sostituisce qualcosa di usa e getta.',
    },
    {
      label: 'produzioneetica',
      description: 'Chiunque abbia contribuito al prodotto è stato trattato con rispetto: paga equa, lavoro sicuro, niente lavoro minorile e nessun danno agli animali.',
    },
    {
      label: 'compostabile',
      description: 'Il prodotto o la sua confezione diventa compost in pochi mesi e restituisce nutrimento al suolo. Alcuni materiali richiedono un impianto industriale.',
    },
    {
      label: 'biodegradabile',
      description: 'Con il tempo la natura decompone il prodotto o la sua confezione, senza lasciare nulla di dannoso.',
    },
    {
      label: 'riciclabile',
      description: 'Il prodotto o la sua confezione si può raccogliere e trasformare in qualcosa di nuovo. Controlla le regole della raccolta differenziata della tua zona.',
    },
    {
      label: 'riciclocreativo',
      description: 'Il prodotto nasce da materiali che sarebbero finiti tra i rifiuti e regala loro una vita nuova e migliore.',
    },
    {
      label: 'riutilizzabile',
      description: 'Il prodotto è fatto per essere usato tante volte, al posto di cose che si buttano dopo un solo uso.',
    },
    {
      label: 'ecoimballaggio',
      description: 'La confezione è ridotta al minimo e fatta di materiali riciclati, riciclabili o compostabili.',
    },
    {
      label: 'senzaoliodipalma',
      description: 'Il prodotto non contiene olio di palma, le cui piantagioni sono tra le prime cause della scomparsa delle foreste pluviali e degli animali che ci vivono.',
    },
    {
      label: 'impresainclusiva',
      description: 'La marca appartiene a persone di una comunità poco rappresentata tra chi fa impresa. Sostenerla aiuta a distribuire le opportunità in modo più giusto.',
    },
    {
      label: 'impresafemminile',
      description: "La marca appartiene a donne o è guidata da donne. Sostenerla aiuta a colmare il divario che le donne trovano ancora nel mondo dell'impresa.",
    },
    {
      label: 'impresalgbtq',
      description: "La marca appartiene a persone della comunità LGBTQ+. Sostenerla aiuta a rendere il mondo dell'impresa un posto per tutti.",
    },
  ],
  listing: [
    {
      label: 'upcycled',
      description: 'Nasce da materiali che sarebbero finiti tra i rifiuti e che qui trovano una vita nuova e migliore.',
    },
    {
      label: 'ethicallymade',
      description: 'Fatto nel rispetto di tutti: paga equa, lavoro sicuro e nessun danno agli animali.',
    },
    {
      label: 'localeconomy',
      description: 'Fatto e venduto nei dintorni. Comprarlo sostiene il quartiere e risparmia lunghi viaggi.',
    },
    {
      label: 'preloved',
      description: 'Ha già reso felice qualcuno ed è pronto a farlo di nuovo. Comprare di seconda mano risparmia tutto quello che serve per produrre qualcosa di nuovo.',
    },
    {
      label: 'advocacy',
      description: 'Dà voce a una causa, o dona parte del ricavato a chi la porta avanti.',
    },
  ],
};
