/*
 * Explains in French the sustainability hashtags that can be attached to dishes, products and
 * marketplace listings. A heading and a short introduction lead into lists of labels, each with a
 * description of what it promises. The lists are kept apart by kind of item because the same label
 * can mean something different for a restaurant than for a brand. Entries carry no identifier, so
 * code can only tell them apart by position or by the translated label.
 */
import type { Copy } from '../../copy';

/**
 * A bare string rather than an object, so it is used directly without a further key.
 */
export const header: Copy['header'] = 'Critères de durabilité';

/**
 * Has wording for dish and product but none for listing, although sustainabilityLabels has a
 * listing list. Code that uses one kind to read both must allow for that gap.
 */
export const infoHeading: Copy['infoHeading'] = {
  dish: 'Avec les hashtags durables, les autres membres en savent plus sur les plats et sur les restaurants qui les servent.',
  product: 'Avec les hashtags durables, les autres membres en savent plus sur les produits et sur les marques qui les font.',
};

/**
 * Order matters if entries are matched by index: inserting one in the middle shifts all those
 * after it. Labels are unique within a list but not across lists. "Zéro déchet" appears under
 * dish, where it is about kitchen waste, and under product, where it is about packaging and
 * lasting use; "Surcyclé" appears under product and listing. A label therefore identifies an entry
 * only together with its list.
 */
export const sustainabilityLabels: Copy['sustainabilityLabels'] = {
  dish: [
    {
      label: 'Produits locaux',
      description: 'La plupart des ingrédients sont cultivés ou préparés tout près. Ils voyagent moins, arrivent plus frais et font vivre les producteurs de la région.',
    },
    {
      label: 'Zéro déchet',
      description: 'Le restaurant évite le gaspillage : il cuisine les légumes de la racine aux feuilles, composte les restes et se passe du jetable.',
    },
    {
      label: 'À emporter sans déchets',
      description: 'Les plats à emporter sont servis dans des emballages réutilisables, recyclables ou compostables, ou dans les boîtes que tu apportes.',
    },
    {
      label: 'Bio',
      description: 'Les ingrédients poussent sans pesticides ni engrais de synthèse, pour le bien des sols, de l’eau et de la faune.',
    },
    {
      label: 'Minorités aux commandes',
      description: 'Le restaurant appartient à des personnes issues d’une communauté peu représentée parmi les chefs d’entreprise. Le soutenir, c’est aider à mieux partager les chances.',
    },
    {
      label: 'Femmes aux commandes',
      description: 'Le restaurant appartient à des femmes ou est dirigé par elles. Le soutenir, c’est aider à réduire les inégalités qu’elles rencontrent encore dans les affaires.',
    },
    {
      label: 'LGBTQ aux commandes',
      description: 'Le restaurant appartient à des membres de la communauté LGBTQ+. Le soutenir, c’est aider chacun à trouver sa place dans le monde des affaires.',
    },
  ],
  product: [
    {
      label: 'Commerce équitable',
      description: 'Celles et ceux qui cultivent et fabriquent le produit sont payés justement et travaillent en sécurité. Un label du commerce équitable figure souvent sur l’emballage.',
    },
    {
      label: 'Zéro déchet',
      description: 'Le produit t’aide à jeter moins : il n’a pas d’emballage superflu, dure longtemps ou remplace un objet à usage unique.',
    },
    {
      label: 'Fabrication éthique',
      description: 'Toutes les personnes qui ont participé à la fabrication ont été respectées : salaire juste, travail sûr, pas de travail des enfants. Et aucun animal n’en a souffert.',
    },
    {
      label: 'Compostable',
      description: 'Le produit ou son emballage se transforme en compost en quelques mois et nourrit la terre. Certaines matières ont besoin d’un composteur industriel.',
    },
    {
      label: 'Biodégradable',
      description: 'Avec le temps, la nature décompose le produit ou son emballage, sans qu’il en reste rien de nocif.',
    },
    {
      label: 'Recyclable',
      description: 'Le produit ou son emballage peut être collecté et servir à fabriquer du neuf. Vérifie les consignes de tri près de chez toi.',
    },
    {
      label: 'Surcyclé',
      description: 'Le produit est fait de matières qui auraient fini à la poubelle, et leur offre une nouvelle vie, encore plus belle.',
    },
    {
      label: 'Réutilisable',
      description: 'Le produit est fait pour servir encore et encore, et remplace ainsi des objets à usage unique.',
    },
    {
      label: 'Emballage écologique',
      description: 'L’emballage est réduit au minimum et fait de matières recyclées, recyclables ou compostables.',
    },
    {
      label: 'Sans huile de palme',
      description: 'Le produit ne contient pas d’huile de palme, dont les plantations sont une cause majeure de la disparition des forêts tropicales et des animaux qui y vivent.',
    },
    {
      label: 'Minorités aux commandes',
      description: 'La marque appartient à des personnes issues d’une communauté peu représentée parmi les chefs d’entreprise. La soutenir, c’est aider à mieux partager les chances.',
    },
    {
      label: 'Femmes aux commandes',
      description: 'La marque appartient à des femmes ou est dirigée par elles. La soutenir, c’est aider à réduire les inégalités qu’elles rencontrent encore dans les affaires.',
    },
    {
      label: 'LGBTQ aux commandes',
      description: 'La marque appartient à des membres de la communauté LGBTQ+. La soutenir, c’est aider chacun à trouver sa place dans le monde des affaires.',
    },
  ],
  listing: [
    {
      label: 'Surcyclé',
      description: 'Fait de matières qui auraient fini à la poubelle et qui commencent ici une nouvelle vie, encore plus belle.',
    },
    {
      label: 'Fabrication éthique',
      description: 'Fait dans le respect de toutes les personnes concernées : salaire juste, travail sûr et aucune souffrance animale.',
    },
    {
      label: 'Économie locale',
      description: 'Fabriqué et vendu tout près. L’acheter, c’est faire vivre le quartier et éviter de longs trajets.',
    },
    {
      label: 'Seconde main',
      description: 'A déjà fait un heureux et n’attend que le prochain. Acheter d’occasion, c’est économiser tout ce qu’il faut pour fabriquer du neuf.',
    },
    {
      label: 'Engagé',
      description: 'Défend une cause, ou reverse une partie de ses gains à des gens qui agissent pour elle.',
    },
  ],
};
