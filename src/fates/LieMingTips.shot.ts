/**
 * Example data of a star's tooltip; without actions it has no buttons.
 */
export default { id: 'MG502', level: 3, actions: [] };
