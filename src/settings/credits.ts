/** Whose work the game shows; their licences ask for it. */
export const credits = [
  '<color=#FFAC00>图标</color>',
  'Lorc, Delapouite, John Colburn, Felbrigg, John Redman, Carl Olsen, Sbed, PriorBlue, Willdabeast, Viscious Speed, Lord Berandas, Irongamer, HeavenlyDog, Lucas, Faithtoken, Skoll, Andy Meneely, Cathelineau, Kier Heyl, Aussiesim, Sparker, Zeromancer, Rihlsul, Quoting, Guard13007, DarkZaitzev, SpencerDub, GeneralAce135, Zajkonur, Catsu, Starseeker, Pepijn Poolman, Pierre Leducq, Caro Asercion, SeregaCthtuf',
  'https://game-icons.net, CC BY 3.0 (https://creativecommons.org/licenses/by/3.0/), 已重新着色',
  '',
  '<color=#FFAC00>字体</color>',
  'Noto Sans SC, Google Inc.',
  'ZCOOL XiaoWei, Copyright 2018 The ZCOOL XiaoWei Project Authors',
  'Ma Shan Zheng, Copyright 2018 The MaShanZheng Project Authors',
  'SIL Open Font License 1.1',
].join('<br/>');
