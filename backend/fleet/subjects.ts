import { say } from '../words.ts'

interface CostSubject {
  id: string
  subjectName: string
  children: CostSubject[]
}
const subject = (id: string, subjectName: string, ...children: CostSubject[]): CostSubject => ({
  id,
  subjectName,
  children,
})

/** What money is spent on, in up to three levels. Records name a subject by the ids on the way to it. */
export const costSubjects = [
  subject(
    'maintenance',
    say('船舶维护费', 'Ship maintenance'),
    subject(
      'spares',
      say('备件费', 'Spare parts'),
      subject('spares-main', say('主机备件', 'Main engine')),
      subject('spares-auxiliary', say('副机备件', 'Auxiliary engines')),
      subject('spares-deck', say('甲板机械备件', 'Deck machinery')),
    ),
    subject(
      'stores',
      say('物料费', 'Materials'),
      subject('stores-deck', say('甲板物料', 'Deck materials')),
      subject('stores-engine', say('机舱物料', 'Engine-room materials')),
    ),
    subject(
      'repairs',
      say('修理费', 'Repairs'),
      subject('repairs-voyage', say('航修费', 'Voyage repairs')),
      subject('repairs-yard', say('厂修费', 'Yard repairs')),
    ),
  ),
  subject(
    'operation',
    say('营运费用', 'Operation'),
    subject(
      'fuel',
      say('燃润料费', 'Fuel and lubricants'),
      subject('fuel-oil', say('燃油费', 'Fuel oil')),
      subject('fuel-lube', say('润滑油费', 'Lubricating oil')),
    ),
    subject('charts', say('航海资料费', 'Charts and publications')),
  ),
]
