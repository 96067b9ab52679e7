/**
 * How icons of the game-icons set are divided into materials. A, B and C are those of the thing itself (B is gold and C
 * leather unless it names others), the rest are always the same. "A 64 B 80 C" runs down the icon from 0 to 100; after a
 * number of degrees it runs from the upper right to the lower left corner (135) or from the upper left to the lower right one
 * (45). "o 50 60 20 A" is a round spot, "/ ink" fills what the icon leaves open.
 */
// biome-ignore format: a table
export const CUTS: Readonly<Record<string, string>> = {
  'relic-blade': '135 A 64 B 80 C', broadsword: '135 A 60 B 78 C', 'two-handed-sword': '45 C 26 B 36 A', katana: '135 A 71 B 75 C',
  'rune-sword': 'A / B', 'pocket-bow': '45 A 22 wood 76 A',
  'thunder-blade': '135 A 72 C', 'croc-sword': '135 A 68 B 76 C', 'shining-sword': '135 A 66 B 76 C', 'dripping-sword': '135 A 70 B 78 C',
  'winged-sword': 'B 30 A', 'wizard-staff': 'wood o 72 32 31 A', 'orb-wand': '135 A 46 B 62 wood', 'crystal-wand': '135 A 46 B 61 wood',
  'skull-staff': '135 A 62 wood o 58 38 19 bone', 'lunar-wand': '135 A 44 B 62 wood', 'crescent-staff': '135 B 48 A 56 wood', 'handheld-fan': 'A o 31 30 18 wood',
  'visored-helm': 'A 35 B 62 A / ink', 'crested-helmet': 'cinnabar 30 A / ink', 'samurai-helmet': 'B 37 A / ink', 'centurion-helmet': 'cinnabar 49 A / ink',
  'horned-helm': 'A o 10 22 17 bone o 90 22 17 bone / ink', crown: 'A o 28 66 7 cinnabar o 50 68 7 azure o 72 66 7 cinnabar', 'queen-crown': 'azure 27 A',
  'jewel-crown': 'A o 50 37 19 azure', breastplate: 'A o 50 45 27 B', 'chest-armor': 'A 51 C', 'leather-armor': 'A 75 B',
  lamellar: 'A o 16 30 19 B o 84 30 19 B / ink', robe: 'A / ink', boots: 'A 75 ink', 'metal-boot': 'A 93 ink', greaves: 'A 57 C', gloves: 'B 27 A', gauntlet: '45 B 43 A', bracers: 'A / B', bracer: 'A / B', belt: 'A o 53 62 17 B', 'belt-buckles': 'A o 52 24 21 B o 42 71 23 B',
  'belt-armor': 'A o 50 50 19 B', 'diamond-ring': 'A 29 B', 'big-diamond-ring': 'A 36 B', 'globe-ring': 'A 30 B', 'power-ring': 'B o 62 37 21 A',
  'skull-ring': 'B o 50 20 21 bone o 50 89 26 A', 'gem-pendant': 'B o 50 66 31 A', 'gem-necklace': 'B o 58 52 20 A', 'emerald-necklace': 'B 75 A',
  'pearl-necklace': 'cream 72 A', 'heart-necklace': 'B 57 A', necklace: 'B 55 A', 'intricate-necklace': 'B o 50 67 14 A', 'primitive-necklace': 'bone 48 A', 'double-necklace': 'B 78 A',
  'health-potion': 'wood 12 glass o 50 55 27 A / glass', 'standing-potion': 'wood 21 glass 48 A 76 glass / glass', 'potion-ball': 'glass 47 A o 13 21 18 wood / glass',
  'round-potion': 'glass o 41 69 20 A o 84 15 17 wood / glass', 'square-bottle': 'glass o 45 58 21 A o 80 18 17 wood / glass',
  'water-flask': 'wood 24 A 41 B 50 A', amphora: 'A 32 B 36 A 68 B 72 A', 'pill-drop': 'A o 22 23 24 cream',
  'medicine-pills': 'wood 17 A 41 cream 66 A', 'herbs-bundle': '135 A 64 cinnabar 70 leaf', lotus: 'A 92 leaf', 'lotus-flower': 'A o 50 43 11 gold', peach: 'leaf 18 A',
  'spotted-mushroom': 'A o 18 82 23 bone / cream', 'tied-scroll': '135 A o 60 45 18 cinnabar o 82 76 26 cinnabar', 'spell-book': 'gold 40 bone 85 A', 'secret-book': 'A o 62 38 16 gold',
  'treasure-map': 'A / cinnabar', diploma: 'A o 75 66 18 cinnabar', envelope: 'A o 46 50 9 cinnabar', 'bowl-of-rice': 'wood 30 cream 58 azure', meat: 'A o 86 20 18 bone o 10 84 16 bone',
  rose: 'A 62 leaf', flowers: 'A / gold', 'asian-lantern': 'gold o 50 50 28 A', 'open-treasure-chest': 'wood 30 A 49 wood o 38 74 11 A', chest: 'A o 50 50 13 gold / ink', 'locked-chest': 'A o 27 52 12 gold',
  'locked-box': 'A o 50 63 14 gold', present: 'gold 37 A / gold', 'swap-bag': 'A 31 gold 37 A', 'shiny-purse': 'A o 50 54 24 C', 'hanging-sign': 'wood 20 A', 'ribbon-medal': 'gold 48 A', hourglass: 'wood 12 gold 87 wood',
  'knight-banner': 'gold 17 A / gold', 'rune-stone': 'iron o 50 43 26 A', 'dragon-orb': 'A 85 C', 'lantern-flame': 'A o 52 66 14 fire', cauldron: 'A 28 B 33 A', 'yin-yang': 'A / cream',
  'firework-rocket': '135 A 47 fire', 'horse-head': 'A o 20 50 21 C', ticket: 'A / cream',
};
