/** "What was written|what it means in English". */
type Sentence = string;

/**
 * What is needed to write posts in one language. A review is made of three parts that are chosen
 * independently, so a few sentences go a long way: the 9 openings, 9 middles and 8 endings in
 * Spanish allow 9 × 9 × 8 = 648 different reviews, the 6, 6 and 5 in German 180. Entries of
 * `posts` stand alone and are not meant to be mixed with the parts. The lists may differ in
 * length, within a language and between languages, so an index that is valid for one list need not
 * be valid for another.
 */
interface Language {
  /** The countries where members write it: all of them, or only the `speakers`. */
  countries: string[];
  /**
   * Usernames, needed where a country in `countries` does not imply the language. Without this
   * list, everybody from those countries counts as a writer of it, which suits Mexico and Spanish
   * but not Singapore or Malaysia, where many members would write English. Chinese is the one
   * entry that sets it. Leaving it out and giving an empty list are different things: left out, it
   * means no restriction, while an empty list names nobody. A username has to match the member's
   * exactly, since a plain string is not checked against the members.
   */
  speakers?: string[];
  /** The beginnings, middles and ends of reviews. They fit any food. */
  opens: Sentence[];
  tastes: Sentence[];
  /**
   * The ending is spoken by the same person as the opening, so the grammar of the two has to
   * agree. In Italian the writer is a woman in both lists: “Ero entrata” and “Ci sono tornata”
   * among the openings, “Da sola” among the endings. A masculine form in one list would sooner or
   * later meet a feminine one in the other. Openings and endings should not contradict each other
   * either, whichever two come together, because nothing in the data can rule out a single pair.
   */
  ends: Sentence[];
  /** Whole posts. */
  posts: Sentence[];
}

/**
 * The keys are ISO 639-1 language codes, the countries ISO 3166-1 codes, so Japanese is 'ja' but
 * its country 'JP'. No country appears under two languages, which keeps the way from a country to
 * a language unambiguous. Each string needs exactly one “|”, which the type cannot enforce, and
 * the sentences use curly apostrophes because a straight one would end the literal. The wording
 * belongs to the countries listed: “Vale cada peso” suits Mexico, “ônibus” is Brazilian and “巴刹”
 * is said in Singapore and Malaysia. Adding Spain or Portugal to an entry therefore means checking
 * its sentences too.
 */
