import { equals, notAfter, notBefore } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { approvalStates, state } from '../../states.ts'
import { bilingual } from '../../words.ts'
import { defects } from './defects.ts'

/** After the approval, the ship corrects the defects, and the office closes the visit. */
const visitStates = {
  draft: approvalStates.draft,
  waiting: state('10', '审核中', 'In approval'),
  returned: approvalStates.returned,
  approved: state('11', '待整改', 'To be put right'),
  closed: state('13', '已关闭', 'Closed'),
  checked: state('19', '已复查', 'Re-inspected'),
}

/** Inspections of the ships by the office. */
export const shipVisits: Area = (endpoints, fleet) => {
  const { files, person } = fleet
  const captainOf = (vesselId: string) => fleet.officer(vesselId, 'captain').staffName

  const visits = newDocuments(fleet, {
    businessCode: 'SAFETY-ATTEND-BOARD-INSPECT',
    title: bilingual('登轮检查', 'On-board inspection'),
    count: 24,
    applicant: 'shenyuqing',
    createSample: ({ index, ship, applicant, date }) => ({
      inspectNo: documentNumber('AQ-DL', date, 70 - index),
      inspectTittle:
        index % 2
          ? bilingual('消防救生专项检查', 'Fire and life-saving')
          : bilingual('防污染专项登轮检查', 'Pollution prevention'),
      vesselNameEn: ship.vesselNameEn,
      deptName: applicant.dept.deptName,
      deptNameEn: applicant.dept.deptNameEn,
      reporter: applicant.staffName,
      visitShipPerson: index === 1 ? null : person('gaomingyuan').staffName,
      inspectDate: date,
      inspectSite: bilingual('舟山港马峙锚地', 'Mazhi anchorage, Zhoushan'),
      remark: index
        ? ''
        : bilingual('随船一个航次，靠泊后离船。', 'Sailed along for one voyage and left in port.'),
      appendixIds:
        index % 2
          ? ''
          : files.addSamples(bilingual('检查表.pdf', 'Checklist.pdf'), bilingual('甲板.png', 'Deck.png')),
      details: defects.slice(index % 4 === 3 ? 3 : index % 2).map((defect, defectIndex) => {
        const isCorrected = index > 5
        return {
          ...defect,
          correctTerm: dateInDays(14 - 2 * index),
          responsibleDepartment: `${bilingual('甲板部', 'Deck Department')} / ${captainOf(ship.vesselId)}`,
          appendixIds: defectIndex ? '' : files.addSamples(bilingual('现场照片.png', 'On the spot.png')),
          rectifyAppendixIds:
            isCorrected && !defectIndex ? files.addSamples(bilingual('整改后.png', 'Put right.png')) : '',
          reorganizeSituation: isCorrected
            ? bilingual('已更换并纳入周检', 'Renewed and added to the weekly check')
            : '',
          rectificationCompletionTime: isCorrected ? dateInDays(10 - 2 * index) : null,
          closeTime: isCorrected ? dateInDays(12 - 2 * index) : '',
          itemRemark: '',
        }
      }),
    }),
    summary: ({ inspectTittle }) => inspectTittle,
    stateFields: (documentState) => visitStates[documentState],
    afterApproval: (index) => (index % 3 ? visitStates.closed : visitStates.checked),
  })
  endpoints.get('/safetyAttendBoardInspectInfo/query/getStatusList', () => Object.values(visitStates))
  endpoints.get(
    '/safetyAttendBoardInspectInfo/query/getPageByCondition',
    visits.list('statusFlagArr', {
      statusFlag: equals('statusFlag'),
      startDate: notBefore('inspectDate'),
      endDate: notAfter('inspectDate'),
    }),
  )
  endpoints.get('/safetyAttendBoardInspectInfo/query/getInfo', visits.infoAndDetails())
}
