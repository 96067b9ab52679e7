/** The page that plays a portal's. */
export default { url: 'hosts/pay.html?exts_cp=1_1' };
