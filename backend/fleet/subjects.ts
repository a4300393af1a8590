import { bilingual } from '../words.ts'

interface CostSubject {
  id: string
  subjectNo: string
  subjectName: string
  children: CostSubject[]
}
const subject = (
  id: string,
  subjectNo: string,
  subjectName: string,
  ...children: CostSubject[]
): CostSubject => ({
  id,
  subjectNo,
  subjectName,
  children,
})

/**
 * The cost subjects in up to three levels. Records contain the ids of all levels down to the subject, applications for
 * publications the numbers.
 */
export const costSubjects = [
  subject(
    'maintenance',
    '6401',
    bilingual('船舶维护费', 'Ship maintenance'),
    subject(
      'spares',
      '640101',
      bilingual('备件费', 'Spare parts'),
      subject('spares-main', '64010101', bilingual('主机备件', 'Main engine')),
      subject('spares-auxiliary', '64010102', bilingual('副机备件', 'Auxiliary engines')),
      subject('spares-deck', '64010103', bilingual('甲板机械备件', 'Deck machinery')),
    ),
    subject(
      'stores',
      '640102',
      bilingual('物料费', 'Materials'),
      subject('stores-deck', '64010201', bilingual('甲板物料', 'Deck materials')),
      subject('stores-engine', '64010202', bilingual('机舱物料', 'Engine-room materials')),
    ),
    subject(
      'repairs',
      '640103',
      bilingual('修理费', 'Repairs'),
      subject('repairs-voyage', '64010301', bilingual('航修费', 'Voyage repairs')),
      subject('repairs-yard', '64010302', bilingual('厂修费', 'Yard repairs')),
    ),
  ),
  subject(
    'operation',
    '6402',
    bilingual('营运费用', 'Operation'),
    subject(
      'fuel',
      '640201',
      bilingual('燃润料费', 'Fuel and lubricants'),
      subject('fuel-oil', '64020101', bilingual('燃油费', 'Fuel oil')),
      subject('fuel-lube', '64020102', bilingual('润滑油费', 'Lubricating oil')),
    ),
    subject('charts', '640202', bilingual('航海资料费', 'Charts and publications')),
  ),
]
