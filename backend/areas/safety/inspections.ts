import { equals, notAfter, notBefore } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { approvalStates } from '../../states.ts'
import { bilingual } from '../../words.ts'
import { defects } from './defects.ts'
import { addRecordEndpoints, makeRecords } from './records.ts'

const dateFilters = { startDate: notBefore('inspectDate'), endDate: notAfter('inspectDate') }

/** Inspections without an approval: ships, offices and cars. */
export const inspections: Area = (endpoints, fleet) => {
  const { depts, files, person } = fleet

  const newMonthly = (index: number) => {
    const ship = fleet.ships[index % fleet.ships.length]
    const id = `monthly-${index}`
    const captain = fleet.officer(ship.vesselId, 'captain')
    fleet.histories.addOperation(id, captain, '提交检查', 'Submitted', { hoursAgo: 24 * 9 * index + 5 })
    return {
      id,
      ...(index ? approvalStates.approved : approvalStates.draft),
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      vesselNameEn: index === 2 ? null : ship.vesselNameEn,
      inspectNo: documentNumber('AQ-YD', dateInDays(-9 * index), 120 - index),
      inspectTittle: bilingual('船舶月度安全检查', 'Monthly safety inspection'),
      reporter: captain.staffName,
      captain: captain.staffName,
      chiefEngineer: fleet.officer(ship.vesselId, 'chiefEngineer').staffName,
      chiefOfficer: '',
      inspectDate: dateInDays(-9 * index),
      remark: index % 3 ? '' : bilingual('全船人员参加。', 'All hands took part.'),
      appendixIds: index % 3 ? '' : files.addSamples(bilingual('月度检查表.xls', 'Monthly checklist.xls')),
      details: defects.slice(index % 4).map((defect, defectIndex) => ({
        ...defect,
        rectificationRequest: bilingual(
          '立即更换，并检查同类设备',
          'Renew at once and check all others of the kind',
        ),
        completeDate: defectIndex ? null : dateInDays(3 - 9 * index),
        precautionaryMeasures: defectIndex
          ? ''
          : bilingual('列入每周消防巡检', 'Part of the weekly fire round from now on'),
        chargePerson: captain.staffName,
        appendixIds: defectIndex ? '' : files.addSamples(bilingual('整改记录.doc', 'Corrective action.doc')),
      })),
    }
  }

  const officeTypes = [
    ['AB', bilingual('安保设施检查', 'Security equipment')],
    ['XG', bilingual('消防设备设施检查', 'Fire-fighting equipment')],
    ['BG', bilingual('办公环境检查', 'Office environment')],
  ]
  const newOffice = (index: number) => {
    const [inspectTypeId, inspectType] = officeTypes[index % 3]
    const id = `office-${index}`
    fleet.histories.addOperation(id, person('gaomingyuan'), '提交检查', 'Submitted', {
      hoursAgo: 24 * 12 * index + 3,
    })
    return {
      id,
      ...(index ? approvalStates.approved : approvalStates.draft),
      inspectTypeId,
      inspectType,
      inspectNo: documentNumber('AQ-BG', dateInDays(-12 * index), 40 - index),
      inspectTittle: bilingual(
        `办公楼 ${(index % 5) + 1} 层检查`,
        `Office building, floor ${(index % 5) + 1}`,
      ),
      rummager: person('gaomingyuan').staffName,
      reporter: index === 1 ? '' : person('chenlixin').staffName,
      inspectDate: dateInDays(-12 * index),
      remark: '',
      appendixIds: '',
      details:
        index === 2
          ? []
          : [
              {
                inspectContent: bilingual('疏散通道和应急照明', 'Escape routes and emergency lighting'),
                inspectResult: bilingual('不符合', 'Not in order'),
                problemAnalysis: bilingual(
                  '东侧楼梯间堆放了搬迁留下的纸箱。',
                  'Boxes left from the move stand in the east staircase.',
                ),
                reorganizeSituation: bilingual('当日清理完毕', 'Cleared the same day'),
                itemRemark: '',
                appendixIds: files.addSamples(
                  bilingual('楼梯间.png', 'Staircase.png'),
                  bilingual('清理后.png', 'Cleared.png'),
                ),
              },
              {
                inspectContent: bilingual('灭火器压力', 'Pressure of the extinguishers'),
                inspectResult: bilingual('符合', 'In order'),
              },
            ],
    }
  }

  const officeDepts = depts.filter((dept) => dept.vesselBankFlag === 'B')
  const newCars = (index: number) => {
    const dept = officeDepts[index % officeDepts.length]
    const point = (inspectProblemLabel: string, inspectProblem: string) => ({
      inspectProblemLabel,
      inspectProblem,
    })
    return {
      id: `cars-${index}`,
      inspectNo: documentNumber('AQ-CL', dateInDays(-30 * index), 30 - index),
      inspectMonth: dateInDays(-30 * index).slice(0, 7),
      rummager: person('wanglei').staffName,
      inspectDepartmentId: dept.deptId,
      inspectDepartment: dept.deptName,
      inspectDate: dateInDays(-30 * index),
      remark: '',
      appendixIds: index ? '' : files.addSamples(bilingual('车辆检查表.xls', 'Car checklist.xls')),
      details: [
        {
          itemId: 'first',
          licensePlateNumber: bilingual('浙L·6A128', 'Zhe L 6A128'),
          milestoneReading: `${86420 - 1350 * index}`,
          illegalSituation: bilingual('超速 1 次 / 王磊', 'Speeding once / Wang Lei'),
          maintenanceStatus: bilingual(
            '前制动片已更换，下次保养 90000 公里',
            'Front brake pads renewed, next service at 90,000 km',
          ),
          itemRemark: '',
          detailsForApp: [
            point(
              bilingual('轮胎', 'Tyres'),
              bilingual('右后轮胎压偏低，已补气', 'Rear right low, inflated'),
            ),
            point(bilingual('灯光', 'Lights'), bilingual('正常', 'In order')),
            point(bilingual('灭火器', 'Extinguisher'), ''),
          ],
        },
        {
          itemId: 'second',
          licensePlateNumber: bilingual('浙L·3F977', 'Zhe L 3F977'),
          milestoneReading: '12045',
        },
      ],
    }
  }

  addRecordEndpoints(endpoints, 'safetyMonthlyShipInspectInfo', makeRecords(33, newMonthly), {
    ...dateFilters,
    vesselId: equals('vesselId'),
    statusFlag: equals('statusFlag'),
  })
  addRecordEndpoints(endpoints, 'safetyOfficeSpaceInspectInfo', makeRecords(12, newOffice), {
    ...dateFilters,
    inspectTypeId: equals('inspectTypeId'),
    statusFlag: equals('statusFlag'),
  })
  addRecordEndpoints(endpoints, 'safetyVehicleInspectInfo', makeRecords(10, newCars), {
    ...dateFilters,
    inspectDepartmentId: equals('inspectDepartmentId'),
  })
}
