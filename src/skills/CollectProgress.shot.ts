/** It takes so long that even a busy machine finds it half full. */
export default { target: { name: '灵芝', mainType: 1, collectionStop: 1 }, time: 15 };
