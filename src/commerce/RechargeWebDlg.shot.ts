/** The page that plays a portal's. */
export default { url: 'hosts/pay.html?exts_cp=00000000-0000-0000-0000-000000000000_1' };
