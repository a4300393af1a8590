import { byId, equals, includesKeyword, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { candidates, newRoster, type Seafarer } from './roster.ts'

const certificateNames = [
  bilingual('海员适任证书（无限航区）', 'Certificate of competency (unlimited waters)'),
  bilingual('海船船员健康证明', 'Seafarer medical certificate'),
  bilingual('基本安全培训合格证', 'Basic safety training'),
  bilingual('海员证', "Seafarer's passport"),
  bilingual('船舶保安意识培训合格证', 'Security awareness training'),
]

const expiryStatus = (days: number) => {
  if (days < 0) return { statusKey: 'OVERDUE', statusValue: bilingual('超期', 'Overdue') }
  if (days < 60) return { statusKey: 'EARLYWARNING', statusValue: bilingual('预警', 'Warning') }
  return { statusKey: 'NORMAL', statusValue: bilingual('正常', 'Normal') }
}

const certificatesOf =
  ({ files }: Fleet) =>
  (person: Seafarer, index: number) =>
    certificateNames.slice(0, index % 14 === 5 ? 0 : 5).map((certificateName, kind) => {
      const daysLeft = ((index * 131 + kind * 397 + 500) % 1400) - 40
      const issueDate = dateInDays(daysLeft - 1825)
      const count = (index + kind) % 3
      return {
        id: `certificate-${index}-${kind}`,
        seafarerId: person.seafarerId,
        seafarerName: person.seafarerName,
        vesselId: person.vesselId,
        vesselName: person.vesselName,
        ownedOutCompName: bilingual('澜港船舶管理有限公司', 'Langang Ship Management'),
        certificateName,
        certificateNo: documentNumber(`Z0${kind + 1}`, issueDate, 4471 + index),
        issueAddress:
          kind % 2 ? bilingual('宁波海事局', 'Ningbo MSA') : bilingual('舟山海事局', 'Zhoushan MSA'),
        issueDate,
        expireDate: dateInDays(daysLeft),
        fileAddress: files.addSamples(
          ...[
            bilingual('证书.png', 'Certificate.png'),
            bilingual('换证回执.pdf', 'Renewal receipt.pdf'),
          ].slice(0, count),
        ),
        fileNum: count || null,
        remark: daysLeft < 60 ? bilingual('换证材料已交。', 'Handed in for renewal.') : '',
        days: Math.abs(daysLeft),
        ...expiryStatus(daysLeft),
      }
    })

/** The voyages of a person, the current one first. The captain has more than one page of them. */
const serviceOf =
  ({ ships }: Fleet) =>
  (person: Seafarer, index: number) =>
    Array.from({ length: person.seafarerName.includes('周海涛') ? 14 : index % 4 }, (_, voyageIndex) => {
      const isCurrent = !voyageIndex && person.vesselId
      const onBoardDate = dateInDays(-200 - 300 * voyageIndex)
      return {
        seafarerId: person.seafarerId,
        taskName: bilingual(`第 ${14 - voyageIndex} 次出航`, `Voyage task ${14 - voyageIndex}`),
        taskNo: documentNumber('CH', onBoardDate, 10 + 15 * voyageIndex + index),
        vesselName: isCurrent ? person.vesselName : ships[(index + voyageIndex) % ships.length].vesselName,
        onBoardDate,
        downBoardDate: isCurrent ? '' : dateInDays(-20 - 300 * voyageIndex),
        onDutyName: person.crtDutyName,
        dutyName: person.crtDutyName,
        timeLong: isCurrent ? null : 180,
      }
    })

const familyOf = (person: Seafarer, index: number) =>
  index % 3 === 1
    ? []
    : [
        {
          seafarerId: person.seafarerId,
          memberName: bilingual('王秀兰', 'Wang Xiulan'),
          relations: bilingual('配偶', 'Wife'),
          birthday: '1985-06-18',
          occupation: bilingual('教师', 'Teacher'),
          callPhone: `137000055${10 + index}`,
          contactAddress: person.homeAddress,
        },
      ]

export const seafarers: Area = (endpoints, fleet) => {
  const people = newRoster(fleet)
  const certificates = people.flatMap(certificatesOf(fleet))
  const voyages = people.flatMap(serviceOf(fleet))
  const family = people.flatMap(familyOf)
  const seafarerFilter = { seafarerId: equals('seafarerId') }
  /** `vesselId` is only set for ship accounts, which see no other ship's crew. */
  const shipFilter = { vesselId: equals('vesselId') }

  const applicants = candidates.length
  const crewFirst = [...people.slice(applicants), ...people.slice(0, applicants)]
  endpoints.get('/crewSeafarerInfo/query/getPageBySeafarer', (query) =>
    pageOf(crewFirst, query, {
      ...shipFilter,
      cdis: equals('crtDutyId'),
      seafarerStatus: equals('statusKey'),
      deptId: equals('deptId'),
      seafarerTypeKey: equals('seafarerTypeKey'),
      beginBirthday: notBefore('birthday'),
      endBirthday: notAfter('birthday'),
      searchKeyword: includesKeyword('seafarerName'),
    }),
  )
  endpoints.get('/crewSeafarerInfo/query/getSeafarerBySeafarerId', ({ seafarerId }) =>
    byId(people, seafarerId, 'seafarerId'),
  )
  // The client calls this after every login, so that the server checks all certificates.
  endpoints.post('/crewSeafarerInfo/api/updateIncompetence', () => {})

  endpoints.get('/crewSeafarerServiceQualificationInfo/query/getPageBySeafarerService', (query) =>
    pageOf(voyages, query, seafarerFilter),
  )
  endpoints.get('/crewSeafarerCertificateInfo/query/getPageBySefarerId', (query) =>
    pageOf(certificates, query, seafarerFilter),
  )
  endpoints.get('/crewSeafarerFamilyInfo/query/getPageBySeafarerFamily', (query) =>
    pageOf(family, query, seafarerFilter),
  )
  endpoints.get('/crewSeafarerCertificateInfo/query/getPageBySefarerCertificate', (query) =>
    pageOf(
      [...certificates].sort((a, b) => a.expireDate.localeCompare(b.expireDate)),
      query,
      {
        ...shipFilter,
        vesselIds: equals('vesselId'),
        statusStatus: equals('statusKey'),
      },
    ),
  )

  const crewOnBoard = people
    .filter((person) => person.vesselId)
    .map((person, index) => {
      const ownCertificates = certificates.filter(
        (certificate) => certificate.seafarerId === person.seafarerId,
      )
      const crtStatusEnums = [...new Set(ownCertificates.map((certificate) => certificate.statusKey))]
      const isFit = ownCertificates.length > 0 && !crtStatusEnums.includes('OVERDUE')
      return {
        ...person,
        onDutyId: person.crtDutyId,
        onDutyName: person.crtDutyName,
        identification: index % 9 === 8 ? '' : isFit ? 'OK' : 'NG',
        crtStatusEnums,
      }
    })
  endpoints.get('/crewOnBoardSeafarerInfo/query/getPageByOnSeafarer', (query) =>
    pageOf(crewOnBoard, query, {
      ...shipFilter,
      vesselIds: equals('vesselId'),
      crtStatuses: (person, state) => person.crtStatusEnums.includes(state),
      onDutyId: equals('onDutyId'),
      crtDutyId: equals('crtDutyId'),
      fisheryCrtId: equals('crtDutyId'),
      identification: equals('identification'),
    }),
  )

  const duties = fleet.roles.filter((role) => role.vesselBankFlag === 'V')
  endpoints.get('/crewStatistics/query/getCrewManningRateStatistics', () =>
    duties.map(({ roleId, roleName }, index) => ({
      dutyId: roleId,
      dutyName: roleName,
      dutyRate: [1.52, 1.46, 1.38, 1.31, 1.5, '1.40', 1.19][index % 7],
    })),
  )
  endpoints.get('/crewStatistics/query/getCrewManningRateDetail', ({ dutyId, vesselId }) =>
    people
      .filter((person) => person.crtDutyId === text(dutyId) && (!vesselId || person.vesselId === vesselId))
      .map((person, index) => ({
        ...person,
        age: 'seafarerAge' in person ? person.seafarerAge : null,
        vesselNames: fleet.ships[index % fleet.ships.length].vesselName,
        onBoardDate: person.vesselId ? dateInDays(-90 - 10 * index) : '',
        onBoardMonth: person.vesselId ? 3 : null,
        planDownBoardDate: person.vesselId ? dateInDays(90 - 10 * index) : '',
        downBoardDate: person.vesselId ? '' : dateInDays(-40),
        downBoardMonth: person.vesselId ? null : 1.3,
        planOnBoardDate: person.vesselId ? '' : dateInDays(30),
        planVesselName: person.vesselId ? '' : fleet.ships[0].vesselName,
      })),
  )
}
