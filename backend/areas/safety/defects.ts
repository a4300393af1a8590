import { bilingual } from '../../words.ts'

export const defects = [
  {
    defectDescription: bilingual(
      '机舱左舷 2 号消防皮龙箱内水枪缺失，皮龙接口密封圈老化',
      'Nozzle missing from fire hose box No. 2 in the engine room, port side; coupling gasket perished',
    ),
    reasonAnalysis: bilingual(
      '上次演练后未归位；月度检查只核对了箱体外观，没有打开逐件清点，交接班记录中也没有提及。',
      'Not put back after the last drill. The monthly check looked at the box from outside only, without counting what is in it, and the handover notes say nothing about it.',
    ),
  },
  {
    defectDescription: bilingual(
      '驾驶台两侧救生圈自亮灯失效',
      'Self-igniting lights on both bridge wings have failed',
    ),
    reasonAnalysis: bilingual('电池超过有效期', 'Batteries out of date'),
  },
  {
    defectDescription: bilingual(
      '伙食冷库门内侧脱困开关标识不清',
      'Escape release of the cold store unmarked',
    ),
    reasonAnalysis: '',
  },
]
