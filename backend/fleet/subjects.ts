import { say } from '../words.ts'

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
 * What money is spent on, in up to three levels. Records name a subject by the ids on the way to it, applications for
 * publications by the numbers.
 */
export const costSubjects = [
  subject(
    'maintenance',
    '6401',
    say('船舶维护费', 'Ship maintenance'),
    subject(
      'spares',
      '640101',
      say('备件费', 'Spare parts'),
      subject('spares-main', '64010101', say('主机备件', 'Main engine')),
      subject('spares-auxiliary', '64010102', say('副机备件', 'Auxiliary engines')),
      subject('spares-deck', '64010103', say('甲板机械备件', 'Deck machinery')),
    ),
    subject(
      'stores',
      '640102',
      say('物料费', 'Materials'),
      subject('stores-deck', '64010201', say('甲板物料', 'Deck materials')),
      subject('stores-engine', '64010202', say('机舱物料', 'Engine-room materials')),
    ),
    subject(
      'repairs',
      '640103',
      say('修理费', 'Repairs'),
      subject('repairs-voyage', '64010301', say('航修费', 'Voyage repairs')),
      subject('repairs-yard', '64010302', say('厂修费', 'Yard repairs')),
    ),
  ),
  subject(
    'operation',
    '6402',
    say('营运费用', 'Operation'),
    subject(
      'fuel',
      '640201',
      say('燃润料费', 'Fuel and lubricants'),
      subject('fuel-oil', '64020101', say('燃油费', 'Fuel oil')),
      subject('fuel-lube', '64020102', say('润滑油费', 'Lubricating oil')),
    ),
    subject('charts', '640202', say('航海资料费', 'Charts and publications')),
  ),
]