export const languages: Record<string, Language> = {
  es: {
    countries: ['MX'],
    opens: [
      'Llegué con prisa y me quedé una hora.|I arrived in a hurry and stayed for an hour.',
      'Mi abuela probó primero y luego ya no hubo para mí.|My grandmother tried it first, and then there was none left for me.',
      'Segunda vez esta semana, y apenas es miércoles.|Second time this week, and it is only Wednesday.',
      'Lo pedí por curiosidad.|I ordered it out of curiosity.',
      'Domingo de familia, mesa larga.|Family Sunday, long table.',
      'Me lo recomendó una vecina que no recomienda nada.|It was recommended by a neighbour who never recommends anything.',
      'Salí a caminar y el olor me trajo hasta aquí.|I went for a walk and the smell brought me here.',
      'Hoy tocaba darme un gusto.|Today it was time for a treat.',
      'Traje a mis amigos carnívoros a propósito.|I brought my meat-loving friends on purpose.',
    ],
    tastes: [
      'Sabe a cocina de verdad, de la que se hace sin mirar el reloj.|It tastes of real cooking, the kind that is done without looking at the clock.',
      'Picosito, cremoso y con ese toque de limón que lo despierta todo.|A bit spicy, creamy, and with that touch of lime that wakes everything up.',
      'Crujiente por fuera, tierno por dentro y con mucho corazón.|Crisp outside, tender inside and with a lot of heart.',
      'No le falta nada, y eso que lo busqué.|It lacks nothing, and I did look for it.',
      'Las especias se sienten una por una, como en una buena plática.|You notice the spices one by one, as in a good conversation.',
      'Sencillo, honesto y en su punto.|Simple, honest and just right.',
      'Tiene ese sabor que te hace cerrar los ojos.|It has the kind of flavour that makes you close your eyes.',
      'Fresco, abundante y nada pesado.|Fresh, generous and not heavy at all.',
      'El color ya promete, y el sabor cumple.|The colour makes a promise, and the flavour keeps it.',
    ],
    ends: [
      'Vuelvo el sábado.|I will be back on Saturday.',
      'No compartan, háganme caso.|Do not share, listen to me.',
      'Cinco estrellas y una siesta.|Five stars and a nap.',
      'Ya les conté a todos en la oficina.|I have already told everybody at the office.',
      'Ojalá nunca cambien la receta.|I hope they never change the recipe.',
      'Mi mamá pidió el nombre, con eso digo todo.|My mum asked for the name, that says it all.',
      'Vale cada peso.|Worth every peso.',
      'Quedé feliz y con la camisa manchada.|I ended up happy and with a stained shirt.',
    ],
    posts: [
      'Puse frijoles en la olla a las siete y a las ocho ya había tres vecinos en la puerta.|I put beans in the pot at seven, and at eight there were three neighbours at the door.',
      'Mi mercado favorito, mi marchanta favorita y demasiados mangos.|My favourite market, my favourite stall lady and too many mangoes.',
      'Hoy aprendí a hacer tortillas sin que parezcan mapas. Bueno, casi.|Today I learned to make tortillas that do not look like maps. Well, almost.',
      '¿Quién más guarda los frascos “por si acaso”? Yo ya no tengo alacena, tengo museo.|Who else keeps jars “just in case”? I no longer have a cupboard, I have a museum.',
      'Sembramos maíz azul en la azotea. La abuela dirige, nosotros obedecemos.|We planted blue corn on the roof. Grandmother directs, we obey.',
    ],
  },
  fr: {
    countries: ['FR'],
    opens: [
      'Entrée par hasard, sortie conquise.|Walked in by chance, walked out convinced.',
      'Déjeuner rapide, enfin, c’était l’idée.|A quick lunch, well, that was the idea.',
      'Ma voisine m’en parlait depuis un mois.|My neighbour had been telling me about it for a month.',
      'Je venais pour râler, je repars avec le sourire.|I came to grumble and left with a smile.',
      'Troisième essai, troisième réussite.|Third try, third success.',
      'Un mardi gris à Paris, il fallait bien ça.|A grey Tuesday in Paris, this was needed.',
      'Mon père, boucher à la retraite, a goûté.|My father, a retired butcher, had a taste.',
      'On m’avait dit « tu verras ». J’ai vu.|They had told me “you will see”. I saw.',
    ],
    tastes: [
      'C’est fondant, c’est franc, et ça sent le beurre sans en avoir.|It melts, it is honest, and it smells of butter without having any.',
      'Une vraie profondeur, et juste ce qu’il faut de sel.|Real depth, and exactly the right amount of salt.',
      'Ça croustille, puis ça chante.|It crunches, and then it sings.',
      'Les herbes sont là pour quelque chose, pas pour la photo.|The herbs are there for a reason, not for the photo.',
      'Doux au début, malin à la fin.|Gentle at first, clever at the end.',
      'On sent que quelqu’un goûte avant de servir.|You notice that somebody tastes before they serve.',
      'Généreux sans être lourd, comme une bonne histoire.|Generous without being heavy, like a good story.',
      'J’ai saucé. Longuement.|I mopped up the sauce. For a long time.',
    ],
    ends: [
      'J’y retourne dimanche.|I am going back on Sunday.',
      'À partager, ou pas.|To be shared, or not.',
      'Même ma grand-mère en a repris.|Even my grandmother had seconds.',
      'Je ne regrette que la fin.|I only regret the end.',
      'Allez-y avant que tout le monde le sache.|Go before everybody knows.',
      'Mention très bien.|With honours.',
      'Le dessert attendra, j’en reprends.|Dessert can wait, I am having more.',
    ],
    posts: [
      'J’ai fait un fromage de cajou. Il a du caractère. Nous sommes en froid.|I made a cashew cheese. It has character. We are not on speaking terms.',
      'Panier de la semaine : trois choux, zéro idée. Au secours.|This week’s vegetable box: three cabbages, zero ideas. Help.',
      'Balade au bord du canal, pique-nique sans emballage, et un canard très intéressé.|A walk along the canal, a picnic without packaging, and a very interested duck.',
      'Le levain déborde, la voisine frappe, tout va bien.|The sourdough is overflowing, the neighbour is knocking, all is well.',
    ],
  },
  it: {
    countries: ['IT'],
    opens: [
      'Ero entrata solo per un caffè.|I had only come in for a coffee.',
      'Pranzo della domenica, ma di giovedì.|Sunday lunch, but on a Thursday.',
      'Mio zio diceva che senza carne non si mangia.|My uncle used to say that without meat it is not a meal.',
      'Ci sono tornata con la scusa di un’amica.|I went back, with a friend as my excuse.',
      'Fuori pioveva, dentro profumava.|Outside it rained, inside it smelled wonderful.',
      'Assaggiato dal piatto di mio fratello, poi ordinato per me.|Tried it from my brother’s plate, then ordered my own.',
      'Avevo poca fame. Avevo.|I was not very hungry. Was.',
    ],
    tastes: [
      'Saporito, morbido, con quella crosticina che fa litigare le famiglie.|Tasty, soft, with the little crust that makes families quarrel.',
      'Pochi ingredienti e tutti al loro posto.|Few ingredients, and all of them in their place.',
      'Sa di orto e di pazienza.|It tastes of vegetable garden and patience.',
      'Il profumo arriva prima del piatto.|The smell arrives before the plate.',
      'Cremoso senza panna e senza trucchi.|Creamy without cream and without tricks.',
      'Croccante al punto giusto, e il sale l’ha messo qualcuno che vuole bene.|Crisp to the right degree, and the salt was added by somebody who cares.',
      'La scarpetta era obbligatoria.|Mopping up the rest with bread was compulsory.',
    ],
    ends: [
      'Mia nonna non lo saprà mai.|My grandmother will never know.',
      'Ci torno, e prenoto per due. Da sola.|I will go back and book for two. On my own.',
      'Dieci e lode.|Full marks.',
      'Il conto? Onesto.|The bill? Honest.',
      'Adesso lo racconto a tutto il palazzo.|Now I will tell the whole building.',
      'Da rifare, e presto.|To be repeated, and soon.',
    ],
    posts: [
      'Passata di pomodoro: quaranta bottiglie, sei parenti, una discussione sul basilico.|Tomato sauce day: forty bottles, six relatives, one argument about basil.',
      'Il basilico sul balcone ha capito tutto della vita: sole, acqua e niente riunioni.|The basil on the balcony has understood life: sun, water and no meetings.',
      'Ho portato la farinata in ufficio. Alle nove e dieci era già leggenda.|I took chickpea pancake to the office. At ten past nine it was already a legend.',
      'Chi mi spiega perché le zucchine maturano tutte lo stesso giorno?|Who can explain to me why all courgettes ripen on the same day?',
    ],
  },
  pt: {
    countries: ['BR'],
    opens: [
      'Fui só dar uma olhadinha.|I only went to have a little look.',
      'Almoço de firma que virou festa.|An office lunch that turned into a party.',
      'Minha sogra provou e ficou quieta. Vitória.|My mother-in-law tried it and went quiet. Victory.',
      'Chuva, fome e sorte.|Rain, hunger and luck.',
      'Peguei dois ônibus por causa disso.|I took two buses for this.',
      'Era para dividir, mas a vida é curta.|It was meant for sharing, but life is short.',
      'Segunda vez no mês, e o mês mal começou.|Second time this month, and the month has hardly begun.',
    ],
    tastes: [
      'Tempero de casa de vó, com limão na medida.|Seasoned like at grandma’s, with just enough lime.',
      'Crocante, cheiroso e sem miséria no recheio.|Crunchy, fragrant, and no meanness with the filling.',
      'Cremoso de verdade, e sem uma gota de leite.|Truly creamy, and without a drop of milk.',
      'O coentro chegou chegando, e eu adorei.|The coriander made an entrance, and I loved it.',
      'Leve, mas com sustância, do jeito que eu gosto.|Light but filling, the way I like it.',
      'Dá para sentir que foi feito hoje.|You can tell that it was made today.',
      'Adocicado no começo e com uma pimentinha no fim.|A little sweet at first, and a little pepper at the end.',
    ],
    ends: [
      'Já estou com saudade.|I miss it already.',
      'Voltei para casa cantando.|I went home singing.',
      'Se sobrar, me chamem.|If there is any left, call me.',
      'Nota dez, e olha que eu sou chata.|Ten out of ten, and I am picky.',
      'Amanhã tem mais.|There will be more tomorrow.',
      'Podem confiar.|You can trust me.',
    ],
    posts: [
      'Feira de sábado: pastel, caldo de cana e uma jaca que ninguém quis carregar.|Saturday market: pastry, sugar-cane juice and a jackfruit that nobody wanted to carry.',
      'Fiz coxinha de jaca para o aniversário. Sobraram zero e um bilhete de amor.|I made jackfruit croquettes for the birthday. There were none left, and one love letter.',
      'Minha horta: duas cebolinhas, um pé de manjericão e muita esperança.|My vegetable garden: two spring onions, one basil plant and a lot of hope.',
      'Quem tem receita de feijão que não derrama no fogão? Pergunto pelo fogão.|Who has a recipe for beans that do not boil over? The stove is asking.',
    ],
  },
  ja: {
    countries: ['JP'],
    opens: [
      '雨宿りのつもりで入ったお店でした。|I only went in to get out of the rain.',
      '友人にすすめられて、やっと行けました。|A friend had recommended it, and I finally made it.',
      '仕事帰りに、自分へのごほうび。|A treat for myself on the way home from work.',
      '今月もう三回目です。|This is already the third time this month.',
      '朝から何も食べずに向かいました。|I went there without having eaten anything since the morning.',
      '母と二人、静かなお昼。|A quiet lunch, just my mother and me.',
    ],
    tastes: [
      'ひと口目はやさしく、あとから香りが追いかけてきます。|The first bite is gentle, and then the scent catches up with you.',
      '野菜の甘みがそのまま残っていて、余計なものがありません。|The sweetness of the vegetables is still there, and nothing that is not needed.',
      '外はぱりっと、中はふんわり。|Crisp outside, fluffy inside.',
      '出汁の深さに、思わず目を閉じました。|The depth of the broth made me close my eyes.',
      '少しの塩だけで、ここまでおいしくなるのですね。|To think that a little salt is enough to make it this good.',
      '見た目も美しく、食べるのがもったいないほど。食べましたが。|So beautiful that it was a pity to eat it. I did eat it.',
    ],
    ends: [
      'また季節が変わったら行きます。|I will go again when the season changes.',
      'ごちそうさまでした。|Thank you for the meal.',
      '家族にも食べさせたい味です。|A taste that I want my family to have too.',
      '静かにおすすめします。|I recommend it, quietly.',
      '帰り道、少し足取りが軽くなりました。|My steps were a little lighter on the way home.',
      '次は大盛りで。|A large one next time.',
    ],
    posts: [
      'ベランダの大葉が元気すぎて、毎日の献立が大葉です。|The shiso on my balcony is so lively that every menu is shiso now.',
      '祖母の漬物の石を受け継ぎました。重い。責任も重い。|I have inherited my grandmother’s pickling stone. It is heavy. So is the responsibility.',
      '今日は豆腐屋さんの最後の一丁に間に合いました。いい日です。|Today I was just in time for the last block at the tofu shop. A good day.',
      '散歩の途中で金木犀の香り。お弁当は玄米と南瓜。|The scent of sweet olive on my walk. Brown rice and pumpkin in my lunch box.',
    ],
  },
  zh: {
    countries: ['SG', 'MY'],
    speakers: ['weichen', 'wanting', 'meiling', 'limpeh-eats', 'junhao', 'yewchong'],
    opens: [
      '本来只是路过。|I was only passing by.',
      '同事念叨了一个月，我终于来了。|My colleagues had gone on about it for a month, and I finally came.',
      '下雨天，就想吃点热的。|On a rainy day I just want something warm.',
      '带爸妈一起来，他们一开始还不相信。|I brought my parents, who did not believe it at first.',
      '这个星期第二次了，别告诉别人。|Second time this week, do not tell anybody.',
      '早上没吃早餐，就是为了留肚子。|I skipped breakfast just to save some room.',
    ],
    tastes: [
      '香味很足，一点也不油。|Full of flavour and not oily at all.',
      '外脆里嫩，咬下去还有声音。|Crisp outside, tender inside, and you can hear the bite.',
      '辣得刚刚好，吃完额头微微出汗。|Just spicy enough: a little sweat on the forehead by the end.',
      '用料实在，每一口都有惊喜。|Honest ingredients, and a surprise in every bite.',
      '味道像小时候奶奶做的，只是没有肉。|It tastes like what my grandmother used to make, only without the meat.',
      '酸甜平衡，越吃越上瘾。|Sweet and sour in balance, and the more you eat the more you want.',
    ],
    ends: [
      '下次要点两份。|Two portions next time.',
      '已经推荐给全家人了。|I have already recommended it to the whole family.',
      '排队也值得。|Worth the queue.',
      '吃完心情都变好了。|It even put me in a better mood.',
      '爸爸说可以再来。|Dad says that we can come again.',
    ],
    posts: [
      '今天在巴刹买了三把菜心，阿姨又送了一把。爱心菜心。|Bought three bunches of choy sum at the market today, and the auntie gave me one more. Choy sum with love.',
      '第一次自己做豆浆，厨房像下过雪。|My first homemade soy milk. The kitchen looks as if it had snowed.',
      '窗台上的辣椒红了，舍不得摘。|The chillies on my window sill have turned red, and I cannot bring myself to pick them.',
      '全家一起包素饺子，我包的那几个最有个性。|The whole family made vegetable dumplings. Mine have the most personality.',
    ],
  },
  de: {
    countries: ['DE'],
    opens: [
      'Eigentlich wollte ich nur kurz aufs Fahrrad.|I actually only wanted to go for a short ride.',
      'Mein Opa hat probiert und nichts gesagt. Das ist Lob.|My grandpa tried it and said nothing. That is praise.',
      'Feierabend, Regen, Hunger.|End of the working day, rain, hunger.',
      'Zum dritten Mal hier, langsam kennt man mich.|Third time here, they are beginning to know me.',
      'Empfehlung aus der Hausgemeinschaft.|Recommended by the people in my building.',
      'Ich war skeptisch, ich komme aus Schwaben.|I was sceptical, I come from Swabia.',
    ],
    tastes: [
      'Außen knusprig, innen weich, in der Mitte Glück.|Crisp outside, soft inside, happiness in the middle.',
      'Kräftig gewürzt, aber nicht beleidigt.|Boldly seasoned, without being offended about it.',
      'Schmeckt nach Sonntag, obwohl Dienstag war.|It tastes of Sunday, although it was Tuesday.',
      'Ehrlich, warm und kein bisschen trocken.|Honest, warm and not the least bit dry.',
      'So cremig, dass ich zweimal nachgefragt habe.|So creamy that I asked twice.',
      'Hier hat jemand beim Kochen gesungen, das merkt man.|Somebody sang while cooking this, you can tell.',
    ],
    ends: [
      'Klare Empfehlung, mit Nachschlag.|A clear recommendation, with seconds.',
      'Nicht geschimpft ist genug gelobt, aber hier lobe ich laut.|Not complaining is praise enough, but here I praise out loud.',
      'Bis nächste Woche!|See you next week!',
      'Da fahre ich auch bei Gegenwind hin.|I would cycle there against the wind.',
      'Satt und zufrieden.|Full and content.',
    ],
    posts: [
      'Die Zucchini auf dem Balkon hat jetzt ein eigenes Namensschild.|The courgette on the balcony now has a name tag of its own.',
      'Sauerkraut angesetzt. Die Küche blubbert, die Nachbarn grüßen vorsichtig.|Started some sauerkraut. The kitchen is bubbling, the neighbours greet me carefully.',
      'Brotbacken mit den Kindern: zwei Laibe, ein Igel, ein Stern, viel Mehl.|Baking bread with the children: two loaves, one hedgehog, one star, a lot of flour.',
    ],
  },
};
