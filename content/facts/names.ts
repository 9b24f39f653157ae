/**
 * Players' names by part of the world, each with its Chinese spelling. `first` is the word that is
 * written first, which in Chinese and Japanese names is the family's.
 */
export const NAME_POOLS = {
  english: {
    joiner: "·",
    first: spellings(`
      Marcus 马库斯, Darnell 达内尔, Owen 欧文, Tyrell 泰雷尔,
      Caleb 凯莱布, Jared 贾里德, Miles 迈尔斯, Desmond 德斯蒙德,
      Elliot 埃利奥特, Travis 特拉维斯, Wesley 韦斯利, Isaac 艾萨克,
      Colby 科尔比, Reggie 雷吉`),
    last: spellings(`
      Ashford 阿什福德, Whitlock 惠特洛克, Pruitt 普鲁伊特, Langley 兰利,
      Mercer 默瑟, Oakes 奥克斯, Radford 拉德福德, Sutter 萨特,
      Thorne 索恩, Vance 万斯, Winslow 温斯洛, Yardley 亚德利,
      Calloway 卡洛韦, Dunmore 邓莫尔, Ellery 埃勒里, Fenwick 芬威克`),
  },
  hispanic: {
    joiner: "·",
    first: spellings(`
      Mateo 马特奥, Diego 迭戈, Rafael 拉斐尔, Emilio 埃米利奥,
      Tiago 蒂亚戈, Bruno 布鲁诺, Javier 哈维尔, Ramiro 拉米罗,
      Nico 尼科, Andres 安德烈斯`),
    last: spellings(`
      Arroyal 阿罗亚尔, Belmar 贝尔马, Cardal 卡达尔, Duarte 杜阿尔特,
      Escalo 埃斯卡洛, Ferrol 费罗尔, Olmedo 奥尔梅多, Quiroga 基罗加,
      Robledo 罗夫莱多, Salcedo 萨尔塞多, Tejada 特哈达, Zamora 萨莫拉,
      Galvano 加尔瓦诺, Herrador 埃拉多尔, Izaga 伊萨加, Lorcano 洛尔卡诺,
      Montiel 蒙铁尔, Narvaja 纳瓦哈, Palomar 帕洛马尔, Riosal 里奥萨尔,
      Urbina 乌尔维纳, Valdoro 巴尔多罗, Pereda 佩雷达, Sandoval 桑多瓦尔,
      Cisnero 西斯内罗, Velarde 贝拉尔德`),
  },
  continental: {
    joiner: "·",
    first: spellings(`
      Lukas 卢卡斯, Henri 亨利, Matteo 马泰奥, Jonas 约纳斯,
      Felix 费利克斯, Remy 雷米, Anton 安东, Elias 埃利亚斯,
      Enzo 恩佐, Theo 泰奥`),
    last: spellings(`
      Aldinger 阿尔丁格, Bellac 贝拉克, Corvino 科尔维诺, Dorner 多尔纳,
      Falk 法尔克, Garnot 加尔诺, Lindner 林德纳, Marchal 马沙尔,
      Orsini 奥尔西尼, Reuter 罗伊特, Stavros 斯塔夫罗斯, Valtonen 瓦尔托宁,
      Berwald 贝瓦尔德, Delcour 德尔库尔, Hartvig 哈特维格, Lorenzi 洛伦齐,
      Moretto 莫雷托, Vermeul 费尔默尔`),
  },
  slavic: {
    joiner: "·",
    first: spellings(`
      Marko 马尔科, Davor 达沃尔, Milan 米兰, Pavel 帕维尔,
      Stefan 斯特凡, Tomas 托马斯, Andrej 安德烈, Zoran 佐兰,
      Ivo 伊沃, Jurij 尤里`),
    last: spellings(`
      Brankov 布兰科夫, Dravec 德拉韦茨, Gorski 戈尔斯基, Jelenic 耶莱尼奇,
      Kalnins 卡尔宁什, Lesnik 莱斯尼克, Morvic 莫尔维奇, Ostrov 奥斯特罗夫,
      Rudaitis 鲁代蒂斯, Sokol 索科尔, Vranic 弗拉尼奇, Zelenko 泽连科,
      Bartosek 巴尔托塞克, Hronic 赫罗尼奇, Nemirov 涅米罗夫, Pavelko 帕韦尔科,
      Tomasov 托马索夫, Ursic 乌尔希奇`),
  },
  african: {
    joiner: "·",
    first: spellings(`
      Kofi 科菲, Emeka 埃梅卡, Idris 伊德里斯, Sekou 塞库,
      Thabo 塔博, Amadou 阿马杜, Chidi 奇迪, Jabari 贾巴里,
      Femi 费米, Lamine 拉明`),
    last: spellings(`
      Adeyo 阿德约, Bakole 巴科莱, Dembo 登博, Ekwueme 埃奎梅,
      Kamara 卡马拉, Mbeya 姆贝亚, Ndongo 恩东戈, Obasi 奥巴西,
      Sarre 萨雷, Tchami 查米, Zuberi 祖贝里, Molefe 莫莱费,
      Achebo 阿切博, Boateli 博阿泰利, Diarro 迪亚罗, Gueyem 盖耶姆,
      Nkosani 恩科萨尼, Okonjo 奥孔乔`),
  },
  levantine: {
    joiner: "·",
    first: spellings(`
      Karim 卡里姆, Emre 埃姆雷, Tarek 塔里克, Sami 萨米,
      Yusuf 优素福, Nabil 纳比勒, Deniz 德尼兹, Rami 拉米,
      Farid 法里德, Kerem 凯雷姆`),
    last: spellings(`
      Akbas 阿克巴什, Darwich 达尔维什, Erdal 埃尔达尔, Halabi 哈拉比,
      Kanaan 卡南, Mansour 曼苏尔, Sabri 萨布里, Tekin 泰金,
      Zahran 扎赫兰, Bayram 拜拉姆,
      Gharib 加里卜, Nasri 纳斯里, Osmanli 奥斯曼利, Qadri 卡德里,
      Rashad 拉沙德, Toros 托罗斯`),
  },
  chinese: {
    joiner: "",
    first: spellings(`
      Zhang 张, Chen 陈, Liu 刘, Huang 黄,
      Zhao 赵, Xu 徐, Tang 唐, Luo 罗,
      Song 宋, Han 韩`),
    last: spellings(`
      Haoran 浩然, Zimo 子墨, Junkai 峻凯, Yufan 宇帆,
      Tianlei 天磊, Mingyuan 明远, Zhiheng 志恒, Boyang 博洋,
      Chengze 承泽, Jiashu 嘉树, Kaiwen 凯文, Ruifeng 锐锋`),
  },
  japanese: {
    joiner: "",
    first: spellings(`
      Aoki 青木, Fujita 藤田, Hirano 平野, Ishida 石田,
      Morita 森田, Nomura 野村, Sakai 酒井, Ueda 上田`),
    last: spellings(`
      Haruto 阳斗, Daichi 大地, Kenta 健太, Riku 陆,
      Shota 翔太, Takumi 拓海, Yuma 悠真, Naoki 直树`),
  },
};

