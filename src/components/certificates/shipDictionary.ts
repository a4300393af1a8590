import { byLanguage, t } from '../../i18n'

interface Name {
  zh: string
  en: string
}
const names = (entries: [code: number, zh: string, en: string][]): [number, Name][] =>
  entries.map(([code, zh, en]) => [code, { zh, en }])

/** Ship types with ten codes each. The last digit is the hazard category of the cargo. */
const types: [firstCode: number, zh: string, en: string][] = [
  [20, '地效翼船(WIG)', 'Wing in ground (WIG)'],
  [40, '高速船 (HSC)', 'High speed craft (HSC)'],
  [60, '客船', 'Passenger'],
  [70, '货船', 'Cargo'],
  [80, '油船', 'Tanker'],
  [90, '其他', 'Other Type'],
]
function hazardCategory(digit: number): Name {
  if (!digit) return { zh: '，全部', en: ', all ships of this type' }
  const letter = 'ABCD'[digit - 1]
  if (letter) return { zh: `，${letter}级`, en: `, Hazardous category ${letter}` }
  return { zh: '，备用', en: digit < 9 ? ', Reserved for future use' : ', No additional information' }
}
const digits = Array.from({ length: 10 }, (_, digit) => digit)

/** The names of ship types: the codes of AIS, and more detailed ones with six digits. */
export const SHIP_DICTIONARY: Record<string, Name | undefined> = Object.fromEntries([
  [0, { zh: '不可用（默认）', en: 'Not available (default)' }],
  ...Array.from({ length: 19 }, (_, code) => [code + 1, { zh: '备用', en: 'Reserved for future use' }]),
  ...types.flatMap(([firstCode, zh, en]) =>
    digits.map((digit) => [
      firstCode + digit,
      { zh: zh + hazardCategory(digit).zh, en: en + hazardCategory(digit).en },
    ]),
  ),
  ...names([
    // These two differ from the pattern above.
    [29, '地效翼船(WIG)，备用', 'Wing in ground (WIG), Reserved for future use'],
    [99, '其他，备用', 'Other Type, no additional information'],
    [30, '渔船', 'Fishing'],
    [31, '工作船', 'Towing'],
    [32, '工作船（船长＞200m或船宽＞25m）', 'Towing: length exceeds 200m or breadth exceeds 25m'],
    [33, '从事疏浚或水下作业的船舶', 'Dredging or underwater ops'],
    [34, '潜水工作船', 'Diving ops'],
    [35, '军用船舶', 'Military ops'],
    [36, '帆船', 'Sailing'],
    [37, '游乐船', 'Pleasure Craft'],
    [38, '已预留', 'Reserved'],
    [39, '已预留', 'Reserved'],
    [50, '引航船', 'Pilot Vessel'],
    [51, '救助船', 'Search and Rescue vessel'],
    [52, '拖船', 'Tug'],
    [53, '航标', 'Port Tender'],
    [54, '污染控制船', 'Anti-pollution equipment'],
    [55, '执法船', 'Law Enforcement'],
    [56, '备用-本地船只', 'Spare - Local Vessel'],
    [57, '备用-本地船只', 'Spare - Local Vessel'],
    [58, '医疗运输船', 'Medical Transport'],
    [59, '根据《无线电规则》第18号决议的非战斗舰', 'Noncombatant ship according to RR Resolution No. 18'],
    [110100, '货船', 'Cargo Ship'],
    [110200, '散货船', 'Bulk Carrier'],
    [110300, '普通货船（杂货船）', 'General Cargo Ship'],
    [110400, '矿砂船', 'Ore Carrier'],
    [110500, '重大件运输船', 'Heavy Load Carrier'],
    [110600, '滚装货船', 'Ro - Ro Cargo Ship'],
    [110700, '水泥运输船', 'Cement Carrier'],
    [110800, '牲畜运输船', 'Livestock Carrier'],
    [110900, '矿 / 油船', 'Ore / Oil Carrier'],
    [111100, '其他货船', 'Other Cargos'],
    [120100, '集装箱船', 'Container Ship'],
    [120200, '集装箱 / 客船', 'Passenger / Container Ship'],
    [130100, '油船', 'Tanker'],
    [130200, '化学品船', 'Chemical Tanker'],
    [130300, '成品油化船', 'Chemical / Oil Products Tanker'],
    [130400, '原油船', 'Crude Oil Tanker'],
    [130500, '成品油船', 'Oil Products Tanker'],
    [130600, 'LNG', 'LNG Tanker'],
    [130700, 'LPG', 'LPG Tanker'],
    [130800, '加油船', 'Bunkering Tanker'],
    [130900, '运水船', 'Water Tanker'],
    [131100, '其他液货船', 'Other Tankers'],
    [140100, '拖船', 'Tug'],
    [140200, '顶推拖轮', 'Pusher Tug'],
    [140300, '挖泥船', 'Dredger'],
    [140400, '起重船', 'Crane Ship'],
    [140500, '巡逻船', 'Patrol Vessel'],
    [140600, '电缆船', 'Cable - Layer'],
    [140700, '科考船', 'Research Vessel'],
    [140800, '其他服务船', 'Other Service Ships'],
    [150100, '渔船', 'Fishing Vessel'],
    [150200, '运鱼船', 'Fish Carrier'],
    [150300, '其他渔船', 'Other Fishing'],
    [160100, '邮轮', 'Passenger(Cruise) Ship'],
    [160200, '客船', 'Passenger Ship'],
    [160300, '登陆船 / 客船', 'Passenger / Landing Craft'],
    [160400, '滚装 / 客船', 'Passenger / Ro - Ro Cargo Ship'],
    [170100, '高速船(HSC)', 'High speed craft(HSC)'],
    [180100, '航标', 'Port Tender'],
    [180200, '浮标 / 灯塔船', 'Buoy / Lighthouse Vessel'],
    [190100, '其他', 'Others Vessels'],
    [190200, '娱乐船', 'Pleasure Craft'],
    [190300, '引航船', 'Pilot Vessel'],
    [190400, '帆船', 'Sailing Vessel'],
    [190500, '地效翼船', 'Wing in ground(WIG)'],
    [190600, '海工船', 'Offshore Vessels'],
  ]),
])

/** The names of the AIS navigation statuses, by their code. */
const statusNames = [
  '在航（主机推动）',
  '锚泊',
  '失控',
  '操纵受限',
  '吃水受限',
  '靠泊',
  '搁浅',
  '从事捕鱼',
  '靠船帆提供动力',
  '保留将来修订之用',
  '保留将来修订之用',
  '预留供将来使用',
  '预留供将来使用',
  '预留供将来使用',
  'AIS - SART',
  '未定义',
]

export function shipType(code: unknown) {
  const name = SHIP_DICTIONARY[String(code)]
  return name && byLanguage(name.zh, name.en)
}
export function statusName(code: unknown) {
  // Compares text, since an empty code would be 0 as a number.
  const status = statusNames.find((_, index) => String(index) === String(code))
  return status && t(status)
}
