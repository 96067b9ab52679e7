/**
 * The class whose items the picture shows.
 */
export default { name: '材料', classify: 103 };