/**
 * Follows the keys of `NAME_POOLS`, so a new pool is accepted by the functions below without
 * further changes.
 */
export type NamePool = keyof typeof NAME_POOLS;

/**
 * Must remain a function declaration. `NAME_POOLS` calls it while the module loads, above this
 * line, which works because declarations are hoisted; a `const` arrow function here would throw at
 * that point.
 */
function spellings(list: string): { English: string; Chinese: string }[] {
  // The lists may break across lines, as `trim` removes the line breaks and indents around an
  // entry. A comma after the last entry would add a blank name to the pool.
  return list.split(",").map((entry) => {
    // Exactly one space must separate the two spellings, and neither may contain one. "Mary Ann
    // 玛丽" would become Mary, with Ann as the Chinese spelling.
    const [English, Chinese] = entry.trim().split(" ");
    return { English, Chinese };
  });
}

/** The pool's n-th name. Names repeat only once every pairing has been used. */
export function nthName(pool: NamePool, n: number): string {
  // `n` must be a whole number from 0 up, as a negative one finds no word and throws. Appending a
  // word to `last` changes the names from the old length on: with a 17th English one, number 16
  // would no longer be Darnell Ashford.
  const { first, last } = NAME_POOLS[pool];
  // Counts the full passes through `last`. Each pass shifts the first words by one; without that
  // shift a last word would meet the same first word every time, and the Japanese pool would yield
  // 8 names instead of 64.
  const lap = Math.floor(n / last.length);
  const place = n % last.length;
  // In the English pool, 0 is Marcus Ashford, 16 is Darnell Ashford and 17 is Owen Whitlock. After
  // 14 passes of 16 the shift is back at its start, so 224 is Marcus Ashford again. The space is
  // used even where the pool's `joiner` is empty.
  return `${first[(place + lap) % first.length].English} ${last[place].English}`;
}

/** Each once, in the order of `nthName`. */
export function allNames(pool: NamePool): string[] {
  const { first, last } = NAME_POOLS[pool];
  // The product is the length of one full cycle of `nthName`, so the list stops just before the
  // first repeat: 224 names for the English pool, 64 for the Japanese. They differ as long as no
  // word occurs twice in its list. The array is built anew on each call.
  return Array.from({ length: first.length * last.length }, (_, n) => nthName(pool, n));
}
